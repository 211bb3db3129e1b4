import { useConfig } from '../../config/ConfigContext';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { useLazyComponent } from '../useLazyComponent';

const loadApproval = async () => (await import('../../brokerage/approval/BrokerTradeApproval')).BrokerTradeApproval;

/** Shows brokers' requests for approval over all screens. The code is only loaded for logged-in users. */
export function BrokerApprovals() {
  const { isPhoneBrokersEnabled } = useConfig().featureToggles;
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  return isPhoneBrokersEnabled && isLoggedIn && <Approval />;
}

function Approval() {
  const BrokerTradeApproval = useLazyComponent(loadApproval);
  return BrokerTradeApproval && <BrokerTradeApproval />;
}
