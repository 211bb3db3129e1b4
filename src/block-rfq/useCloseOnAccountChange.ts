import { StackActions, useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useAppNavigation } from '../navigation/routes';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';

/** Closes the screens of an RFQ when another account or network takes over: its makers and shares are not theirs. */
export function useCloseOnAccountChange(): void {
  const navigation = useAppNavigation();
  const client = useZolvantClient();
  const userId = useAppSelector(userIdSelector);
  const [owner] = useState({ client, userId });
  // Who logs in goes on with what he has begun
  const isOthers = client !== owner.client || (owner.userId !== 0 && userId !== owner.userId);
  useFocusEffect(
    useCallback(() => {
      if (isOthers) navigation.dispatch(StackActions.popToTop());
    }, [isOthers, navigation]),
  );
}
