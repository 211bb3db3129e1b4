import type { InitialState } from '@react-navigation/native';

/** Outlives a restart of this tab. */
const RESTART_KEY = 'zolvant.restart';

/** While the servers are updated one by one, a restart may get the old page again, and must not cause the next one. */
const SHORTEST_INTERVAL_MS = 60_000;

const LONGEST_WAIT_MS = 5_000;

type Restart = { at: number; screens?: InitialState };

const readRestart = (): Restart => JSON.parse(sessionStorage.getItem(RESTART_KEY) ?? '{"at":0}');

const scriptsOf = ({ body }: Document) =>
  Array.from(body.querySelectorAll('script[src*="/_expo/"]'), (script) => script.getAttribute('src') ?? '');

/** Some servers answer with a page instead of a missing file. */
async function isScript(address: string): Promise<boolean> {
  const { ok, headers } = await fetch(address, { method: 'HEAD', signal: AbortSignal.timeout(LONGEST_WAIT_MS) });
  return ok && /javascript/.test(headers.get('content-type') ?? '');
}

/** Whether the server has a newer build than the open page, whose other code is then gone, and a restart gets it. */
export async function isPageReplaced(): Promise<boolean> {
  try {
    if (Math.abs(Date.now() - readRestart().at) < SHORTEST_INTERVAL_MS) return false;
    // Past the same caches as a reload
    const answer = await fetch(location.pathname, {
      cache: 'no-cache',
      signal: AbortSignal.timeout(LONGEST_WAIT_MS),
    });
    const next = scriptsOf(new DOMParser().parseFromString(await answer.text(), 'text/html'));
    const isNew = answer.ok && next.length > 0 && String(next) !== String(scriptsOf(document));
    // The server may not have received the whole build yet
    return isNew && (await Promise.all(next.map(isScript))).every(Boolean);
  } catch {
    return false;
  }
}

/** Keeps the open screens for the restart that follows. */
export function keepScreens(screens: InitialState | undefined): void {
  sessionStorage.setItem(RESTART_KEY, JSON.stringify({ at: Date.now(), screens }));
}

/** The screens that were open before a restart for a new build. Undefined after any other start. */
export function takeScreens(): InitialState | undefined {
  try {
    const { at, screens } = readRestart();
    if (screens) sessionStorage.setItem(RESTART_KEY, JSON.stringify({ at }));
    return screens;
  } catch {
    return undefined;
  }
}
