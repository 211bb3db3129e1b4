/*
 * Shows one leg of the RFQ being built as a card with a header that sums the leg up and fields
 * that edit it. The card gets the leg and its index as props and is memoized, while LegFields
 * takes the strategy, the choices and the edit callbacks from the builder context. An edit goes to
 * the builder together with the index and returns as a new leg prop. Whether the leg is complete
 * decides between a normal header and a warning strip, and the strategy decides whether the leg
 * has an amount field of its own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { IconButton } from '../../design-system/press/IconButton';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { BlockRfqBuilderLeg } from '../../model/block-rfq/builderRecords';
import { getBaseCurrencies } from '../../model/block-rfq/instrumentTree';
import { toPlainText } from '../../model/numbers/decimalArithmetic';
import { useAppSelector } from '../../store/hooks';
import { blockRfqCurrencyPairsSelector } from '../../store/selectors/blockRfqInstrumentSelectors';
import { positionForInstrumentSelector } from '../../store/selectors/userSelectors';
import { CardAction } from '../../trading/cards/CardAction';
import { SwipeCard } from '../../trading/cards/SwipeCard';
import { useBlockRfqBuilderContext } from '../builder/BlockRfqBuilderProvider';
import { getLegName } from '../builder/BuilderState';
import { useBlockRfqExpiries, useBlockRfqStrikes } from '../builder/usePickerChoices';
import { BlockRFQLegCardFilters } from '../pickers/BlockRFQLegCardFilters';
import { BottomSheetScrollPicker } from '../pickers/BottomSheetScrollPicker';
import { ExpiryScrollPicker } from '../pickers/ExpiryScrollPicker';
import { StrikeScrollPicker } from '../pickers/StrikeScrollPicker';
import { Collapsible } from '../summaries/Collapsible';
import { BlockRFQLegCardHeader } from './BlockRFQLegCardHeader';
import { NumberField } from './NumberField';

/**
 * The card compares these shallowly to decide whether to render again, so a leg that hasn't
 * changed should keep its object identity.
 */
type Props = {
  leg: BlockRfqBuilderLeg;
  index: number;
  isOpen: boolean;
  /**
   * The callbacks take the index so that the parent can hand one and the same function to its
   * cards. A new function for each card on each render would defeat the memo.
   */
  onPress: (index: number) => void;
  /**
   * Puts the leg's amount in the header in place of its ratio, and adds the copy button.
   */
  isCustom: boolean;
  /** The leg's ratio in the strategy, signed or not */
  coefficient?: number;
  onCopy: (index: number) => void;
  /** Absent if the leg can't be removed */
  onRemove?: (index: number) => void;
};

const { darkGray, error, lightGray } = theme.color;

/**
 * Strategies whose legs each get an amount field. For the others the column stays in the row but
 * is empty, so the pickers keep their width. The names are compared literally with
 * selectedStrategy.
 */
const OWN_AMOUNTS = ['Single Leg', 'Custom', 'Cross Currency Spread'];

/**
 * An amount or strike of 0 counts as not filled in, just like undefined. A future with an expiry
 * and an amount of 0 is therefore incomplete, and an option needs a strike on top of both.
 */
function isComplete({ productType, baseCurrency, currency, expiry, strike, amount }: BlockRfqBuilderLeg): boolean {
  // A spot leg has neither expiry nor strike, and its amount isn't looked at: a full coin pair is
  // enough.
  if (productType === 'spot') return !!baseCurrency && !!currency;
  return !!expiry && !!amount && (productType === 'futures' || !!strike);
}

/**
 * Gives the text at the right of the header, which is empty when there is no amount or coefficient
 * to show.
 */
function writeRatio(leg: BlockRfqBuilderLeg, coefficient: number | undefined, isCustom: boolean): string {
  const { amount, direction } = leg;
  if (isCustom) return amount ? toPlainText(amount) : '';
  // The sign comes from the leg's direction and just the size from the coefficient, which may
  // carry a sign of its own. A coefficient of -2 reads "+2" on a buy leg and "-2" on a sell leg.
  return coefficient ? `${direction === 'buy' ? '+' : '-'}${Math.abs(coefficient)}` : '';
}

