import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Direction } from '../../api-client/types/instruments';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { getCurrencyIcon } from '../../design-system/press/getCurrencyIcon';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getComboLegsFromInstrumentName } from '../../model/combos/comboNames';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { useAppSelector } from '../../store/hooks';
import { selectComboDetailsById } from '../../store/selectors/comboSelectors';
import { Card } from '../../trading/cards/Card';
import { formatComboDecimalPlaces, NumericFieldType } from '../../trading/formatComboDecimalPlaces';
import { ComboGreeks } from '../ComboGreeks';
import { useComboTicker } from '../useComboTicker';
import { ComboCardLeg } from './ComboCardLeg';
import { ComboCardPriceCell } from './ComboCardPriceCell';

const getLegs = (comboId: string, direction: Direction) =>
  (getComboLegsFromInstrumentName(comboId) ?? []).filter(({ amount }) =>
    direction === 'buy' ? amount > 0 : amount < 0,
  );

/** In px, for a name that fits on one line */
export const getComboCardHeight = (comboId: string): number =>
  211 + 20 * Math.max(getLegs(comboId, 'buy').length, getLegs(comboId, 'sell').length);

type Props = { comboId: string; onFullViewPress: (comboId: string) => void };

/** A combo book: its legs and its market. */
export const ComboCard = memo(function ComboCard({ comboId, onFullViewPress }: Props) {
  const { type } = useAppSelector((state) => selectComboDetailsById(state, comboId));
  return (
    <Card testID={`combo-${comboId}`} containerStyle={styles.card}>
      <VStack space={1} style={styles.structure}>
        <HStack space={1}>
          {getCurrencyIcon({ currencyName: comboId, size: 20 })}
          <VStack style={styles.name}>
            <Typography variant="helperText" color={theme.color.lightGray[200]}>
              {type}
            </Typography>
            <Typography variant="body1Bold">{formatInstrumentName(comboId)}</Typography>
          </VStack>
        </HStack>
        <HorizontalDivider />
        <HStack space={0.5} alignItems="flex-start">
          <Legs comboId={comboId} direction="buy" />
          <Legs comboId={comboId} direction="sell" />
        </HStack>
      </VStack>
      <Figures comboId={comboId} onFullViewPress={onFullViewPress} />
    </Card>
  );
});

const Legs = ({ comboId, direction }: { comboId: string; direction: Direction }) => (
  <VStack space={0.5} style={styles.column}>
    {getLegs(comboId, direction).map(({ instrument_name }) => (
      <ComboCardLeg key={instrument_name} direction={direction} instrumentName={instrument_name} />
    ))}
  </VStack>
);

/** A component of its own, so that ticks re-render nothing else. */
function Figures({ comboId, onFullViewPress }: Props) {
  const ticker = useComboTicker(comboId);
  const { bidPrice, bidSize, impliedBid, askPrice, askSize, impliedAsk, mark } = ticker.priceSpread;
  return (
    <>
      <Pressable role="button" onPress={() => onFullViewPress(comboId)} style={styles.band} testID="full-view">
        <HStack space={1.5} alignItems="stretch">
          <ComboCardPriceCell
            type="bid"
            instrumentName={comboId}
            price={bidPrice}
            impliedPrice={impliedBid}
            bidSize={bidSize}
          />
          <View style={styles.divider} />
          <ComboCardPriceCell
            type="ask"
            instrumentName={comboId}
            price={askPrice}
            impliedPrice={impliedAsk}
            bidSize={askSize}
          />
        </HStack>
        <Typography variant="body3SemiBold" color={theme.color.primary[200]} style={styles.fullView}>
          {t('comboCard.fullView')}
        </Typography>
      </Pressable>
      <ComboGreeks
        comboId={comboId}
        ticker={ticker}
        markPrice={formatComboDecimalPlaces(comboId, mark, NumericFieldType.Price)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // The greeks reach to the card's edges
  card: { padding: 0 },
  structure: { padding: 12, paddingBottom: 4 },
  name: { flex: 1 },
  column: { flex: 1 },
  band: { paddingHorizontal: 12, paddingVertical: 8 },
  divider: { width: 1, backgroundColor: theme.color.darkGray[10] },
  fullView: { marginTop: 8, textAlign: 'center' },
});
