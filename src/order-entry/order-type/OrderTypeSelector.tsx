import { useEffectEvent, useRef } from 'react';
import type { OrderType } from '../../api-client/types/orders';
import { useSetting } from '../../config/useSetting';
import { BottomSheetSelect } from '../../design-system/select/BottomSheetSelect';
import type { SelectOption } from '../../design-system/select/SelectOption';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';

export type OrderTypeSelectorProps<Type extends string = OrderType> = {
  orderType: Type;
  onChange: (orderType: Type) => void;
};

type Props<Type extends string> = OrderTypeSelectorProps<Type> & {
  options: SelectOption<Type>[];
  /** Stores the type that was picked last */
  settingName: 'futuresOrderType' | 'optionsOrderType' | 'spotOrderType';
  /** Restores the type only once per form. For forms that convert their price when the type changes. */
  isRestoredOnce?: boolean;
};

/** The order type of a form. Restores the type that was picked last whenever the screen gains the focus. */
export function OrderTypeSelector<Type extends string>(props: Props<Type>) {
  const { orderType, onChange, options, settingName, isRestoredOnce } = props;
  const [storedType, saveType] = useSetting(settingName);
  // An older version may have stored a type that this form no longer offers
  const offeredType = options.find(({ value }) => value === storedType)?.value;

  const isRestored = useRef(false);
  const restore = useEffectEvent(() => {
    if (!offeredType || (isRestoredOnce && isRestored.current)) return;
    isRestored.current = true;
    onChange(offeredType);
  });
  // Not when the setting changes: a type picked in another browser tab would change this form's order
  // biome-ignore lint/correctness/useExhaustiveDependencies: the stored type may be offered only later
  useIsomorphicEffect(() => restore(), [options.length]);

  return (
    <BottomSheetSelect
      size="small"
      testID="orderForm.orderType"
      title={t('orderForm.orderType.drawerTitle')}
      options={options}
      value={orderType}
      onChange={(type: Type) => {
        isRestored.current = true;
        onChange(type);
        saveType(type);
      }}
      buttonStyle={{ flexGrow: 1, flexShrink: 1 }}
    />
  );
}
