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
  const [owner, setOwner] = useState({ client, userId });
  const hasAccountChanged = client !== owner.client || (owner.userId !== 0 && userId !== owner.userId);
  // An RFQ that was started before logging in, or before the account had loaded, stays with the first user
  if (!hasAccountChanged && userId !== owner.userId) setOwner({ client, userId });
  useFocusEffect(
    useCallback(() => {
      if (hasAccountChanged) navigation.dispatch(StackActions.popToTop());
    }, [hasAccountChanged, navigation]),
  );
}
