/*
 * Shows the hedge of the RFQ being built as a card that can be swiped to reveal a remove action,
 * with a summary in its header and the editing fields below. The currency pair and expiry come
 * from the leg in the builder context, while the direction, amount and price on display come from
 * useBlockRfqHedgeLegValues. Edits go back through the builder's callbacks, and touching the
 * direction, amount or price also switches the hedge to custom mode. The sheet for choosing
 * another pair is opened by state kept here; whether the card itself is open is up to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheetSelectList } from '../../design-system/select/BottomSheetSelectList';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getCurrenciesFromCurrencyPair } from '../../model/block-rfq/instrumentNames';
import { getProductTypeLabel } from '../../model/block-rfq/strategyLabels';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { formatExact } from '../../model/numbers/formatNumber';
import { DirectionBar } from '../../trading/block-legs/BlockTradeLegRow';
import { CardAction } from '../../trading/cards/CardAction';
import { SwipeCard } from '../../trading/cards/SwipeCard';
import { useBlockRfqBuilderContext } from '../builder/BlockRfqBuilderProvider';
import { useBlockRfqHedgeLegValues } from '../builder/useBlockRfqHedgeLegValues';
import { BuySellToggle } from '../pickers/BuySellToggle';
import { ExpiryScrollPicker } from '../pickers/ExpiryScrollPicker';
import { Collapsible } from '../summaries/Collapsible';
import { formatPriceRange } from './formatPriceRange';
import { NumberField } from './NumberField';

/**
 * The parent holds the open state: Collapsible reports a press through onPress, and the card
 * changes when isOpen comes back with a new value.
 */
type Props = { isOpen: boolean; onPress: (isOpen: boolean) => void };

