/*
 * Warns that an instrument can't be traded freely. The name is resolved to instrument data, and
 * the first disabled product whose flag is set on that data gives the title. Without a match
 * nothing is drawn.
 */
import { StyleSheet } from 'react-native';
import { Alert } from '../../design-system/status/Alert';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { PRODUCT_FLAGS } from './getTradingProductsDictionary';

/** A product that the account may not trade. */
export type DisabledProduct = { productKey: string; productLabel?: string };

type DisabledInstrumentKindAlertProps = { disabledProducts: DisabledProduct[]; instrumentName?: string };

/** Shown if the instrument belongs to a disabled product. */
export function DisabledInstrumentKindAlert({
  disabledProducts,
  instrumentName = '',
}: DisabledInstrumentKindAlertProps) {
  const instrument = ZolvantTypes.getInstrumentData(instrumentName);
  // The order of the list matters if several products fit. Keys without a flag are passed over,
  // and an unknown instrument matches none.
  const product = disabledProducts.find(({ productKey }) => {
    const flag = PRODUCT_FLAGS[productKey];
    return flag && instrument?.[flag];
  });
  if (!product) return null;

  // Spot gets no reduce-only sentence. Parts that are false or missing are filtered out before
  // joining, so no stray spaces remain.
  const title = [
    product.productLabel,
    t('DisabledInstrumentKindAlert.disabledProducts'),
    !instrument?.isSpot && t('DisabledInstrumentKindAlert.reduceOnly'),
  ];
  return <Alert variant="warning" iconName="warning" title={title.filter(Boolean).join(' ')} style={styles.alert} />;
}

const styles = StyleSheet.create({ alert: { marginBottom: 16 } });
