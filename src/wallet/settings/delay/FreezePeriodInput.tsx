import { VStack } from '../../../design-system/layout/VStack';
import { BottomSheetInputBase } from '../../../design-system/sheet/BottomSheetInputBase';
import { NestedTextContainer } from '../../../design-system/text/NestedTextContainer';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { isNumberText, writeNumber } from '../../../trading/orders/numberText';

type FreezePeriodInputProps = {
  inputValue: string;
  setInputValue: (days: string) => void;
  setIsEditing: (isEditing: boolean) => void;
};

/** Accepts whole days only. */
export function FreezePeriodInput({ inputValue, setInputValue, setIsEditing }: FreezePeriodInputProps) {
  const change = (text: string) => {
    if (/[-.,]$|-/.test(text) || !isNumberText(text)) return;
    setInputValue(writeNumber(Number(text)));
  };
  return (
    <VStack space={0.5}>
      <BottomSheetInputBase
        label={t('WithdrawalDelay.freezePeriod')}
        value={inputValue}
        onChangeText={change}
        onFocus={() => setIsEditing(true)}
        onBlur={() => setIsEditing(false)}
        keyboardType="decimal-pad"
        placeholder="1"
        inputAccessoryViewID="freezePeriodInput"
        rightElement={<Typography color={theme.color.lightGray[80]}>{t('WithdrawalDelay.days')}</Typography>}
        testID="withdrawal-delay.days"
      />
      <NestedTextContainer>
        <Typography variant="body3">{`${t('WithdrawalDelay.freezePeriodInput.subtext.part1')} `}</Typography>
        <Typography variant="body3Bold">{t('WithdrawalDelay.freezePeriodInput.subtext.part2')}</Typography>
        <Typography variant="body3">{` ${t('WithdrawalDelay.freezePeriodInput.subtext.part3')}.`}</Typography>
      </NestedTextContainer>
    </VStack>
  );
}
