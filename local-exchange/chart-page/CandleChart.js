/**
 * Draws an instrument's candles with the global klinecharts library, which must be loaded before
 * this module runs. The constructor builds the period buttons, sets the first period and then
 * starts loading. From there the chart asks the data loader for pages of older candles, while a
 * timer polls the exchange for the latest ones. The chosen period is shared state: the buttons and
 * the app change it, and each request for candles reads it.
 */
const { klinecharts } = window;

const MINUTE_MS = 60_000;
const DAY_MINUTES = 24 * 60;
const PAGE = 300;
const UPDATE_EVERY_MS = 1000;
const [GREEN, RED, GREY, LINE] = ['#07b66e', '#e12c61', '#a5aab6', '#282b31'];

/** Candle lengths, by the name that the app and the exchange use for them. */
const periods = {
  1: { label: '1m', type: 'minute', span: 1 },
  5: { label: '5m', type: 'minute', span: 5 },
  15: { label: '15m', type: 'minute', span: 15 },
  60: { label: '1h', type: 'hour', span: 1 },
  240: { label: '4h', type: 'hour', span: 4 },
  '1D': { label: '1D', type: 'day', span: 1 },
};
/**
 * Gives a candle's length in minutes; '1D' is the one name that isn't a number.
 */
const minutesOf = (name) => (name === '1D' ? DAY_MINUTES : Number(name));

const family = 'Roboto, sans-serif';
const text = { color: GREY, family };
const candle = { upColor: GREEN, downColor: RED, noChangeColor: GREY };
const styles = {
  grid: { horizontal: { color: LINE }, vertical: { show: false } },
  candle: {
    bar: {
      ...candle,
      ...{ upBorderColor: GREEN, downBorderColor: RED, noChangeBorderColor: GREY },
      ...{ upWickColor: GREEN, downWickColor: RED, noChangeWickColor: GREY },
    },
    priceMark: {
      last: { ...candle, text: { family } },
      high: { color: GREY, textFamily: family },
      low: { color: GREY, textFamily: family },
    },
    tooltip: { showRule: 'none' },
  },
  crosshair: { horizontal: { text: { family } }, vertical: { text: { family } } },
  xAxis: { axisLine: { color: LINE }, tickLine: { show: false }, tickText: text },
  yAxis: { axisLine: { color: LINE }, tickLine: { show: false }, tickText: text },
};

/** A horizontal line, with its label on the left so that it doesn't cover the latest prices. */
klinecharts.registerOverlay({
  name: 'labelledLine',
  totalStep: 2,
  styles: { line: { style: 'dashed' } },
  // The overlay has a single point, of which only the height matters: the line runs from the left
  // edge across the full width, and the label starts at x = 0.
  createPointFigures: ({ overlay, coordinates: [{ y }], bounding }) => [
    { type: 'line', attrs: { coordinates: [0, bounding.width].map((x) => ({ x, y })) }, ignoreEvent: true },
    { type: 'text', attrs: { x: 0, y, text: overlay.extendData, baseline: 'middle' }, ignoreEvent: true },
  ],
});

/**
 * Rejects with the exchange's message when the answer holds an error, so callers decide whether to
 * show a problem or go on without data.
 */
async function ask(method, params) {
  const response = await fetch(`/api/v2/public/${method}?${new URLSearchParams(params)}`);
  const { result, error } = await response.json();
  if (error) throw new Error(error.message);
  return result;
}

/** Candles of an instrument, with lines for the user's position and orders. */
export class CandleChart {
  #instrument;
  #period = '60';
  #buttons = new Map();
  #updates;
  /**
   * Runs before the constructor's body, so the page must already have its chart element.
   */
  #chart = klinecharts.init('chart', { styles });

