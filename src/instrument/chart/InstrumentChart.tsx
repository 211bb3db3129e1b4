/*
 * Puts the trading chart in a column that can shrink with the drawer around it and has the same
 * dark background as the chart.
 */
import { StyleSheet } from 'react-native';
import { VStack } from '../../design-system/layout/VStack';
import { theme } from '../../design-system/theme/theme';
import { TradingChart } from './TradingChart';

export const InstrumentChart = ({ instrumentName }: { instrumentName: string }) => (
  <VStack style={styles.column}>
    <TradingChart instrumentName={instrumentName} />
  </VStack>
);

const styles = StyleSheet.create({ column: { flexShrink: 1, backgroundColor: theme.color.darkGray[40] } });
