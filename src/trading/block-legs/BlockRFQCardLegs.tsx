/*
 * Lists the legs of a structure, and below them the hedge if there is one. Each line starts with
 * the direction and the name, and ends with figures that depend on the card: a broker card shows
 * amount and price throughout, while others show a signed ratio for legs and amount at price for
 * the hedge. The Row component lays out both kinds of line, so names and figures line up.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Direction } from '../../api-client/types/instruments';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { countDecimals } from '../../model/numbers/decimalArithmetic';
import { formatExact, formatNumber } from '../../model/numbers/formatNumber';
import { InstrumentName } from '../market-rows/InstrumentName';
import { DirectionBar } from './BlockTradeLegRow';

export type CardLeg = {
  instrument_name: string;
  direction: Direction;
  ratio?: number;
  amount?: number;
  price?: number;
};

/**
 * A hedge has no ratio; its size is given by the amount.
 */
export type CardHedge = Omit<CardLeg, 'ratio'>;

type Props = {
  legs: readonly CardLeg[];
  /** Without amount and price until they are known */
  hedge?: CardHedge;
  /** Shows amounts and prices instead of ratios */
  isBrokerCard?: boolean;
};

/** The legs of a structure and its hedge, one per line. */
export const BlockRFQCardLegs = memo(function BlockRFQCardLegs({ legs, hedge, isBrokerCard }: Props) {
  // The column of titles is stretched to the height of the rows and spreads its content, so L:
  // stands beside the first leg and H: beside the hedge in the last row. The rows use the
  // instrument name as key, so a name must not occur twice among the legs.
  return (
    <HStack space={1} alignItems="stretch">
      <VStack justifyContent="space-between">
        <Title text="L:" />
        {hedge && <Title text="H:" />}
      </VStack>
      <View style={styles.rows}>
        {legs.map((leg) => (
          <Row key={leg.instrument_name} {...leg}>
            {isBrokerCard ? <BrokerFigures {...leg} /> : <Figure text={writeRatio(leg)} />}
          </Row>
        ))}
        {hedge && <Row {...hedge}>{isBrokerCard ? <BrokerFigures {...hedge} /> : <HedgeFigures {...hedge} />}</Row>}
      </View>
    </HStack>
  );
});

/**
 * Anything but a sell gets a plus, so a sell with ratio 2 reads -2 and a buy +2. A missing ratio
 * counts as 0.
 */
const writeRatio = ({ direction, ratio = 0 }: CardLeg) => `${direction === 'sell' ? '-' : '+'}${formatExact(ratio)}`;

const Title = ({ text }: { text: string }) => (
  <Typography variant="body3" color={theme.color.lightGray[200]}>
    {text}
  </Typography>
);

const Row = ({ instrument_name, direction, children }: CardLeg & { children: ReactNode }) => (
  <HStack space={1}>
    <HStack space={1} style={styles.name}>
      <DirectionBar direction={direction} />
      {ZolvantTypes.isOptionInstrument(instrument_name) ? (
        // The end of its name tells an option apart from the other legs
        <InstrumentName variant="body3SemiBold" name={formatInstrumentName(instrument_name)} />
      ) : (
        <Typography variant="body3SemiBold" numberOfLines={1} style={styles.text}>
          {formatInstrumentName(instrument_name)}
        </Typography>
      )}
    </HStack>
    {children}
  </HStack>
);

const Figure = ({ text }: { text: string }) => <Typography variant="body3SemiBold">{text}</Typography>;

/**
 * An amount of 0 is shown, but a price of 0 counts as not yet known, and then a dash replaces both
 * figures.
 */
const HedgeFigures = ({ amount, price }: CardHedge) =>
  amount === undefined || !price ? (
    <Figure text="-" />
  ) : (
    <HStack space={0.5}>
      <Figure text={formatExact(amount)} />
      <Title text="@" />
      <Figure text={`$${formatNumber(price, 2)}`} />
    </HStack>
  );

/**
 * Unlike HedgeFigures, it shows missing values as 0. Prices get at least 4 decimals, and more if
 * they have more: 0.05 is written with 4, 0.00025 with 5, so no digit is rounded away.
 */
const BrokerFigures = ({ amount = 0, price = 0 }: CardHedge) => (
  <HStack space={1} style={styles.brokerFigures}>
    <Typography variant="body3SemiBold" style={styles.brokerFigure}>
      {formatExact(amount)}
    </Typography>
    <Typography variant="body3SemiBold" style={styles.brokerFigure}>
      {formatNumber(price, Math.max(4, countDecimals(price)))}
    </Typography>
  </HStack>
);

/**
 * The name takes the space that is left and a long one is cut, while the broker's figures keep
 * their size. Their minimum width and right alignment let them form columns across the rows.
 */
const styles = StyleSheet.create({
  rows: { flex: 1 },
  name: { flex: 1 },
  text: { flexShrink: 1 },
  brokerFigures: { flexShrink: 0 },
  brokerFigure: { minWidth: 48, textAlign: 'right' },
});
