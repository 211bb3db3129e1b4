import { Screen } from '../../design-system/screen/Screen';

export const ProofOfReserves = () => <Screen />;
