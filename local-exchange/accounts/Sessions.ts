import { randomBytes } from 'node:crypto';
import { parseScope } from '../../src/api-client/connection/scopes.ts';
import type { TokenSetRecord } from '../../src/api-client/types/tokens.ts';
import type { Clock } from '../Clock.ts';
import type { Connection } from '../Connection.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { Account } from './Account.ts';

const DEFAULT_LIFETIME_S = 900;

export type ScopeArea = 'account' | 'trade' | 'wallet' | 'block_trade' | 'block_rfq';

type Session = {
  name: string;
  account: Account;
  scope: string;
  lifetimeS: number;
  hasEnded: boolean;
  /** Connections that were bound to it; they close when it ends. */
  connections: Set<Connection>;
};

type AccessToken = { session: Session; expiresAt: number };

const newToken = () => randomBytes(24).toString('base64url');
const invalidToken = () => new ExchangeError(13009, 'unauthorized', { reason: 'invalid_token' });
const sessionNotFound = () => new ExchangeError(13009, 'unauthorized', { reason: 'session_not_found' });

/** Who is logged in: tokens, how long they hold and what they allow. */
export class Sessions {
  private readonly clock: Clock;
  private readonly accessTokens = new Map<string, AccessToken>();
  private readonly refreshTokens = new Map<string, Session>();

  constructor(clock: Clock) {
    this.clock = clock;
  }

  /** `requested` is the scope text of the login: "session:" names the session, "expires:" asks for a lifetime. */
  start(account: Account, rights: string, requested = ''): TokenSetRecord {
    const name = /(?:^| )session:(\S+)/.exec(requested)?.[1] ?? newToken();
    const expires = Number(/(?:^| )expires:(\d+)/.exec(requested)?.[1] ?? 0);
    const scope = `${rights} session:${name}${expires ? ` expires:${expires}` : ''}`;
    return this.grant({
      name,
      account,
      scope,
      lifetimeS: expires || DEFAULT_LIFETIME_S,
      hasEnded: false,
      connections: new Set(),
    });
  }

  /** A refresh token works once. */
  refresh(refreshToken: string): TokenSetRecord {
    const session = this.ofRefreshToken(refreshToken);
    this.refreshTokens.delete(refreshToken);
    return this.grant(session);
  }

  /** A second session with the rights of the first, for another account or under another name. */
  branch(refreshToken: string, changes: { account?: Account; name?: string }): TokenSetRecord {
    const session = this.ofRefreshToken(refreshToken);
    const name = changes.name ?? session.name;
    const scope = session.scope.replace(`session:${session.name}`, `session:${name}`);
    return this.grant({ ...session, ...changes, name, scope, connections: new Set() });
  }

  ofRefreshToken(refreshToken: string): Session {
    const session = this.refreshTokens.get(refreshToken);
    if (!session) throw invalidToken();
    if (session.hasEnded) throw sessionNotFound();
    return session;
  }

  /** The session of a token that still holds; fails with a reason that the app reads. */
  ofAccessToken(accessToken: string | undefined): Session {
    const token = accessToken === undefined ? undefined : this.accessTokens.get(accessToken);
    if (!token) throw invalidToken();
    if (token.session.hasEnded) throw sessionNotFound();
    if (token.expiresAt <= this.clock.now()) throw invalidToken();
    return token.session;
  }

  bind(connection: Connection, accessToken: string) {
    this.ofAccessToken(accessToken).connections.add(connection);
    connection.accessToken = accessToken;
  }

  requireScope(accessToken: string | undefined, area: ScopeArea, right: 'read' | 'write') {
    if (parseScope(this.ofAccessToken(accessToken).scope)[area][right]) return;
    const scope = `${area}:${right === 'read' ? 'read' : 'read_write'}`;
    throw new ExchangeError(13021, 'forbidden', { reason: `required scope ${scope}` });
  }

  /** Ends sessions of an account, by name or all of them. Their connections close with the reason, after the present answer. */
  end(account: Account, names: string[] | 'all', reason: string) {
    const sessions = new Set([...this.refreshTokens.values()].filter((session) => session.account === account));
    for (const session of sessions) {
      if (names !== 'all' && !names.includes(session.name)) continue;
      session.hasEnded = true;
      const connections = [...session.connections];
      setImmediate(() => {
        for (const connection of connections) connection.close(reason);
      });
    }
  }

  private grant(session: Session): TokenSetRecord {
    const tokens = { access_token: newToken(), refresh_token: newToken() };
    this.accessTokens.set(tokens.access_token, { session, expiresAt: this.clock.now() + session.lifetimeS * 1000 });
    this.refreshTokens.set(tokens.refresh_token, session);
    return {
      ...tokens,
      token_type: 'bearer',
      expires_in: session.lifetimeS,
      scope: session.scope,
      enabled_features: [],
    };
  }
}
