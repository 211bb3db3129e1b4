import { Screen } from '../../design-system/screen/Screen';

export const InsuranceFundWrapper = () => <Screen />;
