/*
 * Shows the stored personal answers as an editable questionnaire and saves them. The stored
 * answers pass through toPersonalInformation into the form's values, which the validation schema
 * checks, and the form hands back values, errors and touch state for the inputs. Country fields
 * need an extra conversion, as the form holds codes while the selects work with whole entries. The
 * feature toggle for the tax step decides both whether the state field is shown and whether the
 * schema requires it, so the two have to change together.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { buildSettings } from '../../config/buildSettings';
import { useConfig } from '../../config/ConfigContext';
import { FormInput } from '../../design-system/form/FormInput';
import { VStack } from '../../design-system/layout/VStack';
import { HelpLink } from '../../design-system/text/HelpLink';
import { Link } from '../../design-system/text/Link';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useAppRoute } from '../../navigation/routes';
import { openLink } from '../../platform/links/links';
import { useVerificationLevel } from '../../session/useVerificationLevel';
import { CountrySelect } from '../CountrySelect';
import { useExemptedZoneCountries } from '../progress/useExemptedZoneCountries';
import { DateInput } from '../questionnaire/DateInput';
import { QuestionnaireLoader, QuestionnaireScreen } from '../questionnaire/QuestionnaireScreen';
import { useStoredAnswers } from '../questionnaire/useStoredAnswers';
import { useVerificationForm } from '../questionnaire/useVerificationForm';
import { useCountries } from '../useCountries';
import { getPersonalInformationValidationSchema } from './getPersonalInformationValidationSchema';
import { StateInput } from './StateInput';
import { NO_STATE, toPersonalInformation } from './toPersonalInformation';

const grey = theme.color.lightGray[200];
/**
 * The text inputs, which are treated as touched from the start when the route says that data is
 * missing, so that their gaps show at once. The picked fields are left out and wait until they are
 * left or the form is saved. The postcode has no rule in the schema and so shows no error even
 * when empty.
 */
const TYPED_FIELDS = [
  ...['first_name', 'last_name', 'place_of_birth'],
  ...['street_name', 'building_number', 'postcode', 'city', 'state'],
];

/**
 * Waits for the stored answers before mounting the form, so that the form's hooks start with real
 * values instead of empty ones.
 */
export function PersonalInformationScreen() {
  const answers = useStoredAnswers();
  return answers ? <PersonalInformationForm answers={answers} /> : <QuestionnaireLoader />;
}

