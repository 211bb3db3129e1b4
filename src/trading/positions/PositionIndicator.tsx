import { StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { type PositionFilter, usePositionsIndicator } from './usePositionsIndicator';

type PositionIndicatorProps = PositionFilter & {
  /** One chip for calls and one for puts, instead of one for all */
  shrink?: boolean;
};

/** Chips where the user has positions in an expiry or strike: green for long ones, red for short ones, or both. */
export function PositionIndicator({ shrink, ...filter }: PositionIndicatorProps) {
  const { currencyPair, expiry, optionType, productType, strike, showAllProductTypes } = filter;
  const { positive, negative } = usePositionsIndicator(
    currencyPair,
    expiry,
    optionType,
    productType,
    strike,
    showAllProductTypes,
  );
  if (!shrink) return <Chip text=" POS " isLong={positive.length > 0} isShort={negative.length > 0} />;

  const has = (names: string[], type: 'call' | 'put') =>
    names.some((name) => ZolvantTypes.splitInstrument(name)?.option_type === type);
  const calls = { isLong: has(positive, 'call'), isShort: has(negative, 'call') };
  const puts = { isLong: has(positive, 'put'), isShort: has(negative, 'put') };
  if (![calls, puts].some(({ isLong, isShort }) => isLong || isShort)) return null;
  return (
    <HStack space={0.5}>
      <Chip text=" C " {...calls} />
      <Chip text=" P " {...puts} />
    </HStack>
  );
}

const { success, error, lightGray } = theme.color;

function Chip({ text, isLong, isShort }: { text: string; isLong: boolean; isShort: boolean }) {
  if (!isLong && !isShort) return null;
  return (
    <View style={styles.chip} testID={`position-${isLong ? 'long' : ''}${isShort ? 'short' : ''}`}>
      <View style={[styles.half, styles.left, { backgroundColor: isLong ? success[200] : error[200] }]} />
      <View style={[styles.half, styles.right, { backgroundColor: isShort ? error[200] : success[200] }]} />
      <Typography variant="body5" color={lightGray[0]}>
        {text}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { borderRadius: 4, overflow: 'hidden' },
  half: { position: 'absolute', top: 0, bottom: 0, width: '50%' },
  left: { left: 0 },
  right: { right: 0 },
});
