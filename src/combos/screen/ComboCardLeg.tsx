import { StyleSheet, View } from 'react-native';
import type { Direction } from '../../api-client/types/instruments';
import { HStack } from '../../design-system/layout/HStack';
import { DirectionBar } from '../../trading/block-legs/BlockTradeLegRow';
import { InstrumentName } from '../../trading/market-rows/InstrumentName';

type Props = { direction: Direction; instrumentName: string };

export const ComboCardLeg = ({ direction, instrumentName }: Props) => (
  <HStack space={0.5}>
    <DirectionBar direction={direction} />
    <View style={styles.name}>
      <InstrumentName variant="helperText" name={instrumentName} />
    </View>
  </HStack>
);

const styles = StyleSheet.create({ name: { flex: 1, minWidth: 0 } });
