import type { PrivateChannels } from './PrivateChannels.ts';

/** Initial notifications of the account, wallet and portfolio channels. */
export const accountChannels: PrivateChannels = {
  'user.portfolio'(account, [currency, id], { people }) {
    if (id) {
      const other = people.accounts.find((one) => one.id === Number(id) && one.main === account.main);
      return other?.portfolio.summary(currency?.toUpperCase() ?? '');
    }
    // A notification holds one currency, so the others follow with the next tick
    account.portfolioSentAt = 0;
    return account.portfolio.summaries()[0];
  },
  'address_book.withdrawal': (account, [currency = ''], { wallet }) =>
    wallet.addressBook.list(account, currency.toUpperCase(), 'withdrawal'),
  'wallet.withdrawal_delay': (account, _, { wallet }) => wallet.delays.of(account),
  'user.wallet_type': () => ({ wallet: true, custody: false }),
  'user.position_lock': (account) => ({ locked: account.isPositionLocked }),
};
