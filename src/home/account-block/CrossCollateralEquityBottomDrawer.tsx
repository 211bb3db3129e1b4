/*
 * Shows the dollar totals of the whole account in a bottom sheet: equity and delta first, then the
 * cross margin figures. Figures takes no props and reads the store itself, so the caller deals
 * only with opening and closing. The totals are not summed up here but taken ready-made from one
 * portfolio record; only the available balance is calculated.
 */
import { StyleSheet } from 'react-native';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { floatSubs } from '../../model/numbers/decimalArithmetic';
import { useAppSelector } from '../../store/hooks';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import { AccountEquityItem } from './AccountEquityItem';

interface CrossCollateralEquityBottomDrawerProps {
  /**
   * Owned by the caller. The sheet doesn't close itself here but calls onClose, and the caller has
   * to set this to false.
   */
  isOpen: boolean;
  onClose: () => void;
}

/** The figures of the whole account, for accounts with cross collateral. */
export const CrossCollateralEquityBottomDrawer = ({ isOpen, onClose }: CrossCollateralEquityBottomDrawerProps) => (
  <BottomSheet isOpen={isOpen} onDismiss={onClose} space={1} aria-label={t('CrossCollateralEquityDrawer.valueTotal')}>
    <Figures />
  </BottomSheet>
);

function Figures() {
  // The total fields are read from the BTC record alone and shown as figures of the whole account.
  // Adding up the records of several currencies would count the totals more than once.
  const record = useAppSelector((state) => portfolioForCurrencySelector(state, 'BTC'));
  // The empty object keeps the destructuring from throwing while there is no record. The defaults
  // give the subtraction below numbers to work with, so missing data yields 0 - 0 = 0. The delta
  // has no default on purpose of display: undefined reaches AccountEquityItem and appears as "-".
  const {
    total_equity_usd: equity = 0,
    total_margin_balance_usd: marginBalance = 0,
    total_initial_margin_usd: initialMargin = 0,
    total_maintenance_margin_usd: maintenanceMargin = 0,
    total_delta_total_usd: deltaTotal,
  } = record ?? {};

  // The available balance is the margin balance minus the initial margin, so 1000 and 250 give
  // 750. floatSubs does this with the decimal helpers, since plain subtraction can leave binary
  // remainders: 0.3 - 0.1 is 0.19999999999999998 in JavaScript.
  return (
    <>
      <HStack justifyContent="space-between" space={1}>
        <Typography variant="h6">{t('CrossCollateralEquityDrawer.valueTotal')}</Typography>
        <HStack space={0.5}>
          <Numbergraphy variant="h6" value={equity} decimals={2} />
          <Typography variant="h6" color={theme.color.lightGray[200]}>
            USD
          </Typography>
        </HStack>
      </HStack>
      <HorizontalDivider />
      <AccountEquityItem label={t('CrossCollateralEquityDrawer.deltaTotal')} value={deltaTotal} decimals={2} />
      <Typography color={theme.color.lightGray[80]} style={styles.title}>
        {t('CrossCollateralEquityDrawer.crossValues')}
      </Typography>
      <AccountEquityItem label={t('CrossCollateralEquityDrawer.marginBalance')} value={marginBalance} decimals={2} />
      <AccountEquityItem
        label={t('CrossCollateralEquityDrawer.availableBalance')}
        value={floatSubs(marginBalance, initialMargin)}
        decimals={2}
      />
      <HStack justifyContent="space-between" space={1}>
        <Typography color={theme.color.lightGray[80]}>{t('CrossCollateralEquityDrawer.immm')}</Typography>
        <Numbergraphy variant="body1Bold" value={[initialMargin, maintenanceMargin]} decimals={2} />
      </HStack>
    </>
  );
}

const styles = StyleSheet.create({ title: { textAlign: 'center' } });
