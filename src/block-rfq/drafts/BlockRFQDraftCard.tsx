/*
 * Draws one stored draft as a card that can be pressed to reopen it and swiped to delete it. The
 * stored legs are first turned into ratios, which feed both the leg list and a live calculation of
 * prices and greeks. An automatic hedge goes through a component that computes it again, while any
 * other hedge is drawn as stored. A press follows a separate path: getInitialStrategy works from
 * the untouched draft, not from the ratios made for display.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { BlockRfqInitialStrategy } from '../../model/block-rfq/builderRecords';
import { getRfqCurrency } from '../../model/block-rfq/instrumentNames';
import { strategyHasTotalAmount } from '../../model/block-rfq/strategyConfigs';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { BlockRFQCardLegs } from '../../trading/block-legs/BlockRFQCardLegs';
import { CardAction } from '../../trading/cards/CardAction';
import { SwipeCard } from '../../trading/cards/SwipeCard';
import { BlockRFQCardGreeks } from '../cards/BlockRFQCardGreeks';
import { BlockRFQCardStrategyInfo } from '../cards/BlockRFQCardStrategyInfo';
import { BlockRfqPriceColumns } from '../cards/BlockRfqPriceColumns';
import { useBlockGreeksAndTickers } from '../live/useBlockGreeksAndTickers';
import { BlockRFQDraftCardLegsAutoUpdate } from './BlockRFQDraftCardLegsAutoUpdate';
import type { BlockRfqDraft } from './BlockRfqDraft';

type Props = { blockRfq: BlockRfqDraft; onDelete: (draftId: string) => void };

const { success, error, lightGray, darkGray } = theme.color;

/** A saved draft. A press reopens it on the create screen. */
export function BlockRFQDraftCard({ blockRfq, onDelete }: Props) {
  // The default of 0 is for display; getInitialStrategy receives the draft itself and still sees a
  // missing total as undefined.
  const { draftId, strategy, legs: stored, hedge, hedgeMode, totalAmount = 0, makers } = blockRfq;
  const navigation = useAppNavigation();
  // Stored amounts can be negative coefficients, so the sign is dropped and the direction alone
  // tells buy from sell: a sold leg stored as -1 becomes ratio 1. An amount of 0 becomes
  // undefined, which the automatic hedge treats as an incomplete structure. The memo keeps the
  // array's identity until the draft changes, and the memo of the blocks below depends on that.
  const legs = useMemo(
    () => stored.map(({ amount, ...leg }) => ({ ...leg, ratio: amount ? Math.abs(amount) : undefined })),
    [stored],
  );
  // Prices are per unit, so any amount will do while there is none
  const blocks = useMemo(() => [{ legs, amount: totalAmount || 1 }], [legs, totalAmount]);
  // One block goes in, so the first result belongs to this draft. It may be undefined, hence the
  // optional access wherever it is read.
  const [figures] = useBlockGreeksAndTickers(blocks).blocks;

  // The first leg stands for the whole draft when the currency and the kind of instrument are
  // needed. A stored draft may have an empty list of legs, and the name is then undefined.
  const firstName = stored[0]?.instrument_name;
  const parts = ZolvantTypes.splitInstrument(firstName);
  // The greeks are passed on for options with a total amount. Without one, the figures were
  // computed for the substitute amount 1: the prices still hold, but greeks scaled to that amount
  // would mislead. The time is a fixed row of dashes, as a draft has no countdown. Spreading the
  // instrument's parts adds no props when they are undefined.
  return (
    <SwipeCard
      testID={`rfq-draft-${draftId}`}
      onPress={() =>
        navigation.navigate(Screens.CreateBlockRFQScreen, {
          draftId,
          initialStrategy: getInitialStrategy(blockRfq),
          initialCurrency: getRfqCurrency(firstName),
          selectedMakers: makers,
        })
      }
      containerStyle={styles.card}
      actions={
        <CardAction
          variant="error"
          icon="trash"
          texts={[t('BlockRFQDraftCard.delete')]}
          onPress={() => onDelete(draftId)}
          testID="delete-draft"
        />
      }
    >
      <VStack space={1} style={styles.content}>
        <HStack space={1} justifyContent="space-between">
          <BlockRFQCardStrategyInfo strategyName={strategy} amount={totalAmount} {...parts} />
          <Typography variant="h6" color={lightGray[200]}>
            --:--:--
          </Typography>
        </HStack>
        {hedge && hedgeMode === 'auto' ? (
          <BlockRFQDraftCardLegsAutoUpdate legs={legs} hedge={hedge} totalAmount={totalAmount} />
        ) : (
          <BlockRFQCardLegs legs={legs} hedge={hedge} />
        )}
        <HorizontalDivider />
        <BlockRfqPriceColumns
          legs={legs}
          mark={figures?.mark}
          impliedBid={figures?.impliedBid}
          impliedAsk={figures?.impliedAsk}
          bid={<NoQuote color={success[200]} />}
          ask={<NoQuote color={error[200]} />}
        />
      </VStack>
      <BlockRFQCardGreeks
        greeks={parts?.isOption && totalAmount ? figures?.greeks : undefined}
        isLinearOption={parts?.isLinearOption}
        isDraft
      />
    </SwipeCard>
  );
}

const NoQuote = ({ color }: { color: string }) => (
  <Typography variant="body2SemiBold" color={color}>
    -
  </Typography>
);

/**
 * Undoes the split into ratios and a total that was made on saving, so that the create screen
 * starts from leg amounts. The hedge is copied without scaling; an automatic one therefore arrives
 * with its stored amount 1 and price 1.
 */
function getInitialStrategy({
  strategy,
  legs,
  hedge,
  hedgeMode,
  totalAmount,
  isDiscloseIdentity,
}: BlockRfqDraft): BlockRfqInitialStrategy {
  // A strategy with a total amount keeps its coefficients, and the total travels separately. For
  // others the ratios are multiplied out: ratios 1 and 3 with a total of 2 give the legs 2 and 6.
  const factor = strategyHasTotalAmount(strategy) ? 1 : totalAmount;
  return {
    strategy,
    legs: legs.map(({ instrument_name, direction, amount }) => ({
      instrument: instrument_name,
      direction,
      amount: floatMultiply(amount, factor),
    })),
    hedgeLeg: hedge && {
      instrument: hedge.instrument_name,
      direction: hedge.direction,
      amount: hedge.amount,
      price: hedge.price,
    },
    amount: totalAmount || undefined,
    isDisclosed: isDiscloseIdentity,
    hedgeMode,
  };
}

const styles = StyleSheet.create({
  // The greeks reach to the card's edges
  card: { padding: 0, backgroundColor: darkGray[200], borderWidth: 1, borderColor: darkGray[10] },
  content: { padding: 12, paddingBottom: 8 },
});
