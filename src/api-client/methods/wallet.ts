/*
 * Maps the client's names for deposits, withdrawals, transfers, the address book, custody and
 * crypto purchases to wire methods. The options show how an entry may be treated: `movesMoney`
 * marks calls that start or confirm a movement of funds, `AT_ONCE` marks other changes such as
 * cancelling or editing, and the reading calls pass neither. Entries built with
 * `callWithSecurityKey` cover withdrawing, transfers to another user, the withdrawal delay and
 * changes to the address book.
 */
import type {
  AddressBookChange,
  AddressBookEntryRecord,
  AddressBookType,
  CustodyAccountRecord,
  DepositOriginator,
  DepositRecord,
  TransferRecord,
  VaspRecord,
  WithdrawalDelayRecord,
  WithdrawalRecord,
} from '../types/wallet.ts';
import {
  AT_ONCE,
  ask,
  askList,
  call,
  callList,
  callWithSecurityKey,
  get,
  own,
  post,
  send,
  sendForList,
} from './rows.ts';

/**
 * Shared by the lists of deposits, withdrawals and transfers, so one pager can serve all three.
 * `currency` is required, so a view of several currencies needs a call for each.
 */
type PageParams = { currency: string; count: number; offset: number };

/**
 * `count` may be missing from the answer, so a pager can't depend on it to find the end.
 */
export type Page<Item> = { data: Item[]; count?: number };

/** A transfer between two accounts of the user, given by their ids. */
export type TransferParams = { currency: string; amount: number; source: number; destination: number };

/**
 * Ask `getCurrentDepositAddress` first, and call `createDepositAddress` only when it returns null.
 * The two results have the same shape, so the rest of the caller can treat them alike.
 */
export const depositCalls = {
  /** Returns null if there is no address yet. */
  getCurrentDepositAddress: call<{ currency: string }, { address: string } | null>(
    'private/get_current_deposit_address',
  ),
  createDepositAddress: call<{ currency: string }, { address: string }>('private/create_deposit_address', AT_ONCE),
  getDeposits: call<PageParams, Page<DepositRecord>>('private/get_deposits'),
  setClearanceOriginator: call<{
    /**
     * Four fields together identify the deposit. `editNote` identifies one differently: there the
     * transaction is `transaction_id`, not `tx_hash`, and the currency stands outside the id.
     */
    deposit_id: { currency: string; address: string; tx_hash: string; user_id: number };
    originator: DepositOriginator;
  }>('private/set_clearance_originator', AT_ONCE),
  getMissingInfoDepositsCurrencies: askList<string>('private/get_missing_info_deposits_currencies'),
};

/**
 * A withdrawal can be handled by `id` or by `code`. `cancelWithdrawal` takes the id and the
 * currency, while `getWithdrawal` and `confirmWithdrawal` are public methods that take only the
 * code from the e-mail. The options of `confirmWithdrawal` are fixed, so it counts as moving money
 * even when `approve` is false and it cancels. The result of `setWithdrawalDelay` must be compared
 * with "ok" before its fields are read, since it is either that string or a record.
 */
export const withdrawalCalls = {
  withdraw: callWithSecurityKey<
    { currency: string; address: string; amount: number; priority?: string },
    WithdrawalRecord
  >('private/withdraw', { movesMoney: true }),
  getWithdrawals: call<PageParams, Page<WithdrawalRecord>>('private/get_withdrawals'),
  cancelWithdrawal: call<{ currency: string; id: number }>('private/cancel_withdrawal', AT_ONCE),
  /** `code` is part of the link that the exchange sends by e-mail. */
  getWithdrawal: call<{ code: string }, WithdrawalRecord>('public/get_withdrawal'),
  /** With `approve` false, cancels the withdrawal. */
  confirmWithdrawal: call<{ code: string; approve: boolean }>('public/confirm_withdrawal', { movesMoney: true }),
  getWithdrawalDelay: ask<WithdrawalDelayRecord>('private/get_withdrawal_delay'),
  /** `delay` is in days. Returns "ok" if it applies at once. */
  setWithdrawalDelay: callWithSecurityKey<{ delay: number }, 'ok' | WithdrawalDelayRecord>(
    'private/set_withdrawal_delay',
    AT_ONCE,
  ),
  getDailyWithdrawalLimit: call<{ currency: string }, number>('private/get_daily_withdrawal_limit'),
  setDailyWithdrawalLimit: call<{ currency: string; limit: number }>('private/set_daily_withdrawal_limit', AT_ONCE),
  setAddressRequiresConfirmation: call('private/set_address_requires_confirmation', AT_ONCE),
  confirmChangeWithdrawalsConfirmations: call('private/confirm_change_withdrawals_confirmations', AT_ONCE),
  cancelChangeWithdrawalsConfirmations: call('private/cancel_change_withdrawals_confirmations', AT_ONCE),
};

/**
 * `destination` has two meanings here. Between the user's own accounts it is a numeric account id,
 * as in `TransferParams`; in `submitTransferToUser` it is an address string, and that call also
 * goes through `callWithSecurityKey`. `cancelTransferById` moves no funds by itself and carries
 * `AT_ONCE`, unlike the calls that submit or confirm.
 */
