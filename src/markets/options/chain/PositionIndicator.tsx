/*
 * Draws a coloured bar with the size of a position, which the caller passes in; nothing is read
 * from the store here.
 */
import { StyleSheet, View } from 'react-native';
import type { PositionRecord } from '../../../api-client/types/orders';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { getAmountInContracts, isAmountInContracts } from '../../../model/numbers/contracts';
import { countDecimals } from '../../../model/numbers/decimalArithmetic';
import { formatNumber } from '../../../model/numbers/formatNumber';

interface PositionIndicatorProps {
  instrumentName: string;
  position: Pick<PositionRecord, 'size'>;
}

const { success, error } = theme.color;

/** A bar with the size of the user's position in an option. */
export function PositionIndicator({ instrumentName, position: { size } }: PositionIndicatorProps) {
  // Some instruments are shown in contracts, so their size is converted for display. The colour
  // below still depends on the original size.
  const isInContracts = isAmountInContracts({ instrument: instrumentName });
  const shownSize = isInContracts ? getAmountInContracts(instrumentName, size) : size;
  // The sign of the size gives the direction: above 0 the success colour, below 0 the error
  // colour. A size of exactly 0 gets a white bar and is not hidden.
  const backgroundColor = size > 0 ? success[200] : size < 0 ? error[200] : '#fff';
  return (
    <View style={[styles.bar, { backgroundColor }]} testID={`position-${instrumentName}`}>
      <Typography variant="helperTextSemiBold">
        {`${t('PositionIndicator.pos')}: ${formatNumber(shownSize, countDecimals(size))}`}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({ bar: { width: '100%', alignItems: 'center' } });
