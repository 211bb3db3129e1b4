/*
 * With the clock fixed at 0, the expected text is the epoch itself.
 */
import { getDeviceInfo } from './getDeviceInfo';

test('the time of the installation is given in UTC', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(0);
  const { firstInstallTime } = await getDeviceInfo();
  expect(firstInstallTime).toBe('1970-01-01 00:00:00');
});
