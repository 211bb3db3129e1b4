import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Checkbox } from '../buttons/Checkbox';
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
  withCheckbox?: boolean;
  onPress: () => void;
}

const { lightGray, primary, darkGray } = theme.color;

/** A row of the list of choices. */
export function BottomSheetSelectOption({
  text,
  textStyle,
  description,
  iconName,
  isSelected,
  isDisabled,
  isLast,
  withCheckbox,
  onPress,
}: BottomSheetSelectOptionProps) {
  return (
    <Pressable role="option" aria-selected={isSelected} disabled={isDisabled} onPress={onPress} style={styles.row}>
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
        <Checkbox
          size="large"
          isChecked={isSelected}
          isDisabled={isDisabled}
          onPress={onPress}
          style={styles.checkbox}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { width: '100%', minHeight: 60, paddingVertical: 8, justifyContent: 'center' },
  line: { borderBottomWidth: 1, borderStyle: 'solid', borderBottomColor: darkGray[40] },
  text: { flexShrink: 1 },
  description: { paddingTop: 8 },
  // Stands on the end of the texts, which fill the row
  besideCheckbox: { paddingRight: 28 },
  checkbox: { marginLeft: -20 },
});
