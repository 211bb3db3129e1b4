import { StackActions } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppNavigation } from '../../navigation/routes';

/** Closes all login screens. */
export function useCloseLoginStack(): () => void {
  const navigation = useAppNavigation();
  return useCallback(() => {
    const root = navigation.getParent();
    // The explicit target closes the login stack, even if another screen has opened on top of it
    root?.dispatch({ ...StackActions.pop(), target: root.getState().key });
  }, [navigation]);
}
