import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Direction } from '../../api-client/types/instruments';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { getCryptoIcon } from '../../model/currencies/getCryptoIcon';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { directionLabels } from '../orders/orderLabels';

type Props = ComponentProps<typeof View> & {
  direction?: Direction;
  instrumentName?: string;
  col2Value?: string;
  /** A plain number is formatted as a price of the instrument */
  col3Value?: string;
  hideInstrumentName?: boolean;
  side?: 'bid' | 'ask';
  /** The coin whose logo stands before the name */
  currency?: string;
  quoteCurrency?: string;
  col3Currency?: string;
  /** For a plain number in `col3Value` */
  col3Decimals?: number;
  withPriceColor?: boolean;
  col1Style?: StyleProp<ViewStyle>;
  col2Style?: StyleProp<ViewStyle>;
  col3Style?: StyleProp<ViewStyle>;
};

const { success, error } = theme.color;

/** The bar before a name: green for a buy, red for a sell. */
export const DirectionBar = ({ direction }: { direction?: Direction }) => (
  // VoiceOver reads the label of an empty text, but not that of an empty view
  <Typography
    role="img"
    aria-label={direction && directionLabels[direction]}
    style={[styles.bar, { backgroundColor: direction === 'buy' ? success[200] : error[200] }]}
  />
);

/** A leg of a block trade: its name and two figures. */
export function BlockTradeLegRow({
  direction,
  instrumentName,
  col2Value,
  col3Value,
  hideInstrumentName,
  side,
  currency,
  quoteCurrency,
  col3Currency,
  col3Decimals,
  withPriceColor,
  col1Style,
  col2Style,
  col3Style,
  ...props
}: Props) {
  const priceColor = withPriceColor ? (side === 'bid' ? error[200] : success[200]) : undefined;
  return (
    <HStack {...props} style={[styles.row, props.style]}>
      <HStack space={1} style={[styles.name, col1Style]}>
        {currency && !hideInstrumentName && <Icon name={currency.toLowerCase()} size={16} />}
        {direction && <DirectionBar direction={direction} />}
        {instrumentName && !hideInstrumentName && (
          <Typography variant="body4SemiBold" style={styles.text}>
            {instrumentName}
          </Typography>
        )}
      </HStack>
      <View style={[styles.figure, col2Style]}>
        {col2Value !== undefined && <Typography variant="body4SemiBold">{col2Value}</Typography>}
      </View>
      <View style={[styles.figure, col3Style]}>
        {col3Value !== undefined && (
          <Price
            text={col3Value}
            unit={col3Currency ?? quoteCurrency}
            decimals={col3Decimals}
            {...{ instrumentName, quoteCurrency, priceColor }}
          />
        )}
      </View>
    </HStack>
  );
}

type PriceProps = {
  text: string;
  unit?: string;
  decimals?: number;
  instrumentName?: string;
  quoteCurrency?: string;
  priceColor?: string;
};

function Price({ text, unit, decimals, instrumentName, quoteCurrency, priceColor }: PriceProps) {
  if (text.trim() && Number.isFinite(Number(text))) {
    const { priceDecimals } = getDecimalsAndSteps(instrumentName, { isBlockTrade: true });
    const shared = { variant: 'body4SemiBold' as const, color: priceColor, decimals: decimals ?? priceDecimals };
    return <Numbergraphy {...shared} value={text} unit={quoteCurrency?.toUpperCase()} />;
  }
  const glyph = unit && quoteCurrency !== 'USD' ? getCryptoIcon(unit) : undefined;
  return (
    <HStack space={0.5}>
      {glyph?.icon && (
        <Typography variant="body4" color={priceColor} style={{ fontFamily: glyph.font || undefined }}>
          {glyph.icon}
        </Typography>
      )}
      <Typography variant="body4SemiBold" color={priceColor}>
        {text}
      </Typography>
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 4 },
  name: { flex: 2 },
  text: { flexShrink: 1 },
  figure: { flex: 1, alignItems: 'flex-end' },
  bar: { width: 2, height: 16, borderRadius: 1 },
});
