/*
 * Shows one taker as a pressable row and, once it is selected, an amount field beside it. Whether
 * it is selected and with what amount comes from the props; the row itself keeps only the text
 * being typed and whether the explanation is open. Presses and edits go back through the
 * callbacks, with the taker as the first argument so that the parent can find its allocation. A
 * taker that needs confirmation cannot be selected, and pressing it opens the explanation instead.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckboxPicture } from '../../design-system/buttons/Checkbox';
import { Input } from '../../design-system/inputs/Input';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { Tooltip } from '../../design-system/sheet/Tooltip';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { type BlockRfqTradeAllocation, isBlockRfqClientAllocation } from '../../model/block-rfq/tradeAllocations';
import { readNumber } from '../../trading/orders/numberText';
import { useFieldText } from '../../trading/orders/useFieldText';
import { useFormatNumber } from '../../trading/orders/useFormatNumber';

type Props = {
  /**
   * Identifies the taker. The amount in the field comes from allocationAmount and not from this
   * object.
   */
  allocation: BlockRfqTradeAllocation;
  isSelected: boolean;
  /**
   * Undefined while the taker is not selected or has no amount yet.
   */
  allocationAmount?: number;
  currency: string;
  onAddAllocation: (allocation: BlockRfqTradeAllocation) => void;
  onRemoveAllocation: (allocation: BlockRfqTradeAllocation) => void;
  /**
   * The amount is undefined when the typed text does not read as a finite number.
   */
  onUpdateAllocationAmount: (allocation: BlockRfqTradeAllocation, amount: number | undefined) => void;
};

/**
 * Reduces both kinds of allocation to the same four values, so the markup need not tell them
 * apart. A client shows its company as the kind and is never the main account; an account of the
 * user never needs confirmation.
 */
function describe(allocation: BlockRfqTradeAllocation) {
  if (isBlockRfqClientAllocation(allocation)) {
    const { client_info, companyName, confirmationsRequired } = allocation;
    return { name: client_info.name, kind: companyName, isMain: false, needsConfirmation: confirmationsRequired };
  }
  const { accountName, isMainAccount } = allocation;
  const kind = t(isMainAccount ? 'BlockRFQSelectTakersScreen.mainAccount' : 'BlockRFQSelectTakersScreen.subaccount');
  return { name: accountName, kind, isMain: isMainAccount, needsConfirmation: false };
}

/** An account that can be allocated a share of the RFQ. */
export function BlockRFQTakerListItem(props: Props) {
  const { allocation, isSelected, allocationAmount, currency } = props;
  const [isExplained, setIsExplained] = useState(false);
  const { name, kind, isMain, needsConfirmation } = describe(allocation);
  // The typed text is kept beside the figure read from it, so that half-finished input is not
  // rewritten during typing. Leaving the field sets it to null, and the text then follows
  // allocationAmount again.
  const { text, setTyped } = useFieldText(allocationAmount);
  const { value, onChangeValue } = useFormatNumber(text, (next) => {
    const number = readNumber(next);
    // Turns NaN and infinity into undefined, so that the sum in the parent is never fed such a
    // value.
    const figure = Number.isFinite(number) ? number : undefined;
    setTyped({ text: next, figure });
    props.onUpdateAllocationAmount(allocation, figure);
  });
  // Confirmation is checked first, so a press on such a taker neither adds nor removes it,
  // whatever isSelected says.
  const press = () => {
    if (needsConfirmation) setIsExplained(true);
    else if (isSelected) props.onRemoveAllocation(allocation);
    else props.onAddAllocation(allocation);
  };
  // A taker that needs confirmation is announced as a button without a checked state, because
  // pressing it opens the explanation and toggles nothing.
  return (
    <HStack space={1.5} style={styles.row}>
      <Pressable
        role={needsConfirmation ? 'button' : 'checkbox'}
        aria-checked={needsConfirmation ? undefined : isSelected}
        aria-label={name}
        onPress={press}
        style={[styles.taker, needsConfirmation && styles.barred]}
        testID={`taker.${name}`}
      >
        <CheckboxPicture isChecked={isSelected} isLarge />
        <VStack style={styles.name}>
          <HStack space={1}>
            <Typography variant="body1SemiBold" numberOfLines={1} style={styles.name}>
              {name}
            </Typography>
            {isMain && <Badge label={t('BlockRFQTakerListItem.main')} />}
          </HStack>
          <Typography variant="body4" color={theme.color.lightGray[200]} numberOfLines={1}>
            {`${allocation.user_id} | ${kind}`}
          </Typography>
        </VStack>
      </Pressable>
      {isSelected && (
        <View style={styles.amount}>
          <Input
            size="small"
            keyboardType="decimal-pad"
            value={value}
            onChangeText={onChangeValue}
            onBlur={() => setTyped(null)}
            placeholder="-"
            accessibilityLabel={`${t('BlockRFQSelectTakersScreen.amount')} ${name}`}
            rightElement={
              <Typography variant="helperText" color={theme.color.lightGray[200]}>
                {currency}
              </Typography>
            }
            testID={`taker.${name}.amount`}
          />
        </View>
      )}
      <Tooltip
        isControlled
        isOpen={isExplained}
        onDismiss={() => setIsExplained(false)}
        title={t('BlockRFQTakerListItem.requirements')}
        description={t('BlockRFQTakerListItem.confirmationRequired')}
      />
    </HStack>
  );
}

/**
 * barred only dims the row and does not disable it, since the press is still needed to open the
 * explanation.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56 },
  taker: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  barred: { opacity: 0.2 },
  name: { flexShrink: 1 },
  amount: { width: 125 },
});
