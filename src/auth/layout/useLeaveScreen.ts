import { StackActions } from '@react-navigation/native';
import { useMemo } from 'react';
import { Modals, useAppNavigation, useAppRoute } from '../../navigation/routes';
import { useCloseLoginStack } from './useCloseLoginStack';

/**
 * Removes this screen from the login stack, even if others have opened on top of it. Does nothing if the user has
 * already left it, for example when an answer comes late.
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
