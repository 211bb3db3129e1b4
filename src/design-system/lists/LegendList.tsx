import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { Spacer } from '../layout/Spacer';
import { NoMatchingResult } from './NoMatchingResult';

export type LegendListProps<Item> = FlashListProps<Item> & {
  ref?: Ref<FlashListRef<Item>>;
  withoutTopInset?: boolean;
  withoutBottomInset?: boolean;
  /** Spacing units of 8 px before the rows */
  topInset?: number;
  /** Spacing units of 8 px after the rows */
  bottomInset?: number;
  emptyListText?: string;
};

/**
 * The app's long lists. Give it names and let each row listen for its own values: a new array for each price would
 * render the whole list. Rows that leave the window are used again for others, so a row with a state of its own needs a
 * `key`.
 */
export function LegendList<Item>({
  ListHeaderComponent,
  ListFooterComponent,
  ListEmptyComponent,
  withoutTopInset,
  withoutBottomInset,
  topInset = 13.5,
  bottomInset = 12.5,
  emptyListText,
  ...props
}: LegendListProps<Item>) {
  return (
    <FlashList
      ListHeaderComponent={ListHeaderComponent ?? (withoutTopInset ? undefined : <Spacer size={topInset} />)}
      ListFooterComponent={ListFooterComponent ?? (withoutBottomInset ? undefined : <Spacer size={bottomInset} />)}
      ListEmptyComponent={ListEmptyComponent ?? <NoMatchingResult text={emptyListText} />}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      maintainVisibleContentPosition={{ disabled: true }}
      // As on phones. Browsers would render twice as much ahead.
      drawDistance={250}
      contentInsetAdjustmentBehavior="automatic"
      {...props}
    />
  );
}
