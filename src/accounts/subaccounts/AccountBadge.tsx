import { StyleSheet } from 'react-native';
import { Badge } from '../../design-system/status/Badge';
import { theme } from '../../design-system/theme/theme';

type AccountBadgeProps = { label: string; isMain?: boolean };

export const AccountBadge = ({ label, isMain }: AccountBadgeProps) => (
  <Badge variant="transparent" label={label} style={isMain && styles.main} />
);

const styles = StyleSheet.create({ main: { borderColor: theme.color.primary[200] } });
