/*
 * Shows a date in a centred band. It is formatted in UTC because TransactionLogScreen also splits
 * days in UTC; local time could put the wrong date above a day.
 */
import { StyleSheet, View } from 'react-native';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { dayjs } from '../../platform/dates/dayjs';

/** The date above the first entry of a day. */
export const TransactionLogDateItem = ({ timestamp }: { timestamp: number }) => (
  <View style={styles.band}>
    <Typography variant="helperText">{dayjs.utc(timestamp).format('YYYY-MM-DD')}</Typography>
  </View>
);

const styles = StyleSheet.create({
  band: { alignItems: 'center', paddingVertical: 4, backgroundColor: theme.color.darkGray[100] },
});
