/** In browsers, the navigator keeps rendering covered screens. */
export const freezesCoveredScreens: boolean = false;
