/*
 * Shows notices about the chosen country during sign-up. Each exported warning tests the country
 * code against its own list and returns null if the code isn't there; otherwise it passes
 * translated text and help links to one shared alert. The warnings only inform: nothing here
 * blocks the form or changes its values.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Alert } from '../../design-system/status/Alert';
import { HelpLink } from '../../design-system/text/HelpLink';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { BELARUS_COUNTRY_CODE, RUSSIAN_FEDERATION_COUNTRY_CODE } from '../../verification/countries';

// United Kingdom, Panama, United Arab Emirates
const WITHOUT_RETAIL_INVESTORS = ['GBR', 'PAN', 'ARE'];

/**
 * The three-letter code, such as "GBR", not the two-letter alt_code that is sent on registration.
 * "GB" would match nothing in the retail list.
 */
type WarningProps = { countryCode: string };

export function RussiaWarning({ countryCode }: WarningProps) {
  if (![RUSSIAN_FEDERATION_COUNTRY_CODE, BELARUS_COUNTRY_CODE].includes(countryCode)) return null;
  return (
    <CountryWarning>
      {t('SignupModal.selectedCountryRussiaOrBelarus')}{' '}
      <HelpLink article="restricted-jurisdictions">{t('SignupModal.knowledgeBase')}</HelpLink>
      {t('sentence.end')}
    </CountryWarning>
  );
}

export function RetailWarning({ countryCode }: WarningProps) {
  // An empty code, as before a choice, isn't in the list either, so nothing is drawn then.
  if (!WITHOUT_RETAIL_INVESTORS.includes(countryCode)) return null;
  return (
    <CountryWarning>
      {t('SignupModal.retailWarning1')}{' '}
      <HelpLink article="investor-classification">{t('SignupModal.retailInvestor')}</HelpLink>{' '}
      {t('SignupModal.retailWarning2')}{' '}
      <HelpLink article="investor-classification">{t('SignupModal.knowledgeBase')}</HelpLink>
      {t('sentence.end')}
    </CountryWarning>
  );
}

const CountryWarning = ({ children }: { children: ReactNode }) => (
  <Alert
    variant="warning"
    iconName="warning"
    iconContainerStyle={styles.icon}
    TitleComponent={
      <Typography variant="body3" color={theme.color.attention[200]} style={styles.text}>
        {children}
      </Typography>
    }
  />
);

/**
 * flexShrink lets a long translation wrap beside the icon instead of running out of the row.
 */
const styles = StyleSheet.create({ icon: { alignSelf: 'center' }, text: { flexShrink: 1 } });
