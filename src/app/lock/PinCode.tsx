import { useLayoutEffect } from 'react';
import { useAppRoute } from '../../navigation/routes';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { lazyScreen } from '../navigation/lazyScreen';

const SetPin = lazyScreen(async () => (await import('./SetPin')).SetPin);
const EnterPin = lazyScreen(async () => (await import('./EnterPin')).EnterPin);

/** Sets a PIN or asks for it. */
export function PinCode() {
  const isSetMode = useAppRoute<'PinCodeScreen'>().params?.setPinCodeMode ?? false;
  const { setIsPinScreenShown } = useLocalAuthState();

  // Here, since the lock has to know before the code of the screen has come
  useLayoutEffect(() => {
    if (isSetMode) return;
    setIsPinScreenShown(true);
    return () => setIsPinScreenShown(false);
  }, [isSetMode, setIsPinScreenShown]);

  return isSetMode ? <SetPin /> : <EnterPin />;
}
