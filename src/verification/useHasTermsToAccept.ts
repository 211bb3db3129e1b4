import { useAccountScopes } from '../session/useAccountScopes';
import { useAppSelector } from '../store/hooks';
import { accountTypeSelector } from '../store/selectors/userSelectors';
import { RETAIL_INVESTOR, useInvestorClassification } from './records/useInvestorClassification';
import { useTermsAcceptance } from './useTermsAcceptance';

/**
 * Whether the legal page has terms for the user to accept. The terms of the company in Panama are never accepted in the
 * app, and only qualified investors who keep their assets on the exchange can move to the company in Dubai.
 */
export function useHasTermsToAccept(): boolean {
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const canAccept = useAccountScopes().account.write;
  const { classification } = useInvestorClassification();
  const { entity, isAccepted, userLegalInfo } = useTermsAcceptance();
  const isMember = userLegalInfo?.entity === 'dubai';
  const isServed = classification !== undefined && (classification !== RETAIL_INVESTOR || isMember);
  const isInCustody = Boolean(userLegalInfo?.eligibility_blockers?.length);
  return isMain && canAccept && isServed && !isInCustody && entity === 'dubai' && isAccepted === false;
}
