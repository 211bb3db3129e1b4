/*
 * Shows the building blocks of lists: headers that sort, striped rows and the notice for an empty
 * result. The sort state lives in `Page` and affects the header titles alone, as there are no rows
 * here to be sorted. The rows are drawn twice, with normal and with reversed stripes, and cover a
 * single value, a pair, a missing value and a component in place of the value.
 */
import { useState } from 'react';
import { VStack } from '../../src/design-system/layout/VStack';
import { ListHeader } from '../../src/design-system/lists/ListHeader';
import { ListHeaderItem } from '../../src/design-system/lists/ListHeaderItem';
import { NoMatchingResult } from '../../src/design-system/lists/NoMatchingResult';
import type { SortOrder } from '../../src/design-system/lists/SortingArrows';
import { StripedDataRow } from '../../src/design-system/lists/StripedDataRow';
import { Icon } from '../../src/design-system/press/Icon';
import { Sample, Samples } from '../Samples';

const columns = ['Instrument', '24h Volume', 'Price'];

export function Page() {
  const [column, setColumn] = useState('Price');
  // There is one order for all columns, not one for each. `isActive` marks the column to which it
  // applies.
  const [order, setOrder] = useState<SortOrder>('asc');
  // The same elements are placed in two headers, the plain one and the glass one, so a press in
  // either changes both.
  const titles = columns.map((text) => (
    <ListHeaderItem
      key={text}
      text={text}
      isSortable
      isActive={text === column}
      order={order}
      onPress={() => {
        // The column is set whether or not it was already active, so pressing a title always makes
        // it the active one.
        setColumn(text);
        // The order flips on every press, also when the column changes. From Price ascending, a
        // press on 24h Volume gives 24h Volume descending, and a second press gives ascending.
        setOrder(order === 'asc' ? 'desc' : 'asc');
      }}
    />
  ));
  return (
    <Samples>
      <Sample title="Headers">
        <ListHeader>{titles}</ListHeader>
        <ListHeader withLiquidGlass>{titles}</ListHeader>
        <ListHeader>
          <ListHeaderItem text="Plain title" />
          <ListHeaderItem text="Switchable column" isPressable onPress={() => {}} />
        </ListHeader>
      </Sample>
      <Sample title="Striped rows">
        {[false, true].map((isReversedColors) => (
          <VStack key={String(isReversedColors)}>
            <StripedDataRow
              index={0}
              isReversedColors={isReversedColors}
              label="Mark price"
              value={67412.5}
              unit="USD"
            />
            <StripedDataRow
              index={1}
              isReversedColors={isReversedColors}
              label="Open interest"
              value={[12.5, 840000]}
            />
            <StripedDataRow index={2} isReversedColors={isReversedColors} label="Currencies" value={['BTC', 'ETH']} />
            <StripedDataRow
              index={3}
              isReversedColors={isReversedColors}
              label="Funding"
              labelProps={{ isUnderlined: true }}
              value={0.0125}
              decimals={null}
              unit="%"
              isSmall
            />
            <StripedDataRow index={4} isReversedColors={isReversedColors} label="Not known yet" isSmall />
            <StripedDataRow
              index={5}
              isReversedColors={isReversedColors}
              label="Own end"
              ValueComponent={<Icon name="copy" size={16} />}
              isSmall
            />
          </VStack>
        ))}
      </Sample>
      <Sample title="Nothing to show">
        <NoMatchingResult style={{ height: 180 }} />
        <NoMatchingResult style={{ height: 180 }} illustration="search" text="No instrument has this name" />
      </Sample>
    </Samples>
  );
}
