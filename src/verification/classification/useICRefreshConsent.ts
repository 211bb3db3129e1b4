import { useVerificationState } from '../records/useVerificationState';
import { useUserLegalInfo } from '../useUserLegalInfo';

const QUALIFIED_INVESTOR = 2;

/** Where the exchange can't serve retail investors from Panama either. */
const RETAIL_RESTRICTED_COUNTRIES = ['ARE', 'PAN'];

type Investor = {
  investorClassification: number | null | undefined;
  /** The app's own code. */
  country: string | undefined;
  /** By the answers as they stand. */
  canOnlyBeRetail: boolean;
};

/** What becomes of a user whom the renewal of the investor classification turns into a retail investor. */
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
    /** Until then nobody can say whether a consent is due. */
    isKnown: state !== null && userLegalInfo !== undefined && !isLoading && error === undefined,
    shouldAskForConsent: isAffected && entity === 'dubai' && !isRetailRestrictedCountry,
    shouldShowRetail: isAffected && entity === 'panama',
    shouldShowRetailAndSpotOnly: isAffected && entity === 'dubai' && isRetailRestrictedCountry,
  };
}
