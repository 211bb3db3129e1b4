import type { NavigationContainerRefWithCurrent } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import type { RouteParams } from '../../navigation/routes';
import { useScreensBackButton } from '../../platform/back-button/useScreensBackButton';
import { countBackSteps } from './countBackSteps';

/** Makes a browser's back button go back through the screens. */
export function ScreensBackButton({ navigation }: { navigation: NavigationContainerRefWithCurrent<RouteParams> }) {
  const [steps, setSteps] = useState(0);
  useEffect(() => navigation.addListener('state', ({ data }) => setSteps(countBackSteps(data.state))), [navigation]);
  useScreensBackButton(
    steps,
    useCallback(() => navigation.goBack(), [navigation]),
  );
  return null;
}
