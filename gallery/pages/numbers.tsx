/*
 * Shows formatted numbers with units, signs and colours. The samples include a pair with a missing
 * half, decimals given per value, a zero shown with the dash option, and each coin as its own
 * unit.
 */
import { Numbergraphy } from '../../src/design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../src/design-system/numbers/usePositiveNegativeColorForNumber';
import { CryptoIcons, CryptoIconsCustom } from '../../src/model/currencies/getCryptoIcon';
import { Sample, Samples } from '../Samples';

/**
 * The spread creates a new array, so sorting in place leaves the icon maps alone.
 */
const coins = [...Object.keys(CryptoIconsCustom), ...Object.keys(CryptoIcons)].sort();

export function Page() {
  return (
    <Samples>
      <Sample title="Units">
        <Numbergraphy value={[1.5, undefined]} decimals={2} unit="%" />
        <Numbergraphy value={-5} decimals={2} unit="USD" suffix=" in all" />
        <Numbergraphy value={[0.5, 12_345.6]} decimals={[4, 1]} unit="BTC" variant="h5" />
        <Numbergraphy value={1234.5} unit="ETHW" variant="h5" />
        <Numbergraphy value={0} showDashForNullValues />
      </Sample>
      <Sample title="Profit and loss">
        {[12.5, 0, -12.5].map((value) => (
          <Profit key={value} value={value} />
        ))}
      </Sample>
      <Sample title="Coins" inRow>
        {coins.map((coin) => (
          <Numbergraphy key={coin} value={coin} decimals={null} unit={coin} variant="h4" />
        ))}
      </Sample>
    </Samples>
  );
}

/**
 * The colour comes from a hook, which must not be called inside the loop in `Page`. A component
 * per value gives each call its own place.
 */
function Profit({ value }: { value: number }) {
  const color = usePositiveNegativeColorForNumber(value);
  return <Numbergraphy value={value} decimals={2} unit="BTC" color={color} />;
}
