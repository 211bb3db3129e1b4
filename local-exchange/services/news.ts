/*
 * Makes up articles from fixed lists and the exchange's clock, without storing any. The list
 * request and the picture request go to the same service: articles on insights link back to it
 * through `origin`, and the number in that link picks the colour.
 */
import type { Service } from './Service.ts';

const MINUTE = 60 * 1000;
/**
 * Both the default number of articles and the most that a request can get.
 */
const ITEMS = 30;

const headlines: Record<string, string[]> = {
  news: [
    'Bitcoin options see a record open interest ahead of the quarterly expiry',
    'Volatility falls to its lowest level in six months',
    'Ether futures trade at a premium as staking demand grows',
    'What a cross-collateral account changes for option writers',
  ],
  insights: [
    'How funding rates work',
    'Reading an option chain',
    'Margin models compared: what your positions cost under each of them, and when to change',
  ],
};
const sources = ['Zolvant Insights', 'Block Ledger', 'The Strike'];

const picture = (hue: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="360" height="200"><rect width="360" height="200" fill="hsl(${hue} 60% 35%)"/><path d="M0 160 90 90 180 120 360 20" stroke="white" stroke-width="8" fill="none"/></svg>`;

/** "/v1/news" and "/v1/insights" return the latest articles. */
export const news: Service = (path, query, { clock }, origin) => {
  // Turns the number into a hue, so "/pictures/3" is drawn with 150 and neighbouring articles
  // differ in colour.
  if (path.startsWith('/pictures/')) return picture(Number(path.slice('/pictures/'.length)) * 50);
  const topic = path.slice('/v1/'.length);
  const titles = headlines[topic];
  if (!titles) return { error: 'not found' };
  // Titles and sources repeat in turn: with four news titles, article 4 has the title of article
  // 0. Dates go back 47 minutes per article, so the list is sorted from newest to oldest and moves
  // along with the clock.
  return Array.from({ length: Math.min(ITEMS, Number(query.get('limit') ?? ITEMS)) }, (_, number) => ({
    id: `${topic}-${number}`,
    url: `https://news.zolvant.example/${topic}/${number}`,
    title: titles[number % titles.length],
    sourceName: sources[number % sources.length],
    ...(topic === 'insights' && {
      creator: 'Zolvant Academy',
      description: 'What the figures on the screen mean, with an example to follow step by step.',
      featuredImage: `${origin}/services/news/pictures/${number}`,
    }),
    date: new Date(clock.now() - (number + 1) * 47 * MINUTE).toISOString(),
  }));
};
