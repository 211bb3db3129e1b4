/*
 * Looks up the notice by the visitor's country code and shows it as a warning.
 */
import { useEnvironment } from '../../config/EnvironmentContext';
import { Alert } from '../../design-system/status/Alert';
import { useAppSelector } from '../../store/hooks';
import { countryCodeSelector, isLoggedInSelector } from '../../store/selectors/userSelectors';
import { disclaimers } from './disclaimers';

/** A legal notice for visitors from certain countries. */
export function DisclaimerAlert() {
  const { isTestnet } = useEnvironment();
  const countryCode = useAppSelector(countryCodeSelector);
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  const notice = disclaimers[countryCode];
  // Most countries have no entry and so no notice. It is also left out on the testnet and once the
  // user is logged in.
  if (!notice || isTestnet || isLoggedIn) return null;
  return <Alert variant="warning" iconName="warning" title={notice} />;
}
