import { useState } from 'react';
import { MenuItem } from '../../../design-system/menu/MenuItem';
import { Typography } from '../../../design-system/text/Typography';
import { t } from '../../../i18n/translate';
import { WalletAction } from '../../../model/currencies/WalletAction';
import { formatNumber } from '../../../model/numbers/formatNumber';
import { writeNumber } from '../../../trading/orders/numberText';
import { CurrencySwitcher } from '../../CurrencySwitcher';
import { useWalletWriteAccess } from '../../useWalletWriteAccess';
import { useWithdrawalLimits } from './useWithdrawalLimits';
import { WithdrawalLimitBottomSheet } from './WithdrawalLimitBottomSheet';

/** The setting for the daily withdrawal limits, which users can only lower. */
export function WithdrawalLimits() {
  const { limits, setLimit, reload, loadMissing } = useWithdrawalLimits();
  const canWrite = useWalletWriteAccess();
  const [isChoosing, setIsChoosing] = useState(false);
  const [chosen, choose] = useState('');
  const withdrawalLimit = writeNumber(limits[chosen]);

  const describe = (currency: string) => {
    const limit = limits[currency];
    if (limit === undefined) return currency;
    return `${currency.includes('USD') ? formatNumber(limit) : writeNumber(limit)} ${currency}`;
  };

  return (
    <>
      <MenuItem
        title={t('WalletSettingsItem.dailyWithdrawalLimits')}
        onPress={() => {
          loadMissing();
          setIsChoosing(true);
        }}
        testID="withdrawal-limits"
      />
      <CurrencySwitcher
        action={WalletAction.Withdraw}
        isOpen={isChoosing}
        onDismiss={() => setIsChoosing(false)}
        onPress={choose}
        canChoose={(currency) => canWrite && limits[currency] !== undefined}
        isWithoutHeader
        getRightComponent={(currency) => <Typography>{describe(currency)}</Typography>}
      />
      <WithdrawalLimitBottomSheet
        currency={chosen}
        isOpen={chosen !== ''}
        onDismiss={(limit) => {
          if (limit !== undefined) setLimit(chosen, limit);
          choose('');
        }}
        withdrawalLimit={withdrawalLimit}
        reload={reload}
      />
    </>
  );
}
