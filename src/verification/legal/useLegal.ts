import type { LegalDocumentRecord, LegalEntity } from '../../api-client/types/verification';
import { useConfig } from '../../config/ConfigContext';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import { useAppSelector } from '../../store/hooks';
import { joinLoads, type LoadStatus } from '../../store/LoadStatus';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { useAnalytics } from '../../tracking/AnalyticsContext';
import { useVerificationLists } from '../questionnaire/useVerificationLists';
import { RETAIL_INVESTOR, useInvestorClassification } from '../records/useInvestorClassification';
import { useCountryOfResidence } from '../useCountryOfResidence';
import { useTermsAcceptance } from '../useTermsAcceptance';
import { formatLegalDate } from './formatLegalDate';
import { CONSENT_ACTION } from './useReloadAfterConsent';

/** Counted from the day on which the new terms take effect */
const REDUCE_ONLY_AFTER_MS = 90 * 24 * 3600 * 1000;

export interface LegalStatus {
  /** Until this is "loaded", the other fields say nothing about the account. */
  status: LoadStatus;
  isRetail: boolean;
  /** Whether the user has accepted the current terms of the company that serves the account or may do so. */
  isAccepted: boolean;
  /** Whether the account has an investor classification. */
  isVerified: boolean;
  isUAEResident: boolean;
  /** Undefined until it is known. */
  isEligibleForDubai?: boolean;
  isMigratedToDubai: boolean;
  migrationDate: string;
  /** Whether a custodian holds the account's assets, so that it can't move to another company. */
  isSpecialCustodyClient: boolean;
  effectiveDate: string;
  acceptedDate: string;
  panamaEffectiveDate: string;
  reduceOnlyDate: string;
  /** The name of the investor classification; empty if there is none. */
  investorType: string;
  /** The current documents of that company. */
  documents: LegalDocumentRecord[];
  /** True while an acceptance is being sent or its result is still loading. */
  isAccepting: boolean;
  /** Accepts the company's documents in the versions shown. Resolves to true once the exchange has confirmed it. */
  onAcceptLegalDocuments: (entity: LegalEntity) => Promise<boolean>;
}

/** The account's legal status: the company that serves it, its terms and what was accepted. */
export function useLegal(): LegalStatus {
  const analytics = useAnalytics();
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const { isUAEReduceOnlyEnabled } = useConfig().featureToggles;
  const { classification, status } = useInvestorClassification();
  const { lists } = useVerificationLists();
  const country = useCountryOfResidence();
  const isUnderWay = useIsUnderWay(CONSENT_ACTION);
  const { userLegalInfo, getCurrent, getAllCurrentDocuments, entity, terms, acceptance, ...legal } =
    useTermsAcceptance();
  const panamaDate = getCurrent('panama', 'general_terms')?.effective_date;

  const onAcceptLegalDocuments = async (owner: LegalEntity): Promise<boolean> => {
    const shown = getAllCurrentDocuments(owner);
    if (!isLoggedIn || !shown.length || shown.some((document) => document.entity !== owner)) return false;
    const isConfirmed = await legal.acceptLegalDocuments(
      owner,
      shown.map(({ type, version }) => ({ type, version })),
    );
    if (isConfirmed) analytics.trackEvent('legal_documents_accepted', { entity });
    return isConfirmed;
  };

  return {
    status: joinLoads(status, legal.status),
    isRetail: classification === RETAIL_INVESTOR,
    isAccepted: legal.isAccepted ?? false,
    isVerified: classification !== undefined,
    isUAEResident: isUAEReduceOnlyEnabled && country === 'ARE',
    isEligibleForDubai: userLegalInfo && entity === 'dubai',
    isMigratedToDubai: userLegalInfo?.entity === 'dubai',
    migrationDate: formatLegalDate(userLegalInfo?.entity_last_update),
    isSpecialCustodyClient: Boolean(userLegalInfo?.eligibility_blockers?.length),
    effectiveDate: formatLegalDate(terms?.effective_date),
    acceptedDate: formatLegalDate(acceptance?.accepted),
    panamaEffectiveDate: formatLegalDate(panamaDate),
    reduceOnlyDate: formatLegalDate((panamaDate ?? Date.now()) + REDUCE_ONLY_AFTER_MS),
    investorType: lists.investorClassification.find(({ value }) => value === classification)?.label ?? '',
    documents: getAllCurrentDocuments(entity),
    isAccepting: isUnderWay || legal.isLoading,
    onAcceptLegalDocuments,
  };
}
