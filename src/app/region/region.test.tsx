/*
 * Checks the measuring functions alone and then the whole drawer, with a fake WebSocket and fake
 * timers. Each test scripts in `openings` how the successive sockets of an address behave, and the
 * fake takes one entry per socket. After each test, no socket may be left open.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { ENV_REGION, IS_DONT_SHOW_REGION_SWITCH } from '../../api-client/storage/storageKeys';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { chooseBestServerByWsConnect, measureServerConnect } from './compareServers';
import { InitializeRegionDrawer } from './InitializeRegionDrawer';

const GLOBAL = 'wss://far-east.example/ws/api/v2';
const ASIA = 'wss://singapore.example/ws/api/v2';

/** By address: the time in ms after which each of its sockets opens, if it does. */
let openings: Record<string, (number | 'refused' | 'silent')[]>;
/**
 * Names of the sockets that were created and not yet closed.
 */
let open: Set<string>;

class FakeSocket {
  onopen?: () => void;
  onerror?: () => void;
  readonly name: string;
  constructor(url: string) {
    // Takes the next scripted result; once they are used up, further sockets are refused.
    const opening = openings[url]?.shift() ?? 'refused';
    // The number of results left tells the sockets of one address apart: with three scripted, they
    // end in 2, 1 and 0.
    this.name = `${url} ${openings[url]?.length}`;
    open.add(this.name);
    // Later and not at once, because the handlers are assigned only after the constructor has
    // returned.
    if (opening === 'refused') setTimeout(() => this.onerror?.(), 5);
    else if (opening !== 'silent') setTimeout(() => this.onopen?.(), opening);
  }
  close() {
    open.delete(this.name);
  }
}

const realSocket = globalThis.WebSocket;
beforeEach(() => {
  jest.useFakeTimers();
  MMKVStorage.clearAll();
  open = new Set();
  Object.assign(globalThis, { WebSocket: FakeSocket });
});
afterEach(() => {
  // Holds for failed attempts too: a refused or silent socket must also be closed.
  expect([...open]).toEqual([]);
  jest.useRealTimers();
  Object.assign(globalThis, { WebSocket: realSocket });
});

const finished = async <Result,>(promise: Promise<Result>) => {
  // Longer than three silent attempts, which take 5000 ms each until they time out, 15 s together.
  await jest.advanceTimersByTimeAsync(20_000);
  return promise;
};

// The median is at index floor(n / 2) of the sorted successes. Three give 90, 120, 180 and index
// 1, so 120; two give 120, 180 and again index 1, so the slower one; one gives itself, and none
// gives null.
test.each([
  [[180, 90, 120], 120],
  [['silent', 180, 120], 180],
  [['refused', 'silent', 70], 70],
  [['refused', 'silent', 'refused'], null],
] as const)('attempts %j give %s', async (attempts, connectTime) => {
  openings = { [ASIA]: [...attempts] };
  expect(await finished(measureServerConnect(ASIA))).toEqual({ url: ASIA, connectTime });
});

test('of equally fast servers the last is the best; if none can be reached, there is none', async () => {
  // One result per address: the first comparison uses them up, so the second finds both servers
  // refusing.
  openings = { [GLOBAL]: [50], [ASIA]: [50] };
  const comparison = await finished(chooseBestServerByWsConnect([GLOBAL, ASIA], 1));
  expect(comparison?.bestResult.url).toBe(ASIA);
  expect(await finished(chooseBestServerByWsConnect([GLOBAL, ASIA], 1))).toBeNull();
});

async function start(region: string, globalMs: number, asiaMs: number) {
  MMKVStorage.setItem(ENV_REGION, region);
  // Three equal results, one for each attempt, so the median is the given time.
  openings = { [GLOBAL]: Array(3).fill(globalMs), [ASIA]: Array(3).fill(asiaMs) };
  const app = createTestApp();
  // These hosts match the addresses above, so the sockets of the drawer find their scripted
  // results.
  app.config.zolvantClient.apiHost = 'far-east.example';
  app.config.env.asiaApiHost = 'singapore.example';
  jest.spyOn(app.client, 'fetchConnectionsParams').mockResolvedValue({});
  render(
    <NavigationContainer>
      <SheetHost>
        <InitializeRegionDrawer />
      </SheetHost>
    </NavigationContainer>,
    app,
  );
  await passTime(5000);
}

test.each([
  ['GLOBAL', 400, 100, 'Asia', 'ASIA'],
  ['ASIA', 100, 400, 'Global', 'GLOBAL'],
])('%s: a clearly faster server is offered', async (region, globalMs, asiaMs, name, chosen) => {
  await start(region, globalMs, asiaMs);
  screen.getByText(new RegExp(`switched to the ${name} server`));
  fireEvent.click(screen.getByRole('switch'));
  // The switch alone stores nothing; that happens when a button closes the sheet.
  expect(MMKVStorage.getItem(IS_DONT_SHOW_REGION_SWITCH)).toBeNull();
  // Lets the delay of the button pass, so that the press counts.
  await passTime(1000);
  fireEvent.click(screen.getByText(`Switch to ${name}`));
  expect([ENV_REGION, IS_DONT_SHOW_REGION_SWITCH].map((key) => MMKVStorage.getItem(key))).toEqual([chosen, 'true']);
  // Gives sockets that are opened after the switch time to close before `afterEach` looks for open
  // ones.
  await passTime(5000);
});

// The first row differs by exactly 200 ms, which isn't enough; in the others the current server is
// already the faster one.
test.each([
  ['GLOBAL', 300, 100],
  ['GLOBAL', 100, 400],
  ['ASIA', 400, 100],
])('%s with %i and %i ms: nothing is offered', async (region, globalMs, asiaMs) => {
  await start(region, globalMs, asiaMs);
  expect(screen.queryByText('Switch Region')).toBeNull();
});
