const ends: (() => unknown)[] = [];

/** Runs a clean-up after the current test, even if it fails. The last one added runs first. */
export function afterTest(end: () => unknown): void {
  ends.push(end);
}

afterEach(async () => {
  for (let end = ends.pop(); end; end = ends.pop()) await end();
});
