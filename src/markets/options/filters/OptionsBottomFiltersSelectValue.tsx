/*
 * Shows the chosen currency in the filter bar as an icon, its code and its index price, which it
 * reads live.
 */
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { Numbergraphy } from '../../../design-system/numbers/Numbergraphy';
import { Icon } from '../../../design-system/press/Icon';
import { Typography } from '../../../design-system/text/Typography';
import { useIndexPrice } from '../../../live/useIndexPrice';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';

/**
 * One shared object, so the hook gets the same options on each render.
 */
const INDEX_INTERVAL = { updateInterval: 10_000 };

/** The base currency of the chain's pair, with its price in dollars. */
export function OptionsBottomFiltersSelectValue({ currency: currencyPair }: { currency: string }) {
  // The prop named `currency` holds a pair, hence the renaming above; icon, label and price need
  // the base currency.
  const currency = ZolvantTypes.getBaseCurrency(currencyPair);
  const indexPrice = useIndexPrice({ currency }, INDEX_INTERVAL);
  return (
    <HStack space={0.5}>
      <Icon name={currency.toLowerCase()} size={16} />
      <VStack>
        <Typography variant="body1Bold">{currency}</Typography>
        <Numbergraphy variant="helperText" value={indexPrice} unit="USD" showDashForNullValues testID="chain-index" />
      </VStack>
    </HStack>
  );
}
