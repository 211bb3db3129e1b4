/*
 * Lists the other ERC-20 currencies in a multiple select and reports the chosen symbols to the
 * caller, which holds them. All of them are chosen at first, as soon as the symbols have loaded.
 */
import { useEffect, useRef } from 'react';
import { BottomSheetSelect } from '../../../design-system/select/BottomSheetSelect';
import { getCurrencySettings } from '../../../model/currencies/currencySettings';
import { useAppSelector } from '../../../store/hooks';
import { currencySymbolsSelector } from '../../../store/selectors/inventorySelectors';

type ExtraCurrenciesSelectProps = {
  currency: string;
  extraCurrencies: string[];
  setExtraCurrencies: (currencies: string[]) => void;
};

const TITLE = 'Extra Currencies';

const isERC20 = (currency: string) => getCurrencySettings(currency).isERC20;

/** An ERC-20 address works for all ERC-20 tokens: offers to save a new one for the others, too. */
export function ExtraCurrenciesSelect({ currency, extraCurrencies, setExtraCurrencies }: ExtraCurrenciesSelectProps) {
  const symbols = useAppSelector(currencySymbolsSelector);
  // Empty for a currency that isn't ERC-20, which hides the select and preselects nothing.
  const others = isERC20(currency) ? symbols.filter((symbol) => symbol !== currency && isERC20(symbol)) : [];

  const isPreselected = useRef(false);
  // Runs after every render, as the symbols may arrive late; the ref makes it act once, so
  // currencies that the user has removed stay removed.
  useEffect(() => {
    if (isPreselected.current || symbols.length === 0) return;
    isPreselected.current = true;
    setExtraCurrencies(others);
  });

  // Must stay below the hooks, which React needs in the same order on each render.
  if (others.length === 0) return null;
  return (
    <BottomSheetSelect
      multiselect
      withCheckboxes
      withSelectAll
      title={TITLE}
      inputLabel={TITLE}
      options={others.map((value) => ({ value, label: value }))}
      value={extraCurrencies.join(',')}
      onChange={(chosen) => setExtraCurrencies(chosen ? chosen.split(',') : [])}
      testID="address-form.extra-currencies"
    />
  );
}
