import { useState } from 'react';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { currencySymbolsSelector } from '../../store/selectors/inventorySelectors';
import { CurrencySelectHeader } from '../../trading/filters/CurrencySelectHeader';
import { CurrencySelectOption } from '../../trading/filters/CurrencySelectOption';
import { WalletCurrencyDrawer } from './WalletCurrencyDrawer';

type WalletAssetsProps = {
  isSensitiveInfoHidden: boolean;
  /** Currencies that have deposits with missing information */
  missingDepositInfo: readonly string[];
};

/** The user's balance in each currency. A press opens the details. */
export function WalletAssets({ isSensitiveInfoHidden, missingDepositInfo }: WalletAssetsProps) {
  const currencies = useAppSelector(currencySymbolsSelector);
  const [opened, setOpened] = useState('');
  return (
    <VStack testID="wallet-assets">
      <Typography variant="h6">{t('WalletAssets.assets')}</Typography>
      <CurrencySelectHeader />
      {currencies.map((currency, index) => (
        <CurrencySelectOption
          key={currency}
          currency={currency}
          onPress={setOpened}
          isWallet
          isMissingDepositInfo={missingDepositInfo.includes(currency)}
          isSensitiveInfoHidden={isSensitiveInfoHidden}
          isLastOption={index === currencies.length - 1}
        />
      ))}
      <WalletCurrencyDrawer currency={opened} onDismiss={() => setOpened('')} />
    </VStack>
  );
}
