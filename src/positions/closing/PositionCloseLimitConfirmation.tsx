import { StyleSheet } from 'react-native';
import type { OrderSpecification } from '../../api-client/types/orders';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { t } from '../../i18n/translate';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { type InstrumentNameParts, ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { DirectionBadge } from '../../trading/orders/OrderDetails';
import { OrderDetailsDrawerRow } from '../../trading/orders/OrderDetailsDrawerRow';
import { timeInForceLabels } from '../../trading/orders/orderLabels';

type Props = {
  /** As it will be sent */
  order: OrderSpecification;
  isBusy: boolean;
  onCancel: () => void;
  onConfirm: () => void;
};

export function PositionCloseLimitConfirmation({ order, isBusy, onCancel, onConfirm }: Props) {
  const { instrument_name, amount, contracts, price, post_only, time_in_force, direction } = order;
  const parts: Partial<InstrumentNameParts> = ZolvantTypes.splitInstrument(instrument_name) ?? {};
  const { priceUnit, priceDecimals, sizeDecimals } = getPriceAndSizeInfo(parts);
  const flags = [
    t('PositionCloseLimitConfirmation.reduce'),
    ...(post_only ? [t('PositionCloseLimitConfirmation.post')] : []),
  ];
  return (
    <VStack space={1}>
      <OrderDetailsDrawerRow
        label={t('PositionCloseLimitConfirmation.instrument')}
        value={formatInstrumentName(instrument_name)}
      />
      <OrderDetailsDrawerRow
        label={t('PositionCloseLimitConfirmation.limitPrice')}
        value={price}
        unit={priceUnit}
        decimals={priceDecimals}
      />
      <OrderDetailsDrawerRow
        label={t(`PositionCloseLimitConfirmation.${contracts === undefined ? 'amount' : 'contracts'}`)}
        value={contracts ?? amount}
        unit={contracts === undefined ? parts.orderCurrency : undefined}
        decimals={sizeDecimals}
      />
      <OrderDetailsDrawerRow
        label={t('PositionCloseLimitConfirmation.orderType')}
        value={`${t('PositionCloseLimitConfirmation.limit')} (${flags.join(', ')})`}
      />
      <OrderDetailsDrawerRow
        label={t('PositionCloseLimitConfirmation.timeInForce')}
        value={time_in_force && timeInForceLabels[time_in_force]}
      />
      <OrderDetailsDrawerRow
        label={t('PositionCloseLimitConfirmation.side')}
        ValueComponent={<DirectionBadge direction={direction} />}
      />
      <HStack space={1} style={styles.buttons}>
        <Button variant="secondary" isDisabled={isBusy} onPress={onCancel} style={styles.button}>
          {t('PositionCloseLimitConfirmation.cancel')}
        </Button>
        <Button
          variant={direction === 'buy' ? 'success' : 'error'}
          isDisabled={isBusy}
          onPress={onConfirm}
          style={styles.button}
          testID="PositionCloseLimit.create"
        >
          {t('PositionCloseLimitConfirmation.createOrder')}
        </Button>
      </HStack>
    </VStack>
  );
}

const styles = StyleSheet.create({ buttons: { marginTop: 8 }, button: { flex: 1 } });
