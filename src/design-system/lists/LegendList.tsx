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
  /** Spacing units of 8 px before the rows, which scroll under the header */
  topInset?: number;
  /** Spacing units of 8 px after the rows */
  bottomInset?: number;
  emptyListText?: string;
  /** Of a list that loads: it says so if it is empty, or has only rows that were reported meanwhile */
  status?: LoadStatus;
};

/** px beyond the view in which rows are ready before they are scrolled in: as on phones, half of what browsers would do */
const AHEAD = 250;

/** The same while a list opens, so that its rows in view get their prices first */
const AHEAD_AT_FIRST = 30;

/** ms from the first rows until a list that nobody scrolls renders further ones */
const OPENING = 1000;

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
      // By itself it renders the rows in view two by two, and measures all of them after each step
      overrideProps={{ initialDrawBatchSize: 10 }}
      drawDistance={isOpening ? AHEAD_AT_FIRST : AHEAD}
      onLoad={() => {
        timer.current = setTimeout(() => setIsOpening(false), OPENING);
      }}
      onScroll={(event) => {
        setIsOpening(false);
        onScroll?.(event);
      }}
      // Else the first press on a row, after a search, would only close a phone's keyboard
      keyboardShouldPersistTaps="handled"
      {...props}
    />
  );
}

const styles = StyleSheet.create({ notice: { paddingBottom: 8 } });
