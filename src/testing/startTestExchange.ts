import { type ExchangeOptions, type RunningExchange, startExchange } from '../../local-exchange/server.ts';
import { afterTest } from './afterTest.ts';

/** An exchange for the present test. Few strikes make its start quick. */
export async function startTestExchange(options?: ExchangeOptions): Promise<RunningExchange> {
  const exchange = await startExchange({ markets: { strikes: 3 }, ...options });
  afterTest(exchange.close);
  return exchange;
}
