/*
 * Puts the brokerage view on a screen that starts below the header.
 */
import { Screen } from '../../design-system/screen/Screen';
import { Brokerage } from '../Brokerage';

export const BrokerageScreen = () => (
  <Screen startsBelowHeader>
    <Brokerage />
  </Screen>
);
