import { memo } from 'react';
import { t } from '../../i18n/translate';
import { getContractDateFormatted } from '../../model/block-rfq/strategyLabels';
import { PositionIndicator } from '../../trading/positions/PositionIndicator';
import { BottomSheetScrollPicker, WheelLabel } from './BottomSheetScrollPicker';

type Props = {
  options: readonly string[];
  value: string;
  onChange: (expiry: string) => void;
  currencyPair: string;
  productType: 'options' | 'futures';
  testID?: string;
};

const formatExpiry = (code: string) => getContractDateFormatted(code).toUpperCase();

/** Chooses an expiry; expiries with positions of the user are marked. */
export const ExpiryScrollPicker = memo(function ExpiryScrollPicker({
  options,
  value,
  onChange,
  currencyPair,
  productType,
  testID,
}: Props) {
  return (
    <BottomSheetScrollPicker
      options={options}
      value={value}
      onChange={onChange}
      valueFormatter={formatExpiry}
      buttonProps={{
        label: t('ExpiryScrollPicker.expiry'),
        placeholder: t('ExpiryScrollPicker.select'),
        size: 'small',
        variant: 'blockRfqLegCard',
        testID,
      }}
      renderItem={(expiry, label) => (
        <>
          <WheelLabel text={label} />
          <PositionIndicator
            shrink
            currencyPair={currencyPair}
            expiry={expiry}
            productType={productType === 'options' ? 'option' : 'future'}
          />
        </>
      )}
    />
  );
});
