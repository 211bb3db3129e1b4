import { t } from '../../i18n/translate';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';

type ProductFlag = 'isPerpetual' | 'isFuture' | 'isOption' | 'isFutureCombo' | 'isOptionCombo' | 'isSpot';

/** The property that marks an instrument as part of a product. Perpetuals also count as futures. */
export const PRODUCT_FLAGS: Record<string, ProductFlag | undefined> = {
  perpetual: 'isPerpetual',
  futures: 'isFuture',
  options: 'isOption',
  future_combos: 'isFutureCombo',
  option_combos: 'isOptionCombo',
  spots: 'isSpot',
} satisfies Record<string, keyof ExtendedInstrumentRecord>;

/** The names of the products by key. */
export const getTradingProductsDictionary = (): Record<string, string | undefined> => ({
  perpetual: t('commonScreen.common.perpetuals'),
  futures: t('commonScreen.common.futures'),
  options: t('commonScreen.common.options'),
  future_combos: t('commonScreen.common.futureSpreads'),
  option_combos: t('commonScreen.common.comboOption'),
  spots: t('commonScreen.common.spot'),
});
