/*
 * Shows a position in a bottom sheet: its coin icon and name on top, the rows of PositionDetails
 * in the middle and the action buttons below. The parent owns the open state and supplies every
 * action as a callback, so the sheet only reports presses and never closes itself after one.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { getCurrencyIconName } from '../../model/currencies/coinLogos';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import type { InstrumentNameParts } from '../../model/instruments/ZolvantTypes';
import { InstrumentLink } from '../../trading/cards/InstrumentLink';
import type { ComposedPosition } from '../ComposedPosition';
import { PositionDetails } from './PositionDetails';

/**
 * Position and parts must describe the same instrument: the title comes from the position's name,
 * while the icon and the units come from the parts.
 */
interface PositionDetailsDrawerProps {
  position: ComposedPosition;
  parts: InstrumentNameParts;
  isOpen: boolean;
  /**
   * Called by the sheet when it is dismissed; the parent then has to set isOpen to false.
   */
  onDismiss: () => void;
  /** Makes the name a link while the instrument is open for trading */
  onGoToMarketPress?: (instrumentName: string) => void;
  /**
   * Without this callback its button is not rendered at all, rather than shown disabled. The same
   * holds for the market close below.
   */
  onLimitClosePress?: () => void;
  onMarketClosePress?: () => void;
  /**
   * Required, unlike the two closing callbacks, so the share button is present in every case.
   */
  onShareDrawerOpen: () => void;
}

/** The details of a position, with buttons to share and to close it. */
export function PositionDetailsDrawer({
  position,
  parts,
  isOpen,
  onDismiss,
  onGoToMarketPress,
  onLimitClosePress,
  onMarketClosePress,
  onShareDrawerOpen,
}: PositionDetailsDrawerProps) {
  const name = position.instrument_name;
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} aria-label={formatInstrumentName(name)} space={2}>
      <HStack space={1}>
        <Icon name={getCurrencyIconName(parts.base_currency)} />
        <InstrumentLink instrumentName={name} onPress={onGoToMarketPress} />
      </HStack>
      <VStack space={1}>
        <PositionDetails position={position} parts={parts} />
      </VStack>
      <HStack space={1} alignItems="stretch">
        <Button
          variant="secondary"
          aria-label={t('SharePNLDrawer.title')}
          onPress={onShareDrawerOpen}
          style={styles.button}
        >
          <Icon name="share" size={22} />
        </Button>
        {onLimitClosePress && (
          <Button variant="secondary" onPress={onLimitClosePress} style={styles.button}>
            {t('PositionDetailsDrawer.limitClose')}
          </Button>
        )}
        {onMarketClosePress && (
          <Button variant="error" onPress={onMarketClosePress} style={styles.button}>
            {t('PositionDetailsDrawer.marketClose')}
          </Button>
        )}
      </HStack>
    </BottomSheet>
  );
}

/**
 * An equal flex lets one, two or three buttons fill the row in equal shares.
 */
const styles = StyleSheet.create({ button: { flex: 1, paddingHorizontal: 8 } });
