import { useConfig } from '../../config/ConfigContext';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { useLazyComponent } from '../useLazyComponent';

const loadApproval = async () => (await import('../../brokerage/approval/BrokerTradeApproval')).BrokerTradeApproval;

/** Lets brokers ask a user for his approval, over all screens. Visitors don't need its code. */
export function BrokerApprovals() {
  const { isPhoneBrokersEnabled } = useConfig().featureToggles;
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  return isPhoneBrokersEnabled && isLoggedIn && <Approval />;
}

function Approval() {
  const BrokerTradeApproval = useLazyComponent(loadApproval);
  return BrokerTradeApproval && <BrokerTradeApproval />;
}
