import { StackActions } from '@react-navigation/native';
import { useMemo } from 'react';
import { Modals, useAppNavigation, useAppRoute } from '../../navigation/routes';
import { useCloseLoginStack } from './useCloseLoginStack';

/**
 * Takes this very screen off the login's stack, whatever has opened over it meanwhile. Once it was left, as it may be
 * when a late answer arrives, nothing happens.
 */
export function useLeaveScreen(): { goBack: () => void; goToLogin: () => void } {
  const navigation = useAppNavigation();
  const { key } = useAppRoute();
  const closeLoginStack = useCloseLoginStack();
  return useMemo(() => {
    const placeOf = () => navigation.getState().routes.findIndex((route) => route.key === key);
    const target = () => navigation.getState().key;
    return {
      goBack: () => {
        const place = placeOf();
        if (place > 0) navigation.dispatch({ ...StackActions.pop(), target: target() });
        if (place === 0) closeLoginStack();
      },
      goToLogin: () => {
        if (placeOf() >= 0) navigation.dispatch({ ...StackActions.popTo(Modals.Login, {}), target: target() });
      },
    };
  }, [navigation, key, closeLoginStack]);
}
