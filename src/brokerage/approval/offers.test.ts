/*
 * Checks that closing one offer leaves a trade already listed alone, but lets a later one come up.
 */
import type { BrokerTrade } from '../BrokerTrade';
import { closeOffer, NO_OFFERS, offerTrades } from './offers';

const trade = (nonce: string) => ({ nonce, timestamp: 1 }) as BrokerTrade;

test('the next trade comes up after one was decided, though another one still waited in the list', () => {
  const [decided, listed, next] = [trade('a'), trade('b'), trade('c')] as const;
  const shown = offerTrades(NO_OFFERS, [decided, listed]);
  expect(shown.queue).toEqual([decided]);
  // It leaves the trades before its sheet has slid away
  const closed = closeOffer(offerTrades(shown, [listed]), decided);
  // 'b' was there when 'a' came up, so it isn't offered by itself afterwards; 'c' is new.
  expect(offerTrades(closed, [listed]).queue).toEqual([]);
  expect(offerTrades(closed, [next]).queue).toEqual([next]);
});
