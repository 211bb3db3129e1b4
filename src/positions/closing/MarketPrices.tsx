/*
 * Shows an instrument's name, mark price and best bid and ask above the closing form. The prices
 * come from the live ticker, their unit and decimals from the instrument's name, so the layout is
 * complete before the first price arrives.
 */
import type { ReactNode } from 'react';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useTicker } from '../../live/useTicker';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';

/**
 * Bids are shown in the success colour and asks in the error colour.
 */
const { success, error } = theme.color;

/** The current prices, which help to choose a limit price. */
export function MarketPrices({ instrumentName }: { instrumentName: string }) {
  // Without a ticker, the empty object makes all three prices undefined instead of failing when
  // they are read.
  const { mark_price, best_bid_price, best_ask_price } = useTicker(instrumentName, { updateInterval: 1000 }) ?? {};
  // A name that can't be split also falls back to an empty object, so this call gets an object in
  // any case.
  const { priceUnit, priceDecimals } = getPriceAndSizeInfo(ZolvantTypes.splitInstrument(instrumentName) ?? {});
  // Used for all three prices, so they can be compared digit by digit. The colours of bid and ask
  // are added separately.
  const inPrice = { unit: priceUnit, decimals: priceDecimals, variant: 'body1SemiBold' } as const;
  return (
    <VStack space={0.5}>
      <Row label={t('PositionCloseLimit.instrument')}>
        <Typography variant="body1SemiBold">{formatInstrumentName(instrumentName)}</Typography>
      </Row>
      <Row label={t('PositionCloseLimit.markPrice')}>
        <Numbergraphy {...inPrice} value={mark_price} />
      </Row>
      <Row label={`${t('PositionCloseLimit.bestBid')} / ${t('PositionCloseLimit.bestAsk')}`}>
        <HStack>
          <Numbergraphy {...inPrice} value={best_bid_price} color={success[200]} />
          <Typography> / </Typography>
          <Numbergraphy {...inPrice} value={best_ask_price} color={error[200]} />
        </HStack>
      </Row>
    </VStack>
  );
}

/**
 * The label stands at the left edge and the value at the right, whatever their lengths.
 */
const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <HStack justifyContent="space-between" space={1}>
    <Typography style={{ opacity: 0.6 }}>{label}</Typography>
    {children}
  </HStack>
);
