import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { formatComboDecimalPlaces, NumericFieldType } from '../../trading/formatComboDecimalPlaces';

type Figure = number | undefined;

type Props = {
  type: 'bid' | 'ask';
  instrumentName: string;
  price: Figure;
  impliedPrice: Figure;
  /** Of the best price on this side */
  bidSize: Figure;
};

const { success, error, lightGray } = theme.color;

/** One side of a combo's market. */
export function ComboCardPriceCell({ type, instrumentName, price, impliedPrice, bidSize }: Props) {
  const isBid = type === 'bid';
  const { Price, Amount } = NumericFieldType;
  const write = (value: Figure, kind: NumericFieldType) => formatComboDecimalPlaces(instrumentName, value, kind);
  return (
    <VStack style={styles.cell} testID={type}>
      <Line
        label={t(isBid ? 'comboCard.bidPrice' : 'comboCard.askPrice')}
        value={write(price, Price)}
        color={isBid ? success[200] : error[200]}
      />
      <Line label={t('comboCard.impliedPrice')} value={write(impliedPrice, Price)} />
      <Line label={t('comboCard.amount')} value={write(bidSize, Amount)} />
    </VStack>
  );
}

const Line = ({ label, value, color = lightGray[80] }: { label: string; value: string; color?: string }) => (
  <HStack justifyContent="space-between">
    <Typography variant="helperText" color={lightGray[200]}>
      {label}
    </Typography>
    <Typography variant="body4SemiBold" color={color}>
      {value}
    </Typography>
  </HStack>
);

const styles = StyleSheet.create({ cell: { flex: 1 } });
