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
  /** Called whenever the sheet closes, also after a choice */
  onDismiss: () => void;
  onPress: (currency: string) => void;
  /** A press on a currency for which this is false does nothing */
  canChoose?: (currency: string) => boolean;
  headerTxt?: string;
  /** Replaces the column titles */
  ListHeader?: ReactElement;
  isWithoutHeader?: boolean;
  /** Replaces the user's balances */
  getRightComponent?: (currency: string) => ReactNode;
  excludedCurrencies?: readonly string[];
  /** Lists only the currencies that offer this action */
  action?: WalletAction;
  isSensitiveInfoHidden?: boolean;
  /** Marks currencies that have deposits with missing information */
  isWallet?: boolean;
};

/** A sheet to choose one of the wallet's currencies. */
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
