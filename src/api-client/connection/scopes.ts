/**
 * Turns the scope text of a session into a record of rights: areas get a read and a write flag,
 * while mainaccount and impersonated only tell whether the name occurs.
 */
type Rights = { read: boolean; write: boolean };

export type ScopeRecord = {
  account: Rights;
  block_trade: Rights;
  trade: Rights;
  wallet: Rights;
  block_rfq: Rights;
  mainaccount: boolean;
  impersonated: boolean;
};

/** Parses the scope of a session, such as "account:read_write trade:read mainaccount". */
export function parseScope(scope: string): ScopeRecord {
  const values = new Map<string, string | undefined>();
  for (const token of scope.split(' ')) {
    const [name = '', value] = token.split(':');
    // A repeated name keeps its last value, so account:read followed by account:read_write gives
    // both rights.
    values.set(name, value);
  }
  // Looks for parts of the value, so read_write grants both rights; a missing area, or one with
  // the value none, grants neither.
  const rights = (area: string): Rights => ({
    read: values.get(area)?.includes('read') ?? false,
    write: values.get(area)?.includes('write') ?? false,
  });
  return {
    account: rights('account'),
    block_trade: rights('block_trade'),
    trade: rights('trade'),
    wallet: rights('wallet'),
    block_rfq: rights('block_rfq'),
    mainaccount: values.has('mainaccount'),
    impersonated: values.has('impersonated'),
  };
}
