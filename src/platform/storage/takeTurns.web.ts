/** Longer than a request may take. A tab that the browser has put to sleep may never end its turn. */
const LONGEST_WAIT_MS = 20_000;

/** Runs a step while no other tab runs one of the same name. */
export async function takeTurns(name: string, step: () => Promise<unknown>): Promise<void> {
  let hasStarted = false;
  const start = () => {
    hasStarted = true;
    return step();
  };
  try {
    await navigator.locks.request(name, { signal: AbortSignal.timeout(LONGEST_WAIT_MS) }, start);
  } catch (error) {
    // Nobody else's turn ended in time, or the page has no locks because its connection is insecure
    if (hasStarted) throw error;
    await step();
  }
}
