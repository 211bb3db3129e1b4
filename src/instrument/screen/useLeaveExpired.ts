import type { InstrumentRecord } from '../../api-client/types/instruments';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useAppSelector } from '../../store/hooks';
import { instrumentsSelector } from '../../store/selectors/inventorySelectors';
import { useToast } from '../../store/toasts/useToast';

/**
 * Leaves the screen of an instrument that is no longer active: for its first active sibling, or back if there is none.
 */
export function useLeaveExpired(instrumentName: string, siblings: readonly InstrumentRecord[]): void {
  const navigation = useAppNavigation();
  const { showToast } = useToast();
  const expired = useAppSelector((state) => {
    const instruments = instrumentsSelector(state);
    if (instruments[instrumentName]?.is_active) return null;
    // A notification can open the screen before the instruments have loaded
    return Object.keys(instruments).length > 0 ? instrumentName : null;
  });
  const next = siblings.find(({ is_active }) => is_active)?.instrument_name;

  useIsomorphicEffect(() => {
    if (expired === null) return;
    showToast({ variant: 'system', bottomText: t('TradeInstrumentScreen.instrumentExpirationWarning') });
    if (next) navigation.navigate(Screens.Instrument, { instrumentName: next });
    else navigation.goBack();
  }, [expired, next, navigation, showToast]);
}
