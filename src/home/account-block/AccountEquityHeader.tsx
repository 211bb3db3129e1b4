/*
 * Renders a two-line heading for one currency's equity: coin name and equity in the coin on top,
 * index price and dollar equivalent below. The figures come in through props, so nothing here
 * reads the store or asks for prices itself. The icon sits to the left of both lines.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { fullCoinNames } from '../../model/currencies/fullCoinNames';
import { formatNumberForCurrency } from '../../model/numbers/formatNumber';
import type { EquityData } from '../../model/numbers/getEquityDataFormatted';

interface AccountEquityHeaderProps {
  currency: string;
  indexPrice: number;
  /**
   * Its decimals apply to the coin amount only. The dollar equivalent has a fixed 2.
   */
  equity: EquityData;
}

const dim = theme.color.lightGray[200];

/**
 * The currency code is used in two forms: lower-cased as the icon name and unchanged as the key
 * into fullCoinNames, so "BTC" asks for the icon "btc".
 */
export const AccountEquityHeader = ({ currency, indexPrice, equity }: AccountEquityHeaderProps) => (
  <HStack space={1}>
    <Icon name={currency.toLowerCase()} size={28} />
    <VStack style={styles.rows}>
      <HStack justifyContent="space-between">
        <Typography variant="h6">{fullCoinNames[currency]}</Typography>
        <HStack space={0.5}>
          <Numbergraphy variant="h6" value={equity.equity} decimals={equity.decimals} />
          <Typography variant="h6" color={dim}>
            {currency}
          </Typography>
        </HStack>
      </HStack>
      <HStack justifyContent="space-between">
        <Typography variant="body3">${formatNumberForCurrency(indexPrice)}</Typography>
        <Numbergraphy variant="body3" color={dim} value={equity.equityUsd} decimals={2} prefix="≈ " suffix=" USD" />
      </HStack>
    </VStack>
  </HStack>
);

/**
 * Gives the two lines the width that the icon leaves, which space-between needs to push the
 * figures to the right edge.
 */
const styles = StyleSheet.create({ rows: { flex: 1 } });
