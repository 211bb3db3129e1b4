/*
 * Reports who uses the app, and on which device, through the analytics service from the context.
 * Each effect sends one piece and runs again only when that piece changes, so data that loads late
 * is still reported. Effects run in the order they are written, so the identification has to stay
 * above those that describe the user.
 */
import { useEffect } from 'react';
import { useEnvironment } from '../config/EnvironmentContext';
import { useSubaccounts } from '../session/useSubaccounts';
import { useVerificationLevel } from '../session/useVerificationLevel';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';
import { useAnalytics } from './AnalyticsContext';
import { getDeviceInfo } from './getDeviceInfo';

/** Assigns analytics events to the user's account. */
export function useAnalyticsProfileIdentifier(): void {
  const analytics = useAnalytics();
  const { isTestnet } = useEnvironment();
  const userId = useAppSelector(userIdSelector);
  const accountType = useVerificationLevel()?.type;
  const { subaccounts } = useSubaccounts();
  // The entry of the account that is logged in. For a user of a subaccount it differs from the
  // main account, which is looked up next.
  const type = subaccounts.find(({ id }) => id === userId)?.type;
  const mainAccountId = subaccounts.find((account) => account.type === 'main')?.id;

  useEffect(() => {
    if (!userId) return;
    // The suffix keeps equal ids of the two environments apart: 7 on the one, 7 (Testnet) on the
    // other.
    analytics.identifyProfile(`${userId}${isTestnet ? ' (Testnet)' : ''}`);
    // On cleanup, or the next user would count as the same person
    return analytics.resetProfile;
  }, [analytics, userId, isTestnet]);

  useEffect(() => {
    analytics.setProfileProperties({ isTestnet });
  }, [analytics, isTestnet]);

  useEffect(() => {
    // A failure is only logged, and the other reports go on without the device.
    getDeviceInfo().then(
      (device) => analytics.setProfileProperties(device),
      (error) => console.info('The device could not be described:', error),
    );
  }, [analytics]);

  useEffect(() => {
    // Both values are needed: without a user id, the type would be assigned to an anonymous
    // profile.
    if (userId && type) analytics.setProfileProperties({ type });
  }, [analytics, userId, type]);

  useEffect(() => {
    if (userId && accountType) analytics.setProfileProperties({ accountType });
  }, [analytics, userId, accountType]);

  useEffect(() => {
    if (userId && mainAccountId) analytics.setMainAccountId(String(mainAccountId));
  }, [analytics, userId, mainAccountId]);

  // Depends on the service alone, so a login or logout does not count as another start.
  useEffect(() => {
    analytics.trackEvent('app_start');
  }, [analytics]);
}
