import { type ReactNode, useState } from 'react';
import type { UserTradeRecord } from '../../api-client/types/orders';
import { Card } from '../../trading/cards/Card';
import { useOpenInstrument } from '../../trading/market-rows/useOpenInstrument';
import type { DescribedOrder } from '../../trading/orders/OrderDetails';
import { OrderDetailsDrawer } from '../details/OrderDetailsDrawer';
import { CardFooter } from './CardFooter';

interface HistoryCardProps {
  record: DescribedOrder & Pick<UserTradeRecord, 'instrument_name' | 'direction'>;
  /** Milliseconds since the epoch */
  time: number | undefined;
  /** Set on the screen of the record's own instrument */
  disableGoToMarketPress?: boolean;
  /** The upper lines of the card */
  children: ReactNode;
  renderDetails: (close: () => void) => ReactNode;
  testID?: string;
}

/** A past order or trade. A press opens its details. */
export function HistoryCard({
  record,
  time,
  disableGoToMarketPress,
  children,
  renderDetails,
  testID,
}: HistoryCardProps) {
  const openInstrument = useOpenInstrument();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <Card onPress={() => setIsOpen(true)} testID={testID}>
        {children}
        <CardFooter time={time} order={record} />
      </Card>
      {isOpen && (
        <OrderDetailsDrawer
          isOpen
          instrumentName={record.instrument_name}
          direction={record.direction}
          onDismiss={close}
          onGoToMarketPress={disableGoToMarketPress ? undefined : openInstrument}
        >
          {renderDetails(close)}
        </OrderDetailsDrawer>
      )}
    </>
  );
}
