/*
 * Opens a bottom sheet while a combo id is selected and fills it with the header, profit chart,
 * greeks, price table and trade button. The id leads to the combo's record in the store. From
 * there the legs go to the chart, while the instrument name goes to the greeks and the table,
 * which read live prices by it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { selectComboDetailsById } from '../../store/selectors/comboSelectors';
import { ComboGreeks } from '../ComboGreeks';
import { ComboPnlChart } from '../pnl-chart/ComboPnlChart';
import { useComboTicker } from '../useComboTicker';
import { ComboDetailsDrawerHeader } from './ComboDetailsDrawerHeader';
import { ComboDetailsTable } from './ComboDetailsTable';

/**
 * An undefined id closes the sheet. The owner must clear the id in onClose, as the drawer keeps no
 * open state itself.
 */
type Props = { selectedComboId: string | undefined; onClose: () => void };

/** A combo book with its profit at expiry, its greeks and its best prices. */
export const ComboDetailsDrawer = ({ selectedComboId, onClose }: Props) => (
  <BottomSheet
    isOpen={selectedComboId !== undefined}
    onDismiss={onClose}
    aria-label={selectedComboId}
    containerStyle={styles.sheet}
  >
    {selectedComboId !== undefined && <Details key={selectedComboId} comboId={selectedComboId} onClose={onClose} />}
  </BottomSheet>
);

/**
 * Keyed by the id, so another combo mounts a new instance. Without the key, the legs held in state
 * would still be those of the previous combo.
 */
function Details({ comboId, onClose }: { comboId: string; onClose: () => void }) {
  // The legs and the name are read without a check, so the selector has to return a record even
  // for a combo that is gone.
  const combo = useAppSelector((state) => selectComboDetailsById(state, comboId));
  // The legs never change, but a new array would make the chart load again
  const [legs] = useState(combo.legs);
  return (
    <VStack space={1.5} testID="combo-details">
      <ComboDetailsDrawerHeader comboId={comboId} onClose={onClose} />
      <View style={styles.box}>
        <ComboPnlChart comboLegs={legs} />
        <LiveGreeks comboId={comboId} instrumentName={combo.instrumentName} />
      </View>
      <ComboDetailsTable comboDetails={combo} />
      <Button>{t('comboDetails.goTrade')}</Button>
    </VStack>
  );
}

/** A component of its own, so that ticks re-render nothing else. */
const LiveGreeks = ({ comboId, instrumentName }: { comboId: string; instrumentName: string }) => (
  <ComboGreeks comboId={comboId} ticker={useComboTicker(instrumentName)} />
);

/**
 * The hidden overflow clips the chart and the greeks to the rounded corners.
 */
const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 16 },
  box: { borderWidth: 1, borderColor: theme.color.darkGray[10], borderRadius: 12, overflow: 'hidden' },
});
