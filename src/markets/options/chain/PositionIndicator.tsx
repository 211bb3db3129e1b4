import { StyleSheet, View } from 'react-native';
import type { PositionRecord } from '../../../api-client/types/orders.ts';
import { Numbergraphy } from '../../../design-system/numbers/Numbergraphy';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { getAmountInContracts, isAmountInContracts } from '../../../model/numbers/contracts.ts';
import { countDecimals } from '../../../model/numbers/decimalArithmetic.ts';

interface PositionIndicatorProps {
  instrumentName: string;
  position: Pick<PositionRecord, 'size'>;
}

const { success, error } = theme.color;

/** A bar with the size of the user's position in an option. */
export function PositionIndicator({ instrumentName, position: { size } }: PositionIndicatorProps) {
  const isInContracts = isAmountInContracts({ instrument: instrumentName });
  const backgroundColor = size > 0 ? success[200] : size < 0 ? error[200] : '#fff';
  return (
    <View style={[styles.bar, { backgroundColor }]} testID={`position-${instrumentName}`}>
      <Numbergraphy
        variant="helperTextSemiBold"
        prefix={`${t('PositionIndicator.pos')}: `}
        value={isInContracts ? getAmountInContracts(instrumentName, size) : size}
        decimals={countDecimals(size)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { width: '100%', alignItems: 'center' } });
