import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { getComboLegsFromInstrumentName, getSortedLegs } from '../../model/combos/comboNames';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { dayjs } from '../../platform/dates/dayjs';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';

/** A non-breaking space: on narrow phones, the sold expiry wraps to the next line as a whole */
const UNBROKEN = '\u00a0';

const { success, error } = theme.color;

/** Which expiry a future spread buys and which it sells: "+1 27JUN25 / -1 PERP". */
export function SpreadExpiries({ instrumentName }: { instrumentName: string }) {
  const { long, short } = getSortedLegs(getComboLegsFromInstrumentName(instrumentName) ?? []);
  const longExpiry = useExpiry(long);
  const shortExpiry = useExpiry(short);
  return (
    <Typography variant="h6" numberOfLines={2}>
      <Typography variant="h6" color={success[200]}>
        {`+1${UNBROKEN}`}
      </Typography>
      {`${longExpiry}${UNBROKEN}/ `}
      <Typography variant="h6" color={error[200]}>
        {`-1${UNBROKEN}`}
      </Typography>
      {shortExpiry}
    </Typography>
  );
}

/** Empty while the instrument isn't known. */
function useExpiry(instrumentName: string): string {
  const instrument = useInstrumentObj(instrumentName);
  if (ZolvantTypes.isPerpetualInstrument(instrumentName)) return 'PERP';
  if (!instrument) return '';
  return dayjs.utc(instrument.expiration_timestamp).locale('en').format('DDMMMYY').toUpperCase();
}
