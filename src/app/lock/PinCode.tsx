import { useAppRoute } from '../../navigation/routes';
import { EnterPin } from './EnterPin';
import { SetPin } from './SetPin';

/** Sets a PIN or asks for it. */
export function PinCode() {
  const { params } = useAppRoute<'PinCodeScreen'>();
  return params?.setPinCodeMode ? <SetPin /> : <EnterPin forcePush={params?.forcePush} />;
}
