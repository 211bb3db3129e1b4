/*
 * Shows the screen on which an order's figures are edited. The route gives the order, useOrderEdit
 * holds its current state and the figures typed so far, and each figure present gets an amount or
 * price field. The fields report numbers back through change, and the confirm button sends the
 * edit through confirm. The outer component only supplies the key that decides when the fields
 * start afresh.
 */
import { StyleSheet } from 'react-native';
import type { OrderEdit, OrderRecord } from '../../api-client/types/orders';
import { Button } from '../../design-system/buttons/Button';
import { KeyboardAwareScrollView } from '../../design-system/inputs/KeyboardAwareScrollView';
import { Column } from '../../design-system/layout/Column';
import { HStack } from '../../design-system/layout/HStack';
import { Screen } from '../../design-system/screen/Screen';
import { Alert } from '../../design-system/status/Alert';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { useAppNavigation, useAppRoute } from '../../navigation/routes';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { OrderDetails } from '../../trading/orders/OrderDetails';
import { roundTypedEntry } from '../../trading/orders/typedEntry';
import { EditAmountInput } from './EditAmountInput';
import { EditPriceInput } from './EditPriceInput';
import type { FigureName } from './orderFigures';
import { useOrderEdit } from './useOrderEdit';

interface OrderEditFormProps {
  /**
   * Selects the group of texts. Some labels come from a fixed group, because only one of the two
   * has them.
   */
  texts: 'OpenOrderEdit' | 'TriggerOrderEdit';
  onEdited?: (edit: OrderEdit) => void;
}

/** The screen for editing the order in its route. */
export function OrderEditForm(props: OrderEditFormProps) {
  const { order } = useAppRoute<'EditOrder' | 'EditTriggerOrder'>().params;
  const userId = useAppSelector(userIdSelector);
  return (
    <Screen startsBelowHeader>
      <KeyboardAwareScrollView>
        {/* Keyed, so that the next user sees nothing of this order */}
        <Fields key={`${userId}/${order.order_id}`} {...props} id={order} />
      </KeyboardAwareScrollView>
    </Screen>
  );
}

/**
 * Takes only the id and instrument name from the route's order, so the type keeps this component
 * from reading figures from that copy, which may be out of date.
 */
function Fields({
  id,
  texts,
  onEdited,
}: OrderEditFormProps & { id: Pick<OrderRecord, 'order_id' | 'instrument_name'> }) {
  const navigation = useAppNavigation();
  // The order can be undefined here, so the instrument name below is taken from the id instead.
  const { order, isGone, figures, change, confirm, canConfirm, isBusy } = useOrderEdit(id, onEdited);
  const instrumentName = id.instrument_name;

  // Tests for the key and not for the value, so the field stays while its text is unfinished and
  // the figure is NaN. An instrument traded in contracts has a contracts key and no amount key,
  // and so gets just one of these two fields.
  const amountOf = (name: FigureName, label: string) =>
    name in figures && (
      <EditAmountInput
        testID={`EditOrder.${name}`}
        label={label}
        instrumentName={instrumentName}
        orderAmount={figures[name]}
        changeOrderAmount={change(name)}
      />
    );
  // For an order with an advanced price, the price field takes that type, such as implv, instead
  // of limit. The trigger and offset fields keep the type they are given.
  const priceOf = (name: FigureName, label: string, priceType: 'limit' | 'trigger' | 'offset') =>
    name in figures && (
      <EditPriceInput
        testID={`EditOrder.${name}`}
        label={label}
        instrumentName={instrumentName}
        priceType={(name === 'price' && order?.advanced) || priceType}
        orderPrice={figures[name]}
        onChangeOrderPrice={change(name)}
        orderTrigger={order?.trigger}
      />
    );

  // Calls for figures that the order lacks return false and leave no gap in the column. Going back
  // is blocked while the form is busy, and confirming whenever canConfirm is false.
  return (
    <Column space={2} style={styles.column}>
      <Typography variant="h5">{formatInstrumentName(instrumentName)}</Typography>
      {order && <OrderDetails orderSpec={order} withTitle={false} />}
      {isGone && <Alert variant="warning" iconName="informationCircle" title={t('OpenOrderEdit.notOpen')} />}
      {amountOf('amount', t(`${texts}.amount`))}
      {amountOf('contracts', t('OpenOrderEdit.contracts'))}
      {priceOf('price', t(`${texts}.price`), 'limit')}
      {amountOf('display_amount', t('OpenOrderEdit.displayAmount'))}
      {priceOf('trigger_offset', t('TriggerOrderEdit.triggerOffset'), 'offset')}
      {priceOf('trigger_price', t('TriggerOrderEdit.triggerPrice'), 'trigger')}
      <HStack space={2}>
        <Button
          variant="secondary"
          isDisabled={isBusy}
          onPress={() => navigation.goBack()}
          style={styles.button}
          testID="EditOrder.cancel"
        >
          {t(`${texts}.cancel`)}
        </Button>
        <Button
          // A press that rounds a figure doesn't count, as the user has to see the new one first
          subject={JSON.stringify(figures)}
          onPressIn={roundTypedEntry}
          isDisabled={!canConfirm}
          onPress={() => void confirm()}
          style={styles.button}
          testID="EditOrder.confirm"
        >
          {t(`${texts}.confirm`)}
        </Button>
      </HStack>
    </Column>
  );
}

/**
 * The bottom padding leaves room to scroll the buttons further up.
 */
const styles = StyleSheet.create({ column: { paddingTop: 16, paddingBottom: 100 }, button: { flex: 1 } });
