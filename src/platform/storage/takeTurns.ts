/** Only browsers run the app several times on the same stores. */
export async function takeTurns(_name: string, step: () => Promise<unknown>): Promise<void> {
  await step();
}
