import type { ScopeArea } from '../accounts/Sessions.ts';
import type { Exchange } from '../Exchange.ts';
import type { MethodTable } from './MethodTable.ts';

/** Wraps private methods with checks: the scope for their area and, for sensitive ones, a second factor. */
export function guarded({ sessions, secondFactor }: Exchange, area: ScopeArea, methods: MethodTable): MethodTable {
  const entries = Object.entries(methods).map(([name, method]): [string, MethodTable[string]] => [
    name,
    (params, call) => {
      // `account_settings` reads the settings if it gets no parameters, and changes them otherwise
      const isReading =
        /\/(get|list|simulate)(_|$)/.test(name) ||
        (name === 'private/account_settings' && Object.keys(params).length === 0);
      sessions.requireScope(call.connection.accessToken, area, isReading ? 'read' : 'write');
      const purpose = secondFactor.purposeOf(name);
      return (purpose && secondFactor.demand(call.account, purpose, params)) ?? method(params, call);
    },
  ]);
  return Object.fromEntries(entries);
}
