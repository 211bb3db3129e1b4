import { StackActions, useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { useAppNavigation } from '../navigation/routes';
import { useAppSelector } from '../store/hooks';
import { userIdSelector } from '../store/selectors/userSelectors';

/** Closes the screens of an RFQ when the account or network changes, to which its makers and allocations belong. */
export function useCloseOnAccountChange(): void {
  const navigation = useAppNavigation();
  const client = useZolvantClient();
  const userId = useAppSelector(userIdSelector);
  const [owner] = useState({ client, userId });
  // An RFQ that was started before logging in stays
  const hasAccountChanged = client !== owner.client || (owner.userId !== 0 && userId !== owner.userId);
  useFocusEffect(
    useCallback(() => {
      if (hasAccountChanged) navigation.dispatch(StackActions.popToTop());
    }, [hasAccountChanged, navigation]),
  );
}
