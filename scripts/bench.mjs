// Measures what a user waits for, at full speed and slowed four times, which is about the speed of an ordinary phone.
//   npm run bench -- [runs]
import { chromium } from '@playwright/test';
import { lists, presses } from '../bench/actions.mjs';
import { countCalls } from '../bench/countCalls.mjs';
import { Stopwatch } from '../bench/Stopwatch.mjs';
import { App } from '../e2e/App.ts';
import { enableComboBooks } from '../e2e/enableComboBooks.ts';
import { skipPrompts } from '../e2e/skipPrompts.ts';
import { startExchange } from '../local-exchange/server.ts';
import { browserPath } from './browser.mjs';
import { buildEmptyApp, buildWeb } from './build-web.mjs';

const RUNS = Number(process.argv[2] ?? 3);
const SPEEDS = { 'full speed': 1, 'slowed 4×': 4 };
const TICKERS_PER_SECOND = 500;
/** Limits for the slowed page, in ms. `startRatio` compares the app's start with that of the empty app. */
const TARGETS = { shown: 100, complete: 500, longest: 100, scrolling: 50, startRatio: 1.5 };

// Both builds have to be there before the first page opens. The empty app is what each start is
// compared with.
buildWeb();
buildEmptyApp();
const browser = await chromium.launch({ executablePath: browserPath() });

const results = new Map();
/**
 * Adds one value per measure to a row, so that the medians can be taken after the last run. For
 * example, record('Start', 'slowed 4×', { longest: 80 }) appends 80 to the column 'longest, slowed
 * 4×' of the row 'Start'. `show` splits the column at the comma to find the limit, so the names of
 * values must not contain one.
 */
const record = (name, speed, values) => {
  const row = results.get(name) ?? {};
  results.set(name, row);
  for (const [what, value] of Object.entries(values)) {
    const column = `${what}, ${speed}`;
    row[column] = [...(row[column] ?? []), value];
  }
};

/** Gives `measure` a page on an exchange of its own, with as many strikes and combos as the largest exchanges have. */
async function withExchange(measure, webFolder) {
  const exchange = await startExchange({ markets: { strikes: 61, btcCombos: 8 }, webFolder });
  const baseURL = `http://localhost:${exchange.port}`;
  const context = await browser.newContext({ baseURL, viewport: { width: 390, height: 844 }, hasTouch: true });
  const page = await context.newPage();
  await skipPrompts(page);
  await enableComboBooks(page);
  await measure({ page, exchange, app: new App(page, exchange) });
  await context.close();
  await exchange.close();
}

/**
 * Each start gets a new exchange and a new browser context, so nothing stored by an earlier start
 * can speed it up. The result leaves through a variable, as `withExchange` returns nothing.
 */
async function measureStart(speed, selector, { webFolder, language } = {}) {
  let result;
  await withExchange(async ({ page, exchange }) => {
    exchange.control.freeze();
    const choose = (code) => localStorage.setItem('mmkv.default\\zolvant.lang', code);
    // Playwright runs this in the page before the page's own scripts, so the language is stored by
    // the time the app can read it. The function is sent to the browser as text, which is why the
    // code comes as an argument.
    if (language) await page.addInitScript(choose, language);
    result = await (await Stopwatch.on(page, SPEEDS[speed])).open(selector);
  }, webFolder);
  return result;
}

/** Carries out all presses in one app. `begin` returns what measures each of them. */
const goThroughPresses = (begin) =>
  withExchange(async (fixtures) => {
    const { app, page, exchange } = fixtures;
    await app.start({ as: 'trader' });
    exchange.control.freeze();
    // Users look at the home screen first, while the app loads other screens ahead
    await page.waitForTimeout(6000);
    const measure = await begin(page);
    // The presses share one page, so each begins where the one before it ended, and their order
    // matters. What `prepare` returns is handed to `act`, and the wait keeps the work that it set
    // off out of the measure.
    for (const { name, prepare, act } of presses) {
      const prepared = await prepare?.(fixtures);
      if (prepare) await page.waitForTimeout(2000);
      await measure(name, () => act(fixtures, prepared));
    }
  });

