import { useVerificationState } from '../records/useVerificationState';
import { useUserLegalInfo } from '../useUserLegalInfo';

const QUALIFIED_INVESTOR = 2;

/** Countries where the company in Panama can't serve retail investors either. */
const RETAIL_RESTRICTED_COUNTRIES = ['ARE', 'PAN'];

type Investor = {
  investorClassification: number | null | undefined;
  /** The three-letter code. */
  country: string | undefined;
  /** Whether the current answers only allow a retail classification. */
  canOnlyBeRetail: boolean;
};

/** What happens to a user whom the review of the investor classification would turn into a retail investor. */
export function useICRefreshConsent({ investorClassification, country = '', canOnlyBeRetail }: Investor) {
  const state = useVerificationState();
  const { userLegalInfo, isLoading, error } = useUserLegalInfo();

  const { completed_on, consent } = state?.ic_refresh ?? {};
  const isOpen = Boolean(state?.ic_refresh) && !completed_on;
  const isConsentGiven = consent === 'accepted' || consent === 'rejected';
  const isAffected = isOpen && !isConsentGiven && investorClassification === QUALIFIED_INVESTOR && canOnlyBeRetail;
  const isRetailRestrictedCountry = RETAIL_RESTRICTED_COUNTRIES.includes(country);
  const entity = userLegalInfo?.entity;

  return {
    /** False until it is known whether a consent is due. */
    isKnown: state !== null && userLegalInfo !== undefined && !isLoading && error === undefined,
    shouldAskForConsent: isAffected && entity === 'dubai' && !isRetailRestrictedCountry,
    shouldShowRetail: isAffected && entity === 'panama',
    shouldShowRetailAndSpotOnly: isAffected && entity === 'dubai' && isRetailRestrictedCountry,
  };
}
