/** The rights of a session by area: "read", "read_write" or "none". */
export type ScopeRights = Record<string, string | undefined>;

export const initialScope: ScopeRights = {
  account: 'none',
  block_trade: 'none',
  trade: 'none',
  wallet: 'none',
  custody: 'none',
};

/** Parses a session's scope, such as "account:read session:a1b2c3". A word without a colon has no value. */
export function parseScopesStringToObject(scope = ''): ScopeRights {
  const rights = scope.split(' ').map((word) => {
    const [name = '', value] = word.split(':');
    return [name, value];
  });
  return { ...initialScope, ...(scope ? Object.fromEntries(rights) : undefined) };
}
