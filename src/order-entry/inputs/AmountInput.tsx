/*
 * Renders the amount field of an order form, for the order's amount or for an iceberg's display
 * amount. The parent owns the number; useAmounts turns it into texts in two currencies and
 * useFormatNumber handles the one being edited. Typing goes back through the same pair to
 * changeOrderAmount, while a press in the order book calls it directly. Which currency is edited
 * is also the parent's state, toggled by the button inside the field.
 */
import { memo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { InputAccessoryView } from '../../design-system/inputs/InputAccessoryView';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { IconButton } from '../../design-system/press/IconButton';
import { Pressable } from '../../design-system/press/Pressable';
import { Tooltip } from '../../design-system/sheet/Tooltip';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { isAmountInContracts } from '../../model/numbers/contracts';
import { countDecimals } from '../../model/numbers/decimalArithmetic';
import { formatNumber } from '../../model/numbers/formatNumber';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { useAmounts } from '../../trading/orders/useAmounts';
import { useFormatNumber } from '../../trading/orders/useFormatNumber';
import { TradeEventEmitterActions, useEventEmitter } from '../../trading/trade-events/TradeEvents';
import { AvailableBalance } from './AvailableBalance';
import { OrderFormInput, type OrderFormInputHandle } from './OrderFormInput';

export type AmountInputProps = {
  instrumentName: string;
  /** In contracts for instruments that are traded in them. Null until there is one, NaN for an unfinished text */
  orderAmount: number | null;
  /** Called with NaN while the text is empty or unfinished. */
  changeOrderAmount: (amount: number) => void;
  /**
   * For a combo this replaces both the order price and the mark price in conversions.
   */
  indexPrice?: number | null;
  markPrice?: number | null;
  orderPrice?: number | null;
  isCombo?: boolean;
  /** The field holds the display amount of an iceberg order */
  isIceberg?: boolean;
  /** The amount is entered in the instrument's other currency */
  isReverseCurrency?: boolean;
  /**
   * Without this callback a press on the currency button does nothing.
   */
  setIsReverseCurrency?: (isReverseCurrency: boolean) => void;
};

/**
 * The field and its accessory view find each other by this ID, so both must use the same one.
 */
const ACCESSORY_ID = 'orderForm.amount';

/** An unknown figure shows as "-". */
const describe = (text: string, leastDecimals = 0) =>
  text && Number.isFinite(Number(text))
    ? formatNumber(Number(text), Math.max(countDecimals(Number(text)), leastDecimals))
    : '-';

/** The amount of an order, also in the instrument's other currency. A press on an amount in the order book fills it. */
export const AmountInput = memo(function AmountInput({
  instrumentName,
  orderAmount,
  changeOrderAmount,
  indexPrice,
  markPrice,
  orderPrice,
  isCombo,
  isIceberg,
  isReverseCurrency = false,
  setIsReverseCurrency,
}: AmountInputProps) {
  const instrument = useInstrumentObj(instrumentName);
  const isInContracts = isAmountInContracts({ instrument: instrumentName });
  // Options and option combos get neither the conversion line nor the currency button. The iceberg
  // explanation button sits next to that button and is left out with it.
  const hasOtherCurrency =
    !ZolvantTypes.isOptionInstrument(instrumentName) && !ZolvantTypes.isOptionComboInstrument(instrumentName);

  // Gives the amount as text in both currencies, with a change handler for each. Either handler
  // ends in changeOrderAmount, so the parent keeps a single number whichever currency is typed.
  const amounts = useAmounts({
    instrumentName,
    amount: orderAmount,
    changeAmount: changeOrderAmount,
    // The price of a spread can't convert between its currencies
    limitPrice: isCombo ? indexPrice : orderPrice,
    markPrice: isCombo ? indexPrice : markPrice,
  });
  const { stringAmount, stringAmountCurrency, stringExtraAmount, stringExtraAmountCurrency } = amounts;
  const currency = isReverseCurrency ? stringExtraAmountCurrency : stringAmountCurrency;
  // Text and handler must switch together. If just one did, a figure typed in one currency would
  // be taken for the other.
  const { value, onChangeValue } = useFormatNumber(
    isReverseCurrency ? stringExtraAmount : stringAmount,
    isReverseCurrency ? amounts.onChangeStringExtraAmount : amounts.onChangeStringAmount,
  );

  const field = useRef<OrderFormInputHandle>(null);
  const events = useEventEmitter();
  // The effect returns the result of events.on, which React calls as the cleanup. A new
  // changeOrderAmount subscribes again, so a callback with a stable identity avoids needless work.
  useIsomorphicEffect(
    () =>
      events.on(TradeEventEmitterActions.ORDER_BOOK_AMOUNT_PRESS, ({ amount }) => {
        // The flash shows the user which field has just changed without being typed in.
        field.current?.triggerFlash();
        // This skips the conversion of useAmounts, so the pressed amount has to be in the unit of
        // orderAmount, even while the field shows the other currency.
        changeOrderAmount(amount);
      }),
    [events, changeOrderAmount],
  );

  const [isExplained, setIsExplained] = useState(false);
  const label = isIceberg
    ? t('orderForm.amountInput.displayAmount')
    : t(isInContracts ? 'orderForm.amountInput.contracts' : 'orderForm.amountInput.amount');
  // The currency button's test ID is built from this one, which keeps the buttons of the amount
  // and the display amount apart.
  const testID = isIceberg ? 'orderForm.displayAmount' : 'orderForm.amount';

  // The "≈" marks the converted figure wherever it stands: in the line above the field normally,
  // and as the field's prefix once the currencies are switched. That line always shows the
  // currency that is not being edited. For a linear option with a contract size of 10 SOL the hint
  // reads "(1 = 10 SOL)". The balance is left out for an iceberg's display amount, which is a part
  // of the order and not an amount of its own.
  return (
    <VStack space={0.5}>
      {hasOtherCurrency && (
        <Typography variant="helperText" color={theme.color.lightGray[200]} style={styles.conversion}>
          {isReverseCurrency
            ? ` ${describe(stringAmount, 2)} ${stringAmountCurrency}`
            : `≈ ${describe(stringExtraAmount)} ${stringExtraAmountCurrency}`}
        </Typography>
      )}
      {instrument?.isLinearOption && instrument.contract_size && instrument.base_currency && (
        <Typography variant="helperText" color={theme.color.lightGray[200]}>
          {`(1 = ${instrument.contract_size} ${instrument.base_currency})`}
        </Typography>
      )}
      <OrderFormInput
        ref={field}
        testID={testID}
        label={label}
        value={value}
        prefix={isReverseCurrency ? '≈' : undefined}
        inputAccessoryViewID={ACCESSORY_ID}
        onChangeText={onChangeValue}
        onBlur={amounts.onBlur}
        right={
          hasOtherCurrency && (
            <HStack space={1}>
              {isIceberg && (
                <IconButton
                  icon="informationCircle"
                  size={16}
                  biggerHitbox
                  aria-label={t('orderForm.amountInput.displayAmount')}
                  onPress={() => setIsExplained(true)}
                />
              )}
              <Pressable
                role="button"
                testID={`${testID}.currency`}
                touchHeight={40}
                onPress={() => setIsReverseCurrency?.(!isReverseCurrency)}
                style={styles.currency}
              >
                <Typography variant="body3SemiBold" color={theme.color.primary[200]}>
                  {currency}
                </Typography>
              </Pressable>
            </HStack>
          )
        }
      />
      {!isIceberg && <AvailableBalance instrumentName={instrumentName} />}
      <InputAccessoryView
        id={ACCESSORY_ID}
        infoText={t('orderForm.amountInput.infoText', { currency })}
        actionText={t('orderForm.amountInput.actionText')}
      />
      {isIceberg && (
        <Tooltip
          isControlled
          isOpen={isExplained}
          onDismiss={() => setIsExplained(false)}
          title={t('orderForm.amountInput.displayAmount')}
          description={t('orderForm.amountInput.displayAmountDescription')}
        />
      )}
    </VStack>
  );
});

const styles = StyleSheet.create({
  conversion: { textAlign: 'right' },
  currency: { borderLeftWidth: 1, borderLeftColor: theme.color.darkGray[10], paddingLeft: 8 },
});
