/*
 * Lays out one trade as a history card with its price, amount and index price. The numbers come
 * from getTradeFigures as ready-made display properties, while HistoryCard handles the press and
 * the footer.
 */
import type { UserTradeRecord } from '../api-client/types/orders';
import { Numbergraphy } from '../design-system/numbers/Numbergraphy';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { formatInstrumentName } from '../model/instruments/formatInstrumentName';
import { toPlainText } from '../model/numbers/decimalArithmetic';
import { CardLine } from '../trading/cards/CardLine';
import { useInstrumentParts } from '../trading/orders/useInstrumentParts';
import { HistoryCard } from './cards/HistoryCard';
import { getTradeFigures } from './history/getTradeFigures';

/** One of the user's trades. */
export function TradeHistoryCard({ trade }: { trade: UserTradeRecord }) {
  // Called before any return, so that the order of hooks stays the same on every render.
  const parts = useInstrumentParts(trade.instrument_name);
  // The parts only act as a condition here: the figures are computed from the trade itself, and
  // not at all without parts.
  const figures = parts && getTradeFigures(trade);
  // Covers both missing parts and missing figures, and leaves out the whole card.
  if (!figures) return null;
  // Each is spread into a Numbergraphy. The price figure goes unused when the trade has an iv: the
  // trade's own price is then shown as plain text, followed by the iv, so 60 ends the line as "/
  // 60%".
  const { price, size, index } = figures;
  return (
    <HistoryCard record={trade} time={trade.timestamp} testID={`trade-card-${trade.trade_id}`}>
      <CardLine label={<Typography variant="body1Bold">{formatInstrumentName(trade.instrument_name)}</Typography>}>
        <Typography color={theme.color.lightGray[200]}>{`${t('TradeHistoryCard.price')}:`}</Typography>
        {trade.iv ? (
          <Typography variant="body1Bold">{`${toPlainText(trade.price)} / ${trade.iv}%`}</Typography>
        ) : (
          <Numbergraphy {...price} variant="body1Bold" />
        )}
      </CardLine>
      <CardLine label={`${t('TradeHistoryCard.amount')}:`}>
        <Numbergraphy {...size} />
      </CardLine>
      <CardLine label={`${t('TradeHistoryCard.indexPrice')}:`}>
        <Numbergraphy {...index} />
      </CardLine>
    </HistoryCard>
  );
}
