/*
 * Floats a glass bar over the top of the instrument screen, with the back button, the coin icon,
 * the name and the price change. Everything in it follows from `params.instrumentName`: a future
 * spread shows its two expiries, while other instruments show their formatted name. The bar is
 * positioned absolutely and takes no room in the layout, so the screen has to leave space for it.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GlassContainer } from '../../design-system/header/GlassContainer';
import { HStack } from '../../design-system/layout/HStack';
import { HeaderBackButton } from '../../design-system/press/HeaderBackButton';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { getCurrencyIconName } from '../../model/currencies/coinLogos';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { SpreadExpiries } from './SpreadExpiries';
import { TradeInstrumentHeaderRight } from './TradeInstrumentHeaderRight';

/** Lets a long name wrap after a dash, but not in the middle of a strike */
const BREAKABLE_DASH = '-\u200b';

interface TradeInstrumentHeaderProps {
  params: { instrumentName: string };
}

/**
 * The part on the right is keyed by the instrument's name: another name mounts a new one, so no
 * figure of the previous instrument can linger in its state.
 */
export function TradeInstrumentHeader({ params }: TradeInstrumentHeaderProps) {
  const { top } = useSafeAreaInsets();
  const { instrumentName } = params;
  return (
    <View testID="instrument-header" style={[styles.layer, { top }]}>
      <GlassContainer>
        <HStack space={1.5} style={styles.content}>
          <HeaderBackButton />
          <CoinIcon instrumentName={instrumentName} />
          <View style={styles.name}>
            {ZolvantTypes.isFutureComboInstrument(instrumentName) ? (
              <SpreadExpiries instrumentName={instrumentName} />
            ) : (
              <Typography variant="body1Bold" numberOfLines={2}>
                {formatInstrumentName(instrumentName).replaceAll('-', BREAKABLE_DASH)}
              </Typography>
            )}
          </View>
          <TradeInstrumentHeaderRight key={instrumentName} params={params} />
        </HStack>
      </GlassContainer>
    </View>
  );
}

/** The icon of the instrument's coin; spot pairs have both, with the base currency in front. */
function CoinIcon({ instrumentName }: { instrumentName: string }) {
  // A name that can't be split leaves all three undefined, so it takes the branch with the single
  // icon and looks that up without a currency.
  const { isSpot, base_currency, quote_currency } = ZolvantTypes.splitInstrument(instrumentName) ?? {};
  if (!isSpot) return <Icon name={getCurrencyIconName(base_currency)} />;
  return (
    <View style={styles.coins}>
      <Icon name={getCurrencyIconName(quote_currency)} size={16} style={styles.quote} />
      <Icon name={getCurrencyIconName(base_currency)} size={16} style={styles.base} />
    </View>
  );
}

/**
 * `box-none` lets touches beside the bar reach the content below, while the children still get
 * theirs. The two spot icons of 16 px sit in opposite corners of a box of 24 px, so they overlap
 * by 8 px, and the base currency lies in front because it is rendered last. The `minWidth` of 0
 * lets a long name shrink and wrap instead of pushing the price change out of the bar.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 999,
    flexDirection: 'row',
    paddingHorizontal: 12,
    pointerEvents: 'box-none',
  },
  content: { flex: 1 },
  name: { flex: 1, minWidth: 0 },
  coins: { width: 24, height: 24 },
  quote: { position: 'absolute', top: 0, right: 0 },
  base: { position: 'absolute', bottom: 0, left: 0 },
});
