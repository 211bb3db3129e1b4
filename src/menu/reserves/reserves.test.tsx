/*
 * Checks which files the snapshot table saves and which figures the on-chain table prints. The
 * download runs through the real code, with just the network and the final saving replaced.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { saveFile } from '../../platform/sharing/saveFile.web';
import { createTestApp } from '../../testing/createTestApp';
import { LiabilityOnChainTable } from './LiabilityOnChainTable';
import { LiabilitySnapshotTable } from './LiabilitySnapshotTable';

jest.mock('../../platform/sharing/saveFile.web', () => ({ saveFile: jest.fn() }));

/**
 * Kept because the cases below overwrite the global function, which would otherwise leak into
 * other tests.
 */
const { fetch } = globalThis;
afterEach(() => {
  globalThis.fetch = fetch;
});

test.each([
  ['a file', 'https://reserves.example/btc', 200, ['2025-03-02 09_05_07-BTC.json']],
  ['an error page', 'https://reserves.example/btc', 500, []],
  ['no web address', 'file:///etc/passwd', 200, []],
])('a snapshot is saved only if it could be downloaded: %s', async (_, url, status, saved) => {
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  // jsdom does not implement this function.
  URL.createObjectURL = () => 'blob:1';
  // Calls add up from case to case, so they are cleared before each one.
  jest.mocked(saveFile).mockClear();
  globalThis.fetch = async () => new Response('{}', { status });
  const snapshot = { currency: 'btc', total: 1, seed: '2025-03-02 09:05:07', url };
  render(<LiabilitySnapshotTable snapshots={[snapshot]} status="loaded" />, createTestApp());
  // The async act lets the download's promises settle before the checks.
  await act(async () => void fireEvent.click(screen.getByTestId('download-BTC')));
  expect(jest.mocked(saveFile).mock.calls.map(([, name]) => name)).toEqual(saved);
  expect(error).toHaveBeenCalledTimes(saved.length ? 0 : 1);
  // Shows that the button is usable again, after a failure too.
  expect(screen.getByTestId('download-BTC').getAttribute('aria-disabled')).not.toBe('true');
  error.mockRestore();
});

// The expected text is the row's cells run together: price, liability, balance and ratio. 214 of
// 200 gives 107.00%, and a dash marks a missing figure.
test.each([
  ['covered', { liability: 200, balance: 214, indexPrice: 1.5 }, 'BTC$1.50200.00000000214.00000000107.00%'],
  ['held by a custodian', { liability: 200 }, 'BTC$-200.00000000--'],
  ['not owed to any client', { liability: 0, balance: 5, indexPrice: 1 }, 'BTC$1.000.000000005.00000000-'],
])('the reserves of a coin that is %s', (_, figures, text) => {
  render(<LiabilityOnChainTable data={[{ currency: 'BTC', ...figures }]} status="loaded" />, createTestApp());
  expect(screen.getByTestId('liability').textContent).toBe(text);
});
