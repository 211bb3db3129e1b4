/*
 * Border styles for tabs: thin below the box, thicker below a button, coloured under
 * `_isSelected`.
 */
import { theme } from '../theme/theme';

export const darkTabs = {
  box: { borderBottomColor: theme.color.darkGray[20], borderBottomWidth: 1 },
  buttonContainer: {
    borderBottomWidth: 3,
    _isSelected: { borderBottomColor: theme.color.primary[200] },
  },
};
