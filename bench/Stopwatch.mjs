import { watchPage } from './watchPage.mjs';

const CATEGORIES = ['disabled-by-default-devtools.timeline', 'blink.user_timing'];

const sum = (numbers) => numbers.reduce((total, number) => total + number, 0);

/**
 * Measures a page in ms. Time that other programs took from its main thread is left out, so that the results also hold
 * on a busy machine. Prices have to be frozen for `press` and `open`, or the page never stops changing.
 */
export class Stopwatch {
  constructor(page, devTools) {
    this.page = page;
    this.devTools = devTools;
  }

  /** `slowdown` is how many times slower than this machine the page runs. */
  static async on(page, slowdown) {
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    await stopInspecting(page);
    return new Stopwatch(page, devTools);
  }

  /**
   * Measures the time from the touch to the first visible reaction, and from its release until the page is complete.
   * Both count from the call of `act` if that presses nothing.
   */
  async press(act) {
    let times;
    const events = await this.trace(async () => {
      await this.page.evaluate(watchPage);
      await act();
      times = await this.page.evaluate(() => globalThis.pageAtRest);
    });
    return readTimes(events, times);
  }

  /** Measures the start of an app, until an element matches `selector` and the page has stopped changing. */
  async open(selector) {
    let times;
    await this.page.addInitScript(watchPage, selector);
    const events = await this.trace(async () => {
      await this.page.goto('/');
      times = await this.page.evaluate(() => globalThis.pageAtRest);
    });
    return readTimes(events, times);
  }

  /** Scrolls down and up again, in the middle of the page. */
  async scroll(distance) {
    const STEP = 40;
    await this.page.mouse.move(195, 500);
    const events = await this.trace(async () => {
      await this.page.evaluate(() => performance.mark('start'));
      for (let way = 0; way < 2 * distance; way += STEP) {
        await this.page.mouse.wheel(0, way < distance ? STEP : -STEP);
        await this.page.waitForTimeout(30);
      }
    });
    const { tasks } = readMainThread(events);
    const spanMs = (tasks.at(-1).ts - tasks[0].ts) / 1000;
    return { longest: longestOf(tasks), busy: (100 * workOf(tasks)) / spanMs };
  }

  async trace(act) {
    const events = [];
    const take = ({ value }) => {
      for (const event of value) events.push(event);
    };
    this.devTools.on('Tracing.dataCollected', take);
    const traceConfig = { includedCategories: CATEGORIES, excludedCategories: ['*'] };
    await this.devTools.send('Tracing.start', { transferMode: 'ReportEvents', traceConfig });
    await act();
    const isComplete = new Promise((resolve) => this.devTools.once('Tracing.tracingComplete', resolve));
    await this.devTools.send('Tracing.end');
    await isComplete;
    this.devTools.off('Tracing.dataCollected', take);
    return events.sort((a, b) => a.ts - b.ts);
  }
}

/**
 * Turns off two reports to Playwright that slow the page down. One has everything that its sockets receive: half a
 * second for the list of markets, slowed four times. The other has the stack of each error, even of caught ones, for
 * which a start has to read all of its code again. Only Playwright's internal session can turn them off.
 */
async function stopInspecting(page) {
  const session = page._connection.toImpl(page).delegate._mainFrameSession._client;
  await session.send('Network.disable');
  await session.send('Runtime.setMaxCallStackSizeToCapture', { size: 0 });
}

// Times of a trace are in µs; `tdur` is the CPU time of a task

const longestOf = (tasks) => Math.max(0, ...tasks.map(({ tdur }) => tdur)) / 1000;
const workOf = (tasks) => sum(tasks.map(({ tdur }) => tdur)) / 1000;

/** The events of the page's main thread since the last mark "start". */
function readMainThread(events) {
  const mark = events.findLast(({ name, cat, args }) => name === 'start' && cat === 'blink.user_timing' && args.data);
  const own = events.filter(({ pid, tid, ts }) => pid === mark.pid && tid === mark.tid && ts >= mark.ts);
  return { mark, own, tasks: own.filter(({ name, tdur }) => name === 'RunTask' && tdur) };
}

function readTimes(events, { start, release, shown, complete }) {
  const { mark, own, tasks } = readMainThread(events);
  const toTrace = (time) => mark.ts + (time - mark.args.data.startTime) * 1000;
  const begin = toTrace(start);
  const since = tasks.filter(({ ts, dur }) => ts + dur > begin);

  // A change shows with the next frame
  const frameOf = (time) => {
    const frame = own.find(({ name, ts }) => name === 'Commit' && ts >= toTrace(time));
    return frame ? frame.ts + frame.dur : toTrace(time);
  };
  const until = (end) => since.filter(({ ts }) => ts < end);
  const waitFor = (time, from) => {
    if (time === undefined) return undefined;
    const end = frameOf(time);
    const others = until(end).filter(({ ts }) => ts >= from);
    return (end - from - sum(others.map(({ dur, tdur }) => dur - tdur))) / 1000;
  };
  return {
    shown: waitFor(shown, begin),
    complete: waitFor(complete, toTrace(release)),
    longest: longestOf(since),
    /** CPU time of the main thread until the page was complete. */
    work: complete && workOf(until(frameOf(complete))),
  };
}
