/*
 * Shows the switches for an order's flags, together with its time in force and the take-profit
 * button, in rows of two or three. The values live in the parent; this component keeps only the
 * flag whose explanation is open. Turning a flag on may go through that explanation first, turning
 * it off never does. Two effects also correct the parent's values when the user has no control to
 * do so.
 */
import { Fragment, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { OrderType, TimeInForce } from '../../api-client/types/orders';
import { useSetting } from '../../config/useSetting';
import { ToggleButton } from '../../design-system/buttons/ToggleButton';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { isTriggerOrder } from '../../store/user/orderRules';
import { OrderTimeInForceSelector } from '../../trading/orders/OrderTimeInForceSelector';
import { useOrderFormCheckboxes } from '../useOrderFormCheckboxes';
import { ConfirmationTooltip } from './ConfirmationTooltip';

type Flag = 'reduce' | 'post' | 'iceberg';

const flagTexts: Record<Flag, Record<'label' | 'title' | 'description', MessageId>> = {
  reduce: {
    label: 'orderForm.reduce',
    title: 'orderForm.dialog.reduce',
    description: 'orderForm.dialog.reduceDescription',
  },
  post: { label: 'orderForm.post', title: 'orderForm.dialog.post', description: 'orderForm.dialog.postDescription' },
  iceberg: {
    label: 'orderForm.iceberg',
    title: 'orderForm.dialog.iceberg',
    description: 'orderForm.dialog.icebergDescription',
  },
};

type Props = {
  instrumentName: string;
  orderType: OrderType;
  orderTimeInForce: TimeInForce;
  /**
   * Should keep its identity between renders, because an effect depends on it.
   */
  onTimeInForceChange: (timeInForce: TimeInForce) => void;
  /**
   * Hiding the selector also resets the time in force.
   */
  showTimeInForce: boolean;
  reduceOnly: boolean | undefined;
  setReduceOnly: (reduceOnly: boolean) => void;
  /** For trigger orders, which have their own flag */
  reduceOnlyTrigger?: boolean;
  setReduceOnlyTrigger?: (reduceOnly: boolean) => void;
  postOnly: boolean | undefined;
  setPostOnly: (postOnly: boolean) => void;
  iceberg?: boolean;
  setIceberg?: (iceberg: boolean) => void;
  /** The option form with prices in dollars or as implied volatility */
  isAdvancedOptionOrderForm?: boolean;
  /** The button of the take profit and the stop loss, where the form has them */
  tpslButton?: ReactNode;
};

/** The flags of an order, its time in force, and the button for its take profit and stop loss. */
export function TogglesSection(props: Props) {
  const { instrumentName, orderType, orderTimeInForce, onTimeInForceChange, showTimeInForce, tpslButton } = props;
  const { reduceOnly, setReduceOnly, isAdvancedOptionOrderForm } = props;
  // While this is on, a flag is explained before it is turned on. The switch in the sheet turns it
  // off for all flags.
  const [isConfirmed, saveIsConfirmed] = useSetting('triggerConfirmationEnabled');
  // The flag waiting for an answer in the sheet; null while the sheet is closed.
  const [unconfirmed, setUnconfirmed] = useState<Flag | null>(null);

  const checkboxes = useOrderFormCheckboxes({
    instrument: instrumentName,
    orderType,
    timeInForce: orderTimeInForce,
    optionMode: ZolvantTypes.isOptionInstrument(instrumentName) || ZolvantTypes.isOptionComboInstrument(instrumentName),
    reduceOnly,
    setReduceOnly,
    reduceOnlySupportCombos: true,
    isAdvancedOptionOrderForm,
  });
  const { reduceCheckboxDisabled } = checkboxes;

  // The toggle and the effect below must work on the same flag, so the choice between the two
  // reduce flags is made once, here.
  const reduceFlag = isTriggerOrder(orderType)
    ? { isOn: props.reduceOnlyTrigger, set: props.setReduceOnlyTrigger }
    : { isOn: reduceOnly, set: setReduceOnly };
  // A missing setter is allowed: pressing such a toggle changes nothing.
  const flags: Record<Flag, { isShown: boolean; isOn?: boolean; set?: (isOn: boolean) => void }> = {
    reduce: { isShown: checkboxes.showReduceCheckbox, ...reduceFlag },
    post: { isShown: checkboxes.showPostCheckbox, isOn: props.postOnly, set: props.setPostOnly },
    iceberg: { isShown: checkboxes.showIcebergCheckbox, isOn: props.iceberg, set: props.setIceberg },
  };

  // Taken apart because `reduceFlag` can be a new object on every render, which would run the
  // effect each time if it were a dependency.
  const { isOn: isReducing, set: setReducing } = reduceFlag;
  // A disabled toggle cannot be pressed, so the flag is forced on here. Once it is on, the
  // condition fails and the effect comes to rest.
  useEffect(() => {
    if (reduceCheckboxDisabled && !isReducing) setReducing?.(true);
  }, [reduceCheckboxDisabled, isReducing, setReducing]);

  // Otherwise an earlier choice would stay in the order with no selector to show it. This also
  // runs on the first render.
  useEffect(() => {
    if (!showTimeInForce) onTimeInForceChange('good_til_cancelled');
  }, [showTimeInForce, onTimeInForceChange]);

  const shownFlags = (Object.keys(flags) as Flag[]).filter((flag) => flags[flag].isShown);
  // A press turns an active flag off at once. An inactive one is turned on directly if
  // explanations are off; otherwise it is only noted in `unconfirmed`, which opens the sheet.
  const toggles = shownFlags.map((flag) => {
    const { isOn, set } = flags[flag];
    return (
      <ToggleButton
        key={flag}
        label={t(flagTexts[flag].label)}
        isActive={!!isOn}
        isDisabled={flag === 'reduce' && reduceCheckboxDisabled}
        onPress={() => (isOn || !isConfirmed ? set?.(!isOn) : setUnconfirmed(flag))}
        style={styles.toggle}
        testID={`orderForm.${flag}`}
      />
    );
  });
  const others = [
    tpslButton && <Fragment key="tpsl">{tpslButton}</Fragment>,
    showTimeInForce && (
      <OrderTimeInForceSelector
        key="timeInForce"
        orderTimeInForce={orderTimeInForce}
        onChange={onTimeInForceChange}
        buttonStyle={styles.toggle}
        testID="orderForm.timeInForce"
      />
    ),
  ];
  // The flags come first, as the rows are cut in sequence. With the take-profit button, four items
  // give rows of 2 and 2, while five give 3 and 2, with the three flags in the first row.
  const items = [...toggles, ...others.filter(Boolean)];
  // With the wide TP/SL button, a row fits only two items, unless the flags fill a row of their own
  const rowLength = tpslButton && items.length < 5 ? 2 : 3;
  // The sheet needs texts even while it is closed, so those of `reduce` fill in.
  const texts = flagTexts[unconfirmed ?? 'reduce'];
  return (
    <VStack space={0.5}>
      {inRows(items, rowLength).map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a row is nothing but its place
        <HStack key={index} space={0.5} style={styles.row}>
          {row}
        </HStack>
      ))}
      <ConfirmationTooltip
        isOpen={unconfirmed !== null}
        title={t(texts.title)}
        description={t(texts.description)}
        switchValue={false}
        onSwitch={() => saveIsConfirmed(false)}
        onApply={() => {
          // Always true, not a toggle: only a flag that was off can be waiting here.
          if (unconfirmed) flags[unconfirmed].set?.(true);
          setUnconfirmed(null);
        }}
        onDismiss={() => setUnconfirmed(null)}
      />
    </VStack>
  );
}

/**
 * Cuts the items into rows; the last may be shorter, and no items give no rows. `length` must be
 * at least 1, or the recursion would not end.
 */
const inRows = (items: ReactNode[], length: number): ReactNode[][] =>
  items.length ? [items.slice(0, length), ...inRows(items.slice(length), length)] : [];

// A toggle is as wide as its text needs, since a row has little room
const styles = StyleSheet.create({
  row: { flexWrap: 'wrap' },
  toggle: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
});
