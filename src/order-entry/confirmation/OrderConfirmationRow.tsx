import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

type Props = { title: string; value: string; valueColor?: string };

export const OrderConfirmationRow = ({ title, value, valueColor }: Props) => (
  <HStack justifyContent="space-between" alignItems="flex-start" space={2}>
    <Typography variant="body3" color={theme.color.lightGray[80]} style={styles.title}>{`${title}:`}</Typography>
    <Typography variant="body3Bold" color={valueColor} style={styles.value}>
      {value}
    </Typography>
  </HStack>
);

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  value: { flexShrink: 1, textAlign: 'right' },
});
