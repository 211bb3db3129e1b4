import type { Service } from './Service.ts';

const MINUTE = 60 * 1000;
const ITEMS = 30;

const headlines: Record<string, string[]> = {
  news: [
    'Bitcoin options see a record open interest ahead of the quarterly expiry',
    'Volatility falls to its lowest level in six months',
    'Ether futures trade at a premium as staking demand grows',
    'What a cross-collateral account changes for option writers',
  ],
  insights: ['How funding rates work', 'Reading an option chain', 'Margin models compared'],
};
const sources = ['Zolvant Insights', 'Block Ledger', 'The Strike'];

/** "/v1/news" and "/v1/insights" give the newest articles. */
export const news: Service = (path, query, { clock }) => {
  const topic = path.slice('/v1/'.length);
  const titles = headlines[topic];
  if (!titles) return { error: 'not found' };
  return Array.from({ length: Math.min(ITEMS, Number(query.get('limit') ?? ITEMS)) }, (_, number) => ({
    id: `${topic}-${number}`,
    url: `https://news.zolvant.example/${topic}/${number}`,
    title: titles[number % titles.length],
    sourceName: sources[number % sources.length],
    date: new Date(clock.now() - (number + 1) * 47 * MINUTE).toISOString(),
  }));
};
