/*
 * Shows one currency's trading volume as a table row: icon and name, the amount in the currency
 * itself, and its value in US dollars. It only formats what it is given; conversion and filtering
 * happen before.
 */
import { StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { getCurrencyIcon } from '../../design-system/press/getCurrencyIcon';
import { Typography } from '../../design-system/text/Typography';

type CurrencyVolumeRowProps = {
  currency: string;
  /** In units of the currency */
  volume: number;
  volumeUsd: number;
};

export const CurrencyVolumeRow = ({ currency, volume, volumeUsd }: CurrencyVolumeRowProps) => (
  <HStack testID={`volume-${currency}`}>
    <HStack space={1} style={styles.column}>
      {getCurrencyIcon({ currencyName: currency, size: 16 })}
      <Typography variant="body3">{currency}</Typography>
    </HStack>
    <View style={[styles.column, styles.figure]}>
      <Numbergraphy variant="body3" value={volume} unit={currency} currency={currency} />
    </View>
    <View style={[styles.column, styles.figure]}>
      <Numbergraphy variant="body3" value={volumeUsd} unit="USD" />
    </View>
  </HStack>
);

/**
 * Equal flex gives the three columns the same width in each row, so figures line up between rows
 * without a shared table.
 */
const styles = StyleSheet.create({ column: { flex: 1 }, figure: { alignItems: 'flex-end' } });
