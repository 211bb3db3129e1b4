/*
 * Shows a blank screen that starts below the header.
 */
import { Screen } from '../../design-system/screen/Screen';

export const SubaccountsScreen = () => <Screen startsBelowHeader />;
