import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { BottomSheet, type BottomSheetProps } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { DirectionBadge } from '../../trading/orders/OrderDetails';
import { OrderDetailsDrawerRow } from '../../trading/orders/OrderDetailsDrawerRow';
import { useOrderActions } from '../../trading/orders/useOrderActions';
import type { ComposedPosition } from '../ComposedPosition';
import { getClosingSide } from './getClosingSide';
import { useClose } from './useClose';

interface PositionCloseMarketProps extends Omit<BottomSheetProps, 'title' | 'children' | 'isBusy'> {
  /** The live position, which the sheet follows until the press. */
  position: ComposedPosition;
  /** Closes the sheet. */
  onCancel: () => void;
}

/** Asks for confirmation before it closes a whole position with a market order. The parent mounts it to open it. */
export function PositionCloseMarket({ position, onCancel, ...props }: PositionCloseMarketProps) {
  const client = useZolvantClient();
  const { act } = useOrderActions();
  const [pressed, setPressed] = useState(position);
  const [close, isBusy] = useClose(onCancel);

  const { instrument_name, amount, direction } = isBusy ? pressed : position;
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  if (!parts) return null;
  const { sizeDecimals, sizeUnit } = getPriceAndSizeInfo(parts);
  const side = getClosingSide(direction);

  const confirm = () => {
    setPressed(position);
    // Without a key, as no other request may block the way out of a position
    const params = { instrument_name, type: 'market' } as const;
    const event = { instrumentName: instrument_name, type: 'market', direction: side };
    void close(() => act({ request: client.closePosition, params }), event);
  };

  return (
    <BottomSheet {...props} title={t('PositionActions.close_market')} isBusy={isBusy} space={1}>
      <OrderDetailsDrawerRow
        label={t('PositionCloseMarket.instrument')}
        value={formatInstrumentName(instrument_name)}
      />
      <OrderDetailsDrawerRow
        label={t('PositionCloseMarket.amount')}
        value={amount}
        unit={sizeUnit}
        decimals={sizeDecimals}
      />
      <OrderDetailsDrawerRow
        label={t('PositionCloseMarket.order_type')}
        value={t('PositionCloseMarket.market_reduce')}
      />
      <OrderDetailsDrawerRow
        label={t('PositionCloseMarket.side')}
        ValueComponent={<DirectionBadge direction={side} />}
      />
      <HStack space={1} style={styles.buttons}>
        <Button variant="secondary" isDisabled={isBusy} onPress={onCancel} style={styles.button}>
          {t('PositionCloseMarket.cancel')}
        </Button>
        <Button
          variant={side === 'buy' ? 'success' : 'error'}
          subject={`${side} ${amount}`}
          isDisabled={isBusy}
          onPress={confirm}
          style={styles.button}
          testID="PositionCloseMarket.create"
        >
          {t('PositionCloseMarket.create_order')}
        </Button>
      </HStack>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ buttons: { marginTop: 16 }, button: { flex: 1 } });
