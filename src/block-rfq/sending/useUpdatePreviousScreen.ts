import { CommonActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppNavigation, useAppRoute } from '../../navigation/routes';

type Choices = { selectedMakers?: string[]; isDiscloseIdentity: boolean; draftId?: string };

/** Writes the choices into the previous screen's route params, so that they are there however the user goes back. */
export function useUpdatePreviousScreen(choices: Choices): void {
  const navigation = useAppNavigation();
  const { key } = useAppRoute();
  const text = JSON.stringify(choices);
  useEffect(() => {
    const { routes } = navigation.getState();
    const previous = routes[routes.findIndex((route) => route.key === key) - 1];
    if (previous) navigation.dispatch({ ...CommonActions.setParams(JSON.parse(text)), source: previous.key });
  }, [navigation, key, text]);
}
