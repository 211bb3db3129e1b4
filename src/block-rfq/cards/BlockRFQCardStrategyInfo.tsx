/*
 * Renders the heading of an RFQ card: a coin icon, if there is one to show, then the strategy name
 * and the exact amount.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { formatExact } from '../../model/numbers/formatNumber';

type Props = {
  strategyName: string;
  amount: number;
  isSpot?: boolean;
  isLinear?: boolean;
  base_currency?: string;
  currency?: string;
};

/** What a card is about: coin, strategy and amount. */
export function BlockRFQCardStrategyInfo({ strategyName, amount, isSpot, isLinear, base_currency, currency }: Props) {
  // Spot and linear structures show the base currency, others their currency. Without a coin the
  // icon is left out, as it is for a Cross Currency Spread.
  const coin = isSpot || isLinear ? base_currency : currency;
  return (
    <HStack space={1} style={styles.row}>
      {coin && strategyName !== 'Cross Currency Spread' && <Icon name={coin.toLowerCase()} size={20} />}
      <Typography variant="body1Bold" style={styles.text}>
        {`${strategyName}\u00a0 |\u00a0 ${formatExact(amount)}`}
      </Typography>
    </HStack>
  );
}

/**
 * Both shrink, so a long strategy name stays within the row.
 */
const styles = StyleSheet.create({ row: { flexShrink: 1 }, text: { flexShrink: 1 } });
