/*
 * Runs both combo thunks on one store whose exchange answers come from a table, so each step
 * starts from what the step before it has stored.
 */
import { createTestStore } from '../testing/createTestStore';
import { addComboDetails, initAllCombos } from './comboDetails';

const combo = (id: string, state = 'active') => ({ id, state, creation_timestamp: 1, state_timestamp: 2, legs: [] });

test('a combo of an unknown strategy is skipped and logged, the others are kept unless they have closed', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const answers: Record<string, unknown> = {
    'public/get_combos': [
      combo('BTC-STRD-27DEC24-60000', 'rfq'),
      combo('BTC-XYZ-27DEC24-1'),
      combo('BTC-FS-1JUN25_PERP', 'odd'),
    ],
    'public/get_combo_details': combo('ETH-STRD-27DEC24-3000', 'expired'),
  };
  const { store } = createTestStore(answers);
  const stored = () => Object.values(store.getState().inventory.combosDetails);
  await store.dispatch(initAllCombos());
  expect(stored()).toMatchObject([
    { instrumentName: 'BTC-STRD-27DEC24-60000', comboState: 'Active', type: 'Straddle' },
    { instrumentName: 'BTC-FS-1JUN25_PERP', comboState: undefined },
  ]);
  expect(warn).toHaveBeenCalledTimes(1);

  await store.dispatch(addComboDetails('ETH-STRD-27DEC24-3000'));
  expect(stored()[2]).toMatchObject({ comboState: 'Expired' });

  // The list was on its way when the combo closed
  await store.dispatch(initAllCombos(new Set(['BTC-FS-1JUN25_PERP'])));
  // The reload replaces the whole list: the combo that was added singly isn't in the answer, and
  // the closed one is filtered out, which leaves only BTC-STRD-27DEC24-60000.
  expect(stored()).toHaveLength(1);

  // Without an answer nothing is dispatched, so the one combo from the previous load stays.
  delete answers['public/get_combos'];
  await store.dispatch(initAllCombos());
  expect(stored()).toHaveLength(1);
  warn.mockRestore();
});
