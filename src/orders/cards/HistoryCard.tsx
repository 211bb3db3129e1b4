import { type ReactNode, useContext } from 'react';
import { Card } from '../../trading/cards/Card';
import { CardFooter } from './CardFooter';
import { HistorySheetsContext, type PastRecord } from './HistorySheetsContext';

interface HistoryCardProps {
  record: PastRecord;
  /** Milliseconds since the epoch */
  time: number | undefined;
  /** The upper lines of the card */
  children: ReactNode;
  testID?: string;
}

/** A past order or trade. A press opens its details, which the `HistorySheets` around it renders. */
export function HistoryCard({ record, time, children, testID }: HistoryCardProps) {
  const openDetails = useContext(HistorySheetsContext);
  return (
    <Card onPress={() => openDetails(record)} testID={testID}>
      {children}
      <CardFooter time={time} order={record} />
    </Card>
  );
}
