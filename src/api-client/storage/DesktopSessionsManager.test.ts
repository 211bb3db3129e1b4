/*
 * Walks one manager through logins, an empty tab, expiry and logout. Clearing `sessionStorage`
 * while `localStorage` stays stands for a tab that has no session of its own yet.
 */
import { DesktopSessionsManager } from './DesktopSessionsManager.ts';

const tokens = (refresh_token: string, more = {}) => ({
  access_token: 'a',
  refresh_token,
  expires_in: 9,
  scope: '',
  ...more,
});

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});

test('tabs share the stored sessions, but each has its own current one', async () => {
  const manager = new DesktopSessionsManager();
  // The part before the dot is 1, a time long past, so this session is both the oldest and
  // expired.
  await manager.setSessionData('old', tokens('1.x', { creationTimestamp: 1, sid: 'id1' }));
  await manager.setSessionData('new', tokens(`${Date.now() + 60_000}.x`));
  // An impersonated session goes to the tab's store only, so it is current and yet missing among
  // the shared ones.
  await manager.setSessionData('other', tokens('1.y', { scope: 'impersonated' }));
  expect((await manager.getCurrentSessionData())?.[0]).toBe('other');
  expect(manager.getSessionData('other')).toBeNull();
  await manager.removeSessionData('none');
  expect((await manager.getCurrentSessionData())?.[0]).toBe('other');

  sessionStorage.clear();
  expect(await manager.getCurrentSessionData()).toBeNull();
  expect((await manager.getLatestSessionData())?.[0]).toBe('new');
  // 'new' has no `sid` and adds nothing, so 'id1' comes from 'old' and 'id2' from this list.
  localStorage.setItem('zolvantBackendSessions', '["id2"]');
  expect(await manager.getSessionIdsToInvalidate()).toEqual(['id1', 'id2']);

  await manager.removeExpiredSessionsData();
  expect(manager.getSessionData('old')).toBeNull();
  expect(manager.getSessionData('new')).not.toBeNull();
  await manager.removeSessionsData();
  expect(await manager.getLatestSessionData()).toBeNull();
});
