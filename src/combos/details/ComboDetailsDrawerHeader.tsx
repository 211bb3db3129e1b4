/*
 * Shows the id of a combo next to an icon, with a button at the far end that closes the drawer.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { IconButton } from '../../design-system/press/IconButton';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';

type Props = { comboId: string | undefined; onClose: () => void };

/**
 * Without an id the title is empty, but the close button stays.
 */
export const ComboDetailsDrawerHeader = ({ comboId = '', onClose }: Props) => (
  <HStack space={1} justifyContent="space-between">
    <HStack space={1} style={styles.name}>
      <Icon name="combosFilled" size={16} />
      <Typography variant="body1Bold" style={styles.name}>
        {comboId}
      </Typography>
    </HStack>
    <IconButton
      icon="chevronDown"
      size={18}
      biggerHitbox
      touchHeight={48}
      aria-label={t('comboDetails.close')}
      onPress={onClose}
    />
  </HStack>
);

/**
 * Used on both the inner row and the text, as React Native shrinks neither by default: a long id
 * would push the button out.
 */
const styles = StyleSheet.create({ name: { flexShrink: 1 } });
