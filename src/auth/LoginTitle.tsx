import { StyleSheet } from 'react-native';
import { HStack } from '../design-system/layout/HStack';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';

type LoginTitleProps = {
  title?: string;
  /** Whether to add "Testnet" on the test network. */
  withTestLabel?: boolean;
  isTestnet?: boolean;
};

export function LoginTitle({ title, withTestLabel = true, isTestnet }: LoginTitleProps) {
  return (
    <HStack space={0.75} style={styles.title}>
      {title && <Typography variant="h3">{title}</Typography>}
      {isTestnet && withTestLabel && (
        <Typography variant="h3" color={theme.color.primary[200]}>
          {t('LoginTitle.testnet')}
        </Typography>
      )}
    </HStack>
  );
}

const styles = StyleSheet.create({ title: { marginVertical: 44 } });
