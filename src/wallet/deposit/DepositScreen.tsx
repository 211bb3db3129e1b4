/*
 * Puts together the deposit page for one currency and lets the user switch to another without
 * leaving it. The currency lives in local state and is handed to every section, so one change
 * updates warnings, rules, address and recent deposits together. Tapping the currency card opens
 * the switcher, whose choice goes straight into that state.
 */
import { useState } from 'react';
import { MandatoryTfaBanner } from '../../accounts/MandatoryTfaBanner';
import { useEnvironment } from '../../config/EnvironmentContext';
import { Column } from '../../design-system/layout/Column';
import { ScrollView } from '../../design-system/layout/ScrollView';
import { Screen } from '../../design-system/screen/Screen';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { WalletAction } from '../../model/currencies/WalletAction';
import { useAppRoute } from '../../navigation/routes';
import { CurrencyCardEquity } from '../CurrencyCardEquity';
import { CurrencySwitcher } from '../CurrencySwitcher';
import { useHistoryButton } from '../useHistoryButton';
import { DepositAddress } from './DepositAddress';
import { DepositERCWarning } from './DepositERCWarning';
import { DepositInfo } from './DepositInfo';
import { DepositTestnetWarning } from './DepositTestnetWarning';
import { IssuerWarning, XrpWarning } from './DepositWarnings';
import { RecentDeposits } from './RecentDeposits';

/** The deposit address of a currency, with warnings and the latest deposits. */
export function DepositScreen() {
  const { params } = useAppRoute<'DepositScreen'>();
  const { isTestnet } = useEnvironment();
  // The route parameter is just the starting value. After a switch, this state and the route may
  // name different currencies, so anything on this screen that depends on the currency must read
  // the state.
  const [currency, setCurrency] = useState(params.currency);
  const [isChoosing, setIsChoosing] = useState(false);

  // Gets the state's currency, not the route's, so that the history button follows a switch.
  useHistoryButton('deposit', currency);

  return (
    <Screen>
      <ScrollView>
        <Column space={3}>
          {isTestnet && <DepositTestnetWarning currency={currency} />}
          <IssuerWarning currency={currency} />
          <CurrencyCardEquity currency={currency} onPress={() => setIsChoosing(true)} />
          <MandatoryTfaBanner noMargin />
          {getCurrencySettings(currency).isERC20 && <DepositERCWarning currency={currency} />}
          {currency === 'XRP' && <XrpWarning />}
          <DepositInfo currency={currency} />
          <DepositAddress currency={currency} />
        </Column>
        <RecentDeposits currency={currency} />
      </ScrollView>
      <CurrencySwitcher
        isWallet
        isOpen={isChoosing}
        action={WalletAction.Deposit}
        onPress={setCurrency}
        onDismiss={() => setIsChoosing(false)}
      />
    </Screen>
  );
}
