/*
 * Offers the switch for splitting the amount among accounts, with a label that opens an
 * explanation. The switch is controlled by the parent through isAllocateTrade and onChange; the
 * only state kept here is whether the explanation is open.
 */
import { memo, useState } from 'react';
import { Switch } from '../../design-system/buttons/Switch';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Tooltip } from '../../design-system/sheet/Tooltip';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { subaccountsSelector } from '../../store/selectors/userSelectors';

type Props = { isAllocateTrade: boolean; onChange: (isAllocateTrade: boolean) => void };

/** Whether the amount is split among accounts, for users who have several. */
export const CreateBlockRFQAllocateTradeSwitch = memo(function CreateBlockRFQAllocateTradeSwitch({
  isAllocateTrade,
  onChange,
}: Props) {
  // The comparison is made inside the selector, so the component gets a boolean and doesn't render
  // again for changes to the accounts that leave it the same. One account gives false, two give
  // true.
  const hasSeveral = useAppSelector((state) => subaccountsSelector(state).length > 1);
  const [isExplained, setIsExplained] = useState(false);
  const label = t('CreateBlockRFQAllocateTradeSwitch.allocateTrade');
  // Comes after the hooks, which must run on each render. Hiding the switch doesn't call onChange,
  // so the parent's value stays as it was.
  if (!hasSeveral) return null;
  return (
    <VStack space={1.5}>
      <HorizontalDivider />
      <HStack space={1}>
        <Switch isSmall value={isAllocateTrade} onValueChange={onChange} aria-label={label} testID="allocate" />
        <Pressable role="button" onPress={() => setIsExplained(true)}>
          <Typography variant="body3" isUnderlined>
            {label}
          </Typography>
        </Pressable>
      </HStack>
      <Tooltip
        isControlled
        isOpen={isExplained}
        onDismiss={() => setIsExplained(false)}
        title={label}
        description={t('CreateBlockRFQAllocateTradeSwitch.allocateTradeDescription')}
      />
    </VStack>
  );
});
