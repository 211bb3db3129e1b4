// Measures the market lists in Chromium while 500 ticker notifications a second arrive for 1,000 instruments.
import { chromium } from '@playwright/test';
import { startExchange } from '../local-exchange/server.ts';
import { browserPath } from './browser.mjs';
import { buildWeb } from './build-web.mjs';
import { install } from './install.mjs';

const PER_SECOND = 500;
const SECONDS = 5;

const lists = [
  { name: 'Futures', tab: 'FuturesStack' },
  { name: 'Option chain', tab: 'OptionsStack' },
  { name: 'Calls', tab: 'OptionsStack', page: 'Calls' },
];

install();
buildWeb();
const exchange = await startExchange({ markets: { strikes: 18 } });
const browser = await chromium.launch({ executablePath: browserPath() });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
await page.addInitScript(() => {
  if (parent === window) localStorage.setItem('mmkv.default\\zolvant.dontShowRegionSwitch', 'true');
});
const devTools = await page.context().newCDPSession(page);
// Time of the processor, so that other programs of the machine don't count
await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });

/** ms that the main thread works in each second. */
async function measureWork() {
  const read = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration').value;
  };
  const before = await read();
  const start = performance.now();
  await page.waitForTimeout(SECONDS * 1000);
  return ((await read()) - before) / ((performance.now() - start) / 1e6);
}

/** Scrolls up and down, and gives the times between the frames in ms. */
async function measureFrames() {
  const frames = page.evaluate(
    (ms) =>
      new Promise((resolve) => {
        const times = [];
        const end = performance.now() + ms;
        const take = (time) => {
          times.push(time);
          if (time < end) requestAnimationFrame(take);
          else resolve(times.slice(1).map((next, index) => next - times[index]));
        };
        requestAnimationFrame(take);
      }),
    SECONDS * 1000,
  );
  await page.mouse.move(195, 400);
  for (let wheel = 0; wheel < SECONDS * 20; wheel++) {
    await page.mouse.wheel(0, wheel % 20 < 10 ? 60 : -60);
    await page.waitForTimeout(40);
  }
  return frames;
}

/** Lets the app's client go on receiving the tickers while no list renders them. */
const listenWithoutRows = (channels) =>
  page.evaluate((names) => {
    const container = document.getElementById('root');
    const fibers = [container[Object.keys(container).find((key) => key.startsWith('__reactContainer'))]];
    let client;
    while (!client) {
      const { memoizedProps, child, sibling } = fibers.pop();
      client = memoizedProps?.zolvantClient;
      fibers.push(...[sibling, child].filter(Boolean));
    }
    for (const name of names) client.subscribe(name, () => {});
  }, channels);

const results = [];
for (const { name, tab, page: subpage } of lists) {
  await page.goto(`http://localhost:${exchange.port}/`);
  await page.getByTestId('tab-HomeStack').waitFor();
  exchange.control.forgetRequests();
  await page.getByTestId(`tab-${tab}`).click();
  if (subpage) await page.getByRole('tab', { name: subpage }).click();
  await page.waitForTimeout(3000);
  exchange.control.driveTickers({ perSecond: PER_SECOND });
  await page.waitForTimeout(1000);

  const work = await measureWork();
  const frames = await measureFrames();
  const channels = exchange.control
    .requests({ method: 'public/subscribe' })
    .flatMap(({ params }) => params.channels)
    .filter((channel) => channel.startsWith('incremental_ticker.'));
  await page.getByTestId('tab-MenuStack').click();
  await listenWithoutRows([...new Set(channels)]);
  await page.waitForTimeout(1000);
  const workWithoutRows = await measureWork();
  exchange.control.driveTickers({ perSecond: 0 });

  const frameMs = 1000 / 60;
  results.push({
    List: name,
    'Main thread, ms/s': Math.round(work),
    'Without rows, ms/s': Math.round(workWithoutRows),
    Ratio: Number((work / workWithoutRows).toFixed(1)),
    'Dropped frames': frames.reduce((dropped, ms) => dropped + Math.max(Math.round(ms / frameMs) - 1, 0), 0),
    'Longest frame, ms': Math.round(Math.max(...frames)),
  });
}
console.log(`${PER_SECOND} tickers a second, scrolled for ${SECONDS} s at 60 frames a second`);
console.table(results);
await browser.close();
await exchange.close();
