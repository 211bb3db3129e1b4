import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import type { AccountBalance } from './useAccountBalance';
import type { TransferType } from './useTransferTypesOptions';

const LABELS = {
  available: 'TransferBalanceSection.availableBalance',
  tradingBalance: 'TransferBalanceSection.tradingBalance',
  currentSessionProfits: 'TransferBalanceSection.currentSessionProfits',
  feeBalance: 'TransferBalanceSection.feeBalance',
} satisfies Record<keyof AccountBalance, MessageId>;

const ROWS = {
  subaccount: ['tradingBalance', 'currentSessionProfits', 'available'],
  feeBalance: ['feeBalance'],
  otherZolvantAccount: ['available'],
} satisfies Record<TransferType, (keyof AccountBalance)[]>;

type TransferBalanceSectionProps = { currency: string; transferType: TransferType; balanceState: AccountBalance };

/** The balances that limit a transfer. */
export const TransferBalanceSection = ({ currency, transferType, balanceState }: TransferBalanceSectionProps) => (
  <VStack space={1} testID="transfer.balances">
    {ROWS[transferType].map((key) => (
      <TransferBalanceItem key={key} currency={currency} value={balanceState[key]} label={t(LABELS[key])} />
    ))}
  </VStack>
);

const TransferBalanceItem = ({ currency, value, label }: { currency: string; value: number; label: string }) => (
  <HStack justifyContent="space-between" space={1}>
    <Typography color={theme.color.lightGray[80]}>{label}</Typography>
    <Numbergraphy value={value} unit={currency} decimals={getCurrencySettings(currency).decimals.transfers} />
  </HStack>
);
