/*
 * Turns a log entry into one translated line, worded by its type. Types described by fields of the
 * entry itself come first, then custody movements, then a switch over the remaining types, with
 * "-" for unknown ones. Trades, transfers between accounts and transfers of equity have helpers of
 * their own. The details are read through detailsOf, which gives an empty object when info is a
 * text or absent.
 */
import type { SubaccountRecord } from '../../../api-client/types/account';
import type { TransactionLogRecord } from '../../../api-client/types/records';
import { t } from '../../../i18n/translate';
import { capitalizeFirstLetter } from '../../../model/capitalizeFirstLetter';
import { getCurrencyDecimals } from '../../../model/currencies/getCurrencyDecimals';
import { toFixedAndRound } from '../../../model/numbers/decimalArithmetic';
import { formatSigned } from '../../../model/numbers/formatNumber';
import { detailsOf } from './detailsOf';
import { toPlainText } from './toPlainText';

type Accounts = readonly Pick<SubaccountRecord, 'id' | 'type'>[];

/**
 * A trade with exactly this info shows nothing for it.
 */
const NO_SOURCE = 'Source: unknown';

/** Describes an entry in one line. `accounts` are the user's own. */
export function prepareInfo(transaction: TransactionLogRecord, accounts: Accounts): string {
  const { type, info, currency, realized_pl, unrealized_pl, locked_balance_change } = transaction;
  const details = detailsOf(transaction);

  // This type and the next ones don't depend on info, so they must be handled before the check for
  // an absent info, which would leave them blank.
  if (type === 'options_settlement_summary') {
    const values = { unrealized_pl: toPlainText(unrealized_pl), realized_pl: toPlainText(realized_pl) };
    return t('transactionLog.info.optionsSettlement', values);
  }
  if (type === 'lock_deposit_balance' || type === 'unlock_deposit_balance') {
    return t('transactionLog.info.lockedBalance', { change: toPlainText(locked_balance_change) });
  }
  if (type === 'trade') return describeTrade(transaction);
  if (!info) return '';

  // Has to precede the switch: a custody withdrawal can also have an address and a transaction,
  // and would otherwise be described by its address.
  if (details.withdrawal_type === 'custody' || details.deposit_type === 'custody') {
    const name = (details.custody_name ?? '').toUpperCase();
    return t('transactionLog.info.custody', { name, id: details.request_id ?? '' });
  }
  const user = { name: details.other_user ?? '', id: details.other_user_id ?? '' };
  const isReceiver = details.role === 'destination';
  switch (type) {
    case 'swap':
      return details.swap_id ?? '';
    case 'transfer':
    case 'fee_balance_transfer':
      return describeTransfer(transaction, accounts);
    // Here info is the figure itself, not an object: 0.5 gives a share of 0.5%.
    case 'socialized fund':
      return t('transactionLog.info.share', { share: typeof info === 'object' ? '' : toPlainText(info) });
    case 'withdrawal':
    case 'deposit':
      // The address is shown if there is a transaction too; otherwise the state is used, if known.
      if (details.transaction && details.addr) {
        return t('transactionLog.info.address', { type: capitalizeFirstLetter(type), address: details.addr });
      }
      return details.state ? t('transactionLog.info.state', { state: details.state }) : '-';
    case 'liquidation transfer':
      return isReceiver ? t('transactionLog.info.fromUser', user) : '-';
    case 'insurance transfer':
      return t('transactionLog.info.fromUser', user);
    case 'fee_deposit':
      return t('transactionLog.info.feeDeposit', { amount: toFixedAndRound(details.amount ?? 0, 8) });
    case 'position move':
      return t(isReceiver ? 'transactionLog.info.fromUser' : 'transactionLog.info.toUser', user);
    case 'correction': {
      const { reason, interest_change } = details;
      if (!reason) return '-';
      const text = t('transactionLog.info.reason', { reason });
      // Zero, absent and non-numeric changes all stop here, since Number gives 0 or NaN for them.
      if (!Number(interest_change)) return text;
      const change = formatSigned(interest_change ?? 0, getCurrencyDecimals(currency)).trim();
      return `${text}. ${t('transactionLog.info.interestChange', { change })}`;
    }
    case 'implied_equity':
    case 'external_equity':
      return getTransferEquityInfo(transaction);
    case 'stake_reward':
      return t('transactionLog.info.stakeReward', {
        equity: toFixedAndRound(details.min_equity ?? 0, 8),
        ratio: toPlainText(details.ratio),
      });
    default:
      return '-';
  }
}

/**
 * A trade can have several of these parts. Absent ones are falsy and filtered out, so block RFQ 7
 * with combo C reads "Block RFQ: 7 Combo: C".
 */
function describeTrade({ block_rfq_id, block_trade_id, combo_id, info }: TransactionLogRecord): string {
  return [
    block_rfq_id && t('transactionLog.info.blockRfq', { id: block_rfq_id }),
    block_trade_id && t('transactionLog.info.blockTrade', { id: block_trade_id }),
    combo_id && t('transactionLog.info.combo', { id: combo_id }),
    typeof info === 'string' && info !== NO_SOURCE && info,
  ]
    .filter(Boolean)
    .join(' ');
}

function describeTransfer(transaction: TransactionLogRecord, accounts: Accounts): string {
  const { type, change, user_id, username, currency } = transaction;
  const { other_user, other_user_id, amount } = detailsOf(transaction);
  // For a transfer the signed change of the entry counts, for a transfer of fee balance the signed
  // amount in its details.
  const moved = (type === 'transfer' ? change : amount) ?? 0;

  // An own subaccount is named as in the entry, because `accounts` has just ids and types here.
  const describeAccount = (id: number | undefined, name = '') => {
    const own = accounts.find((account) => account.id === id);
    // An account of another user
    if (!own) return `'${name}'`;
    return own.type === 'main' ? t('transactionLog.info.mainAccount') : t('transactionLog.info.subaccount', { name });
  };
  const here = describeAccount(user_id, username);
  const there = describeAccount(other_user_id, other_user);
  // A positive amount was received, so the other account is the source. A change of -0.5 reads
  // from this account to the other; zero is treated like an outgoing amount.
  const [source, target] = moved > 0 ? [there, here] : [here, there];
  return t('transactionLog.info.transfer', { source, target, amount: toPlainText(Math.abs(moved)), currency });
}

/** Describes a transfer of equity between accounts with cross collateral. */
function getTransferEquityInfo(transaction: TransactionLogRecord): string {
  const { type, username = '', currency } = transaction;
  const { details = {}, role, other_side_username = '', other_side_currency = '' } = detailsOf(transaction);
  const amounts = Object.entries(details).map(([code, amount]) => `${toPlainText(Math.abs(amount))} ${code}`);
  const here = { name: username, currency };
  const there = { name: other_side_username, currency: other_side_currency };
  // The role is that of this entry's account. With any value but 'source' the other side comes
  // first.
  const [from, to] = role === 'source' ? [here, there] : [there, here];
  const suffix =
    type === 'external_equity'
      ? t('transactionLog.info.sourceZolvantAdmin')
      : t('transactionLog.info.fromTo', { 0: from.name, 1: from.currency, 2: to.name, 3: to.currency });
  return `${amounts.join(', ')} ${suffix}`.trim();
}
