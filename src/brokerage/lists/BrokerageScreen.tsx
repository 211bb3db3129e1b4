/*
 * Shows an empty screen that starts below the header.
 */
import { Screen } from '../../design-system/screen/Screen';

export const BrokerageScreen = () => <Screen startsBelowHeader />;
