import { Screen } from '../../design-system/screen/Screen';

export const ZolvantAcademy = () => <Screen />;
