/** The exchange still wants a second factor, so it has done nothing. */
export class UnconfirmedError extends Error {
  constructor() {
    super('not confirmed');
  }
}
