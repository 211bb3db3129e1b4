import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Strip } from '../../design-system/strip/Strip';
import type { ExpiryFilter } from '../../model/expirations/expiryFilter';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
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

/** A strip of expiries, the earliest first. Fills the remaining width of its row. */
export function ExpiryTabs({
  expiries = NO_EXPIRIES,
  selectedExpiry,
  onExpiryPress,
  exclude = NONE,
  ...look
}: ExpiryTabsProps) {
  const excluded = exclude.join();
  const tabs = useMemo(() => orderTabs(expiries, excluded.split(',')), [expiries, excluded]);

  return (
    <View role="tablist" style={styles.strip}>
      {/* A list with another first tab mounts again: browsers report no layout to a tab that only moves */}
      <Strip key={tabs[0]?.expiry} bounces={false} nestedScrollEnabled>
        {tabs.map(({ expiry, instrumentName }, index) => (
          <ExpiryTabItem
            key={expiry}
            {...look}
            expiry={expiry}
            instrumentName={instrumentName}
            settlementPeriod={getExpirationType(instrumentName)}
            isSelected={expiry === selectedExpiry}
            onExpirySelect={onExpiryPress}
            index={index}
            isLastItem={index === tabs.length - 1}
          />
        ))}
      </Strip>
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
