/*
 * Runs the validation for the menu and shows its outcome. The minimums come from the builder's
 * hooks and go into the validation hook, whose verdict is passed up through setIsValid while the
 * screen has focus. The card shows the first requirement, or the currency error in its place; if
 * there is more to show, a press opens a sheet that lists the requirements in full. The verdict is
 * reported even when the card itself is not rendered.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Tooltip } from '../../design-system/sheet/Tooltip';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { formatExact } from '../../model/numbers/formatNumber';
import { useBlockRfqBuilderContext } from '../builder/BlockRfqBuilderProvider';
import type { BlockRfqAmountRequirement } from '../builder/minimums';
import { useBlockRfqValidation } from '../builder/useBlockRfqValidation';
import { useBlockRfqAmount, useBlockRfqHedgeAmount } from '../builder/useMinimums';

/** Satisfies the check for makers, who are chosen on a later screen. */
const ANY_MAKERS = ['1', '2', '3', '4', '5'];

/** Shows the exchange's minimum sizes and the RFQ's errors, and reports whether the RFQ is valid. */
export function CreateRFQValidationMessage({ setIsValid }: { setIsValid: (isValid: boolean) => void }) {
  const { legs, shouldShowTotalAmountInput } = useBlockRfqBuilderContext();
  const requirements = useBlockRfqAmount();
  const { minHedgeLegAmount, minHedgeLegAmountCurrency } = useBlockRfqHedgeAmount();
  const { isBlockRfqValid, setShouldValidate, validationErrors } = useBlockRfqValidation({
    responders: ANY_MAKERS,
    blockRfqAmountData: requirements,
    minHedgeLegAmount,
  });
  const [isOpen, setIsOpen] = useState(false);

  // Both effects stand above the early return, so that validity is still reported when nothing is
  // shown, and the hooks keep their order.
  useFocusEffect(useCallback(() => setShouldValidate(true), [setShouldValidate]));
  useFocusEffect(useCallback(() => setIsValid(isBlockRfqValid), [setIsValid, isBlockRfqValid]));

  // True while each leg is a spot leg without a base currency. every is true for an empty list as
  // well, so an RFQ without legs shows no card either.
  const isWithoutPair = legs.every(({ productType, baseCurrency }) => productType === 'spot' && !baseCurrency);
  const [first] = requirements;
  if (!first || isWithoutPair) return null;

  const hasCurrencyError = validationErrors.includes('different_currencies');
  // Built once and used twice, in the card and in the sheet. The line needs both an amount and its
  // currency.
  const hedge = minHedgeLegAmount && minHedgeLegAmountCurrency && (
    <Figure
      label={t('CreateRFQValidationMessage.minHedgeAmount')}
      value={minHedgeLegAmount}
      unit={minHedgeLegAmountCurrency}
    />
  );
  // True for two requirements, or for one with a hedge minimum. A single requirement alone gives
  // false, and the card then can't be pressed.
  const isOneOfSeveral = requirements.length > 1 || !!hedge;
  // Closes the way to the sheet while the currency error is shown.
  const hasMore = isOneOfSeveral && !hasCurrencyError;
  // The pair is named only where there are several requirements to tell apart; a single one gets
  // no pair in its label.
  const rowOf = (requirement: BlockRfqAmountRequirement) => (
    <Requirement
      key={requirement.currencyPair ?? ''}
      {...requirement}
      currencyPair={requirements.length > 1 ? requirement.currencyPair : undefined}
      isTotal={shouldShowTotalAmountInput}
    />
  );

  return (
    <>
      <Pressable
        role={hasMore ? 'button' : undefined}
        onPress={hasMore ? () => setIsOpen(true) : undefined}
        style={[styles.card, hasCurrencyError && styles.error]}
        testID="rfq-minimums"
      >
        <HStack space={1} alignItems="flex-start">
          <Icon name="informationCircleOutlined" size={20} />
          <VStack style={styles.text}>
            {hasCurrencyError ? (
              <Typography variant="body4Bold">{t('CreateRFQValidationMessage.spotCurrencyPairError')}</Typography>
            ) : (
              <>
                <Typography variant="body4Bold">
                  {t(
                    isOneOfSeveral
                      ? 'CreateRFQValidationMessage.oneOfFollowingRequirements'
                      : 'CreateRFQValidationMessage.minAmountUpdatesAuto',
                  )}
                </Typography>
                {rowOf(first)}
              </>
            )}
            {hedge}
            {hasMore && (
              <Typography variant="body4Bold">
                {`${t('CreateRFQValidationMessage.showAll')} (${requirements.length})`}
              </Typography>
            )}
          </VStack>
        </HStack>
      </Pressable>
      <Tooltip
        isControlled
        isOpen={isOpen}
        onDismiss={() => setIsOpen(false)}
        title={t('CreateRFQValidationMessage.requirements')}
      >
        {requirements.map(rowOf)}
        {hedge}
      </Tooltip>
    </>
  );
}

function Requirement(props: BlockRfqAmountRequirement & { isTotal: boolean }) {
  const { minBlockTradeAmount, currentTotalAmount, currencyPair, quoteCurrency, isTotal } = props;
  // Where the RFQ has a total amount, the minimum is worded as one for a leg.
  const label = t(isTotal ? 'CreateRFQValidationMessage.minimumLegAmount' : 'CreateRFQValidationMessage.minimumAmount');
  // The check is for undefined, so that a current total of 0 still shows.
  return (
    <>
      <Figure
        label={`${label}${currencyPair ? ` ${currencyPair}` : ''}:`}
        value={minBlockTradeAmount}
        unit={quoteCurrency}
      />
      {currentTotalAmount !== undefined && (
        <Figure label={t('CreateRFQValidationMessage.current')} value={currentTotalAmount} unit={quoteCurrency} />
      )}
    </>
  );
}

/**
 * The nested Typography makes just the number bold; without a unit, nothing follows it.
 */
const Figure = ({ label, value, unit }: { label: string; value: number; unit?: string }) => (
  <Typography variant="body4">
    {`${label} `}
    <Typography variant="body4Bold">{formatExact(value)}</Typography>
    {unit ? ` ${unit}` : ''}
  </Typography>
);

const styles = StyleSheet.create({
  card: { padding: 8, borderRadius: 8, backgroundColor: theme.color.darkGray[60] },
  error: { backgroundColor: theme.color.error[60] },
  text: { flex: 1 },
});
