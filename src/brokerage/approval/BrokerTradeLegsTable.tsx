/*
 * Lists the legs of a trade under a header row, and the hedge, if there is one, under a second
 * header of its own. Both parts use the same row component, so that their columns line up. A leg's
 * key joins instrument, direction and price, because the same instrument can occur in more than
 * one leg.
 */
import type { BrokerTradeLeg } from '../../api-client/types/brokers';
import { VStack } from '../../design-system/layout/VStack';
import { t } from '../../i18n/translate';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { countDecimals } from '../../model/numbers/decimalArithmetic';
import { formatExact } from '../../model/numbers/formatNumber';
import { BlockTradeLegRow } from '../../trading/block-legs/BlockTradeLegRow';
import { BlockTradeLegsHeaderRow } from '../../trading/block-legs/BlockTradeLegsHeaderRow';
import type { BrokerTrade } from '../BrokerTrade';

/** The instruments of a broker's trade, each with its amount and price. */
export const BrokerTradeLegsTable = ({ legs, hedgeLeg }: Pick<BrokerTrade, 'legs' | 'hedgeLeg'>) => (
  <VStack>
    <Header name={t('BrokerTradeLegsTable.instrument')} />
    {legs.map((leg) => (
      <Leg key={`${leg.instrument_name} ${leg.direction} ${leg.price}`} {...leg} />
    ))}
    {hedgeLeg && (
      <>
        <Header name={t('BrokerTradeLegsTable.hedge')} />
        <Leg {...hedgeLeg} />
      </>
    )}
  </VStack>
);

/**
 * Only the first column's label varies, as it tells the legs from the hedge.
 */
const Header = ({ name }: { name: string }) => (
  <BlockTradeLegsHeaderRow
    col1Label={name}
    col2Label={t('BrokerTradeLegsTable.amount')}
    col3Label={t('BrokerTradeLegsTable.price')}
  />
);

/**
 * The price goes over together with its own number of decimals, so 0.0125 comes with 4 and isn't
 * cut to a common precision.
 */
const Leg = ({ instrument_name, direction, amount, price }: BrokerTradeLeg) => (
  <BlockTradeLegRow
    instrumentName={formatInstrumentName(instrument_name)}
    direction={direction}
    col2Value={formatExact(amount)}
    col3Value={String(price)}
    col3Decimals={countDecimals(price)}
  />
);
