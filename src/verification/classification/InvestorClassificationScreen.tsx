/*
 * Asks whether the user's annual income and net assets are above the thresholds, and saves the two
 * answers. The stored answers are loaded first; the form then works out what to show from them,
 * from the current values and from the state of the consent. Saving takes one of three ways: a
 * sheet about further documents if an answer is above, the consent drawer if both are below and
 * consent is due, or a direct save. The drawer ends in the same `submit`, with the user's choice
 * added.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { useConfig } from '../../config/ConfigContext';
import { HStack } from '../../design-system/layout/HStack';
import { Alert } from '../../design-system/status/Alert';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { formatNumber } from '../../model/numbers/formatNumber';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';
import { openLink } from '../../platform/links/links';
import { AdditionalDocumentsRequired } from '../checks/AdditionalDocumentsRequired';
import { findCountryCode } from '../questionnaire/findCountryCode';
import { QuestionnaireLoader, QuestionnaireScreen } from '../questionnaire/QuestionnaireScreen';
import { useStoredAnswers } from '../questionnaire/useStoredAnswers';
import { useVerificationForm } from '../questionnaire/useVerificationForm';
import { useCountries } from '../useCountries';
import { getValidationSchemaClassification } from './getValidationSchemaClassification';
import { ICRefreshConsentDrawer } from './ICRefreshConsentDrawer';
import type { InvestorClassificationData } from './parseInvestorClassificationData';
import { ThresholdQuestion } from './ThresholdQuestion';
import { useICRefreshConsent } from './useICRefreshConsent';

const NO_EXPERIENCE = 3;

/**
 * The form mounts once the answers are there, so its hooks can start from them and needn't handle
 * their absence.
 */
export function InvestorClassificationScreen() {
  const answers = useStoredAnswers();
  return answers ? <InvestorClassificationForm answers={answers} /> : <QuestionnaireLoader />;
}

