import { type ComponentProps, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors';
import { t } from '../../i18n/translate';
import { playSuccessHaptic } from '../../platform/haptics/haptics';
import { RefreshControl } from '../../platform/refresh/RefreshControl';
import { useDiscOffset } from '../../platform/refresh/useDiscOffset';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { usernameSelector } from '../../store/selectors/userSelectors';
import { initializeUserData, type UserLoad } from '../../store/thunks/initializeUserData';
import { useToast } from '../../store/toasts/useToast';
import { HEADER_HEIGHT } from '../theme/layoutSizes';
import { theme } from '../theme/theme';

type PullToRefreshProps = Omit<Partial<ComponentProps<typeof RefreshControl>>, 'onRefresh'> & {
  /**
   * Runs after the user's data was loaded, only for logged-in users. Rejecting or resolving to false means it failed.
   */
  onRefresh?: () => unknown;
  /** The list scrolls under the screen's header */
  isUnderHeader?: boolean;
};

/** The refresh has failed if one of these has: the screen would show old figures as if they were new. */
const NEEDED: readonly UserLoad[] = ['fetchOrders', 'fetchPositions', 'fetchAccountSummary'];

const SHORTEST_MS = 1500;

const pause = (ms: number) => new Promise<void>((done) => setTimeout(done, ms));

/** The `refreshControl` of a list: pulling reloads the user's data. */
export function PullToRefresh({ onRefresh, isUnderHeader, ...props }: PullToRefreshProps) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const username = useAppSelector(usernameSelector);
  const dispatch = useAppDispatch();
  const { showToast } = useToast();
  const discOffset = useDiscOffset(isUnderHeader ? HEADER_HEIGHT : 0);

  const load = async () => {
    const failed = await dispatch(initializeUserData());
    if ((await onRefresh?.()) === false) throw new Error('The screen kept its old data');
    const missing = NEEDED.filter((name) => failed.includes(name));
    if (missing.length) throw new Error(`${missing.join(', ')} failed`);
  };

  const refresh = async () => {
    setIsRefreshing(true);
    try {
      if (username) await Promise.all([load(), pause(SHORTEST_MS)]);
      void playSuccessHaptic();
    } catch (error) {
      console.error('Refreshing failed:', describeError(error));
      showToast({ variant: 'error', topText: t('PullToRefresh.error') });
    }
    setIsRefreshing(false);
  };

  return (
    <RefreshControl
      refreshing={isRefreshing}
      onRefresh={refresh}
      colors={[theme.color.lightGray[80]]}
      progressBackgroundColor={theme.color.darkGray[100]}
      progressViewOffset={discOffset}
      {...props}
    />
  );
}
