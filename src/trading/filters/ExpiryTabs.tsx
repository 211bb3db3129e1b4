import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ExpiryFilter } from '../../model/expirations/expiryFilter.ts';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { followMouse } from '../../platform/touch/followMouse';
import { ExpiryTabItem, type ExpiryTabLook } from './ExpiryTabItem';
import { getExpirationType } from './getExpirationType';

export type ExpiryTabEntry = {
  /** ms since the epoch */
  expiry: number;
  /** An instrument of that expiry, for its settlement period and its underlying price. */
  instrumentName?: string;
};

export interface ExpiryTabsProps extends ExpiryTabLook {
  expiries?: readonly ExpiryTabEntry[];
  selectedExpiry: ExpiryFilter | undefined;
  onExpiryPress: (expiry: ExpiryFilter) => void;
  exclude?: readonly ExpiryFilter[];
}

type Tab = { expiry: ExpiryFilter; instrumentName?: string };

const NO_EXPIRIES: ExpiryTabEntry[] = [];
const NONE: ExpiryFilter[] = [];

/** A strip of expiries, the earliest first. Fills the width that its row has left. */
export function ExpiryTabs({
  expiries = NO_EXPIRIES,
  selectedExpiry,
  onExpiryPress,
  exclude = NONE,
  ...look
}: ExpiryTabsProps) {
  const excluded = exclude.join();
  const tabs = useMemo(() => orderTabs(expiries, excluded.split(',')), [expiries, excluded]);
  const selectedIndex = tabs.findIndex(({ expiry }) => expiry === selectedExpiry);

  const list = useRef<FlashListRef<Tab>>(null);
  useEffect(() => followMouse(list.current?.getScrollableNode()), []);
  const wasChosen = useRef(selectedIndex);
  useEffect(() => {
    // The list itself starts at the chosen tab
    if (wasChosen.current === selectedIndex) return;
    wasChosen.current = selectedIndex;
    if (selectedIndex >= 0)
      void list.current?.scrollToIndex({ index: selectedIndex, viewPosition: 0.5, animated: true });
  }, [selectedIndex]);

  return (
    <View role="tablist" style={styles.strip}>
      <FlashList
        ref={list}
        horizontal
        data={tabs}
        keyExtractor={({ expiry }) => String(expiry)}
        initialScrollIndex={Math.max(selectedIndex, 0)}
        showsHorizontalScrollIndicator={false}
        bounces={false}
        nestedScrollEnabled
        renderItem={({ item: { expiry, instrumentName }, index }) => (
          <ExpiryTabItem
            {...look}
            expiry={expiry}
            instrumentName={instrumentName}
            settlementPeriod={getExpirationType(instrumentName)}
            isSelected={index === selectedIndex}
            onExpirySelect={onExpiryPress}
            index={index}
            isLastItem={index === tabs.length - 1}
          />
        )}
      />
    </View>
  );
}

function orderTabs(expiries: readonly ExpiryTabEntry[], excluded: readonly string[]): Tab[] {
  const dated = [...expiries].sort((a, b) => a.expiry - b.expiry);
  const perpetual = dated.findIndex(({ instrumentName }) => ZolvantTypes.isPerpetualInstrument(instrumentName));
  if (perpetual > 0) dated.unshift(...dated.splice(perpetual, 1));
  const tabs: Tab[] = [{ expiry: 'ALL' }, { expiry: 'PERPETUAL' }, ...dated];
  return tabs.filter(({ expiry }) => !excluded.includes(String(expiry)));
}

const styles = StyleSheet.create({ strip: { flex: 1, minWidth: 0 } });
