import { StyleSheet, View } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { formatUtcTime } from '../../trading/orders/formatUtcTime';
import { type DescribedOrder, OrderDetails } from '../../trading/orders/OrderDetails';

/** The last line of a card: the time and the order's badges. */
export const CardFooter = ({ time, order }: { time: number | undefined; order: DescribedOrder }) => (
  <HStack space={1}>
    <Typography variant="body4" color={theme.color.lightGray[200]} style={styles.time}>
      {formatUtcTime(time)}
    </Typography>
    <View style={styles.badges}>
      <OrderDetails orderSpec={order} withTitle={false} />
    </View>
  </HStack>
);

// Many badges wrap to a second line
const styles = StyleSheet.create({ time: { flexShrink: 0 }, badges: { flex: 1, minWidth: 0 } });
