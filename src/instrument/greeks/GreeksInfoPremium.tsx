/*
 * Renders the annualized premium of one instrument as a row that can be pressed. The premium comes
 * from the live ticker and the expiry from the instrument's name; together they decide whether
 * there is a row at all.
 */
import { t } from '../../i18n/translate';
import { useTicker } from '../../live/useTicker';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { formatNumber } from '../../model/numbers/formatNumber';
import { getPremiums, isPremiumHidden } from '../../model/premiums/premiums';
import { GreeksInfoStripedRow } from './GreeksInfoStripedRow';

interface GreeksInfoPremiumProps {
  instrumentName: string;
  /** The row's number, for the stripes */
  index: number;
  onPress: () => void;
}

export function GreeksInfoPremium({ instrumentName, index, onPress }: GreeksInfoPremiumProps) {
  const { annualizedPremium } = getPremiums(useTicker(instrumentName));
  const expiration = ZolvantTypes.getInstrumentData(instrumentName)?.expiration_timestamp;
  // useTicker has already run here, so returning early doesn't change the order of hooks between
  // renders. A null premium that isn't hidden still gets its row, which reads "-".
  if (isPremiumHidden(annualizedPremium, expiration)) return null;
  return (
    <GreeksInfoStripedRow
      index={index}
      label={t('greeksInfo.apr')}
      value={annualizedPremium === null ? '-' : `${formatNumber(annualizedPremium, 2)}%`}
      onPress={onPress}
    />
  );
}