/**
 * One leg: a summary line while closed, its fields while open. Only the fields read the whole RFQ, so that a change to
 * one leg doesn't re-render the others' cards.
 */
export const BlockRFQLegCard = memo(function BlockRFQLegCard(props: Props) {
  const { leg, index, isOpen, onPress, isCustom, coefficient, onCopy, onRemove } = props;
  const isValid = isComplete(leg);
  // An open card isn't marked, so the user sees no warning while still filling it in. The strip
  // and red border appear once the card is closed with something missing, and the header then
  // shows its prompt instead of a name.
  const isMissingInfo = !isOpen && !isValid;
  // Shown below the fields while the card is open, and left out when it is 0.
  const position = useLegPosition(leg);

  // Without onRemove the swipe card gets no action.
  return (
    <View style={[styles.card, isMissingInfo && styles.incomplete]}>
      <SwipeCard
        testID={`leg-${index}`}
        childrenSwipedStyle={{ backgroundColor: error[100] }}
        actions={
          onRemove && (
            <CardAction
              variant="error"
              icon="trash"
              texts={[t('BlockRFQLegCard.remove')]}
              onPress={() => onRemove(index)}
            />
          )
        }
      >
        {isMissingInfo && (
          <LinearGradient
            colors={[darkGray[80], error[80], darkGray[80]]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={styles.strip}
          >
            <Typography variant="helperText">{t('BlockRFQLegCard.missingInfo')}</Typography>
          </LinearGradient>
        )}
        <Collapsible
          isOpen={isOpen}
          onPress={() => onPress(index)}
          isShowChevron={false}
          isShowDivider={false}
          testID={`leg-${index}.header`}
          headerComponent={
            <BlockRFQLegCardHeader
              leg={leg}
              isNamed={isOpen || isValid}
              ratio={writeRatio(leg, coefficient, isCustom)}
            />
          }
          headerRight={
            isCustom && (
              <IconButton
                icon="copy"
                size={16}
                biggerHitbox
                aria-label={t('BlockRFQLegCard.copy')}
                testID={`leg-${index}.copy`}
                onPress={() => onCopy(index)}
              />
            )
          }
        >
          <LegFields leg={leg} index={index} />
        </Collapsible>
        {isOpen && !!position && (
          <Typography variant="helperText" color={lightGray[200]} style={styles.position}>
            {`${t('BlockRFQLegCard.position')}: ${toPlainText(position)}`}
          </Typography>
        )}
      </SwipeCard>
    </View>
  );
});

/** The user's position in an option, in coins like the leg's amount: RFQs don't use contracts. */
function useLegPosition(leg: BlockRfqBuilderLeg): number {
  // The other product types give an empty name instead of skipping the lookup, since the hook
  // below has to run on each render.
  const instrument = leg.productType === 'options' ? getLegName(leg) : '';
  // Selects the bare size, a number, so that a new position object with the same size doesn't
  // render the card again. No position counts as 0.
  return useAppSelector((state) => positionForInstrumentSelector(state, instrument)?.size) ?? 0;
}

/**
 * The values on display come from leg, but expiries, strikes and edits are looked up by index
 * alone, so the two must denote the same leg.
 */
function LegFields({ leg, index }: { leg: BlockRfqBuilderLeg; index: number }) {
  const builder = useBlockRfqBuilderContext();
  const { selectedStrategy, strategyConfig, legs, market } = builder;
  const { productType, currency, baseCurrency, expiry, strike } = leg;
  // The leg's currency comes after the spread and so wins over a currency in market: the base
  // currencies on offer follow the leg.
  const baseCurrencies = useMemo(() => getBaseCurrencies({ ...market, currency }), [market, currency]);
  const expiries = useBlockRfqExpiries(index);
  const strikes = useBlockRfqStrikes(index);
  // Taken out of the builder so that the callbacks below depend on these two functions and not on
  // the whole context value. They then keep their identity when other parts of the builder change.
  const { onExpiryChange, onStrikeChange } = builder;
  const chooseExpiry = useCallback((next: string) => onExpiryChange(next, index), [onExpiryChange, index]);
  // The picker deals in strings and the leg in numbers: a strike of 65000 is shown as "65000" and
  // turned back into 65000 here.
  const chooseStrike = useCallback((next: string) => onStrikeChange(Number(next), index), [onStrikeChange, index]);
  // Pairs are looked up by the builder's currency, not the leg's. They contain an underscore,
  // which the picker shows as a slash: "ETH_BTC" becomes "ETH/BTC" and is changed back before it
  // reaches the builder.
  const coinPairs = useAppSelector((state) => blockRfqCurrencyPairsSelector(state, 'spot', builder.currency));
  // Base ETH with currency USDC gives "ETH_USDC"; without a base it is just the currency. It is
  // passed to the pickers and is part of the amount field's key.
  const currencyPair = baseCurrency ? `${baseCurrency}_${currency}` : currency;
  // Serves as both the increment and the minimum of the amount field, so the smallest amount it is
  // given to accept is one step.
  const step = builder.getAmountStepPerLeg(leg);
  // The choices build on each other: strikes can't be picked before an expiry is set, or while the
  // list is empty. Direction is locked while the structure has a single leg.
  return (
    <VStack space={1.5} style={styles.fields}>
      <BlockRFQLegCardFilters
        {...{ productType, currency, baseCurrency, index, selectedStrategy, strategyConfig }}
        direction={leg.direction}
        optionType={leg.optionType}
        optionsBaseCurrencies={baseCurrencies.optionsBaseCurrencies}
        futuresBaseCurrencies={baseCurrencies.futuresBaseCurrencies}
        isBuySellDisabled={legs.length === 1}
        onProductTypeAndBaseCurrencyChange={builder.onProductTypeAndBaseCurrencyChange}
        onOptionTypeChange={builder.onOptionTypeChange}
        onDirectionChange={builder.onDirectionChange}
      />
      <HStack space={1} alignItems="flex-end">
        {productType === 'spot' ? (
          <View style={styles.field}>
            <BottomSheetScrollPicker
              options={coinPairs.map((pair) => pair.replace('_', '/'))}
              value={baseCurrency ? `${baseCurrency}/${currency}` : ''}
              onChange={(pair) => builder.onCoinPairChange(pair.replace('/', '_'), index)}
              buttonProps={{
                label: t('BlockRFQLegCard.coinPair'),
                placeholder: t('BlockRFQLegCard.select'),
                size: 'small',
                variant: 'blockRfqLegCard',
                testID: `leg-${index}.pair`,
              }}
            />
          </View>
        ) : (
          <View style={styles.field}>
            <ExpiryScrollPicker
              options={expiries}
              value={expiry ?? ''}
              onChange={chooseExpiry}
              currencyPair={currencyPair}
              productType={productType}
              testID={`leg-${index}.expiry`}
            />
          </View>
        )}
        {productType === 'options' && (
          <View style={styles.field}>
            <StrikeScrollPicker
              options={strikes}
              value={strike === undefined ? '' : String(strike)}
              onChange={chooseStrike}
              isDisabled={!expiry || strikes.length === 0}
              currencyPair={currencyPair}
              expiry={expiry}
              productType="options"
              testID={`leg-${index}.strike`}
            />
          </View>
        )}
        <View style={styles.field}>
          {OWN_AMOUNTS.includes(selectedStrategy) && (
            <NumberField
              // Text typed for one instrument must not carry over to another
              key={`${productType} ${currencyPair}`}
              label={t('BlockRFQLegCard.amount')}
              labelVariant="helperTextSemiBold"
              placeholder="-"
              variant="blockRfqLegCard"
              maxLength={productType === 'futures' ? 13 : 11}
              value={leg.amount}
              onChange={(amount) => builder.onAmountChange(amount, index)}
              step={step}
              min={step}
              rightElement={
                <Typography variant="helperText" color={lightGray[200]}>
                  {builder.getSizeCurrency(leg)}
                </Typography>
              }
              testID={`leg-${index}.amount`}
            />
          )}
        </View>
      </HStack>
    </VStack>
  );
}

/**
 * The strip's negative margins stretch it 12 beyond the content at the top and sides, like a band
 * across the card.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 13, borderColor: darkGray[40] },
  incomplete: { borderColor: error[100] },
  strip: { alignItems: 'center', marginHorizontal: -12, marginTop: -12, marginBottom: 4 },
  position: { alignSelf: 'center' },
  fields: { paddingTop: 8 },
  field: { flex: 1 },
});
