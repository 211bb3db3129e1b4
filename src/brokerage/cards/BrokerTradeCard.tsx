/*
 * Draws a broker's trade as a card with its strategy, legs, hedge, broker and time. The variant
 * decides what stands at the top right: a countdown for a pending trade, the outcome for a recent
 * one, nothing in the history. Pressing and swiping exist only when the parent passes their
 * callbacks, which get the whole trade back.
 */
import { memo } from 'react';
import { Image, StyleSheet } from 'react-native';
import type { LinkedBrokerRecord } from '../../api-client/types/brokers';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { getCurrencyIcon } from '../../design-system/press/getCurrencyIcon';
import { TimeCounter } from '../../design-system/status/TimeCounter';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getStrategyNameFromComboId } from '../../model/block-rfq/strategyOfStructure';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';
import { isPageAddress } from '../../platform/links/links';
import { BLOCK_TRADE_VALIDITY_TIME } from '../../store/user/blockTrades';
import { BlockRFQCardLegs } from '../../trading/block-legs/BlockRFQCardLegs';
import { CardAction } from '../../trading/cards/CardAction';
import { SwipeCard } from '../../trading/cards/SwipeCard';
import { type BrokerTrade, getBlockTradeIdentifier } from '../BrokerTrade';
import { BrokerTradeStateBadge } from './BrokerTradeStateBadge';

/**
 * The card is memoised and its props are compared by identity, so a callback or trade object made
 * anew at each render of the parent makes it render again.
 */
type Props = {
  trade: BrokerTrade;
  /**
   * May be missing: the label stays, with no name after it and no logo.
   */
  broker?: LinkedBrokerRecord;
  /** Without it, the card can't be swiped */
  onReject?: (trade: BrokerTrade) => void;
  onPress?: (trade: BrokerTrade) => void;
  /**
   * A pending card also has words on its swipe button. The others show the icon only, and the
   * `aria-label` says the same words for each.
   */
  variant: 'pending' | 'recentTrades' | 'history';
};

/**
 * A trade that a broker proposed. A swipe reveals a button that rejects it, so in a list its `key` has to be the
 * trade's id.
 */
export const BrokerTradeCard = memo(function BrokerTradeCard({ trade, broker, onReject, onPress, variant }: Props) {
  const formatLocal = useLocalFormat();
  // The hedge is kept apart from `legs`, so the coin icon, taken from the first leg, doesn't
  // depend on it.
  const { combo_id, legs, hedgeLeg, timestamp } = trade;
  // The end of the countdown isn't a field of the trade: it is the timestamp plus the validity
  // time, so the two have to be in the same unit. A trade without a `combo_id` is called 'Custom'.
  // `onPress` and `actions` stay undefined without their callbacks, instead of becoming functions
  // or buttons that do nothing.
  return (
    <SwipeCard
      onPress={onPress && (() => onPress(trade))}
      actions={
        onReject && (
          <CardAction
            variant="error"
            icon="trash"
            texts={variant === 'pending' ? [t('BrokerTradeCard.cancel'), t('BrokerTradeCard.trade')] : undefined}
            aria-label={`${t('BrokerTradeCard.cancel')} ${t('BrokerTradeCard.trade')}`}
            onPress={() => onReject(trade)}
            testID="reject-broker-trade"
          />
        )
      }
      testID={`broker-trade-${getBlockTradeIdentifier(trade)}`}
    >
      <VStack space={1}>
        <HStack space={1} justifyContent="space-between">
          <HStack space={1} style={styles.shrinking}>
            <CoinIcon instrumentName={legs[0]?.instrument_name} />
            <Typography variant="body1Bold" style={styles.shrinking}>
              {combo_id ? getStrategyNameFromComboId(combo_id) : 'Custom'}
            </Typography>
          </HStack>
          {variant === 'pending' && (
            <TimeCounter expirationTimestamp={timestamp + BLOCK_TRADE_VALIDITY_TIME} variant="h6" />
          )}
          {variant === 'recentTrades' && <BrokerTradeStateBadge trade={trade} />}
        </HStack>
        <BlockRFQCardLegs legs={legs} hedge={hedgeLeg} isBrokerCard />
        <HStack space={1} justifyContent="space-between" alignItems="flex-start">
          <VStack space={0.5} style={styles.shrinking}>
            <Typography variant="body4" color={grey}>
              {`${t('BrokerTradeCard.broker')}: `}
              <Typography variant="body4SemiBold">{broker?.name}</Typography>
            </Typography>
            {isPageAddress(broker?.logo_url) && (
              <Image source={{ uri: broker?.logo_url }} resizeMode="contain" style={styles.logo} />
            )}
          </VStack>
          <VStack alignItems="flex-end">
            <Typography variant="body4" color={grey}>{`${t('BrokerTradeCard.timeAndDate')}:`}</Typography>
            <Typography variant="body4SemiBold">{formatLocal(timestamp, 'HH:mm:ss, DD MMM YYYY')}</Typography>
          </VStack>
        </HStack>
      </VStack>
    </SwipeCard>
  );
});

/**
 * Returns null when no coin is found, and the strategy's name then stands alone. A trade without
 * legs comes here with an undefined name, hence the default.
 */
function CoinIcon({ instrumentName = '' }: { instrumentName?: string }) {
  const coin = InstrumentsMap.getInstrumentData(instrumentName)?.base_currency;
  return coin ? getCurrencyIcon({ currencyName: coin, size: 20 }) : null;
}

/**
 * May stand below the card that uses it, as the card's body runs only after the module has loaded.
 */
const grey = theme.color.lightGray[200];

/**
 * `shrinking` lets a long strategy name wrap and leave room for the countdown or the badge beside
 * it.
 */
const styles = StyleSheet.create({
  shrinking: { flexShrink: 1 },
  logo: { width: 80, height: 20 },
});
