import { StyleSheet } from 'react-native';
import { LoginLayout } from '../../auth/LoginLayout';
import { LoginTitle } from '../../auth/LoginTitle';
import { useConfig } from '../../config/ConfigContext';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { Screen } from '../../design-system/screen/Screen';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';
import { appStoreName } from '../../platform/updates/appStoreName';

/** The only screen of an app version that is too old to be used. */
export function NativeVersionUpdateScreen() {
  const { appStoreUrl, playStoreUrl } = useConfig();
  const storeUrl = appStoreName === 'App Store' ? appStoreUrl : playStoreUrl;
  return (
    <Screen>
      <LoginLayout contentContainerStyle={styles.screen}>
        <LoginTitle title={t('NativeVersionUpdateScreen.title')} />
        <VStack style={styles.content}>
          <Typography variant="subtitle1" style={styles.description}>
            {t('NativeVersionUpdateScreen.description')}
          </Typography>
          <Button onPress={() => void openLink(storeUrl)}>
            {t('NativeVersionUpdateScreen.button', { txtStore: appStoreName })}
          </Button>
        </VStack>
      </LoginLayout>
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { height: '100%', alignItems: 'center', paddingTop: 80 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: -theme.space(2),
    paddingBottom: theme.space(10),
  },
  description: { textAlign: 'center' },
});
