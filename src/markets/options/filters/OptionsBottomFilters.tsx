/*
 * Connects the shared currency and expiry filter to the option chain. The chosen pair and expiry
 * belong to the parent; they are packed into the filter object that the shared component expects,
 * and its changes are translated back into the parent's callbacks. Pressing the currency opens a
 * separate sheet, whose open state is the one thing kept here.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import { BottomFilterContainer } from '../../../design-system/header/BottomFilterContainer';
import type { ExpiryFilter } from '../../../model/expirations/expiryFilter';
import { CurrencyAndExpiryFilter } from '../../../trading/filters/CurrencyAndExpiryFilter';
import type { InstrumentFilter, SetInstrumentFilter } from '../../../trading/filters/useInstrumentFilter';
import type { OptionExpiry } from '../types';
import { OptionCurrencySelect } from './OptionCurrencySelect';
import { OptionsBottomFiltersSelectValue } from './OptionsBottomFiltersSelectValue';

interface OptionsBottomFiltersProps {
  currencyPair: string;
  /** ms since the epoch; 0 while no expiry is selected */
  expiryDate: number;
  expiries: OptionExpiry[];
  onCurrencyPairPress: (currencyPair: string) => void;
  onExpiryPress: (expiry: number) => void;
}

/**
 * Kept outside the component so that each render passes the same array.
 */
const EXCLUDED: ExpiryFilter[] = ['ALL', 'PERPETUAL'];

/** The floating bar that chooses what the option chain shows. */
export const OptionsBottomFilters = memo(function OptionsBottomFilters({
  currencyPair,
  expiryDate,
  expiries,
  onCurrencyPairPress,
  onExpiryPress,
}: OptionsBottomFiltersProps) {
  const [isOpen, setIsOpen] = useState(false);
  const filter = useMemo<InstrumentFilter>(
    () => ({ kind: 'OPTION', currency: currencyPair, expiry: expiryDate, orderType: 'all' }),
    [currencyPair, expiryDate],
  );
  // The shared component can set any field, but just a numeric expiry is passed on. A value such
  // as 'ALL' is ignored, and so is a change of currency, because the pair is chosen through the
  // sheet below.
  const setInstrumentFilter = useCallback<SetInstrumentFilter>(
    (field, value) => {
      if (field === 'expiry' && typeof value === 'number') onExpiryPress(value);
    },
    [onExpiryPress],
  );
  const dismiss = useCallback(() => setIsOpen(false), []);
  // Closes the sheet as part of the choice, so the parent needs to know nothing about the sheet.
  const choose = useCallback(
    (pair: string) => {
      setIsOpen(false);
      onCurrencyPairPress(pair);
    },
    [onCurrencyPairPress],
  );

  return (
    <BottomFilterContainer>
      <CurrencyAndExpiryFilter
        filter={filter}
        setInstrumentFilter={setInstrumentFilter}
        expiryTabsProps={{ expiries, exclude: EXCLUDED, withOpenOrderIndicator: true, kind: 'OPTION' }}
        customSelectProps={{
          value: currencyPair,
          valueRenderer: (pair: string) => <OptionsBottomFiltersSelectValue currency={pair} />,
          onPress: () => setIsOpen(true),
        }}
      />
      <OptionCurrencySelect isOpen={isOpen} onDismiss={dismiss} onCurrencyPairPress={choose} />
    </BottomFilterContainer>
  );
});
