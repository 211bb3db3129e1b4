import { type PropsWithChildren, type ReactNode, useCallback } from 'react';
import { useOwnedState } from '../live/useOwnedState';
import { useOpenInstrument } from '../trading/market-rows/useOpenInstrument';
import { HistorySheetsContext, type PastRecord } from './cards/HistorySheetsContext';
import { OrderDetailsDrawer } from './details/OrderDetailsDrawer';

interface HistorySheetsProps<Row> extends PropsWithChildren {
  /** All records of the list, including those whose cards aren't rendered */
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  renderDetails: (row: Row, close: () => void) => ReactNode;
  /** Set on the screen of the records' own instrument */
  disableGoToMarketPress?: boolean;
}

/**
 * Renders the sheets of the past orders or trades inside it. A sheet must stay open although its card may be unmounted:
 * new records push it out of view, and old ones out of the list.
 */
export function HistorySheets<Row extends PastRecord>(props: HistorySheetsProps<Row>) {
  const { rows, keyOf, renderDetails, disableGoToMarketPress, children } = props;
  const openInstrument = useOpenInstrument();
  const [{ opened }, { set }] = useOwnedState<{ opened?: Row }>({}, [], true);
  const open = useCallback((record: PastRecord) => set({ opened: record as Row }), [set]);
  const close = () => set({ opened: undefined });
  // A partially filled order may have changed since
  const record = opened && (rows.find((row) => keyOf(row) === keyOf(opened)) ?? opened);
  return (
    <HistorySheetsContext value={open}>
      {children}
      {record && (
        <OrderDetailsDrawer
          key={keyOf(record)}
          isOpen
          instrumentName={record.instrument_name}
          direction={record.direction}
          onDismiss={close}
          onGoToMarketPress={disableGoToMarketPress ? undefined : openInstrument}
        >
          {renderDetails(record, close)}
        </OrderDetailsDrawer>
      )}
    </HistorySheetsContext>
  );
}
