import { messages } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';

const IDS = [
  'accountScreen.verification.indiciaExplanation.student',
  'accountScreen.verification.indiciaExplanation.teacher',
  'accountScreen.verification.indiciaExplanation.diplomatic',
  'accountScreen.verification.indiciaExplanation.frontierWorker',
  'accountScreen.verification.indiciaExplanation.remoteWorker',
  'accountScreen.verification.indiciaExplanation.seasonalResident',
  'accountScreen.verification.indiciaExplanation.expat',
  'accountScreen.verification.indiciaExplanation.military',
  'accountScreen.verification.indiciaExplanation.temporaryWork',
  'accountScreen.verification.indiciaExplanation.crossBorderCommuter',
  'accountScreen.verification.indiciaExplanation.investmentProperty',
] as const;

/** The option for an explanation in the user's own words. */
export const OTHER = 'other';

export const isPredefined = (explanation: string): boolean => IDS.some((id) => messages[id] === explanation);

/** The values are in English, whatever the app's language, as the exchange stores them. */
export const getExplanationOptions = () => [
  ...IDS.map((id) => ({ value: messages[id], label: t(id) })),
  { value: OTHER, label: t('accountScreen.verification.indiciaExplanation.other') },
];
