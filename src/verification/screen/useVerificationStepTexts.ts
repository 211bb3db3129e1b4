/*
 * Translates a fixed table of message ids into an object with the same keys, so components can
 * read each text as a plain string property. The table is the single source: the type of the
 * result is derived from it. Nothing is cached here, so each call translates all entries again and
 * gives a new object.
 */
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';

/**
 * The satisfies check makes an id that is not a MessageId fail to compile, without widening the
 * keys to string. A new entry here is enough to add a text to the result. Some entries are
 * fragments: the screen joins txtStep with a number and a name.
 */
const IDS = {
  txtIntro: 'VerificationScreen.intro',
  txtPersonalInfo: 'VerificationScreen.personalInfo',
  txtPersonalInfoDescription: 'VerificationScreen.personalInfoDescription',
  txtPersonalInfoVerify: 'VerificationScreen.personalInfoVerify',
  txtFinancialProfile: 'VerificationScreen.financialProfile',
  txtFinancialProfileDescription: 'VerificationScreen.financialProfileDescription',
  txtFinancialProfileVerify: 'VerificationScreen.financialProfileVerify',
  txtIdVerification: 'VerificationScreen.idVerification',
  txtIdVerificationDescription: 'VerificationScreen.idVerificationDescription',
  txtIdVerificationVerify: 'VerificationScreen.idVerificationVerify',
  txtResidence: 'VerificationScreen.residence',
  txtResidenceDescription: 'VerificationScreen.residenceDescription',
  txtResidenceVerify: 'VerificationScreen.residenceVerify',
  txtWhenVerified: 'VerificationScreen.whenVerified',
  txtCantUpdate: 'VerificationScreen.cantUpdate',
  txtContact: 'VerificationScreen.contact',
  txtQuestions: 'VerificationScreen.questions',
  txtStep: 'VerificationScreen.step',
  txtMissingData: 'VerificationScreen.missingData',
  txtVerified: 'VerificationScreen.verified',
  txtUploadSuccessful: 'VerificationScreen.uploadSuccessful',
  txtVerificationIdInProgress: 'VerificationScreen.idInProgress',
  txtVerificationInProgress: 'VerificationScreen.inProgress',
  txtVerificationFailed: 'VerificationScreen.failed',
  txtVerificationUnavailable: 'VerificationScreen.unavailable',
  txtVerificationCorporate: 'VerificationScreen.corporate',
  txtInvestorClassification: 'VerificationScreen.investorClassification',
  txtInvestorClassificationDescription: 'VerificationScreen.investorClassificationDescription',
  txtSuitability: 'VerificationScreen.suitability',
  txtSuitabilityDescription: 'VerificationScreen.suitabilityDescription',
  txtCheckYourEmail: 'VerificationScreen.checkYourEmail',
  txtEmailAdditionalInfo: 'VerificationScreen.emailAdditionalInfo',
  txtTaxInformation: 'VerificationScreen.taxInformation',
  txtTaxInformationDescription: 'VerificationScreen.taxInformationDescription',
} as const satisfies Record<string, MessageId>;

/**
 * Removing a key from the table turns its remaining uses into type errors. Object.fromEntries
 * loses the key names, hence the cast below, which holds because the mapping keeps each name.
 */
type StepTexts = Record<keyof typeof IDS, string>;

/** The texts about the verification steps, for the verification screen and the alerts on the home screen. */
export const useVerificationStepTexts = (): StepTexts =>
  Object.fromEntries(Object.entries(IDS).map(([name, id]) => [name, t(id)])) as StepTexts;
