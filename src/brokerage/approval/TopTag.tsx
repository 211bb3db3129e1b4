/*
 * Pins a small one-line label to the top left or top right of the element around it.
 */
import { StyleSheet, View } from 'react-native';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

type Props = { label: string; side: 'left' | 'right'; backgroundColor?: string };

const RADIUS = 7;

/** A label in the upper corner of its parent. */
export const TopTag = ({ label, side, backgroundColor = theme.colors.secondary }: Props) => (
  <View style={[styles.tag, styles[side], { backgroundColor }]}>
    <Typography variant="helperTextSemiBold" numberOfLines={1}>
      {label}
    </Typography>
  </View>
);

/**
 * The keys left and right have to match the values of side, which picks the style by name. Each
 * rounds the corner that it sits in and the one diagonally opposite.
 */
const styles = StyleSheet.create({
  tag: { position: 'absolute', top: 0, paddingHorizontal: 8, paddingVertical: 2 },
  left: { left: 0, borderTopLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
  right: { right: 0, borderTopRightRadius: RADIUS, borderBottomLeftRadius: RADIUS },
});
