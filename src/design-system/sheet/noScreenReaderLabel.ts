/** For parts of the platform's sheet that screen readers would name in English, and that are no use to them. */
export const noScreenReaderLabel = { accessible: false, accessibilityRole: null, accessibilityLabel: null } as const;
