/** For parts of the sheet library that are useless to screen readers, and have English labels. */
export const noScreenReaderLabel = { accessible: false, accessibilityRole: null, accessibilityLabel: null } as const;
