import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';

/** A return on investment, in percent. */
export const RoiValue = ({ roi }: { roi: number | undefined }) => (
  <Numbergraphy variant="subtitle1" value={roi} unit="%" decimals={1} color={usePositiveNegativeColorForNumber(roi)} />
);