export const transferCalls = {
  getTransfers: call<PageParams, Page<TransferRecord>>('private/get_transfers'),
  submitTransferBetweenSubaccounts: call<TransferParams>('private/submit_transfer_between_subaccounts', {
    movesMoney: true,
  }),
  transferFeeBalance: call<TransferParams>('private/transfer_fee_balance', { movesMoney: true }),
  /** `destination` is an address from the address book for transfers. */
  submitTransferToUser: callWithSecurityKey<{ currency: string; amount: number; destination: string }>(
    'private/submit_transfer_to_user',
    { movesMoney: true },
  ),
  cancelTransferById: call('private/cancel_transfer_by_id', AT_ONCE),
  getTransfer: call('public/get_transfer'),
  confirmTransfer: call('public/confirm_transfer', { movesMoney: true }),
  moveImpliedEquity: call('private/move_implied_equity', { movesMoney: true }),
  moveExternalEquity: call('private/move_external_equity', { movesMoney: true }),
  getExternalEquityCustodians: ask('private/get_external_equity_custodians'),
};

/**
 * An entry is removed by currency, type and address together; there is no separate id. Both adding
 * calls send the same wire method, and the deprecated one differs only in its narrower parameter
 * type. In `editNote`, `type` decides the form of `id`: a number for a withdrawal or transfer, an
 * object for a deposit. `getVasps` can be called without an argument, and renames
 * `includeSubsidiaries` to the wire's `subsidiaries`.
 */
export const addressBookCalls = {
  getAddressBook: callList<{ currency: string; type: AddressBookType }, AddressBookEntryRecord>(
    'private/get_address_book',
  ),
  addToAddressBook: callWithSecurityKey<AddressBookChange>('private/add_to_address_book', AT_ONCE),
  /** Without travel-rule data. */
  addToAddressBook_deprecated: callWithSecurityKey<Pick<AddressBookChange, 'currency' | 'type' | 'address' | 'label'>>(
    'private/add_to_address_book',
    AT_ONCE,
  ),
  updateInAddressBook: callWithSecurityKey<AddressBookChange>('private/update_in_address_book', AT_ONCE),
  removeFromAddressBook: callWithSecurityKey<Pick<AddressBookChange, 'currency' | 'type' | 'address'>>(
    'private/remove_from_address_book',
    AT_ONCE,
  ),
  /** `address_type` is "HOSTED" if the address belongs to a provider. */
  getAddressOwner: own(
    ['private/address_ownership'],
    (connection) => async (params: { currency: string; address: string; tag?: string }) => {
      // A failed lookup can arrive as a normal answer, the string "error", so the promise from
      // `send` resolves even then.
      const owner = await send<{ owner_vasp_did?: string; address_type?: string } | 'error'>(
        connection,
        'private/address_ownership',
        params,
      );
      // Turns that string into a rejection. After this check the type is narrowed to the record,
      // so callers never have to test for the string themselves.
      if (owner === 'error') throw new Error('Unknown server error');
      return owner;
    },
  ),
  getVasps: own(
    ['private/vasps'],
    (connection) =>
      ({ includeSubsidiaries }: { includeSubsidiaries?: boolean } = {}) =>
        sendForList<VaspRecord>(connection, 'private/vasps', { subsidiaries: includeSubsidiaries }),
  ),
  /** A deposit has no id, so address and transaction identify it. */
  editNote: call<
    { currency: string; note: string } & (
      | { type: 'deposit'; id: { address: string; transaction_id: string } }
      | { type: 'withdrawal' | 'transfer'; id: number }
    )
  >('private/edit_note', AT_ONCE),
};

/**
 * Deposits and withdrawals carry `movesMoney`. Cancelling pending withdrawals, and changing the
 * client id, the withdrawal address or the automatic deposit, carry `AT_ONCE`.
 */
export const custodyCalls = {
  getListCustodyAccounts: callList<{ currency: string }, CustodyAccountRecord>('/private/list_custody_accounts'),
  setCustodyAutoDeposit: call('/private/set_custody_auto_deposit', AT_ONCE),
  getCustodyLogs: call('/private/list_custody_logs'),
  custodyDeposit: call('/private/custody_deposit', { movesMoney: true }),
  custodyWithdraw: call('/private/custody_withdraw', { movesMoney: true }),
  setCustodyClientId: call('/private/set_custody_client_id', AT_ONCE),
  cancelPendingCustodyWithdrawals: call('/private/cancel_pending_custody_withdrawals', AT_ONCE),
  setCustodyWithdrawalAddress: call('/private/set_custody_withdrawal_address', AT_ONCE),
  cancelCustodyWithdrawalAddress_change: call('/private/cancel_custody_withdrawal_address_change', AT_ONCE),
  generateCustodyDepositAddress: call('/private/generate_custody_deposit_address', AT_ONCE),
};

/**
 * Mixes three helpers: `call`, `get` and `post`. In this group the names given to `get` and `post`
 * start with a slash and those given to `call` don't, so changing the helper of an entry means
 * checking its name as well. `getQuote` uses `post` although it only asks for a price. Creating an
 * order counts as moving money; removing one doesn't.
 */
export const cryptoPurchaseCalls = {
  getFiats: call('public/fiat/get_fiats'),
  getCoins: call('public/fiat/get_coins'),
  getPaymentMethods: call('public/fiat/get_payment_methods'),
  getPrices: call('public/fiat/get_prices'),
  getQuote: post('/private/fiat/get_quote'),
  getBuyCryptoInfo: get('/private/fiat/get_info'),
  transferKycDetails: post('/private/fiat/transfer_kyc_details'),
  getWidgetProps: post('/private/fiat/get_widget_props'),
  createOrder: call('private/fiat/create_order', { movesMoney: true }),
  getOrder: call('private/fiat/get_order'),
  getOrders: call('private/fiat/get_orders'),
  removeOrder: call('private/fiat/remove_order', AT_ONCE),
};
