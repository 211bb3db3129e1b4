import { NavigationContainerRefContext, NavigationContext } from '@react-navigation/native';
import { useCallback, useContext } from 'react';
import { hasFocus } from '../live/followFocus';
import { getOpenTabs } from '../navigation/getOpenTabs';
import { isPageReplaced, keepScreens } from '../platform/new-build/newBuild';
import { useAppStore } from '../store/hooks';
import { toastsSelector } from '../store/toasts/toastsSlice';
import { useActions } from './actions/ActionsContext';
import { waitUntil } from './actions/waitUntil';
import { useRestart } from './useRestart';

const READING_MS = 10_000;

/**
 * Restarts the app, with the same screens and account, if the server has a newer build. Does nothing while that would
 * interrupt the user: call it again later.
 */
export function useRestartForNewBuild(): () => Promise<void> {
  const restart = useRestart();
  const store = useAppStore();
  const actions = useActions();
  const screen = useContext(NavigationContext);
  const navigation = useContext(NavigationContainerRefContext);

  return useCallback(async () => {
    if (!(await isPageReplaced())) return;
    // Leaves time to read, for example, that an order was refused
    const hasError = () => toastsSelector(store.getState()).some(({ data }) => data.variant === 'error');
    await waitUntil(() => !hasError(), READING_MS);
    const isInView = !screen || hasFocus(screen);
    if (!isInView || actions.isBusy()) return;
    keepScreens(getOpenTabs(navigation?.getRootState()));
    await restart();
  }, [restart, store, actions, screen, navigation]);
}
