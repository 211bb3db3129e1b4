import { VStack } from '../../../design-system/layout/VStack';
import { BottomSheetInputBase } from '../../../design-system/sheet/BottomSheetInputBase';
import { NestedTextContainer } from '../../../design-system/text/NestedTextContainer';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { Decimal } from '../../../model/numbers/Decimal';
import { useFormatNumber } from '../../../trading/orders/useFormatNumber';

type WithdrawalLimitInputProps = {
  currency: string;
  inputValue: string;
  setInputValue: (limit: string) => void;
  setIsEditing: (isEditing: boolean) => void;
  /** The current limit, which is also the highest that can be typed */
  withdrawalLimit: string;
};

export function WithdrawalLimitInput({
  currency,
  inputValue,
  setInputValue,
  setIsEditing,
  withdrawalLimit,
}: WithdrawalLimitInputProps) {
  const { value, onChangeValue } = useFormatNumber(inputValue, (text) => {
    setInputValue(new Decimal(text).gte(withdrawalLimit) ? withdrawalLimit : text);
  });
  return (
    <VStack space={0.5}>
      <BottomSheetInputBase
        value={value}
        onChangeText={onChangeValue}
        onFocus={() => setIsEditing(true)}
        onBlur={() => setIsEditing(false)}
        autoFocus
        keyboardType="decimal-pad"
        placeholder="1"
        inputAccessoryViewID="withdrawalLimitInput"
        accessibilityLabel={t('WithdrawalLimitInput.withdrawalLimit')}
        rightElement={<Typography color={theme.color.lightGray[80]}>{currency}</Typography>}
        testID="withdrawal-limit"
      />
      <NestedTextContainer>
        <Typography variant="body3">{`${t('WithdrawalLimitInput.description')} `}</Typography>
        <Typography variant="body3Bold">{withdrawalLimit}</Typography>
      </NestedTextContainer>
    </VStack>
  );
}
