/*
 * Tests how useMakerSelection reconciles the chosen makers with a list from the exchange that
 * changes between loads. The first test takes one hook through a failed load and then several
 * lists, so its expectations build on the choice left by earlier steps. It also checks the stored
 * value, which can differ from the selection because it keeps chosen names that aren't offered.
 */
import { act, renderHook } from '@testing-library/react';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { BLOCK_RFQ_SELECTED_MAKERS as KEY } from '../../api-client/storage/storageKeys';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import { useMakerSelection } from './useMakerSelection';

const METHOD = 'private/get_block_rfq_makers';

beforeEach(() => MMKVStorage.clearAll());

test('makers are preselected once; those who are gone are left out until they are back', async () => {
  const answers: Record<string, unknown> = { [METHOD]: () => Promise.reject({ code: 10028, message: 'busy' }) };
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const app = createTestApp(answers);
  await app.logIn();
  const preselected = ['A', 'B', 'C', 'gone'];
  const { result } = renderHook(() => useMakerSelection(preselected), app);
  const load = async (makers: string[]) => {
    answers[METHOD] = makers;
    app.setFocus(false);
    app.setFocus(true);
    // Compares by identity, so an equal list from an earlier load can't end the wait too soon.
    await until(() => result.current.makers === makers);
  };
  const selected = () => [result.current.selected, MMKVStorage.getItem(KEY)];

  // Nothing is stored before the makers have loaded
  expect(selected()).toEqual([[], null]);
  expect(result.current.choice).toEqual(preselected);
  await load(['A', 'B', 'C', 'D']);
  expect(selected()).toEqual([['A', 'B', 'C'], '["A","B","C","gone"]']);
  act(() => result.current.toggle('B'));
  await load(['A', 'B', 'D']);
  // The toggle started from the offered names A, B and C, which dropped "gone" from the choice. C
  // is missing only from the new list, so it stays stored.
  expect(selected()).toEqual([['A'], '["A","C"]']);
  // Nobody is asked beside the chosen ones, or in their place
  await load(['A']);
  // One maker is offered and selected, so the lengths match, but the choice of A and C was never
  // one of all makers.
  expect([result.current.selected, result.current.areAllSelected]).toEqual([['A'], false]);
  await load(['B', 'D']);
  expect([selected(), result.current.choice]).toEqual([
    [[], '["A","C"]'],
    ['A', 'C'],
  ]);
  await load(['A', 'B', 'C', 'D']);
  expect(result.current.selected).toEqual(['A', 'C']);
  // As many as are offered, but not the same ones
  act(() => result.current.choose(['A', 'B', 'gone']));
  expect(result.current.areAllSelected).toBe(false);
  act(() => result.current.choose(result.current.makers));
  expect(result.current.areAllSelected).toBe(true);
  jest.restoreAllMocks();
});

test('an untouched selection of all makers is passed on as an empty list', async () => {
  const app = createTestApp({ [METHOD]: ['A', 'B'] });
  await app.logIn();
  const { result } = renderHook(() => useMakerSelection(), app);
  await until(() => result.current.areAllSelected);
  // Preselected next time, an empty list selects all makers again, while names would pin the
  // choice to A and B.
  expect(result.current.choice).toEqual([]);
  act(() => result.current.toggle('A'));
  expect(result.current.choice).toEqual(['B']);
});
