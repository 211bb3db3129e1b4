/*
 * Renders one radio option as a ring with a label, both of which take the press. It holds no
 * state: the parent passes `status` and has to update it in response to `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { HStack } from '../layout/HStack';
import { Pressable, type PressableProps } from '../press/Pressable';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';

export const darkRadioButton = {
  checkedColor: theme.color.primary[200],
  uncheckedColor: theme.color.lightGray[80],
};

/**
 * Only these props of `Pressable` are accepted. They are spread after `role` and `aria-checked`,
 * which a wider type would let a caller replace.
 */
export type RadioButtonProps = Pick<PressableProps, 'onPress' | 'disabled' | 'style' | 'testID'> & {
  label: string;
  status: 'checked' | 'unchecked';
  value?: string;
};

export function RadioButton({ label, status, value, ...props }: RadioButtonProps) {
  const isChecked = status === 'checked';
  const color = isChecked ? darkRadioButton.checkedColor : darkRadioButton.uncheckedColor;
  return (
    <Pressable role="radio" aria-checked={isChecked} {...props}>
      <HStack>
        <View style={[styles.ring, { borderColor: color }]}>
          {isChecked && <View style={[styles.dot, { backgroundColor: color }]} />}
        </View>
        <Typography style={styles.label}>{label}</Typography>
      </HStack>
    </Pressable>
  );
}

/**
 * The border of 2 leaves 16 inside the ring, so the centred dot of 10 has 3 around it. Each radius
 * is half the width, which makes a circle.
 */
const styles = StyleSheet.create({
  ring: {
    width: 20,
    height: 20,
    margin: 8,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  label: { flexShrink: 1 },
});
