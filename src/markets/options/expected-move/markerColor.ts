/**
 * Holds a single hex colour, a violet, as a constant.
 */
export const MARKER_COLOR = '#6F52FF';
