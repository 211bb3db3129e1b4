import { theme } from '../../design-system/theme/theme';
import { getLatency } from './getLatency';
import { latencyColor } from './LatencyIndicator';

const { success, attention, error } = theme.color;

const answerAfter = (ms: number, body: unknown) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, ms));
    return new Response(JSON.stringify(body));
  });

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  ["the round trip, whatever the exchange's clock says", 60, { result: Date.now() - 5000 }, 60],
  ['an answer within the same millisecond', 0, { result: 1 }, 1],
  ['a response from something else than the exchange', 10, { error: 'login to this network first' }, null],
])('%s', async (_, ms, body, expected) => {
  answerAfter(ms, body);
  const latency = getLatency('zolvant.example');
  await jest.advanceTimersByTimeAsync(100);
  expect(await latency).toBe(expected);
});

test.each([
  [null, error[200]],
  [1, success[200]],
  [59, success[200]],
  [60, attention[200]],
  [200, attention[200]],
  [201, error[200]],
])('%s ms', (latency, color) => expect(latencyColor(latency)).toBe(color));