function InvestorClassificationForm({ answers }: { answers: IndividualFormRecord }) {
  const { globalDomain } = useConfig();
  const countries = useCountries();
  const formatLocal = useLocalFormat();
  // One value for both sheets, so that they can't be open at the same time.
  const [openSheet, setOpenSheet] = useState<'documents' | 'consent'>();
  const closeSheet = () => setOpenSheet(undefined);

  // A prefilled form is read-only: an alert replaces the income question, the net assets question
  // is disabled and saving is off.
  const isPrefilled = Boolean(answers.prefilled_zolvant_virtual_assets);
  // Undefined if no asset has this source, and the total above the net assets question is then
  // left out. A missing amount is shown as 0.
  const portfolio = answers.assets?.find(({ source }) => source === 'portfolio');
  // Null becomes undefined, the mark of an unanswered question, whereas false is kept because it
  // is an answer.
  const stored = {
    annual_income_above_threshold: answers.annual_income_above_threshold ?? undefined,
    net_assets_above_threshold: answers.net_assets_above_threshold ?? undefined,
  };
  const { values, setValues, isSaving, save } = useVerificationForm<InvestorClassificationData>({
    name: 'investorClassification',
    stored,
    schema: getValidationSchemaClassification({
      isNetAssetsPrefilled: isPrefilled,
      isProductExperiencePrefilled: Boolean(answers.prefilled_investor_product_experience),
    }),
  });
  // Prefilled answers come straight from the record, so the form's own values have no influence on
  // them.
  const { annual_income_above_threshold: income, net_assets_above_threshold: netAssets } = isPrefilled
    ? stored
    : values;
  // Compared with false because undefined means unanswered: an income of false with net assets
  // still undefined isn't below both.
  const isBelowBoth = income === false && netAssets === false;

  // Uses the current values, not just the stored ones, so the warnings can change with an answer
  // before anything is saved. Stored experience of 3 makes `canOnlyBeRetail` true whatever the two
  // answers are.
  const consent = useICRefreshConsent({
    investorClassification: answers.investor_classification,
    country: findCountryCode(countries, answers.country),
    canOnlyBeRetail: isBelowBoth || answers.investor_experience === NO_EXPERIENCE,
  });
  // `isBelowBoth` is needed here as well, since `canOnlyBeRetail` may be true through the
  // experience alone. A user with experience 3 and an income above the threshold gets the
  // documents sheet, not the drawer.
  const isConsentDue = isBelowBoth && consent.shouldAskForConsent;
  // While the consent state is unknown, it can't be decided whether saving has to ask first, so
  // saving waits for it.
  const isBusy = isSaving || !consent.isKnown;
  // An income above the threshold is enough, as the net assets question is hidden then. Income
  // true with net assets undefined enables the button; income false with net assets undefined
  // doesn't.
  const canSave = !isBusy && !isPrefilled && (income === true || (income === false && netAssets !== undefined));

  // The parameter hides the hook's `consent` within this function. Without an argument the consent
  // field is left out, which differs from sending false, the choice of spot trading only. Both
  // callers require `isBelowBoth`, so the two threshold answers sent are false. The result isn't
  // awaited; `isSaving` shows the progress.
  const submit = (consent: Pick<IndividualFormRecord, 'investor_classification_refresh_consent'> = {}) =>
    void save({
      answers: { annual_income_above_threshold: income, net_assets_above_threshold: netAssets, ...consent },
      successText: t('FinancialProfileScreen.level3Complete'),
      failureText: t('FinancialProfileScreen.level3Error'),
    });

  // The test for documents comes first, so consent is asked of users below both thresholds and
  // nobody else. Income true opens the documents sheet; false and false opens the drawer if
  // consent is due and otherwise saves at once. The guard repeats the button's condition, so a
  // call while saving is off does nothing.
  const handleSave = () => {
    if (!canSave) return;
    // Any higher value needs proof, which can only be uploaded on the web site
    if (!isBelowBoth) setOpenSheet('documents');
    else if (isConsentDue) setOpenSheet('consent');
    else submit();
  };

  // The drawer needs `isConsentDue` besides `openSheet`, so it disappears when consent is no
  // longer due, even if nobody has closed it. It gets two flags: `canChoose` is also false while
  // the consent state is unknown, whereas `isBusy` stands for sending alone.
  return (
    <>
      <QuestionnaireScreen
        description={
          <>
            {t('InvestorClassificationScreen.description1')}{' '}
            <Link
              variant="body3Bold"
              onPress={() => void openLink(`https://${globalDomain}/kb/investor-classification`)}
            >
              {t('InvestorClassificationScreen.investorClassification')}
            </Link>
            {t('InvestorClassificationScreen.description2')}
          </>
        }
        saveText={t('InvestorClassificationScreen.save')}
        canSave={canSave}
        onSave={handleSave}
      >
        {!isPrefilled && (
          <ThresholdQuestion
            question={t('InvestorClassificationScreen.annualIncomeQuestion')}
            value={income}
            onChange={(isAbove) => setValues({ annual_income_above_threshold: isAbove })}
            isDisabled={isSaving}
            testID="annual-income"
          />
        )}
        {isPrefilled && (
          <Alert
            variant="success"
            iconName="informationCircle"
            title={t('InvestorClassificationScreen.prefilledIncome')}
          />
        )}
        {(isPrefilled || income === false) && (
          <>
            {portfolio && (
              <Alert
                variant="neutral"
                iconName="informationCircle"
                TitleComponent={
                  <HStack justifyContent="space-between" style={styles.total}>
                    <Typography variant="body3Bold">
                      {t('InvestorClassificationScreen.totalNetPrefilling', {
                        totalAssets: formatNumber(portfolio.amount_usd ?? 0, 0),
                      })}
                    </Typography>
                    {Boolean(portfolio.modified) && (
                      <Typography variant="body3" color={theme.color.lightGray[200]}>
                        {t('InvestorClassificationScreen.totalNetPrefillingDate', {
                          totalAssetsCalculationDate: formatLocal(portfolio.modified, 'DD.MM.YYYY'),
                        })}
                      </Typography>
                    )}
                  </HStack>
                }
              />
            )}
            <ThresholdQuestion
              question={t('InvestorClassificationScreen.netAssetsQuestion')}
              value={netAssets}
              onChange={(isAbove) => setValues({ net_assets_above_threshold: isAbove })}
              isDisabled={isSaving || isPrefilled}
              testID="net-assets"
            />
          </>
        )}
        {consent.shouldShowRetail && (
          <Alert iconName="informationCircle" title={t('InvestorClassificationScreen.icRetailWarning')} />
        )}
        {consent.shouldShowRetailAndSpotOnly && (
          <Alert iconName="informationCircle" title={t('InvestorClassificationScreen.retailAndSpotOnlyWarning')} />
        )}
      </QuestionnaireScreen>
      <AdditionalDocumentsRequired isOpen={openSheet === 'documents'} onDismiss={closeSheet} />
      <ICRefreshConsentDrawer
        isOpen={openSheet === 'consent' && isConsentDue}
        onDismiss={closeSheet}
        handleConsent={(choice) => submit({ investor_classification_refresh_consent: choice })}
        canChoose={!isBusy}
        isBusy={isSaving}
      />
    </>
  );
}

/**
 * Lets the date wrap below the total where the two don't fit side by side, and keeps them 8 apart
 * where they do.
 */
const styles = StyleSheet.create({ total: { flex: 1, flexWrap: 'wrap', columnGap: 8 } });
