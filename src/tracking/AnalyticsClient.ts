/*
 * Turns each call into one POST that is sent at once, stamped with the project token, the current
 * profile id and the time. Nothing is queued: calls made before start has set the address are
 * dropped. The profile id is the state the calls share, so identify and reset decide to whom later
 * entries belong.
 */
import { randomUUID } from '../platform/random/random';

export type AnalyticsProperties = Record<string, unknown>;

type Entry =
  | { kind: 'identify'; previousProfileId: string }
  | { kind: 'profile'; properties: AnalyticsProperties }
  | { kind: 'group'; group: string; id: string }
  | { kind: 'event'; name: string; properties: AnalyticsProperties };

/** Sends entries to an analytics service, one per request. It collects nothing by itself. */
export class AnalyticsClient {
  private readonly projectToken: string;
  private serverAddress = '';
  // Groups the entries of one run until a profile is identified
  private profileId = randomUUID();

  constructor(projectToken: string) {
    this.projectToken = projectToken;
  }

  start(serverAddress: string): void {
    this.serverAddress = serverAddress;
  }

  identify(profileId: string): void {
    // Identifying the current profile again sends no second entry.
    if (profileId === this.profileId) return;
    // Read before the field is overwritten, since post takes the new id from the field. The
    // request then names both ids, the old one as previousProfileId.
    const previousProfileId = this.profileId;
    this.profileId = profileId;
    this.post({ kind: 'identify', previousProfileId });
  }

  reset(): void {
    // Sends no request. Later entries simply carry a new random id, unlinked to the last user.
    this.profileId = randomUUID();
  }

  setProfileProperties(properties: AnalyticsProperties): void {
    this.post({ kind: 'profile', properties });
  }

  setGroup(group: string, id: string): void {
    this.post({ kind: 'group', group, id });
  }

  track(name: string, properties: AnalyticsProperties = {}): void {
    this.post({ kind: 'event', name, properties });
  }

  private post(entry: Entry): void {
    // The methods may be called before start. A profile id set by then is kept, though its entry
    // is not sent.
    if (!this.serverAddress) return;
    const { projectToken: token, profileId } = this;
    fetch(this.serverAddress, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ token, profileId, time: Date.now(), ...entry }),
    }).catch(() => {
      // The app works without analytics
    });
  }
}
