/**
 * On phones, the navigator freezes covered screens itself, except for the one that a swipe back would reveal: that has
 * to be up to date before it gets the focus.
 */
export const freezesCoveredScreens: boolean = true;
