import { useEffect, useRef } from 'react';
import type { OrderType, TimeInForce } from '../api-client/types/orders';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useAppSelector } from '../store/hooks';
import {
  impersonatedSelector,
  isPositionLockedSelector,
  isProductDisabledSelector,
} from '../store/selectors/userSelectors';
import { isCheckboxAvailable } from '../trading/orders/isCheckboxAvailable';

type Form = {
  instrument: string;
  orderType: OrderType;
  timeInForce: TimeInForce;
  /** The form treats the instrument as an option. */
  optionMode?: boolean;
  /** Undefined counts as off. */
  reduceOnly: boolean | undefined;
  setReduceOnly: (reduceOnly: boolean) => void;
  reduceOnlySupportCombos?: boolean;
  isAdvancedOptionOrderForm?: boolean;
};

/** Which flags an order form offers. Where the account may only reduce its positions, it turns reduce-only on. */
export function useOrderFormCheckboxes(form: Form) {
  const { instrument, orderType, timeInForce, optionMode, reduceOnlySupportCombos, isAdvancedOptionOrderForm } = form;
  const isImpersonated = useAppSelector(impersonatedSelector);
  const isPositionLocked = useAppSelector(isPositionLockedSelector);
  const isProductDisabled = useAppSelector((state) => isProductDisabledSelector(state, instrument));
  const reduceCheckboxDisabled = isPositionLocked || isProductDisabled;

  const latest = useRef(form);
  useEffect(() => {
    latest.current = form;
  });
  // Not when the flag changes: an impersonated user may turn it off again
  useEffect(() => {
    if ((isImpersonated || reduceCheckboxDisabled) && !latest.current.reduceOnly) latest.current.setReduceOnly(true);
  }, [isImpersonated, reduceCheckboxDisabled]);

  const options = {
    orderType,
    timeInForce,
    isOption: optionMode,
    isFutureCombo: ZolvantTypes.isFutureComboInstrument(instrument),
    isAdvancedOptionOrderForm,
  };
  return {
    reduceCheckboxDisabled,
    showReduceCheckbox:
      !ZolvantTypes.isSpotInstrument(instrument) &&
      (!!reduceOnlySupportCombos || !ZolvantTypes.isComboInstrument(instrument)),
    showPostCheckbox: isCheckboxAvailable('postOnly', options),
    showIcebergCheckbox: isCheckboxAvailable('iceberg', options),
  };
}
