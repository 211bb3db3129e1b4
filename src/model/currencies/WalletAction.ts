/**
 * Names the wallet actions as string constants, each equal to its key, for values and types.
 */
export const WalletAction = {
  Deposit: 'Deposit',
  Withdraw: 'Withdraw',
  Transfer: 'Transfer',
  Buy: 'Buy',
  Custody: 'Custody',
  Trade: 'Trade',
  ImpliedEquity: 'ImpliedEquity',
  ExternalEquity: 'ExternalEquity',
  Rewards: 'Rewards',
} as const;
export type WalletAction = (typeof WalletAction)[keyof typeof WalletAction];
