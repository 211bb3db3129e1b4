import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { StripedDataRow } from '../../design-system/lists/StripedDataRow';
import { Icon } from '../../design-system/press/Icon';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { fullCoinNames } from '../../model/currencies/fullCoinNames';
import { useEquityDataFormatted } from '../../trading/filters/useEquityDataFormatted';
import { useWalletRoutes } from './useWalletRoutes';
import { WalletActions } from './WalletActions';

const PRICE_INTERVAL_MS = 5000;

type WalletCurrencyDrawerProps = {
  /** The sheet is open unless this is empty */
  currency: string;
  onDismiss: () => void;
};

/** The user's balances in one currency, with its wallet actions. */
export function WalletCurrencyDrawer({ currency, onDismiss }: WalletCurrencyDrawerProps) {
  const routes = useWalletRoutes();
  const name = fullCoinNames[currency] ?? currency;
  return (
    <BottomSheet isOpen={currency !== ''} onDismiss={onDismiss} space={2.5} aria-label={name}>
      <HStack space={1}>
        <Icon name={currency.toLowerCase()} size={32} />
        <Typography variant="h5">{name}</Typography>
      </HStack>
      <WalletActions
        currency={currency}
        paddingHorizontal={0}
        isDrawerOpen
        onDepositPress={() => routes.deposit(currency)}
        onWithdrawPress={() => routes.withdraw(currency)}
        onTransferPress={() => routes.transfer(currency)}
      />
      <Figures currency={currency} />
      <Button variant="secondary" onPress={onDismiss}>
        {t('WalletCurrencyDrawer.cancel')}
      </Button>
    </BottomSheet>
  );
}

const BOLD = { variant: 'body1Bold' } as const;

function Figures({ currency }: { currency: string }) {
  const { equity, equityUsd, withdrawalBalance, decimals } = useEquityDataFormatted(currency, PRICE_INTERVAL_MS);
  const rows = [
    { label: t('WalletCurrencyDrawer.equity'), value: equity, decimals, unit: currency },
    { label: t('WalletCurrencyDrawer.equityInUsd'), value: equityUsd, decimals: 2, unit: 'USD' },
    { label: t('WalletCurrencyDrawer.withdrawableBalance'), value: withdrawalBalance, decimals, unit: currency },
  ];
  return (
    <VStack testID="currency-figures">
      {rows.map((row, index) => (
        <StripedDataRow key={row.label} {...row} index={index} isReversedColors valueProps={BOLD} />
      ))}
    </VStack>
  );
}
