/*
 * Draws the consent checkbox with links to the terms and the privacy notice. It loads the current
 * and the latest terms separately; if the latest ones aren't in force yet, the sentence also asks
 * for consent to them and names their date. The tick itself belongs to the form: a press only
 * reports the opposite value. One tick covers all the documents named.
 */
import { StyleSheet } from 'react-native';
import { useConfig } from '../../config/ConfigContext';
import { Checkbox } from '../../design-system/buttons/Checkbox';
import { ErrorText } from '../../design-system/form/ErrorText';
import { VStack } from '../../design-system/layout/VStack';
import { Pressable } from '../../design-system/press/Pressable';
import { HelpLink } from '../../design-system/text/HelpLink';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';
import { openLink } from '../../platform/links/links';
import { useCurrentLegalDocuments, useLatestLegalDocuments } from './useLegalDocuments';

interface TermsOfServiceCheckboxProps {
  value: boolean;
  onChange: (isAccepted: boolean) => void;
  errorMessage?: string;
}

export function TermsOfServiceCheckbox({ value, onChange, errorMessage }: TermsOfServiceCheckboxProps) {
  const { globalDomain } = useConfig();
  const { currentLegalDocument } = useCurrentLegalDocuments();
  const { latestLegalDocument } = useLatestLegalDocuments();
  const formatLocal = useLocalFormat();
  // Compared with false on purpose: while the document isn't loaded, the value is undefined and
  // the extra sentence stays away.
  const isReplaced = latestLegalDocument?.current === false;

  // The default applies when the address is undefined, as it is before the current terms have
  // loaded. The link then opens the home page of the configured domain.
  const open = (address = `https://${globalDomain}`) => void openLink(address);
  // Shared by the checkbox and the larger press area around it. That outer area is hidden from
  // assistive technology and the tab order, so that the control isn't met twice.
  const toggle = () => onChange(!value);

  return (
    <VStack space={1}>
      <Pressable accessible={false} tabIndex={-1} hitSlop={hitSlop} onPress={toggle}>
        <Checkbox isChecked={value} onPress={toggle} space={1} alignItems="flex-start" testID="terms">
          <Typography style={styles.text}>
            {t('signup.termsIAgree')}{' '}
            <Link variant="body1Bold" onPress={() => open(currentLegalDocument?.urls.html)}>
              {t('signup.termsOfService')}
            </Link>{' '}
            {t('signup.and')}{' '}
            <HelpLink variant="body1Bold" article="privacy-notice">
              {t('signup.privacyPolicy')}
            </HelpLink>
            .
            {isReplaced && (
              <>
                {' '}
                {t('signup.iAlsoAgree')}{' '}
                <Link variant="body1Bold" onPress={() => open(latestLegalDocument.urls.html)}>
                  {t('signup.futureTos')}
                </Link>{' '}
                {t('signup.thatWillBecome')} {formatLocal(latestLegalDocument.effective_date, 'D MMM YYYY')}.
              </>
            )}
          </Typography>
        </Checkbox>
      </Pressable>
      {errorMessage && <ErrorText>{errorMessage}</ErrorText>}
    </VStack>
  );
}

// None on the right, where browsers would make the page scroll sideways
const hitSlop = { top: 8, bottom: 8, left: 30 };

const styles = StyleSheet.create({ text: { flexShrink: 1 } });
