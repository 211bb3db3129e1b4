/*
 * Renders one row of the currency sheet: icon and name on the left, volatility index and dollar
 * index price on the right. Both numbers come from live hooks inside the row, so each row
 * subscribes for its own currency and can update without the list being rebuilt. A press reports
 * the whole pair, not its base currency.
 */
import { HStack } from '../../../design-system/layout/HStack';
import { Numbergraphy } from '../../../design-system/numbers/Numbergraphy';
import { Icon } from '../../../design-system/press/Icon';
import { Typography } from '../../../design-system/text/Typography';
import { useIndexPrice } from '../../../live/useIndexPrice';
import { fullCoinNames } from '../../../model/currencies/fullCoinNames';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { lastColumn } from '../../../trading/filters/CurrencySelectHeader';
import { CurrencySelectOption } from '../../../trading/filters/CurrencySelectOption';
import { useZivx } from './useZivx';

interface OptionCurrencySelectItemProps {
  currencyPair: string;
  onPress: (currencyPair: string) => void;
  isLast: boolean;
}

export function OptionCurrencySelectItem({ currencyPair, onPress, isLast }: OptionCurrencySelectItemProps) {
  // The icon, the option's `currency` and the index price go by the base currency, while the
  // volatility index and the full name are looked up by the whole pair. A pair without an entry in
  // `fullCoinNames` shows its own code instead.
  const currency = ZolvantTypes.getBaseCurrency(currencyPair);
  const volatility = useZivx(currencyPair);
  const indexPrice = useIndexPrice({ currency });
  return (
    <CurrencySelectOption
      currency={currency}
      onPress={() => onPress(currencyPair)}
      isLastOption={isLast}
      TitleComponent={
        <HStack space={1}>
          <Icon name={currency.toLowerCase()} size={20} />
          <Typography variant="body1SemiBold" numberOfLines={1}>
            {fullCoinNames[currencyPair] ?? currencyPair}
          </Typography>
        </HStack>
      }
      getRightComponent={() => (
        <HStack>
          <Numbergraphy variant="subtitle1" value={volatility} decimals={2} showDashForNullValues />
          <Numbergraphy
            variant="subtitle1"
            value={indexPrice}
            unit="USD"
            currency={currencyPair}
            showDashForNullValues
            style={lastColumn}
          />
        </HStack>
      )}
    />
  );
}
