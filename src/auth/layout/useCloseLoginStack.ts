import { StackActions } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppNavigation } from '../../navigation/routes';

/** Closes the login with all its screens. */
export function useCloseLoginStack(): () => void {
  const navigation = useAppNavigation();
  return useCallback(() => {
    const root = navigation.getParent();
    // With the target named, it is the login that closes, whatever has opened over it meanwhile
    root?.dispatch({ ...StackActions.pop(), target: root.getState().key });
  }, [navigation]);
}