  /** `onPeriod(name)` is called when the user chooses a candle length. */
  constructor(instrument, onPeriod) {
    this.#instrument = instrument;
    // Object.entries lists number-like keys first, in ascending order, so the buttons run from 1m
    // to 4h and end with 1D.
    for (const [name, { label }] of Object.entries(periods)) {
      const button = document.createElement('button');
      button.textContent = label;
      button.onclick = () => {
        // Only a click reports the period through `onPeriod`. A period that the app sends goes
        // straight to `choosePeriod` and isn't echoed back.
        this.choosePeriod(name);
        onPeriod(name);
      };
      this.#buttons.set(name, button);
    }
    document.querySelector('#periods').append(...this.#buttons.values());
    window.addEventListener('resize', () => this.#chart.resize());
    this.choosePeriod(this.#period);
    if (instrument)
      this.#start().catch(() => {
        document.querySelector('#chart').innerHTML = '<p id="problem">There are no prices to show.</p>';
      });
  }

  choosePeriod(name) {
    // Ignores names without an entry, which may come in messages from the app.
    if (!Object.hasOwn(periods, name)) return;
    // Must be set before the chart's own period, so that any load this sets off asks for candles
    // of the new length.
    this.#period = name;
    for (const [other, button] of this.#buttons) button.setAttribute('aria-pressed', String(other === name));
    const { type, span } = periods[name];
    this.#chart.setPeriod({ type, span });
  }

  /**
   * Replaces all earlier lines of the user. A position of -3 gives a red line "Short 3" at its
   * average price. Orders whose price isn't a number are drawn at their trigger price.
   */
  showLines({ averagePrice, position }, orders) {
    this.#chart.removeOverlay({ groupId: 'user' });
    const lines = [
      { price: averagePrice, label: `${position > 0 ? 'Long' : 'Short'} ${Math.abs(position)}`, isBuy: position > 0 },
      ...orders.map(({ price, trigger_price, amount, direction }) => ({
        price: typeof price === 'number' ? price : trigger_price,
        label: `${direction === 'buy' ? 'Buy' : 'Sell'} ${amount}`,
        isBuy: direction === 'buy',
      })),
    ];
    for (const { price, label, isBuy } of lines) {
      // Skips an order without any numeric price, and the position when the app sent none, as
      // `averagePrice` is then undefined.
      if (typeof price !== 'number') continue;
      const color = isBuy ? GREEN : RED;
      this.#chart.createOverlay({
        name: 'labelledLine',
        groupId: 'user',
        lock: true,
        points: [{ value: price }],
        extendData: label,
        styles: { line: { color }, text: { color: '#fff', backgroundColor: color, family } },
      });
    }
  }

  async #start() {
    const { tick_size, min_trade_amount } = await ask('get_instrument', { instrument_name: this.#instrument });
    // Counts the decimals of a step: 0.0005 gives 4 and 1 gives 0. Very small steps such as 1e-7
    // are written with an exponent and get 8.
    const decimals = (step) => (String(step).includes('e-') ? 8 : (String(step).split('.')[1]?.length ?? 0));
    this.#chart.setSymbol({
      ticker: this.#instrument,
      pricePrecision: decimals(tick_size),
      volumePrecision: decimals(min_trade_amount),
    });
    this.#chart.setDataLoader({
      getBars: async ({ type, timestamp, callback }) => {
        // The chart also asks for newer candles, but those come through `subscribeBar`
        if (type === 'backward') return callback([], false);
        const candles = await this.#loadPage(timestamp).catch(() => []);
        // An empty page, which a failed request also yields, tells the chart that there is nothing
        // older to ask for.
        callback(candles, { forward: candles.length > 0, backward: false });
      },
      subscribeBar: ({ callback }) => {
        this.#updates = setInterval(async () => {
          // A failed poll adds no candles; the next one starts again from the last candle in the
          // chart.
          for (const latest of await this.#loadLatest().catch(() => [])) callback(latest);
        }, UPDATE_EVERY_MS);
      },
      unsubscribeBar: () => clearInterval(this.#updates),
    });
  }

  /** The candles before a timestamp, or the latest ones for `null`. */
  async #loadPage(before) {
    // Takes the time from the exchange because its clock may differ from the browser's. For older
    // pages, the end lies 1 ms before the given candle so that it isn't requested twice.
    const end = before === null ? await ask('get_time') : before - 1;
    // For the period '60' a page spans 300 hours, or 12.5 days.
    return this.#load(end - PAGE * minutesOf(this.#period) * MINUTE_MS, end);
  }

  /** The last candle and those that have followed it, which are many after the exchange's clock was moved. */
  async #loadLatest() {
    const now = await ask('get_time');
    // Starts at the last candle itself, since its prices may still have changed. An empty chart
    // asks from now on.
    return this.#load(this.#chart.getDataList().at(-1)?.timestamp ?? now, now);
  }

  async #load(start, end) {
    const { ticks, open, high, low, close } = await ask('get_tradingview_chart_data', {
      instrument_name: this.#instrument,
      resolution: this.#period,
      start_timestamp: start,
      end_timestamp: end,
    });
    // The answer has one array per value, matched by index, and the chart wants one record per
    // candle.
    return ticks.map((timestamp, index) => ({
      timestamp,
      open: open[index],
      high: high[index],
      low: low[index],
      close: close[index],
    }));
  }
}
