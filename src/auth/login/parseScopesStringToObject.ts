/** What a session may do, as the exchange writes it: "read", "read_write" or "none" by area. */
export type ScopeRights = Record<string, string | undefined>;

export const initialScope: ScopeRights = {
  account: 'none',
  block_trade: 'none',
  trade: 'none',
  wallet: 'none',
  custody: 'none',
};

/** Takes the scope text of a session, such as "account:read session:a1b2c3". A word without a colon has no value. */
export function parseScopesStringToObject(scope = ''): ScopeRights {
  const rights = scope.split(' ').map((word) => {
    const [name = '', value] = word.split(':');
    return [name, value];
  });
  return { ...initialScope, ...(scope ? Object.fromEntries(rights) : undefined) };
}
