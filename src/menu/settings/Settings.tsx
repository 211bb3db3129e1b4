import { Screen } from '../../design-system/screen/Screen';

export const Settings = () => <Screen />;
