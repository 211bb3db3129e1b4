import { Screen } from '../../design-system/screen/Screen';

export const BrokersScreen = () => <Screen startsBelowHeader />;
