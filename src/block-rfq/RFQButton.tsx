import { IconButton } from '../design-system/press/IconButton';
import { t } from '../i18n/translate';
import type { BlockRfqInitialStrategy } from '../model/block-rfq/builderRecords';
import { getRfqCurrency } from '../model/block-rfq/instrumentNames';
import { mapStrategyNameToBlockRfqStrategyName } from '../model/block-rfq/strategyNames';
import { getStrategyNameFromComboId } from '../model/block-rfq/strategyOfStructure';
import { getComboLegsFromInstrumentName } from '../model/combos/comboNames';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { Screens, useAppNavigation } from '../navigation/routes';
import { useAppSelector } from '../store/hooks';
import { hasInstrumentsSelector } from '../store/selectors/inventorySelectors';
import { isLoggedInSelector } from '../store/selectors/userSelectors';

type Props = { amount: number; instrumentName: string };

/**
 * The structure that the RFQ starts with: a buy of the instrument, or a combo with its own ratios. Undefined for
 * instruments that Block RFQs can't trade.
 */
function getInitialStrategy({ amount, instrumentName }: Props): BlockRfqInitialStrategy | undefined {
  if (!ZolvantTypes.isActiveInstrument(instrumentName) || ZolvantTypes.isZivxInstrument(instrumentName))
    return undefined;
  const strategy = mapStrategyNameToBlockRfqStrategyName(getStrategyNameFromComboId(instrumentName));
  const comboLegs = getComboLegsFromInstrumentName(instrumentName);
  if (!comboLegs) return { strategy, legs: [{ instrument: instrumentName, amount, direction: 'buy' }] };
  const legs = comboLegs.map((leg) => ({
    instrument: leg.instrument_name,
    amount: Math.abs(leg.amount),
    direction: leg.amount > 0 ? ('buy' as const) : ('sell' as const),
  }));
  return { strategy, legs };
}

/** Starts a Block RFQ for the order form's instrument. */
export function RFQButton(props: Props) {
  const navigation = useAppNavigation();
  // Only the instruments tell whether this one can be traded
  const isReady = useAppSelector((state) => isLoggedInSelector(state) && hasInstrumentsSelector(state));
  if (!isReady) return null;
  const open = () =>
    navigation.navigate(Screens.CreateBlockRFQScreen, {
      initialStrategy: getInitialStrategy(props),
      initialCurrency: getRfqCurrency(props.instrumentName),
    });
  return (
    <IconButton icon="block" withBackground aria-label={t('RFQButton.create')} onPress={open} testID="rfq-button" />
  );
}
