/*
 * Draws the title of the strike column as one button with its texts, the sorting arrows and
 * optional dividers. It holds no state: a press calls back to the owner of the sort order, and the
 * arrows follow when the new order comes in. It also reports its own width, from which the list
 * places its expected move indicator.
 */
import type { ComponentRef, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { Pressable } from '../../../design-system/press/Pressable';
import { Typography } from '../../../design-system/text/Typography';
import { globalStyles } from '../../../design-system/theme/globalStyles';
import { theme } from '../../../design-system/theme/theme';
import { HEADER_HEIGHT } from '../chainLayout';
import type { SortingOrder } from '../types';
import { NewSortingArrows } from './NewSortingArrows';

export interface StrikeOrder {
  sortingOrder: SortingOrder;
  changeSortingOrder: () => void;
  /** Called with the width of the column in px */
  onStrikeCellLayout: (width: number) => void;
}

/**
 * The texts serve as React keys too, so they must differ from each other.
 */
interface StrikeTitleProps extends StrikeOrder {
  /** Shown one below the other */
  texts: string[];
  /** On the sides where prices are next to the strikes */
  dividers: ('left' | 'right')[];
  arrowsRef?: Ref<ComponentRef<typeof View>>;
  style: StyleProp<ViewStyle>;
}

/** The title above the strikes. A press reverses their order. */
export function StrikeTitle({
  sortingOrder,
  changeSortingOrder,
  onStrikeCellLayout,
  texts,
  dividers,
  arrowsRef,
  style,
}: StrikeTitleProps) {
  // The layout callback fires after mounting and whenever the layout changes, and it measures the
  // whole button including the dividers. The view around the arrows must not be collapsed, since
  // the ref passed in needs a native view to point at.
  return (
    <Pressable
      role="button"
      touchHeight={HEADER_HEIGHT}
      onPress={changeSortingOrder}
      onLayout={({ nativeEvent }) => onStrikeCellLayout(nativeEvent.layout.width)}
      style={[styles.column, style]}
      testID="strike-order"
    >
      {dividers.includes('left') && <View style={styles.divider} />}
      <HStack space={1} justifyContent="center" style={globalStyles.flex}>
        <VStack>
          {texts.map((text) => (
            <Typography
              key={text}
              variant="helperText"
              color={theme.color.lightGray[100]}
              style={globalStyles.textAlignRight}
            >
              {text}
            </Typography>
          ))}
        </VStack>
        <View ref={arrowsRef} collapsable={false}>
          <NewSortingArrows order={sortingOrder} />
        </View>
      </HStack>
      {dividers.includes('right') && <View style={styles.divider} />}
    </Pressable>
  );
}

/**
 * The middle part takes the flexible space, which pushes the dividers to the outer edges of the
 * column.
 */
const styles = StyleSheet.create({
  column: { flexDirection: 'row', alignItems: 'center' },
  divider: { width: 1, height: 16, backgroundColor: theme.color.darkGray[10] },
});
