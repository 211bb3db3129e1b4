/*
 * Loads the stored answers and the option lists, then shows the financial profile as one form. The
 * outer component waits for both, and the inner one builds the schema, hands it to
 * `useVerificationForm` and binds each question to a field of that form. Some questions appear
 * only after certain answers, decided by the same helpers that the schema uses. Missing documents
 * are worked out apart from the schema and passed to the screen.
 */
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { useConfig } from '../../config/ConfigContext';
import { FormInput } from '../../design-system/form/FormInput';
import { t } from '../../i18n/translate';
import { useAppRoute } from '../../navigation/routes';
import { QuestionnaireLoader, QuestionnaireScreen } from '../questionnaire/QuestionnaireScreen';
import { useStoredAnswers } from '../questionnaire/useStoredAnswers';
import { useVerificationForm } from '../questionnaire/useVerificationForm';
import { useVerificationLists } from '../questionnaire/useVerificationLists';
import type { VerificationLists } from '../questionnaire/verificationLists';
import {
  type FinancialProfile,
  getValidationSchemaStep2,
  hasOtherSource,
  isEmployed,
  isOwnBusiness,
} from './getValidationSchemaStep2';
import { KycMultiSelect, KycSelect, YesNoSelect } from './KycSelect';

export function FinancialProfileScreen() {
  const answers = useStoredAnswers();
  const { lists, loading, hasFailed } = useVerificationLists();
  // The form is a component of its own so that its hooks first run when the answers and lists are
  // there. Calling them here after this return would break the rule that hooks run in the same
  // order on each render.
  if (!answers || loading) return <QuestionnaireLoader hasFailed={hasFailed} />;
  return <FinancialProfileForm answers={answers} lists={lists} />;
}

type FinancialProfileFormProps = { answers: IndividualFormRecord; lists: VerificationLists };

