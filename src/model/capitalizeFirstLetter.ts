/** Also converts the other letters to lower case. */
export const capitalizeFirstLetter = (text = ''): string => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
