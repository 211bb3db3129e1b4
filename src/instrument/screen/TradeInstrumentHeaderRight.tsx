/*
 * Follows the ticker of one instrument and prints its price change as a signed percentage, in a
 * colour chosen from the same number.
 */
import { StyleSheet, View } from 'react-native';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Typography } from '../../design-system/text/Typography';
import { useTicker } from '../../live/useTicker';
import { formatSigned } from '../../model/numbers/formatNumber';

const UPDATE_INTERVAL_MS = 5000;

/** The price change of the last 24 hours; an empty space while it is unknown or 0. */
export function TradeInstrumentHeaderRight({ params }: { params: { instrumentName: string } }) {
  const ticker = useTicker(params.instrumentName, { updateInterval: UPDATE_INTERVAL_MS });
  // The `Boolean` check below doesn't narrow the type, so `?? 0` is there for the type checker: a
  // missing change is not rendered at all.
  const change = ticker?.stats?.price_change;
  const color = usePositiveNegativeColorForNumber(change);
  return (
    <View style={styles.place}>
      {Boolean(change) && (
        <Typography variant="body1Bold" color={color}>
          {`${formatSigned(change ?? 0, 2, false, true).trim()}%`}
        </Typography>
      )}
    </View>
  );
}

/**
 * The minimum width holds the place of the figure, so the name beside it doesn't jump when a short
 * one appears.
 */
const styles = StyleSheet.create({ place: { minWidth: 48, alignItems: 'flex-end' } });
