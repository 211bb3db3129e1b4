import { StyleSheet, View } from 'react-native';
import type { BlockRfqOrder } from '../../api-client/types/blockRfq';
import { Input, type InputProps } from '../../design-system/inputs/Input';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';

type TimeInForce = BlockRfqOrder['time_in_force'];

type Props = {
  timeInForce: TimeInForce;
  onSetTimeInForce: (timeInForce: TimeInForce) => void;
  /** Props from `useTradePrice` */
  field: InputProps;
  /** The currency of the price */
  currency: string;
};

const OPTIONS = [
  { key: 'fill_or_kill', label: 'FOK' },
  { key: 'good_til_cancelled', label: 'Trigger' },
] as const;

/** The price of the trade, and whether it fills at once or waits for that price. */
export const BlockRFQOrderFormInputs = ({ timeInForce, onSetTimeInForce, field, currency }: Props) => (
  <HStack space={1}>
    <PillToggle options={OPTIONS} value={timeInForce} onChange={onSetTimeInForce} containerStyle={styles.toggle} />
    <View style={styles.price}>
      <Input
        {...field}
        size="small"
        variant="tpsl"
        useBottomSheetInput
        accessibilityLabel={t('BlockRFQOrderFormInputs.price')}
        inputContainerStyle={styles.box}
        rightElement={
          <Typography variant="body3SemiBold" color={theme.color.lightGray[200]}>
            {currency.toUpperCase()}
          </Typography>
        }
        testID="rfq-price"
      />
    </View>
  </HStack>
);

const styles = StyleSheet.create({
  // Both texts fit on one line, also on small phones
  toggle: { flex: 1, minWidth: 112 },
  price: { flex: 2 },
  box: { height: 36 },
});
