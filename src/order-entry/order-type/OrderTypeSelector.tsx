import type { OrderType } from '../../api-client/types/orders';
import { useSetting } from '../../config/useSetting';
import { BottomSheetSelect, type BottomSheetSelectProps } from '../../design-system/select/BottomSheetSelect';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import type { OrderTypeOption } from './useFuturesOrderTypeOptions';

export type OrderTypeSelectorProps = {
  orderType: OrderType;
  onChange: (orderType: OrderType) => void;
};

type Props = OrderTypeSelectorProps & {
  options: OrderTypeOption[];
  /** Where the type that was picked last is kept */
  settingName: 'futuresOrderType' | 'spotOrderType';
  buttonStyle?: BottomSheetSelectProps<OrderType>['buttonStyle'];
};

/** Gives its form the type that was picked last, whenever the screen gains the focus. */
export function OrderTypeSelector({ orderType, onChange, options, settingName, buttonStyle }: Props) {
  const [storedType, saveType] = useSetting(settingName);
  // What an older version stored, this form may no longer offer
  const offeredType = options.find(({ value }) => value === storedType)?.value;

  useIsomorphicEffect(() => {
    if (offeredType) onChange(offeredType);
  }, [offeredType, onChange]);

  return (
    <BottomSheetSelect
      size="small"
      title={t('orderForm.orderType.drawerTitle')}
      options={options}
      value={orderType}
      onChange={(type) => {
        onChange(type);
        saveType(type);
      }}
      buttonStyle={buttonStyle}
    />
  );
}
