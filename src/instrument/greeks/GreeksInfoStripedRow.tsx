/*
 * Wraps a small striped row in a pressable area, which has the button role and reacts to presses
 * only when it is given a handler.
 */
import type { ComponentProps } from 'react';
import { StripedDataRow } from '../../design-system/lists/StripedDataRow';
import { Pressable } from '../../design-system/press/Pressable';

/**
 * The caller's props are spread last, so a labelProps or valueProps of its own replaces the
 * default object here as a whole.
 */
type GreeksInfoStripedRowProps = ComponentProps<typeof StripedDataRow> & {
  onPress?: () => void;
  /**
   * The label is underlined unless this is set, even without onPress.
   */
  hideUnderline?: boolean;
};

/** A figure that is explained when pressed. */
export const GreeksInfoStripedRow = ({ onPress, hideUnderline, ...props }: GreeksInfoStripedRowProps) => (
  <Pressable role={onPress && 'button'} disabled={!onPress} onPress={onPress}>
    <StripedDataRow
      isSmall
      labelProps={{ variant: 'helperText', isUnderlined: !hideUnderline }}
      valueProps={{ variant: 'helperText' }}
      {...props}
    />
  </Pressable>
);
