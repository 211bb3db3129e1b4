/*
 * Reads orders, portfolio and locks from the user slice of the state. The selectors hand out
 * references the store already holds, so an unchanged slice gives the same object again. Filtering
 * by currency has to build a new map and therefore goes through a memoized helper.
 */
import { weakMapMemoize } from '@reduxjs/toolkit';
import type { UserLockRecord } from '../../api-client/types/account';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { RootState } from '../store';
import type { OrdersByInstrument } from '../user/UserState';
import { isUserConnectedSelector } from './inventorySelectors';
import { pick } from './pick';

type Key = string | null | undefined;

export const openOrdersSelector = (state: RootState) => state.user.openOrders;

/**
 * An instrument without open orders gives null, just like a missing name.
 * triggerOrdersForInstrumentSelector has no such fallback and gives undefined for it.
 */
export const openOrdersForInstrumentSelector = (state: RootState, name: Key) =>
  name ? (state.user.openOrders[name] ?? null) : null;

/** Whether the exchange may have other orders than the store, although it could be asked. */
export const areOrdersOutdatedSelector = (state: RootState) =>
  isUserConnectedSelector(state) && !state.user.areOrdersCurrent;

export const triggerOrdersSelector = (state: RootState) => state.user.triggerOrders;

/** Null until the first notification of the portfolio. */
export const portfolioSelector = (state: RootState) => state.user.portfolio;

export const portfolioForCurrencySelector = (state: RootState, currency: Key) =>
  currency && state.user.portfolio ? state.user.portfolio[currency] : null;

export const userLocksSelector = (state: RootState) => state.user.userLocks;

// The app doesn't use the selectors below.

const UNLOCKED: Partial<UserLockRecord> & { locked: boolean } = Object.freeze({ locked: false });

/**
 * Cached by the identity of the orders map plus the currency, so it filters again only after the
 * map was replaced.
 */
const ordersForCurrency = weakMapMemoize((orders: OrdersByInstrument, currency: string) =>
  pick(orders, (name) => ZolvantTypes.splitInstrument(name)?.currency === currency),
);
export const triggerOrdersForCurrencySelector = (state: RootState, currency: Key) =>
  currency ? ordersForCurrency(state.user.triggerOrders, currency) : null;

export const triggerOrdersForInstrumentSelector = (state: RootState, name: Key) =>
  name ? state.user.triggerOrders[name] : null;

/**
 * The shared frozen fallback keeps the result identical between calls for a currency without a
 * lock record.
 */
export const userLocksForCurrencySelector = (state: RootState, currency: string) =>
  state.user.userLocks[currency] ?? UNLOCKED;
