/*
 * Draws a tick box with optional content beside it, controlled by the parent: a press reports the
 * opposite of `isChecked` and changes nothing by itself. Only the box takes presses, not the
 * content. The picture of the box is a component of its own, so that another pressable can show it
 * without nesting press targets.
 */
import { StyleSheet, View } from 'react-native';
import { HStack, type StackProps } from '../layout/HStack';
import { Icon } from '../press/Icon';
import { Pressable } from '../press/Pressable';
import { isText } from '../text/isText';
import { readText } from '../text/readText';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';

export type CheckboxProps = StackProps & {
  isChecked: boolean;
  /** Called with the new value, which the parent passes back as `isChecked` */
  onPress: (isChecked: boolean) => void;
  isDisabled?: boolean;
  size?: 'default' | 'large';
};

/**
 * `aria-label` is taken out of the remaining props so that it names the checkbox and not the stack
 * around it. Without one, the text of the children serves as the name.
 */
export function Checkbox({
  isChecked,
  onPress,
  isDisabled,
  size = 'default',
  children,
  'aria-label': name,
  ...props
}: CheckboxProps) {
  return (
    <HStack {...props}>
      <Pressable
        role="checkbox"
        aria-checked={isChecked}
        aria-label={name ?? (readText(children) || undefined)}
        disabled={isDisabled}
        onPress={() => onPress(!isChecked)}
      >
        <CheckboxPicture isChecked={isChecked} isLarge={size === 'large'} />
      </Pressable>
      {isText(children) ? <Typography style={styles.label}>{children}</Typography> : children}
    </HStack>
  );
}

/** Only the box, for rows that handle the press themselves. */
export const CheckboxPicture = ({ isChecked, isLarge }: { isChecked: boolean; isLarge: boolean }) => (
  <View style={[styles.box, isLarge && styles.large, isChecked && styles.checked]}>
    {isChecked && <Icon name="checkmark" size={isLarge ? 16 : 12} color={theme.color.primary[200]} />}
  </View>
);

/**
 * Sizes include the border: 16 less 2 on each side leaves 12 for the small checkmark, and 20
 * leaves 16 for the large one.
 */
const styles = StyleSheet.create({
  box: { width: 16, height: 16, borderWidth: 2, borderRadius: 3, borderColor: theme.color.lightGray[200] },
  large: { width: 20, height: 20 },
  checked: { borderColor: theme.color.darkGray[20], backgroundColor: theme.color.darkGray[20] },
  label: { flexShrink: 1 },
});
