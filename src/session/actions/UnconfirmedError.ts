/** The exchange still asks for a second factor, so it has not carried out the request. */
export class UnconfirmedError extends Error {
  constructor() {
    super('not confirmed');
  }
}
