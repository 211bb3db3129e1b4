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
  /** Connections bound to this session. They are closed when it ends. */
  connections: Set<Connection>;
};

type AccessToken = { session: Session; expiresAt: number };

const newToken = () => randomBytes(24).toString('base64url');
const invalidToken = () => new ExchangeError(13009, 'unauthorized', { reason: 'invalid_token' });
const sessionNotFound = () => new ExchangeError(13009, 'unauthorized', { reason: 'session_not_found' });

/** Login sessions and their tokens, with lifetimes and scopes. */
export class Sessions {
  private readonly clock: Clock;
  private readonly accessTokens = new Map<string, AccessToken>();
  private readonly refreshTokens = new Map<string, Session>();

  constructor(clock: Clock) {
    this.clock = clock;
  }

  /** `requested` is the scope from the login: "session:" names the session, "expires:" sets its lifetime in seconds. */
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

  /** Exchanges a refresh token, which works only once, for new tokens. */
  refresh(refreshToken: string): TokenSetRecord {
    const session = this.ofRefreshToken(refreshToken);
    this.refreshTokens.delete(refreshToken);
    return this.grant(session);
  }

  /** Starts a second session with the same scope, for another account or under another name. */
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

  /** The session of a valid access token. Throws with a reason that the app evaluates. */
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

  /** Ends sessions of an account. Their connections close with `reason`, once the current request is answered. */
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
