import { memo } from 'react';
import { t } from '../../i18n/translate';
import { formatStrike } from '../../model/instruments/strikes';
import { formatNumber } from '../../model/numbers/formatNumber';
import { PositionIndicator } from '../../trading/positions/PositionIndicator';
import { BottomSheetScrollPicker, WheelLabel } from './BottomSheetScrollPicker';

type Props = {
  options: readonly number[];
  /** Empty while none is chosen */
  value: string;
  onChange: (strike: string) => void;
  isDisabled?: boolean;
  currencyPair: string;
  expiry?: string;
  productType: 'options' | 'futures';
  testID?: string;
};

/** Chooses a strike; strikes with positions of the user are marked. */
export const StrikeScrollPicker = memo(function StrikeScrollPicker({
  options,
  isDisabled = true,
  currencyPair,
  expiry,
  productType,
  ...props
}: Props) {
  return (
    <BottomSheetScrollPicker
      options={options.map(String)}
      value={props.value}
      onChange={props.onChange}
      valueFormatter={(strike) => formatNumber(Number(strike))}
      buttonProps={{
        label: t('BlockRFQLegCard.strike'),
        placeholder: t('BlockRFQLegCard.select'),
        size: 'small',
        variant: 'blockRfqLegCard',
        isDisabled,
        testID: props.testID,
      }}
      renderItem={(strike, label) => (
        <>
          <WheelLabel text={label} />
          <PositionIndicator
            shrink
            currencyPair={currencyPair}
            expiry={expiry ?? ''}
            strike={formatStrike(Number(strike))}
            productType={productType === 'options' ? 'option' : 'future'}
          />
        </>
      )}
    />
  );
});
