import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { LoadStatus } from '../../store/LoadStatus';
import { Column } from '../layout/Column';
import { HeaderSpacer } from '../layout/HeaderSpacer';
import { Spacer } from '../layout/Spacer';
import { IncompleteNotice } from './IncompleteNotice';
import { NoMatchingResult } from './NoMatchingResult';

export type LegendListProps<Item> = Omit<FlashListProps<Item>, 'ListHeaderComponent'> & {
  ListHeaderComponent?: ReactElement;
  ref?: Ref<FlashListRef<Item>>;
  withoutTopInset?: boolean;
  withoutBottomInset?: boolean;
  /** Space above the rows, which scroll under the header, in spacing units of 8 px */
  topInset?: number;
  /** Space below the rows, in spacing units of 8 px */
  bottomInset?: number;
  emptyListText?: string;
  /** For lists that load: tells an empty list from one that is loading or has failed */
  status?: LoadStatus;
};

/** px beyond the visible area in which rows are rendered ahead: the default on phones, half of the one in browsers */
const AHEAD = 250;

/** The same while a list opens, so that the visible rows get their prices first */
const AHEAD_AT_FIRST = 30;

/** ms after the first rows until a list that isn't scrolled renders further ones */
const OPENING = 1000;

/**
 * The app's list for many rows. It wraps FlashList, not the library that is called LegendList. Pass ids as `data` and
 * let each row subscribe to its own values: a new array on every price change would render the whole list. Rows are
 * recycled, so a row with its own state needs a `key`.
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
  status,
  onScroll,
  ...props
}: LegendListProps<Item>) {
  const [isOpening, setIsOpening] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const header = ListHeaderComponent ?? (withoutTopInset ? undefined : <HeaderSpacer size={topInset} />);
  const isIncomplete = status !== undefined && status !== 'loaded' && Boolean(props.data?.length);

  return (
    <FlashList
      ListHeaderComponent={
        isIncomplete ? (
          <>
            {header}
            <Column style={styles.notice}>
              <IncompleteNotice status={status} />
            </Column>
          </>
        ) : (
          header
        )
      }
      ListFooterComponent={ListFooterComponent ?? (withoutBottomInset ? undefined : <Spacer size={bottomInset} />)}
      ListEmptyComponent={ListEmptyComponent ?? <NoMatchingResult text={emptyListText} status={status} />}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      maintainVisibleContentPosition={{ disabled: true }}
      // By default it renders the visible rows two at a time, and measures all of them after each step
      overrideProps={{ initialDrawBatchSize: 10 }}
      drawDistance={isOpening ? AHEAD_AT_FIRST : AHEAD}
      onLoad={() => {
        timer.current = setTimeout(() => setIsOpening(false), OPENING);
      }}
      onScroll={(event) => {
        setIsOpening(false);
        onScroll?.(event);
      }}
      // Otherwise the first press on a row after a search would only close the keyboard
      keyboardShouldPersistTaps="handled"
      {...props}
    />
  );
}

const styles = StyleSheet.create({ notice: { paddingBottom: 8 } });
