/*
 * Draws one option as a pressable row with an optional icon, description and checkbox. It keeps no
 * state: the parent says whether the row is selected and changes that in response to `onPress`.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { CheckboxPicture } from '../buttons/Checkbox';
import { HStack } from '../layout/HStack';
import { Icon, type IconName } from '../press/Icon';
import { Pressable } from '../press/Pressable';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';

interface BottomSheetSelectOptionProps {
  text: string;
  textStyle?: StyleProp<TextStyle>;
  description?: string;
  iconName?: IconName;
  isSelected: boolean;
  isDisabled?: boolean;
  isLast?: boolean;
  /**
   * Only adds the picture. Whether the row acts as a checkbox or a radio button for screen readers
   * depends on `isOneOfSeveral`.
   */
  withCheckbox?: boolean;
  /** Whether several options can be selected */
  isOneOfSeveral?: boolean;
  onPress: () => void;
}

const { lightGray, primary, darkGray } = theme.color;

/** A row in the list of options. */
export function BottomSheetSelectOption({
  text,
  textStyle,
  description,
  iconName,
  isSelected,
  isDisabled,
  isLast,
  withCheckbox,
  isOneOfSeveral,
  onPress,
}: BottomSheetSelectOptionProps) {
  // For the text colour, disabled outranks selected, so a selected option that is disabled looks
  // grey, though `aria-checked` still reports it as selected.
  return (
    <Pressable
      role={isOneOfSeveral ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      disabled={isDisabled}
      onPress={onPress}
      style={styles.row}
    >
      <View style={[styles.texts, !isLast && styles.line, withCheckbox && styles.besideCheckbox]}>
        <HStack space={1}>
          {iconName && <Icon name={iconName} size={20} />}
          <Typography
            variant="subtitle1"
            color={isDisabled ? lightGray[200] : isSelected ? primary[200] : lightGray[0]}
            style={[styles.text, textStyle]}
          >
            {text}
          </Typography>
        </HStack>
        {description && (
          <Typography variant="body4" color={lightGray[200]} style={styles.description}>
            {description}
          </Typography>
        )}
      </View>
      {withCheckbox && (
        <View style={styles.checkbox}>
          <CheckboxPicture isLarge isChecked={isSelected} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * The texts take the full width, and the negative margin pulls the checkbox back over their end.
 * In a row of 300 px the checkbox starts at 280 and the text stops at 300 - 28 = 272, which leaves
 * 8 px between them. Change both numbers together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { width: '100%', minHeight: 60, paddingVertical: 8, justifyContent: 'center' },
  line: { borderBottomWidth: 1, borderStyle: 'solid', borderBottomColor: darkGray[40] },
  text: { flexShrink: 1 },
  description: { paddingTop: 8 },
  // Leaves room for the checkbox, which overlaps the end of the text
  besideCheckbox: { paddingRight: 28 },
  checkbox: { marginLeft: -20 },
});
