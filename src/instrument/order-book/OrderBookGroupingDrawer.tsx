import { memo } from 'react';
import { BottomSheetSelect } from '../../design-system/select/BottomSheetSelect';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { instrumentsSelector } from '../../store/selectors/inventorySelectors';
import { getGroupByItems, getParamFromInstrument } from './grouping';

interface OrderBookGroupingDrawerProps {
  instrumentName: string;
  /** A price step, 0 for none */
  selectedGrouping: number;
  /** Called with a price step, or the label of the choice for none */
  onSelect: (choice: string | number) => void;
}

/** Chooses the price step by which the book groups its levels. */
export const OrderBookGroupingDrawer = memo(function OrderBookGroupingDrawer({
  instrumentName,
  selectedGrouping,
  onSelect,
}: OrderBookGroupingDrawerProps) {
  const tickSize = useAppSelector((state) =>
    getParamFromInstrument(instrumentsSelector(state), instrumentName, 'tick_size'),
  );
  const [none, ...steps] = getGroupByItems(tickSize || 0);
  const price = t('OrderBookGroupingDrawer.price');

  return (
    <BottomSheetSelect<string | number>
      size="xsmall"
      title={t('orderBook.groupingTitle')}
      options={[
        { value: none, shortLabel: price },
        ...steps.map((value) => ({ value, shortLabel: `${price} ${value}` })),
      ]}
      value={selectedGrouping || none}
      onChange={onSelect}
      testID="order-book-grouping"
    />
  );
});
