/*
 * Makes a box and its content one checkbox, controlled by the parent. It uses only the picture of
 * the box, so that the row has a single press target.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable, type PressableProps } from '../press/Pressable';
import { CheckboxPicture } from './Checkbox';

/**
 * Unlike in `Checkbox`, `onPress` isn't given the new value, so the caller has to derive it from
 * `isChecked`.
 */
type CheckboxRowProps = Pick<PressableProps, 'onPress' | 'style' | 'testID'> & {
  isChecked: boolean;
  isDisabled?: boolean;
  children: ReactNode;
};

/** A checkbox that can also be ticked by pressing its text. */
export const CheckboxRow = ({ isChecked, isDisabled, style, children, ...props }: CheckboxRowProps) => (
  <Pressable role="checkbox" aria-checked={isChecked} disabled={isDisabled} {...props} style={[styles.row, style]}>
    <CheckboxPicture isChecked={isChecked} isLarge />
    {children}
  </Pressable>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
