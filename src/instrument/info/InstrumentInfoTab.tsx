/*
 * Shows the market figures of an instrument and, under a title, its contract terms, in one scroll
 * view. A single ticker is read at the top and handed to both parts. ContractDetails then looks up
 * the instrument to choose between the terms of an option, a spot pair and a future.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { TickerRecord } from '../../api-client/types/instruments';
import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { PullToRefresh } from '../../design-system/lists/PullToRefresh';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useTicker } from '../../live/useTicker';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { FutureInfo, OptionInfo, SpotInfo } from './ContractDetails';
import { InstrumentInfo } from './InstrumentInfo';

/**
 * 15 seconds between updates for the ticker that is handed down. The premium blocks and the leg
 * marks call useTicker themselves, without this interval.
 */
const UPDATE_INTERVAL_MS = 15_000;

/** The market figures of an instrument, and the terms of its contract. */
export function InstrumentInfoTab({ instrumentName }: { instrumentName: string }) {
  const isFocused = useIsFocused();
  const ticker = useTicker(instrumentName, { updateInterval: UPDATE_INTERVAL_MS });
  // Both hooks have to run before this return. Out of focus nothing is rendered, so the components
  // below unmount and start afresh, scroll position included, when the screen is focused again.
  if (!ticker || !isFocused) return null;
  return (
    <ScrollView
      withoutTopInset
      keyboardDismissMode="interactive"
      alwaysBounceVertical={false}
      refreshControl={<PullToRefresh />}
    >
      <Column style={styles.content}>
        <InstrumentInfo ticker={ticker} />
        <Typography variant="body1Bold" style={styles.title}>
          {t('InstrumentInfoTab.contractDetails')}
        </Typography>
        <View testID="contract-details">
          <ContractDetails ticker={ticker} />
        </View>
      </Column>
    </ScrollView>
  );
}

/**
 * An instrument that the inventory doesn't have yet falls through to FutureInfo, which looks it up
 * again and renders nothing until it is there. The two other components need the record as a prop,
 * so they can be chosen only once it exists.
 */
function ContractDetails({ ticker }: { ticker: TickerRecord }) {
  const instrument = useInstrumentObj(ticker.instrument_name);
  if (instrument?.isOption) return <OptionInfo instrumentObj={instrument} ticker={ticker} />;
  if (instrument?.isSpot) return <SpotInfo instrumentObj={instrument} instrumentName={ticker.instrument_name} />;
  return <FutureInfo ticker={ticker} />;
}

const styles = StyleSheet.create({
  content: { paddingTop: 8 },
  title: { marginTop: 16, marginBottom: 8 },
});
