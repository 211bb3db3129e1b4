/*
 * Shows what a broker's trade consists of: its strategy name, whether the user buys or sells, the
 * total price and the table of legs. The first leg stands for the whole trade when the currency
 * icon and the visibility of the price are chosen. For the logged-in account with portfolio
 * margin, a further row asks for an estimate of the margin impact, once when it appears and again
 * on request. The side follows from the trade's role throughout: a maker buys, any other role
 * sells.
 */
import { useCallback, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getInstrumentBasedFormattedValue } from '../../model/block-rfq/getInstrumentBasedFormattedValue';
import { getInstrumentsForEstimatedPM } from '../../model/block-rfq/getInstrumentsForEstimatedPM';
import { getStrategyNameFromComboId } from '../../model/block-rfq/strategyOfStructure';
import { getCurrencyIconName } from '../../model/currencies/coinLogos';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { formatNumber } from '../../model/numbers/formatNumber';
import { useAppSelector } from '../../store/hooks';
import { portfolioMarginingEnabledSelector, userIdSelector } from '../../store/selectors/userSelectors';
import useEstimatedPm from '../../trading/useEstimatedPm';
import type { BrokerTrade } from '../BrokerTrade';
import { BrokerTradeLegsTable } from './BrokerTradeLegsTable';
import { calculateAggregatePrice } from './calculateAggregatePrice';

const { primary, success, error, darkGray } = theme.color;

/**
 * A combo id takes precedence over the legs. Without one, a single leg is named after its
 * instrument, and several legs, or none, are called 'Custom'.
 */
function getStrategyName({ combo_id, legs }: BrokerTrade): string {
  if (combo_id) return getStrategyNameFromComboId(combo_id);
  return legs.length === 1 ? getStrategyNameFromComboId(legs[0]?.instrument_name) : 'Custom';
}

/** The legs and the price of a broker's trade, and the user's side. */
export function BrokerTradeLegsSection({ trade }: { trade: BrokerTrade }) {
  const { legs, hedgeLeg, role } = trade;
  // The exchange estimates margins only for the account that is logged in
  const isOwn = useAppSelector(userIdSelector) === trade.user_id;
  // The hook stands to the left of && so that it runs on every render. The other way round it
  // would be skipped for other accounts, which breaks React's order of hooks.
  const hasPortfolioMargin = useAppSelector(portfolioMarginingEnabledSelector) && isOwn;
  // Undefined if there are no legs, hence the optional chaining wherever it is used.
  const first = ZolvantTypes.splitInstrument(legs[0]?.instrument_name);
  const isBuyer = role === 'maker';
  const colour = isBuyer ? success[200] : error[200];
  // Dollars don't add up with coins: futures next to options in coins have a price of their own
  const priced = legs.filter(
    ({ instrument_name }) => ZolvantTypes.splitInstrument(instrument_name)?.quote_currency === first?.quote_currency,
  );
  // Only the legs in the first leg's quote currency are summed, while all legs are passed on for
  // the format. For example, buying 2 at 0.05 and selling 2 at 0.03 gives 0.1 - 0.06 = 0.04. The
  // result is shown only if the first leg isn't a future.
  const price = getInstrumentBasedFormattedValue({ legs, value: calculateAggregatePrice(priced), isExact: true });
  return (
    <VStack space={1}>
      <Typography variant="body3Bold">{`${t('BrokerTradeLegsSection.tradeDetails')}:`}</Typography>
      <VStack space={1} style={styles.box}>
        <HStack space={1} justifyContent="space-between">
          <HStack space={0.5} style={styles.shrinking}>
            <Icon name={getCurrencyIconName(first?.quote_currency)} size={16} />
            <Typography variant="body3Bold" style={styles.shrinking} testID="approval.strategy">
              {getStrategyName(trade)}
            </Typography>
          </HStack>
          <HStack space={1}>
            <Badge
              label={t(isBuyer ? 'BrokerTradeLegsSection.buyer' : 'BrokerTradeLegsSection.seller')}
              labelProps={{ color: darkGray[200] }}
              style={{ backgroundColor: colour, borderColor: colour }}
            />
            {!first?.isFuture && (
              <Typography variant="body3Bold" testID="approval.price">
                {price}
              </Typography>
            )}
          </HStack>
        </HStack>
        <BrokerTradeLegsTable legs={legs} hedgeLeg={hedgeLeg} />
        {hasPortfolioMargin && <MarginImpact trade={trade} currency={first?.currency ?? ''} />}
      </VStack>
    </VStack>
  );
}

/** `currency` is that of the margin, which for inverse futures differs from the quote currency. */
function MarginImpact({ trade: { legs, hedgeLeg, role }, currency }: { trade: BrokerTrade; currency: string }) {
  // Keeping this hook in a component of its own means that no estimate is requested from here
  // unless the row is rendered.
  const { pmMargins, refresh } = useEstimatedPm();
  const side = role === 'maker' ? 'buy' : 'sell';
  // The callback changes only with the legs, the hedge, the side or refresh itself. If refresh got
  // a new identity on each render, the effect below would ask for an estimate each time. The void
  // drops the promise, because React would take a value returned from an effect for its cleanup.
  const estimate = useCallback(
    () => void refresh({ instruments: getInstrumentsForEstimatedPM(legs, hedgeLeg) }, side),
    [refresh, legs, hedgeLeg, side],
  );
  // Runs on mount and whenever the callback changes; the refresh button calls the same function.
  useEffect(estimate, [estimate]);

  // Estimates are kept by side, so the same side has to be used for the request and for reading
  // the result. Until there is one, a dash is shown.
  const margin = pmMargins[side];
  // The precision follows the margin's currency: two decimals where its settings force that,
  // otherwise four.
  const decimals = getCurrencySettings(currency).force2Decimals ? 2 : 4;
  return (
    <>
      <HorizontalDivider />
      <HStack space={1} justifyContent="space-between">
        <HStack space={1} style={styles.shrinking}>
          <Typography variant="body4" color={theme.color.lightGray[200]} style={styles.shrinking}>
            {t('BrokerTradeLegsSection.positionMMImpact')}
          </Typography>
          <Pressable biggerHitbox role="button" aria-label={t('BrokerTradeLegsSection.refresh')} onPress={estimate}>
            <Icon name="refresh" size={16} color={primary[200]} />
          </Pressable>
        </HStack>
        <Typography variant="body4SemiBold" testID="approval.margin">
          {`${margin ? formatNumber(margin, decimals) : '-'} ${currency}`}
        </Typography>
      </HStack>
    </>
  );
}

const styles = StyleSheet.create({
  box: { padding: 12, borderRadius: 8, backgroundColor: darkGray[60] },
  shrinking: { flexShrink: 1 },
});
