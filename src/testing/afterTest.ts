const ends: (() => unknown)[] = [];

/** Runs after the present test, however it went; what was given last comes first. */
export function afterTest(end: () => unknown): void {
  ends.push(end);
}

afterEach(async () => {
  for (let end = ends.pop(); end; end = ends.pop()) await end();
});
