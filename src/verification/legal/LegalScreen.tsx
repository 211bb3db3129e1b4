/*
 * Shows the legal status and documents to main accounts with write access, and tells others why
 * they can't see them. The content takes everything from one hook and passes it on in two parts:
 * the status to the text and the form, the documents to the table. Opening the screen also records
 * that it was shown.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSetting } from '../../config/useSetting';
import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Screen } from '../../design-system/screen/Screen';
import { HelpLink } from '../../design-system/text/HelpLink';
import { t } from '../../i18n/translate';
import { useAccountScopes } from '../../session/useAccountScopes';
import { useAppSelector } from '../../store/hooks';
import { accountTypeSelector } from '../../store/selectors/userSelectors';
import { addDocumentsName } from './addDocumentsName';
import { DocumentsTable } from './DocumentsTable';
import { LegalInfo } from './LegalInfo';
import { useLegal } from './useLegal';

/** Which of the exchange's companies serves the account, and on which terms. */
export function LegalScreen() {
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const canAccept = useAccountScopes().account.write;
  // Saved as soon as the screen mounts, even if it only shows a refusal or is still loading. The
  // check avoids saving again once the value is true.
  const [wasShown, setWasShown] = useSetting('wasLegalPageShown');
  useEffect(() => {
    if (!wasShown) setWasShown(true);
  }, [wasShown, setWasShown]);

  return (
    <Screen>
      {isMain && canAccept ? (
        <LegalContent />
      ) : (
        <NoMatchingResult text={isMain ? t('LegalScreen.noRightsInfo') : t('LegalScreen.subaccountInfo')} />
      )}
    </Screen>
  );
}

/**
 * A component of its own because hooks can't be called conditionally: this way the legal status is
 * only requested for accounts that may see it. The privacy notice stays reachable while loading
 * and after a failure.
 */
function LegalContent() {
  const { documents, status, ...legal } = useLegal();
  return (
    <ScrollView testID="legal-page">
      <Column space={3}>
        {status === 'loaded' ? (
          <>
            {/* The versions listed below, so that users accept exactly what they see */}
            <LegalInfo {...legal} versions={documents.map(({ type, version }) => `${type} ${version}`).join()} />
            <DocumentsTable documents={addDocumentsName(documents)} />
          </>
        ) : (
          <NoMatchingResult status={status} />
        )}
        <HelpLink variant="body1" article="privacy-notice" style={styles.centred}>
          {t('LegalScreen.privacyNotice')}
        </HelpLink>
      </Column>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ centred: { alignSelf: 'center' } });
