/*
 * Chooses at most one badge for a currency, from two store values and the currency's own settings.
 * Both selectors run before the first return, because hooks have to be called in the same order on
 * each render.
 */
import { StyleSheet } from 'react-native';
import { Badge } from '../../design-system/status/Badge';
import { theme } from '../../design-system/theme/theme';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { useAppSelector } from '../../store/hooks';
import { currenciesSelector } from '../../store/selectors/inventorySelectors';
import { crossCollateralEnabledSelector } from '../../store/selectors/userSelectors';
import type { CurrencyFilterKind } from './useCurrencyFilters';

interface CurrencyTagProps {
  currency: string;
  kind?: CurrencyFilterKind;
}

/** For users with cross collateral: marks a currency as part of the pool ("Cross") or as "Offset". */
export function CurrencyTag({ currency, kind }: CurrencyTagProps) {
  const isEnabled = useAppSelector(crossCollateralEnabledSelector);
  // A currency without a record in the store gives undefined here and counts as outside the pool.
  const isInPool = useAppSelector((state) => currenciesSelector(state)[currency]?.in_cross_collateral_pool);
  if (!isEnabled) return null;
  // The pool comes before the offset setting, so a currency with both shows "Cross". For
  // COMBO_BOOK the pool is passed over, which leaves "Offset" or nothing.
  if (isInPool && kind !== 'COMBO_BOOK') return <Badge label="Cross" style={styles.cross} />;
  return getCurrencySettings(currency).isOffset ? <Badge label="Offset" style={styles.offset} /> : null;
}

const { primary, secondary } = theme.color;

const styles = StyleSheet.create({
  cross: { backgroundColor: secondary[100], borderColor: secondary[100] },
  offset: { backgroundColor: primary[100], borderColor: primary[100] },
});