const measurePresses = (speed) =>
  goThroughPresses(async (page) => {
    // Attached only after the app has started and rested, so the start is in none of these values.
    const stopwatch = await Stopwatch.on(page, SPEEDS[speed]);
    return async (name, act) => {
      const { shown, complete, longest } = await stopwatch.press(act);
      record(name, speed, { shown, complete, longest });
    };
  });

const countCallsOfPresses = () =>
  goThroughPresses((page) => async (name, act) => {
    // 'thousands' takes the place of the speed in the column's name: 12,345 calls are recorded as
    // 12.345 under 'calls, thousands' and shown as 12.
    record(name, 'thousands', { calls: (await countCalls(page, act)) / 1000 });
  });

const measureLists = (speed) =>
  withExchange(async (fixtures) => {
    const { app, page, exchange } = fixtures;
    await app.start({ as: 'trader' });
    const stopwatch = await Stopwatch.on(page, SPEEDS[speed]);
    for (const { name, open, distance } of lists) {
      await open(fixtures);
      await page.waitForTimeout(3000);
      // Scrolls the same list twice, first with no driven tickers and then with 500 a second. The
      // pace becomes part of the row's name, so the two don't mix.
      for (const [pace, perSecond] of Object.entries({
        '': 0,
        [` at ${TICKERS_PER_SECOND} tickers/s`]: TICKERS_PER_SECOND,
      })) {
        exchange.control.driveTickers({ perSecond });
        await page.waitForTimeout(500);
        const { longest, busy } = await stopwatch.scroll(distance);
        // Recorded as `scrolling` and not as `longest`, so that the limit of 50 ms applies instead
        // of the 100 ms for presses and starts.
        record(`Scrolling ${name}${pace}`, speed, { scrolling: longest, 'busy %': busy });
      }
      // Otherwise the next list would open and settle under the load meant for this one.
      exchange.control.driveTickers({ perSecond: 0 });
    }
  });

for (let run = 1; run <= RUNS; run++) {
  console.log(`Run ${run} of ${RUNS} …`);
  await countCallsOfPresses();
  for (const speed of Object.keys(SPEEDS)) {
    const app = await measureStart(speed, '[data-testid="total-volume"]');
    const inHindi = await measureStart(speed, '[data-testid="total-volume"]', { language: 'hi' });
    // Measured again in each run and at each speed, so that the ratio compares starts under like
    // conditions.
    const empty = await measureStart(speed, 'svg', { webFolder: 'build/empty' });
    for (const [name, { complete, longest, work }] of Object.entries({
      Start: app,
      'Start in Hindi': inHindi,
      'Start of the empty app': empty,
    })) {
      // A start with 900 ms of work against 600 ms for the empty app gives 1.5, which is just
      // within the limit. The empty app's own ratio is 1.
      record(name, speed, { complete, longest, work, startRatio: work / empty.work });
    }
    await measurePresses(speed);
    await measureLists(speed);
  }
}
await browser.close();

/**
 * Sorts a copy, so the recorded order stays. With an even number of values it takes the upper of
 * the middle two: 10, 20, 30 and 40 give 30.
 */
const median = (values) => values.toSorted((a, b) => a - b)[values.length >> 1];

/** Medians, with a mark on those above their limit. */
const show = (row) =>
  Object.fromEntries(
    Object.entries(row).map(([column, values]) => {
      const value = median(values);
      const [what] = column.split(', ');
      const text = value?.toFixed(what === 'startRatio' ? 2 : 0) ?? '-';
      // Only the slowed columns are marked: a median of 130 under 'shown, slowed 4×' becomes '130
      // !', as the limit is 100. Values without a limit, such as `work`, compare with undefined
      // and so get no mark.
      return [column, column.endsWith('4×') && value > TARGETS[what] ? `${text} !` : text];
    }),
  );

/**
 * Each name needs a recorded row by now, as `show` can't read a missing one.
 */
const table = (names) => console.table(Object.fromEntries(names.map((name) => [name, show(results.get(name))])));
console.log(`Medians of ${RUNS} runs in ms; "!" marks what takes longer than it should`);
table(['Start', 'Start in Hindi', 'Start of the empty app']);
table(presses.map(({ name }) => name));
table([...results.keys()].filter((name) => name.startsWith('Scrolling ')));
