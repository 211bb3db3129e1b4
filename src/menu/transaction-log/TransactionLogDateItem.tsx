import { StyleSheet, View } from 'react-native';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

/** Begins another day of the log. */
export const TransactionLogDateItem = ({ date }: { date: string }) => (
  <View style={styles.band}>
    <Typography variant="helperText">{date}</Typography>
  </View>
);

const styles = StyleSheet.create({
  band: { alignItems: 'center', paddingVertical: 4, backgroundColor: theme.color.darkGray[100] },
});