function PersonalInformationForm({ answers }: { answers: IndividualFormRecord }) {
  const { params } = useAppRoute<'PersonalInformation'>();
  const { isTaxInformationStepEnabled } = useConfig().featureToggles;
  // Exactly level 1 turns off the check for prohibited countries. Any other level, or none known
  // yet, leaves it on, which matches the condition in evaluateAnswers.
  const isVerified = useVerificationLevel()?.level === 1;
  const exemptedZoneCountries = useExemptedZoneCountries();
  const countries = useCountries();
  const hasProofOfIdentity = Boolean(answers.files?.edd_proof_of_identity);

  // Memoized so that the form gets a new object only when the answers or the countries change, not
  // on each keystroke. The countries matter because the stored codes are looked up among them.
  const stored = useMemo(() => toPersonalInformation(answers, countries), [answers, countries]);
  // A missing proof of identity is no validation error here, since this form has no field for it.
  // The notice of QuestionnaireScreen reports it instead, while evaluateAnswers does turn the rule
  // on. Until the exempted countries have loaded, the schema is built without them and is rebuilt
  // afterwards.
  const schema = useMemo(
    () =>
      getPersonalInformationValidationSchema({
        requireProofOfIdentity: false,
        hasProofOfIdentity,
        exemptedZoneCountries,
        checkProhibitedRussians: !isVerified,
        isTaxInformationStepEnabled,
      }),
    [hasProofOfIdentity, exemptedZoneCountries, isVerified, isTaxInformationStepEnabled],
  );
  const form = useVerificationForm({
    name: 'personalInformation',
    stored,
    schema,
    initiallyTouched: params?.missingData ? TYPED_FIELDS : undefined,
  });
  const { textField, values } = form;

  const saveUserInfo = () => {
    // The checkbox is state of the form alone and isn't sent. The stored state "N/A" carries its
    // meaning, and toPersonalInformation ticks the box again from it.
    const { stateNotApplicable: _, ...answers } = values;
    return form.save({
      answers,
      successText: t('PersonalInformationScreeen.level1Complete'),
      event: 'verification_user_info_updated',
    });
  };

  const toggleState = () => {
    const stateNotApplicable = !values.stateNotApplicable;
    // The flag and the text change in one step, because the flag locks the input and satisfies the
    // rule, while the text is what gets saved. Unticking clears "N/A", so that it can't be saved
    // as if it had been typed.
    form.setValues({ stateNotApplicable, state: stateNotApplicable ? NO_STATE : '' });
    // Shows that the emptied field is required
    form.touch('state');
  };

  // Translates between the form's country codes and the entries that CountrySelect uses. A code
  // that isn't in the list, for example because the countries haven't loaded, gives an undefined
  // value and the select shows no choice.
  const countryField = (name: 'country' | 'nationality' | 'country_of_birth') => {
    const { value, onChange, ...state } = form.field(name);
    return {
      ...state,
      value: countries.find(({ code }) => code === value),
      onSelect: ({ code }: { code: string }) => onChange(code),
    };
  };
  const residence = countryField('country');
  // Judged by the stored answers and not by the form's values, as otherwise the first pick would
  // lock the select before it was saved. A locked select can't be touched by the user, so further
  // down its error counts as invalid right away.
  const isResidenceSettled = Boolean(answers.country);

  // The place of birth is shown with or without the tax step, though it is required only with it.
  // The state input is left out entirely without it.
  return (
    <QuestionnaireScreen
      description={t('PersonalInformationScreen.personalInfoDescription')}
      canSave={form.canSave}
      onSave={() => void saveUserInfo()}
      isDocumentMissing={answers.require_edd_proof_of_identity && !hasProofOfIdentity}
      extraScrollHeight={60}
    >
      <FormInput
        {...textField('first_name')}
        label={t('PersonalInformationScreen.firstNamePlusMiddleNames')}
        placeholder="John"
        testID="first_name"
      />
      <FormInput
        {...textField('last_name')}
        label={t('PersonalInformationScreen.lastName')}
        placeholder="Doe"
        testID="last_name"
      />
      <CountrySelect {...countryField('country_of_birth')} label={t('PersonalInformationScreen.countryOfBirth')} />
      <CountrySelect
        {...countryField('nationality')}
        label={t('PersonalInformationScreen.nationality')}
        isWithoutRegion
      />
      <VStack space={0.5}>
        <DateInput
          {...form.field('date_of_birth')}
          label={t('PersonalInformationScreen.dateOfBirth')}
          placeholder="YYYY-MM-DD"
        />
        <Typography variant="body3" color={grey}>
          {t('PersonalInformationScreen.minimumAge1')}{' '}
          <HelpLink variant="body3" article="terms-of-service" style={styles.link}>
            {t('PersonalInformationScreen.termsOfService')}
          </HelpLink>
          , {t('PersonalInformationScreen.minimumAge2')}
        </Typography>
      </VStack>
      <FormInput
        {...textField('place_of_birth')}
        label={t('PersonalInformationScreen.placeOfBirth')}
        placeholder="City"
        testID="place_of_birth"
      />

      <VStack space={0.5}>
        <Typography variant="h6">Address information</Typography>
        <Typography variant="body3" color={grey}>
          {t('PersonalInformationScreen.addressInformation')}
        </Typography>
      </VStack>
      <FormInput
        {...textField('street_name')}
        label={t('PersonalInformationScreen.streetName')}
        placeholder="Street"
        testID="street_name"
      />
      <FormInput
        {...textField('building_number')}
        label={t('PersonalInformationScreen.houseAptNumber')}
        placeholder="100"
        testID="building_number"
      />
      <FormInput
        {...textField('postcode')}
        label={t('PersonalInformationScreen.postalCode')}
        placeholder="98765"
        testID="postcode"
      />
      <FormInput
        {...textField('city')}
        label={t('PersonalInformationScreen.city')}
        placeholder="London"
        testID="city"
      />
      <VStack space={0.5}>
        <CountrySelect
          {...residence}
          isInvalid={residence.isInvalid || (isResidenceSettled && Boolean(residence.errorText))}
          isDisabled={residence.isDisabled || isResidenceSettled}
        />
        <Typography variant="body3" color={grey}>
          {t('PersonalInformationScreen.changeCountry')}{' '}
          <Link
            variant="body3"
            onPress={() => void openLink(`mailto:${buildSettings.complianceEmail}`)}
            style={styles.link}
          >
            {buildSettings.complianceEmail}
          </Link>
        </Typography>
      </VStack>
      {isTaxInformationStepEnabled && (
        <StateInput
          {...textField('state')}
          isNotApplicable={values.stateNotApplicable ?? false}
          onToggle={toggleState}
        />
      )}
    </QuestionnaireScreen>
  );
}

// Underlined, since colour alone doesn't set links apart in grey text
const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
