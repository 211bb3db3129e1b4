/*
 * Switches between the user's position, open orders and trades in one instrument, with counts on
 * the first two tabs. The chosen key selects a list component from a table, and that list loads
 * and shows its own data. Without permission to read trades, a text takes the place of the list;
 * without a login, nothing is shown.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Column } from '../../design-system/layout/Column';
import { Badge } from '../../design-system/status/Badge';
import { PillToggle, type PillToggleOption } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAccountScopes } from '../../session/useAccountScopes';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { ItemList } from './ItemList';
import {
  useOpenOrdersCountByInstrument,
  usePositionsCountByInstrument,
  useTriggerOrdersCountByInstrument,
} from './itemCounts';
import { OpenOrdersList } from './OpenOrdersList';
import { PositionsList } from './PositionsList';
import { TradeHistoryList } from './TradeHistoryList';

/**
 * The keys double as the tab keys, so the Tab type follows from this table and a lookup by tab
 * can't miss.
 */
const TABS = {
  POSITION: { List: PositionsList, noPermissions: 'PositionsList.noPermissions' },
  OPEN_ORDERS: { List: OpenOrdersList, noPermissions: 'OpenOrdersList.noPermissions' },
  YOUR_TRADES: { List: TradeHistoryList, noPermissions: 'TradeHistoryList.noPermissions' },
} as const;

type Tab = PillToggleOption<keyof typeof TABS>;

/**
 * A count of 0 gives undefined, so the tab has no badge rather than one with "0".
 */
const countBadge = (count: number) => (count > 0 ? <Badge label={String(count)} style={styles.badge} /> : undefined);

/** What the user has in the instrument: the position, orders and trades. */
export function UserInstrumentItems({ instrument }: { instrument: string }) {
  const { trade } = useAccountScopes();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const positions = usePositionsCountByInstrument(instrument);
  // Trigger orders are kept apart from the other open orders in the store, but the tab shows both,
  // so 2 and 1 give a badge of 3. Both hooks run on every render, as + evaluates both sides.
  const orders = useOpenOrdersCountByInstrument(instrument) + useTriggerOrdersCountByInstrument(instrument);

  const position: Tab = {
    key: 'POSITION',
    label: t('InstrumentUserItems.position'),
    rightComponent: countBadge(positions),
  };
  const others: Tab[] = [
    { key: 'OPEN_ORDERS', label: t('InstrumentUserItems.openOrders'), rightComponent: countBadge(orders) },
    { key: 'YOUR_TRADES', label: t('InstrumentUserItems.yourTrades') },
  ];
  const isSpot = ZolvantTypes.isSpotInstrument(instrument);
  const [chosen, setChosen] = useState<Tab['key']>('POSITION');
  // Spot instruments have no position tab, so that choice falls back to the orders. The fallback
  // is derived and not stored: if the same component moves on to an instrument with positions, the
  // position tab is selected again.
  const tab = isSpot && chosen === 'POSITION' ? 'OPEN_ORDERS' : chosen;
  const { List, noPermissions } = TABS[tab];

  // This has to stay below the hooks. Returning before them would change the number of hooks
  // between renders at login or logout, which React doesn't allow.
  if (!isLoggedIn) return null;
  return (
    <Column space={1.5}>
      <PillToggle
        options={isSpot ? others : [position, ...others]}
        value={tab}
        onChange={setChosen}
        labelVariant="body1Bold"
      />
      {trade.read ? <List instrument={instrument} /> : <ItemList emptyText={t(noPermissions)} />}
    </Column>
  );
}

const styles = StyleSheet.create({ badge: { borderWidth: 0 } });
