import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { theme } from '../../design-system/theme/theme';

/** Sets the order apart from the warning about it. */
export const OrderPanel = ({ children }: PropsWithChildren) => (
  <View style={{ padding: 12, borderRadius: 16, backgroundColor: theme.color.darkGray[200] }}>{children}</View>
);
