/*
 * Renders one price field with its unit, and with a selector for the trigger unless it is a limit
 * price. `usePriceField` turns the price and its change callback into the input's props and the
 * unit's text. `priceType` runs through all of it: it picks the label, tells the hook what kind of
 * figure it handles and decides whether the selector shows.
 */
import type { OrderTrigger } from '../../api-client/types/orders';
import { Input } from '../../design-system/inputs/Input';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { usePriceField } from '../../trading/orders/usePriceField';
import { OrderTriggerSelector } from '../inputs/OrderTriggerSelector';

/**
 * `Props` takes the permitted price types from these keys, so a new type needs a label here first.
 */
const labels = {
  limit: 'orderForm.priceInput.limitPrice.placeholder',
  trigger: 'TPSLForm.priceInput.triggerPrice.placeholder',
  offset: 'TPSLForm.priceInput.triggerOffset.placeholder',
} as const;

type Props = {
  priceType: keyof typeof labels;
  instrumentName: string;
  /**
   * Null while the figure waits for the ticker, NaN while its text is unfinished.
   */
  orderPrice: number | null;
  onChangeOrderPrice: (price: number) => void;
  /** For the types "trigger" and "offset", as is `onChangeOrderTrigger` */
  orderTrigger?: OrderTrigger;
  /**
   * Optional because a limit price has no trigger selector to call it.
   */
  onChangeOrderTrigger?: (trigger: OrderTrigger) => void;
  isDisabled: boolean;
  testID: string;
};

/** One price of a take profit or a stop loss. */
export function TPSLFormPriceInput(props: Props) {
  const { priceType, instrumentName, orderPrice, onChangeOrderPrice, isDisabled, testID } = props;
  const { field, texts } = usePriceField({
    type: priceType,
    instrumentName,
    price: orderPrice,
    changePrice: onChangeOrderPrice,
  });
  // `field` is spread first, so a prop set below wins over one of the same name in it.
  return (
    <Input
      {...field}
      label={t(labels[priceType])}
      labelVariant="helperText"
      size="small"
      variant="tpsl"
      useBottomSheetInput
      isDisabled={isDisabled}
      testID={testID}
      inputContainerStyle={{ height: 36 }}
      rightElement={
        <HStack space={1}>
          <Typography
            variant="body3SemiBold"
            color={isDisabled ? theme.color.darkGray[10] : theme.color.lightGray[200]}
          >
            {texts.unit}
          </Typography>
          {priceType !== 'limit' && (
            <OrderTriggerSelector
              instrumentName={instrumentName}
              orderTrigger={props.orderTrigger}
              onChange={props.onChangeOrderTrigger}
              isDisabled={isDisabled}
              showChevron
            />
          )}
        </HStack>
      }
    />
  );
}
