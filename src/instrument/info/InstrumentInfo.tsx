/*
 * Lays out the figures of one ticker in rows and opens an explanation for the one that is pressed.
 * getInfoBlocks supplies the general figures as data, while the marks of a spread's legs and the
 * premiums come from components that read tickers by themselves. The presses all lead to explain,
 * and the sheet that belongs to it is rendered at the end of the stack.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import type { TickerRecord } from '../../api-client/types/instruments';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Link } from '../../design-system/text/Link';
import { t } from '../../i18n/translate';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { useExplanation } from '../useExplanation';
import { ComboIndexPriceBlocks } from './ComboIndexPriceBlocks';
import { getInfoBlocks } from './getInfoBlocks';
import { InstrumentInfoBlock } from './InstrumentInfoBlock';
import { type InfoKey, infoExplanations } from './infoExplanations';
import { PremiumBlocks } from './PremiumBlocks';

/** The instrument's market figures, each explained when pressed. */
export function InstrumentInfo({ ticker }: { ticker: TickerRecord }) {
  const { instrument_name: instrumentName } = ticker;
  // Until the inventory has the instrument, an empty object takes its place: the flags below are
  // then undefined and act as false, and the general figures are still rendered.
  const instrument: Partial<ExtendedInstrumentRecord> = useInstrumentObj(instrumentName) ?? {};
  const navigation = useAppNavigation();
  const { explain, explanationSheet } = useExplanation();

  const { isFuture, isFutureCombo, isPerpetual, isZivx } = instrument;
  // True for futures spreads and for dated futures other than ZIVX ones. Perpetuals have funding
  // rates instead, and ZIVX futures a deviation, both of which come from getInfoBlocks.
  const hasPremium = isFutureCombo || (isFuture && !isPerpetual && !isZivx);

  const openFundingHistory = () =>
    navigation.navigate(Screens.FundingRate, {
      currency: instrument.settlement_currency ?? '',
      instrument: instrumentName,
    });
  // Looks up the two message ids and translates them at the time of the press. The two funding
  // figures also get a link to their history; for the other keys children is false, which React
  // renders as nothing.
  const explainFigure = (key: InfoKey) => {
    const [title, text] = infoExplanations[key];
    const isFunding = key === 'currentFunding8h' || key === 'avgFunding8h';
    explain({
      title: t(title),
      text: t(text),
      children: isFunding && <Link onPress={openFundingHistory}>{t('InstrumentInfo.fundingHistory')}</Link>,
    });
  };
  // Gets the expiry as the leg's block passes it on, so the text says "PERPETUAL" where the block
  // itself says "PERP".
  const explainLegMark = (expiration: string) =>
    explain({
      title: t('InstrumentInfo.expiryMark.title'),
      text: `${t('InstrumentInfo.expiryMark.description')} ${expiration} ${t('InstrumentInfo.expiry')}.`,
    });

  // A row's key is the label of its first block, so the first labels must differ from row to row.
  // getInfoBlocks returns no empty rows, which gives each row such a label. The explanation key is
  // split off before the spread, because it serves the press handler and isn't a prop of the
  // block.
  return (
    <VStack space={0.75} testID="instrument-info">
      {getInfoBlocks(instrument, ticker).map((row) => (
        <Row key={row[0]?.label}>
          {row.map(({ explanation, ...block }) => (
            <InstrumentInfoBlock key={block.label} {...block} onPress={() => explainFigure(explanation)} />
          ))}
        </Row>
      ))}
      {isFutureCombo && (
        <Row>
          <ComboIndexPriceBlocks
            instrumentName={instrumentName}
            decimals={getDecimalsAndSteps(instrumentName).priceDecimals}
            onBlockPress={explainLegMark}
          />
        </Row>
      )}
      {hasPremium && (
        <Row>
          <PremiumBlocks
            instrumentName={instrumentName}
            onAnnPremiumPress={() => explainFigure(isFutureCombo ? 'annPremiumOfSpread' : 'annPremium')}
            onPremiumPress={() => explainFigure(isFutureCombo ? 'premiumOfSpread' : 'premium')}
            onPremiumUsdPress={() => explainFigure('premiumUsd')}
          />
        </Row>
      )}
      {explanationSheet}
    </VStack>
  );
}

/**
 * Stretching gives the blocks of one line the same height, even if one of their labels needs a
 * second line.
 */
const Row = ({ children }: PropsWithChildren) => (
  <HStack space={0.75} alignItems="stretch" style={styles.row}>
    {children}
  </HStack>
);

// Three blocks are wider than the narrowest phones
const styles = StyleSheet.create({ row: { width: '100%', flexWrap: 'wrap' } });
