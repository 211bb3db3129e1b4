/** The navigator in browsers goes on rendering covered screens. */
export const freezesCoveredScreens: boolean = false;
