import type { ReactElement, ReactNode } from 'react';
import { BottomSheetSelectList } from '../design-system/select/BottomSheetSelectList';
import { t } from '../i18n/translate';
import { isWalletActionOffered } from '../model/currencies/currencySettings';
import type { WalletAction } from '../model/currencies/WalletAction';
import { useMissingDepositInfo } from '../session/useMissingDepositInfo';
import { useAppSelector } from '../store/hooks';
import { currencySymbolsSelector } from '../store/selectors/inventorySelectors';
import { CurrencySelectHeader } from '../trading/filters/CurrencySelectHeader';
import { CurrencySelectOption } from '../trading/filters/CurrencySelectOption';

type CurrencySwitcherProps = {
  isOpen?: boolean;
  /** Called on every closing, also after a choice */
  onDismiss: () => void;
  onPress: (currency: string) => void;
  /** A press on any other currency does nothing */
  canChoose?: (currency: string) => boolean;
  headerTxt?: string;
  /** Takes the place of the columns' titles */
  ListHeader?: ReactElement;
  isWithoutHeader?: boolean;
  /** Takes the place of the user's balances */
  getRightComponent?: (currency: string) => ReactNode;
  excludedCurrencies?: readonly string[];
  /** Leaves out the currencies that it can't be done with */
  action?: WalletAction;
  isSensitiveInfoHidden?: boolean;
  /** Marks the currencies with deposits that lack information */
  isWallet?: boolean;
};

/** The wallet's currencies in a sheet, to choose one. */
export function CurrencySwitcher({
  isOpen = false,
  onDismiss,
  onPress,
  canChoose = () => true,
  headerTxt,
  ListHeader = <CurrencySelectHeader />,
  isWithoutHeader,
  getRightComponent,
  excludedCurrencies = [],
  action,
  isSensitiveInfoHidden,
  isWallet,
}: CurrencySwitcherProps) {
  const currencies = useAppSelector(currencySymbolsSelector);
  const missingDepositInfo = useMissingDepositInfo();

  const choose = (currency: string) => {
    if (!canChoose(currency)) return;
    onPress(currency);
    onDismiss();
  };

  return (
    <BottomSheetSelectList
      isOpen={isOpen}
      onClose={onDismiss}
      title={headerTxt || t('CurrencySwitcher.title')}
      options={currencies
        .filter((currency) => !excludedCurrencies.includes(currency))
        .filter((currency) => !action || isWalletActionOffered(currency, action))
        .map((value) => ({ value, label: value }))}
      value=""
      onChange={choose}
      buttonText={t('CurrencySwitcher.cancel')}
      ListHeaderComponent={isWithoutHeader ? undefined : ListHeader}
      renderItem={({ value }, _, isLast) => (
        <CurrencySelectOption
          currency={value}
          onPress={choose}
          isLastOption={isLast}
          isSensitiveInfoHidden={isSensitiveInfoHidden}
          getRightComponent={getRightComponent}
          isWallet={isWallet}
          isMissingDepositInfo={missingDepositInfo.includes(value)}
        />
      )}
    />
  );
}