function FinancialProfileForm({ answers, lists }: FinancialProfileFormProps) {
  const { params } = useAppRoute<'FinancialProfileScreen'>();
  // This toggle removes the liquid assets question and its rule together. If only the question
  // went, the schema would demand an answer that the user has no way to give.
  const { isICRefreshEnabled } = useConfig().featureToggles;
  const files = answers.files ?? {};
  // A document is missing only if the record asks for that evidence and `files` has nothing for
  // it. One such gap among the three is enough.
  const isDocumentMissing =
    (answers.require_evidence_employment_status && !files.employment_status) ||
    (answers.require_evidence_source_of_funds && !files.source_of_funds) ||
    (answers.require_evidence_source_of_wealth && !files.source_of_wealth);

  // With the three evidence options false, the schema contains no evidence rules, and the matching
  // `has…` flags have no effect on it. Gaps in the documents are reported through
  // `isDocumentMissing` instead.
  const schema = getValidationSchemaStep2({
    requireEmploymentStatus: false,
    hasEmploymentStatus: Boolean(files.employment_status),
    requireSourceOfFunds: false,
    hasSourceOfFunds: Boolean(files.source_of_funds),
    requireSourceOfWealth: false,
    hasSourceOfWealth: Boolean(files.source_of_wealth),
    requireLiquidAssetsAboveThreshold: !isICRefreshEnabled,
    lists,
  });
  // The defaults matter to the rules: an undefined list of sources would pass, but an empty one
  // fails, and 0 trades fails the minimum. If the route carries `missingData`, all keys of the
  // schema are handed over as touched from the start.
  const form = useVerificationForm<FinancialProfile>({
    name: 'financialProfile',
    stored: {
      ...answers,
      source_of_funds: answers.source_of_funds ?? [],
      source_of_income: answers.source_of_income ?? [],
      intended_number_of_trades: answers.intended_number_of_trades ?? 0,
    },
    schema,
    initiallyTouched: params?.missingData ? Object.keys(schema) : undefined,
  });
  const { field, textField, values, changes } = form;

  // Hands over the form's `changes` rather than its full `values`.
  const saveFinancialProfile = () =>
    form.save({
      answers: changes,
      successText: t('FinancialProfileScreen.level2Complete'),
      failureText: t('FinancialProfileScreen.level2Error'),
      event: 'verification_financial_profile_updated',
    });

  // The answer is a number but the input works with text, so the value and setter are split off
  // for conversion and the remaining props are passed on as they are.
  const { value: trades, onChange: setTrades, ...tradesState } = field('intended_number_of_trades');
  // Someone employed by a company they own is addressed like someone with their own business, so
  // the labels below speak of the company instead of the employer.
  const isOwner = values.company_owner || isOwnBusiness(values);
  const employerOrCompany = t(isOwner ? 'FinancialProfileScreen.company' : 'FinancialProfileScreen.employer');

  return (
    <QuestionnaireScreen
      description={t('FinancialProfileScreen.description')}
      canSave={form.canSave}
      onSave={() => void saveFinancialProfile()}
      isDocumentMissing={isDocumentMissing}
      extraScrollHeight={30}
    >
      <KycSelect {...field('purpose_of_account')} name="AccountPurposeSelect" options={lists.purposesList} />
      <KycMultiSelect {...field('source_of_funds')} name="SourceOfFundsSelect" options={lists.fundsSourcesList} />
      {hasOtherSource(values.source_of_funds) && (
        <FormInput
          {...textField('source_of_funds_details')}
          label={t('FinancialProfileScreen.sourceOfFundsDetails')}
          testID="source_of_funds_details"
        />
      )}
      <KycSelect {...field('estimated_net_worth')} name="NetWorthSelect" options={lists.netWorthList} />
      <KycMultiSelect {...field('source_of_income')} name="SourceOfWealthSelect" options={lists.wealthSourceList} />
      {hasOtherSource(values.source_of_income) && (
        <FormInput
          {...textField('source_of_income_details')}
          label={t('FinancialProfileScreen.sourceOfWealthDetails')}
          testID="source_of_income_details"
        />
      )}
      <KycSelect {...field('estimated_annual_income')} name="AnnualIncomeSelect" options={lists.annualIncomeList} />
      {!isICRefreshEnabled && (
        <YesNoSelect
          {...field('liquid_assets_above_threshold')}
          title={t('LiquidAssetsThresholdSelect.inputLabel')}
          question={t('LiquidAssetsThresholdSelect.inputLabel')}
          description={t('LiquidAssetsThresholdSelect.explanation')}
          testID="LiquidAssetsThresholdSelect"
        />
      )}
      <FormInput
        {...tradesState}
        value={trades ? String(trades) : ''}
        onChangeText={(text) => {
          // Text with a non-digit is ignored and the old number stays. Clearing the input gives
          // `Number('')`, which is 0 and is shown as empty again, and `007` becomes 7. The limit
          // of nine digits keeps the number exact.
          if (/^\d*$/.test(text)) setTrades(Number(text));
        }}
        label={t('FinancialProfileScreen.numberOfTradesLabel')}
        keyboardType="number-pad"
        maxLength={9}
        testID="intended_number_of_trades"
      />
      <KycSelect {...field('intended_deposit_amount')} name="DepositAmountSelect" options={lists.amountTradeList} />
      <KycSelect {...field('employment_status')} name="EmploymentStatusSelect" options={lists.employmentStatusList} />
      {isEmployed(values) && (
        <YesNoSelect
          {...field('company_owner')}
          title={t('CompanyDirectorSelect.title')}
          question={t('CompanyDirectorSelect.inputLabel')}
          testID="CompanyDirectorSelect"
        />
      )}
      {(isEmployed(values) || isOwnBusiness(values)) && (
        <>
          <FormInput
            {...textField('employer_name')}
            label={t('FinancialProfileScreen.employerName', { employerOrCompany })}
            testID="employer_name"
          />
          <FormInput
            {...textField('employer_address')}
            label={t('FinancialProfileScreen.employerAddress', { employerOrCompany })}
            testID="employer_address"
          />
        </>
      )}
      <KycSelect {...field('job_industry')} name="JobIndustrySelect" options={lists.jobIndustryList} />
    </QuestionnaireScreen>
  );
}
