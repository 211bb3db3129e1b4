import { apiKeyCalls, deviceCalls, registrationCalls, securityKeyCalls } from './access.ts';
import { blockRfqCalls, blockTradeCalls, brokerCalls } from './blockTrades.ts';
import { keyValueStoreCalls } from './keyValueStore.ts';
import { marketCalls } from './market.ts';
import type { CallConnection, Row } from './rows.ts';
import { recordCalls, settingsCalls } from './settings.ts';
import { accountCalls, orderCalls, positionCalls } from './trading.ts';
import { legalCalls, verificationCalls } from './verification.ts';
import {
  addressBookCalls,
  cryptoPurchaseCalls,
  custodyCalls,
  depositCalls,
  transferCalls,
  withdrawalCalls,
} from './wallet.ts';

// The exchange's calls, one row each, split by area.

const rows = {
  ...marketCalls,
  ...accountCalls,
  ...positionCalls,
  ...orderCalls,
  ...blockRfqCalls,
  ...blockTradeCalls,
  ...brokerCalls,
  ...depositCalls,
  ...withdrawalCalls,
  ...transferCalls,
  ...addressBookCalls,
  ...custodyCalls,
  ...cryptoPurchaseCalls,
  ...registrationCalls,
  ...securityKeyCalls,
  ...apiKeyCalls,
  ...deviceCalls,
  ...settingsCalls,
  ...recordCalls,
  ...verificationCalls,
  ...legalCalls,
  ...keyValueStoreCalls,
};

type Rows = typeof rows;

export type CallTable = { [Name in keyof Rows]: ReturnType<Rows[Name]['operationOf']> };

export function callsOf(connection: CallConnection): CallTable {
  const operations = Object.entries(rows).map(([name, row]) => [name, row.operationOf(connection)]);
  return Object.fromEntries(operations);
}

/** Has a typed method for every row. They need no `this`, so they can be handed on as they are. */
export const ClientCalls = class {
  constructor(connection: CallConnection) {
    Object.assign(this, callsOf(connection));
  }
} as new (
  connection: CallConnection,
) => CallTable;

/** Wire names of the calls that trade, move funds or change an order: `neverWaiting` of the main connection. */
export const moneyMethods: ReadonlySet<string> = new Set(
  Object.values<Row<unknown>>(rows).flatMap((row) => (row.movesMoney ? row.wireMethods : [])),
);
