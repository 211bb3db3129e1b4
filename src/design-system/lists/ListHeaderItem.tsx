import { StyleSheet } from 'react-native';
import { Pressable } from '../press/Pressable';
import { Typography, type TypographyProps } from '../text/Typography';
import { theme } from '../theme/theme';
import { SortingArrows, type SortOrder } from './SortingArrows';

const colorsDark = {
  text: theme.color.lightGray[200],
  pressableText: theme.color.primary[200],
  pressableUnderline: theme.color.primary[200],
};

/** px. Height of the header row, which is also the touch area of its titles */
const LIST_HEADER_HEIGHT = 32;

type ListHeaderItemProps = Omit<TypographyProps, 'onPress' | 'children'> & {
  text: string;
  /** Shows the sorting; needs `order` and `onPress` */
  isSortable?: boolean;
  order?: SortOrder;
  /** Whether the list is sorted by this column */
  isActive?: boolean;
  /** Makes the title a link */
  isPressable?: boolean;
  onPress?: () => void;
};

export function ListHeaderItem({
  text,
  isSortable,
  order,
  isActive,
  isPressable,
  onPress,
  ...props
}: ListHeaderItemProps) {
  // Wraps between words, never inside one
  const shrinking = text.includes(' ') && styles.shrinking;
  if (isSortable && order && onPress) {
    return (
      <Pressable role="button" onPress={onPress} touchHeight={LIST_HEADER_HEIGHT} style={[styles.sortable, shrinking]}>
        <Typography variant="helperText" color={colorsDark.text} style={shrinking} {...props}>
          {text}
        </Typography>
        <SortingArrows order={order} isActive={isActive} />
      </Pressable>
    );
  }
  if (isPressable) {
    return (
      <Pressable role="button" onPress={onPress} touchHeight={LIST_HEADER_HEIGHT}>
        <Typography
          variant="body4"
          color={colorsDark.pressableText}
          isUnderlined
          underlineColor={colorsDark.pressableUnderline}
          {...props}
        >
          {text}
        </Typography>
      </Pressable>
    );
  }
  return (
    <Typography variant="body4" color={colorsDark.text} {...props}>
      {text}
    </Typography>
  );
}

const styles = StyleSheet.create({
  sortable: { flexDirection: 'row', alignItems: 'center' },
  shrinking: { flexShrink: 1 },
});
