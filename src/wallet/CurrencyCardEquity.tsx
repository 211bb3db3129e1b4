/*
 * Fills CurrencyCard with a currency's full name, the user's equity and a down arrow. The equity
 * and its decimals come from one hook, and presses are passed on with the currency's code.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../design-system/layout/HStack';
import { Numbergraphy } from '../design-system/numbers/Numbergraphy';
import { Icon } from '../design-system/press/Icon';
import { Typography } from '../design-system/text/Typography';
import { fullCoinNames } from '../model/currencies/fullCoinNames';
import { useEquityDataFormatted } from '../trading/filters/useEquityDataFormatted';
import { CurrencyCard } from './CurrencyCard';

/**
 * Five seconds, handed to the equity hook.
 */
const PRICE_INTERVAL_MS = 5000;

/**
 * When `onPress` is absent, undefined is passed on instead of a wrapper function, since any
 * function would make CurrencyCard pressable.
 */
type CurrencyCardEquityProps = { currency: string; onPress?: (currency: string) => void };

/** The currency of a screen with the user's equity in it. A press usually opens the list of currencies. */
export function CurrencyCardEquity({ currency, onPress }: CurrencyCardEquityProps) {
  const { equity, decimals } = useEquityDataFormatted(currency, PRICE_INTERVAL_MS);
  return (
    <CurrencyCard
      currency={currency}
      onPress={onPress && (() => onPress(currency))}
      TitleComponent={
        <Typography variant="subtitle1" numberOfLines={1} style={styles.name}>
          {fullCoinNames[currency] ?? currency}
        </Typography>
      }
    >
      <HStack space={2}>
        <Numbergraphy variant="subtitle1" value={equity} decimals={decimals} />
        <Icon name="downArrow" size={12} />
      </HStack>
    </CurrencyCard>
  );
}

/**
 * Lets a long name shrink and be cut off on its single line, which leaves room for the equity
 * beside it.
 */
const styles = StyleSheet.create({ name: { flexShrink: 1 } });
