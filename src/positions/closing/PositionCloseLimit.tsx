import { useWindowDimensions, View } from 'react-native';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { BottomSheet, type BottomSheetProps } from '../../design-system/sheet/BottomSheet';
import { DoubleTapShield } from '../../design-system/sheet/DoubleTapShield';
import { useIsEditing } from '../../design-system/sheet/useIsEditing';
import { t } from '../../i18n/translate';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import { getOrderKey, useOrderActions } from '../../trading/orders/useOrderActions';
import type { ComposedPosition } from '../ComposedPosition';
import { CloseLimitForm } from './CloseLimitForm';
import { PositionCloseLimitConfirmation } from './PositionCloseLimitConfirmation';
import { useClose } from './useClose';
import { usePositionCloseLimit } from './usePositionCloseLimit';

interface PositionCloseLimitProps extends Omit<BottomSheetProps, 'title' | 'children' | 'isBusy' | 'onDismiss'> {
  position: ComposedPosition;
  /** Closes the sheet. */
  onDismiss: () => void;
}

/** Closes a position, or a part of it, with a limit order. The parent mounts it to open it. */
export function PositionCloseLimit({ position, onDismiss, ...props }: PositionCloseLimitProps) {
  const client = useZolvantClient();
  const { act } = useOrderActions();
  const { order, prepareOrder, ...form } = usePositionCloseLimit(position);
  const { instrumentName, direction } = form;
  const [isEditing, reportFocus] = useIsEditing();
  const { height } = useWindowDimensions();
  const [close, isBusy] = useClose(onDismiss);

  // The order form waits for an order that closes, but not the other way round: that has a key of its own in the group
  const key = `${getOrderKey(instrumentName, direction)}/close`;
  const isUnderWay = useIsUnderWay(key);

  const confirm = () => {
    if (!order) return;
    const { amount = 0, price = 0 } = order;
    const event = { instrumentName, amount, price, direction: order.direction, type: 'limit' };
    void close(() => act({ key, request: client.makeOrder, params: order }), event);
  };

  return (
    <BottomSheet
      {...props}
      title={t('NewPositionCloseLimit.title')}
      aria-label={order && t('PositionCloseLimitConfirmation.createOrder')}
      onDismiss={onDismiss}
      isBusy={isBusy}
    >
      {/* At full height, the form stays above the keyboard. A snap point would blur its field */}
      <View key={order ? 'confirmation' : 'form'} style={isEditing && !order && { minHeight: height }}>
        {order ? (
          <PositionCloseLimitConfirmation order={order} isBusy={isBusy} onCancel={onDismiss} onConfirm={confirm} />
        ) : (
          <CloseLimitForm
            {...form}
            canOrder={form.canOrder && !isUnderWay}
            onFocusChange={reportFocus}
            onCancel={onDismiss}
            onConfirm={prepareOrder}
          />
        )}
        <DoubleTapShield />
      </View>
    </BottomSheet>
  );
}
