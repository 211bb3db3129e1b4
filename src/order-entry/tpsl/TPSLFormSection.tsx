/*
 * Draws the controls of one linked order, for take profit and stop loss alike. Values are read
 * from `form.fields`, and each control sends a partial change through `changeSpec`, which comes
 * back as new fields on the next render. The order type decides through `getPriceFields` which
 * inputs show. `useLinkedOrderForm` asks the same function what to put in `orderSpec`, so the
 * inputs on screen and the figures in the order agree.
 */
import type { OrderSpecification, OrderType } from '../../api-client/types/orders';
import { Switch } from '../../design-system/buttons/Switch';
import { ToggleButton } from '../../design-system/buttons/ToggleButton';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheetSelect } from '../../design-system/select/BottomSheetSelect';
import type { SelectOption } from '../../design-system/select/SelectOption';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceFields } from '../form-state/getPriceFields';
import { useFuturesOrderTypeOptions } from '../order-type/useFuturesOrderTypeOptions';
import { TPSLEstimatedPNL } from './TPSLEstimatedPNL';
import { TPSLFormPriceInput } from './TPSLFormPriceInput';
import type { LinkedOrderForm } from './useLinkedOrderForm';

/**
 * `Type` ties the form to the list of order types, so that a stop loss form goes with stop loss
 * types.
 */
type Props<Type extends OrderType> = {
  /** Prefix of the test ids of its fields */
  id: string;
  form: LinkedOrderForm<Type>;
  /**
   * Says which types are offered, not in which order: the list keeps the order of
   * `useFuturesOrderTypeOptions`.
   */
  orderTypes: readonly Type[];
  title: string;
  info: string;
  showInfo: boolean;
  primaryOrderSpec: OrderSpecification;
  markPrice: number | undefined;
};

/** The take profit or the stop loss. */
export function TPSLFormSection<Type extends OrderType>(props: Props<Type>) {
  const { id, form, orderTypes, title, info, showInfo, primaryOrderSpec, markPrice } = props;
  // `fields` holds what was entered, including figures that the current type doesn't use.
  // `orderSpec` is derived from it without those, and here it serves the estimate.
  const { fields, orderSpec, changeSpec } = form;
  const { isActive, orderType, orderTrigger, reduceOnly } = fields;
  const { instrument_name: instrumentName } = primaryOrderSpec;
  // A "limit" shows a price, a "stop_market" a trigger price and a "take_limit" both. Changing the
  // type hides an input but leaves its figure in `fields`, so the figure isn't lost by switching
  // to another type and back.
  const { hasPrice, hasTriggerPrice, hasTriggerOffset } = getPriceFields(orderType);
  // The type guard narrows the options to this section's types, which is what lets `onChange`
  // below receive a `Type`. `some` with `===` can compare the wider type of an option's value,
  // where `includes` on a `Type[]` would accept nothing but a `Type`.
  const options = useFuturesOrderTypeOptions().filter((option): option is SelectOption<Type> =>
    orderTypes.some((type) => type === option.value),
  );
  // Switching the order off disables its inputs but neither hides nor clears them, so switching it
  // on again brings back the same figures.
  const input = { instrumentName, isDisabled: !isActive };
  // There is one trigger per linked order, shared by the inputs for the trigger price and the
  // offset.
  const triggerInput = {
    ...input,
    orderTrigger,
    // Changes the trigger alone. A trigger price that is already filled in stays as it is and
    // isn't converted from mark to index price.
    onChangeOrderTrigger: (trigger: typeof orderTrigger) => changeSpec({ orderTrigger: trigger }),
  };

  return (
    <VStack space={1} testID={id}>
      <HStack justifyContent="space-between" space={1}>
        <HStack space={1} style={{ flexShrink: 1 }}>
          <Switch
            isSmall
            aria-label={title}
            value={isActive}
            ignoreExternalValue={false}
            onValueChange={(next) => changeSpec({ isActive: next })}
            testID={`${id}.switch`}
          />
          <Typography variant="body1SemiBold">{title}</Typography>
        </HStack>
        <BottomSheetSelect
          size="small"
          variant="tpslForm"
          title={t('TPSLFormSectionHeader.orderType')}
          options={options}
          value={orderType}
          onChange={(type: Type) => changeSpec({ orderType: type })}
          isDisabled={!isActive}
          buttonStyle={{ width: 140 }}
          testID={`${id}.orderType`}
        />
      </HStack>
      {showInfo && <Typography variant="body3">{info}</Typography>}
      {hasPrice && (
        <TPSLFormPriceInput
          {...input}
          priceType="limit"
          orderPrice={fields.orderPrice}
          onChangeOrderPrice={(price) => changeSpec({ orderPrice: price })}
          testID={`${id}.price`}
        />
      )}
      {hasTriggerPrice && (
        <TPSLFormPriceInput
          {...triggerInput}
          priceType="trigger"
          orderPrice={fields.orderTriggerPrice}
          onChangeOrderPrice={(price) => changeSpec({ orderTriggerPrice: price })}
          testID={`${id}.triggerPrice`}
        />
      )}
      {hasTriggerOffset && (
        <TPSLFormPriceInput
          {...triggerInput}
          priceType="offset"
          orderPrice={fields.orderTriggerOffset}
          onChangeOrderPrice={(offset) => changeSpec({ orderTriggerOffset: offset })}
          testID={`${id}.triggerOffset`}
        />
      )}
      <TPSLEstimatedPNL {...{ primaryOrderSpec, orderSpec, markPrice, isActive }} />
      {!ZolvantTypes.isSpotInstrument(instrumentName) && (
        <ToggleButton
          label={t('TPSLForm.reduce')}
          isActive={reduceOnly}
          isDisabled={!isActive}
          onPress={() => changeSpec({ reduceOnly: !reduceOnly })}
          style={{ alignSelf: 'flex-start' }}
          testID={`${id}.reduce`}
        />
      )}
    </VStack>
  );
}
