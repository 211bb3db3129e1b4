/** Groups price indexes such as btc_usd: those in dollars by base currency, all others by quote currency. */
export function indicesHelper(indexNames: readonly string[]): Record<string, string[]> {
  const groups: Record<string, string[]> = {};
  for (const name of new Set(indexNames)) {
    const [base = '', quote = 'usd'] = name.split('_');
    const currency = (quote === 'usd' ? base : quote).toUpperCase();
    groups[currency] ??= [];
    groups[currency].push(name);
  }
  return groups;
}
