/**
 * The phone's navigator freezes covered screens by itself, except for the one that a swipe back would uncover: that has to
 * be up to date before it gets the focus.
 */
export const freezesCoveredScreens: boolean = true;
