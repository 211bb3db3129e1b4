/*
 * Shows a sheet that explains which step is left and opens the verification page of the web site
 * in response to a button. The address is put together from the configuration and the current
 * environment, so that test users land on the test site.
 */
import { StyleSheet } from 'react-native';
import { useConfig } from '../../config/ConfigContext';
import { useEnvironment } from '../../config/EnvironmentContext';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { openLink } from '../../platform/links/links';

const { attention, lightGray } = theme.color;

/**
 * A parent that mounts the sheet only when needed can leave out isOpen, which then counts as true.
 */
type AdditionalDocumentsRequiredProps = { isOpen?: boolean; onDismiss?: () => void };

/** Links to the web site, as documents can't be uploaded in the app. */
export function AdditionalDocumentsRequired({ isOpen = true, onDismiss }: AdditionalDocumentsRequiredProps) {
  const { globalDomain, env } = useConfig();
  const { isTestnet } = useEnvironment();
  // The scheme and path are added here, so both configured domains must be bare host names. The
  // currency in the path is fixed and doesn't follow the user's choice.
  const address = `https://${isTestnet ? env.testDomain : globalDomain}/account/BTC/verification`;
  // Passed as aria-label too, since the visible title is an element with an icon rather than a
  // string.
  const title = t('AdditionalDocumentsRequired.title');

  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={onDismiss}
      aria-label={title}
      title={
        <HStack space={1} style={styles.title}>
          <Icon name="alertCircle" size={20} color={attention[200]} />
          <Typography variant="h6" style={styles.title}>
            {title}
          </Typography>
        </HStack>
      }
      withHeaderCloseButton
      enableDynamicSizing
      space={2}
    >
      <Typography>{t('AdditionalDocumentsRequired.description')}</Typography>
      <Button onPress={() => void openLink(address)} testID="upload-documents">
        {t('AdditionalDocumentsRequired.uploadDocuments')}
      </Button>
      <Typography variant="body3" color={lightGray[200]}>
        {t('AdditionalDocumentsRequired.redirect')}
      </Typography>
    </BottomSheet>
  );
}

/**
 * Applied to both the row and its text, so that a long title wraps beside the icon instead of
 * pushing past the edge.
 */
const styles = StyleSheet.create({ title: { flexShrink: 1 } });
