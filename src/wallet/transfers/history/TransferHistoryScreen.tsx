import { useState } from 'react';
import { BottomFilterContainer } from '../../../design-system/header/BottomFilterContainer';
import { Screen } from '../../../design-system/screen/Screen';
import { PillToggle } from '../../../design-system/toggle/PillToggle';
import { t } from '../../../i18n/translate';
import { useAppRoute } from '../../../navigation/routes';
import { FeeTransferHistoryList } from './FeeTransferHistoryList';
import { TransferHistoryList } from './TransferHistoryList';

/** The transfers of a currency, with a switch between funds and fee balance. */
export function TransferHistoryScreen() {
  const { currency } = useAppRoute<'TransferHistoryScreen'>().params;
  const [shown, show] = useState<'funds' | 'fee'>('funds');
  const options = [
    { key: 'funds', label: t('TransferHistoryList.fundsToSubaccount') },
    { key: 'fee', label: t('TransferHistoryList.feeToSubaccount') },
  ] as const;
  return (
    <Screen
      footer={
        <BottomFilterContainer>
          <PillToggle options={options} value={shown} onChange={show} style={{ flexGrow: 1 }} />
        </BottomFilterContainer>
      }
    >
      {shown === 'funds' ? <TransferHistoryList currency={currency} /> : <FeeTransferHistoryList currency={currency} />}
    </Screen>
  );
}
