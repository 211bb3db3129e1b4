import { watchPage } from './watchPage.mjs';

/**
 * Counts the function calls in the page from `act` until the page has stopped changing. Times vary by a third between
 * two runs, most of these counts by a few percent, so they tell better whether a commit made the app slower.
 */
export async function countCalls(page, act) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Profiler.enable');
  await devTools.send('Profiler.startPreciseCoverage', { callCount: true });
  await page.evaluate(watchPage);
  await act();
  await page.evaluate(() => globalThis.pageAtRest);
  const { result: scripts } = await devTools.send('Profiler.takePreciseCoverage');
  await devTools.detach();
  return scripts.flatMap(({ functions }) => functions).reduce((total, { ranges: [whole] }) => total + whole.count, 0);
}
