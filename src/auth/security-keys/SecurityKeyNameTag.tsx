import { StyleSheet } from 'react-native';
import type { SecurityKeyRecord } from '../../api-client/types/security';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

type SecurityKeyNameTagProps = {
  securityKey?: SecurityKeyRecord;
  /** Shown if there is no record; the key then counts as a master key */
  securityKeyName?: string;
};

/** The name of a key. Master keys, which protect the account settings, are highlighted. */
export function SecurityKeyNameTag({ securityKey, securityKeyName }: SecurityKeyNameTagProps) {
  const isMaster = !securityKey || securityKey.assignments?.some(({ assignment }) => assignment === 'account');
  const color = isMaster ? theme.color.primary[200] : theme.color.lightGray[80];
  return (
    <HStack space={0.5} style={[styles.tag, { borderColor: color }]}>
      <Icon name="key" size={12} color={color} />
      <Typography variant="body3" color={color} numberOfLines={1} style={styles.name}>
        {securityKey ? securityKey.name : securityKeyName}
      </Typography>
    </HStack>
  );
}

const styles = StyleSheet.create({
  tag: { maxWidth: '100%', borderWidth: 1, borderRadius: 12, paddingHorizontal: 8, paddingVertical: 2 },
  name: { flexShrink: 1 },
});
