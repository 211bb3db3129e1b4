/*
 * Shows up to three figures that getPremiums derives from live tickers. The percentage is shown in
 * any case, the annualized premium unless isPremiumHidden rules it out, and the amount in dollars
 * only if the instrument isn't a futures spread.
 */
import { t } from '../../i18n/translate';
import { useTicker } from '../../live/useTicker';
import { getComboLegsFromInstrumentName, getSortedLegs } from '../../model/combos/comboNames';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPremiums, isPremiumHidden } from '../../model/premiums/premiums';
import { InstrumentInfoBlock } from './InstrumentInfoBlock';

/**
 * The caller decides what a press explains, so the different texts for spreads and single futures
 * are no concern of this component.
 */
interface PremiumBlocksProps {
  instrumentName: string;
  onPremiumPress: () => void;
  onAnnPremiumPress: () => void;
  onPremiumUsdPress: () => void;
}

/** The premium of a dated future over its index, or between the two futures of a spread. */
export function PremiumBlocks(props: PremiumBlocksProps) {
  const { instrumentName, onPremiumPress, onAnnPremiumPress, onPremiumUsdPress } = props;
  // A name that isn't a combo yields no legs, and an empty list takes their place. That way
  // useTicker below is called twice on each render, with or without a short leg, and the order of
  // hooks stays the same.
  const { short } = getSortedLegs(getComboLegsFromInstrumentName(instrumentName) ?? []);
  const premiums = getPremiums(useTicker(instrumentName), useTicker(short));
  const expiration = ZolvantTypes.getInstrumentData(instrumentName)?.expiration_timestamp;

  // Shared by the three blocks: two decimals, and green or red by sign.
  const figure = { decimals: 2, isSigned: true };
  return (
    <>
      {!isPremiumHidden(premiums.annualizedPremium, expiration) && (
        <InstrumentInfoBlock
          {...figure}
          label={t('InstrumentInfo.apr')}
          value={premiums.annualizedPremium}
          unit="%"
          onPress={onAnnPremiumPress}
        />
      )}
      <InstrumentInfoBlock
        {...figure}
        label={t('InstrumentInfo.premiumPercentage')}
        value={premiums.premiumPercent}
        unit="%"
        onPress={onPremiumPress}
      />
      {!ZolvantTypes.isFutureComboInstrument(instrumentName) && (
        <InstrumentInfoBlock
          {...figure}
          label={t('InstrumentInfo.premiumUsd')}
          value={premiums.premium}
          unit="USD"
          onPress={onPremiumUsdPress}
        />
      )}
    </>
  );
}
