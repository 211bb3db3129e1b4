/** The exchange asked for a second factor once more, so it has done nothing. */
export class UnconfirmedError extends Error {
  constructor() {
    super('not confirmed');
  }
}
