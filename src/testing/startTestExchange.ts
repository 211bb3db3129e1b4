import { type ExchangeOptions, type RunningExchange, startExchange } from '../../local-exchange/server';
import { afterTest } from './afterTest';

/** Starts an exchange for the current test. It has few strikes, to start quickly. */
export async function startTestExchange(options?: ExchangeOptions): Promise<RunningExchange> {
  const exchange = await startExchange({ markets: { strikes: 3 }, ...options });
  afterTest(exchange.close);
  return exchange;
}
