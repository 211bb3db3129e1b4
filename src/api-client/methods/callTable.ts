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

// All calls of the exchange, one row each, split by area.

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

/** Has a typed method for every row. The methods don't use `this`, so they can be passed on by themselves. */
export const ClientCalls = class {
  constructor(connection: CallConnection) {
    Object.assign(this, callsOf(connection));
  }
} as new (
  connection: CallConnection,
) => CallTable;

const allRows: Row<unknown>[] = Object.values(rows);

/** Wire names of the calls that trade, move funds or change an order. */
export const moneyMethods: ReadonlySet<string> = new Set(
  allRows.flatMap(({ movesMoney, wireMethods }) => (movesMoney ? wireMethods : [])),
);

/** How long calls may wait for a connection, in ms by wire name. All others wait without a limit. */
export const longestWaits: ReadonlyMap<string, number> = new Map(
  allRows.flatMap(({ longestWaitMs, wireMethods }) =>
    longestWaitMs === undefined ? [] : wireMethods.map((method) => [method, longestWaitMs] as const),
  ),
);