/** The future that hedges the structure's delta: computed, until the user edits it. */
export function BlockRFQHedgeLegCard({ isOpen, onPress }: Props) {
  // The hooks come before the early return below, because React needs them to run in the same
  // order on each render, even while there is no hedge.
  const builder = useBlockRfqBuilderContext();
  // The instrument name is also part of the key of both number fields. When another pair or expiry
  // changes the name, the fields are mounted anew, so text typed for the old instrument doesn't
  // stay behind in them.
  const { hedgeLeg, hedgeMode, hedgeLegCurrencyPairs, hedgeLegInstrumentName } = builder;
  const hedge = useBlockRfqHedgeLegValues();
  const [isChoosing, setIsChoosing] = useState(false);
  // Past this line hedgeLeg is defined, so the fields read its pair and expiry without further
  // checks.
  if (!hedgeLeg || hedgeLegCurrencyPairs.length === 0) return null;

  // One button serves both directions of the switch: its label shows the present mode and a press
  // goes to the other one. In auto mode it calls hedge.setHedgeModeToCustom, in custom mode it
  // sets the builder's mode to auto.
  const isAuto = hedgeMode === 'auto';
  // The header treats missing values differently: an undefined amount shows a dash while an amount
  // of 0 is still written with its unit, but a price shows a dash for both undefined and 0.
  const { direction, amount, price } = hedge.current;
  // Follows the amount in the header and in the label of its field. A name that can't be split, or
  // has no order currency, leaves the unit blank instead of failing.
  const unit = ZolvantTypes.splitInstrument(hedgeLegInstrumentName)?.orderCurrency ?? '';
  // The whole pair is the value that goes back to the builder; the label and icon are derived from
  // its parts for display.
  const options = hedgeLegCurrencyPairs.map((pair) => {
    const { baseCurrency, currency } = getCurrenciesFromCurrencyPair(pair);
    // The icon is that of the base coin where the pair has one. A pair that splits into BTC and
    // USDC gets "btc"; a pair with just the currency BTC gets "btc" as well.
    const iconName = (baseCurrency ?? currency).toLowerCase();
    return { value: pair, label: getProductTypeLabel(currency, 'futures', baseCurrency), iconName };
  });
  // Undefined if the leg's pair isn't among the options. The header icon then falls back to the
  // builder's currency, and the label of the pair button stays empty.
  const chosen = options.find(({ value }) => value === hedgeLeg.currencyPair);
  // With a single pair the label turns into plain text: it loses its button role, its handler and
  // its caret, and so the sheet can't be opened.
  const hasChoice = options.length > 1;

  return (
    <View style={styles.card}>
      <SwipeCard
        testID="hedge"
        childrenSwipedStyle={{ backgroundColor: theme.color.error[100] }}
        actions={
          <CardAction
            variant="error"
            icon="trash"
            texts={[t('BlockRFQHedgeLegCard.remove')]}
            onPress={builder.removeHedgeLeg}
          />
        }
      >
        <View style={styles.title}>
          <Typography variant="helperTextSemiBold">{t('BlockRFQHedgeLegCard.hedge')}</Typography>
        </View>
        <Collapsible
          isOpen={isOpen}
          onPress={onPress}
          isShowChevron={false}
          isShowDivider={false}
          testID="hedge.header"
          headerComponent={
            <HStack space={1} justifyContent="space-between">
              <HStack space={1} style={styles.name}>
                <Icon name={chosen?.iconName ?? builder.currency.toLowerCase()} size={16} />
                <DirectionBar direction={direction} />
                <Typography variant="body3SemiBold" style={styles.name}>
                  {hedgeLegInstrumentName}
                </Typography>
              </HStack>
              <VStack alignItems="flex-end">
                <Typography variant="body4SemiBold" testID="hedge.price">
                  {price ? `$${formatExact(price)}` : '-'}
                </Typography>
                <Typography variant="body4SemiBold" testID="hedge.amount">
                  {amount === undefined ? '-' : `${formatExact(amount)} ${unit}`}
                </Typography>
              </VStack>
            </HStack>
          }
        >
          <VStack space={1.5} style={styles.fields}>
            <HorizontalDivider />
            <HStack justifyContent="space-between" space={1}>
              <Pressable
                role={hasChoice ? 'button' : undefined}
                disabled={!hasChoice}
                onPress={hasChoice ? () => setIsChoosing(true) : undefined}
                testID="hedge.pair"
              >
                <HStack space={0.5}>
                  <Typography variant="body3Bold">{chosen?.label}</Typography>
                  {hasChoice && <Icon name="caretDown" size={16} />}
                </HStack>
              </Pressable>
              <HStack space={1.5}>
                <Pressable
                  role="button"
                  biggerHitbox
                  onPress={isAuto ? hedge.setHedgeModeToCustom : () => builder.setHedgeMode('auto')}
                  testID="hedge.mode"
                >
                  <Typography variant="body4SemiBold" color={theme.color.primary[200]}>
                    {t(isAuto ? 'BlockRFQHedgeLegCard.auto' : 'BlockRFQHedgeLegCard.custom')}
                  </Typography>
                </Pressable>
                <BuySellToggle
                  direction={direction}
                  onChange={(next) => {
                    // Picking a direction by hand is a manual edit, so the mode is switched before
                    // the new direction is passed on. The number fields keep the same order, since
                    // they switch on focus, before anything can be typed.
                    hedge.setHedgeModeToCustom();
                    builder.onHedgeDirectionChange(next);
                  }}
                />
              </HStack>
            </HStack>
            <HStack space={1} alignItems="flex-start">
              <View style={styles.field}>
                <ExpiryScrollPicker
                  options={builder.futureExpiries}
                  value={hedgeLeg.expiry ?? ''}
                  onChange={builder.onHedgeExpiryChange}
                  currencyPair={hedgeLeg.currencyPair.replace('-', '_')}
                  productType="futures"
                  testID="hedge.expiry"
                />
              </View>
              <View style={styles.field}>
                <NumberField
                  key={`amount ${hedgeLegInstrumentName}`}
                  label={`${t('BlockRFQHedgePriceAmountInputs.amount')} ${unit}`}
                  labelVariant="helperTextSemiBold"
                  variant="blockRfqLegCard"
                  value={amount}
                  onChange={builder.onHedgeAmountChange}
                  step={builder.amountStep}
                  onFocus={hedge.setHedgeModeToCustom}
                  testID="hedge.input.amount"
                />
              </View>
              <VStack space={0.5} style={styles.field}>
                <NumberField
                  key={`price ${hedgeLegInstrumentName}`}
                  label={`${t('BlockRFQHedgePriceAmountInputs.price')} USD`}
                  labelVariant="helperTextSemiBold"
                  variant="blockRfqLegCard"
                  value={price}
                  onChange={builder.onHedgePriceChange}
                  step={builder.priceStep}
                  onFocus={hedge.setHedgeModeToCustom}
                  testID="hedge.input.price"
                />
                <Typography variant="helperText" color={theme.color.lightGray[200]}>
                  {formatPriceRange(hedgeLegInstrumentName, hedge.priceRange)}
                </Typography>
              </VStack>
            </HStack>
          </VStack>
        </Collapsible>
      </SwipeCard>
      <BottomSheetSelectList
        title={t('BlockRFQHedgeLegCard.selectProductType')}
        options={options}
        value={hedgeLeg.currencyPair}
        isOpen={isChoosing}
        onClose={() => setIsChoosing(false)}
        onChange={builder.onHedgeCurrencyPairChange}
      />
    </View>
  );
}

/**
 * The negative margins let the title band reach 12 beyond the content at the top and on both
 * sides, so a change of the padding around the content has to be matched here.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 13, borderColor: theme.color.darkGray[40] },
  title: {
    alignItems: 'center',
    marginHorizontal: -12,
    marginTop: -12,
    marginBottom: 4,
    backgroundColor: theme.color.darkGray[40],
  },
  name: { flexShrink: 1 },
  fields: { paddingTop: 8 },
  field: { flex: 1 },
});
