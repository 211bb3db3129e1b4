import { addEventListener, getLinkingURL } from 'expo-linking';
import { useSyncExternalStore } from 'react';
import { forgetLaunchLink } from './forgetLaunchLink';

/** What somebody outside asks of the app. Nothing but the query of the address counts. */
export type IncomingLink = { url: string; action: string; code: string | null };

let waiting: readonly IncomingLink[] = [];
let isListening = false;
const readers = new Set<() => void>();

/** The links that opened or reached the app and that nobody has followed yet, the oldest first. */
export const waitingLinks = () => waiting;

export const useWaitingLinks = () => useSyncExternalStore(subscribe, waitingLinks);

/** For whoever follows a link, before anything is done: it waits no more, not even after a reload of the app. */
export function takeLink(link: IncomingLink): void {
  if (getLinkingURL() === link.url) forgetLaunchLink();
  setWaiting(waiting.filter((other) => other !== link));
}

/** For whoever took a link and then could not do anything. It waits again. */
export const returnLink = (link: IncomingLink) => setWaiting([link, ...waiting]);

function receive(url: string | null): void {
  // A link that is opened again before anybody followed it is still the same wish
  if (!url || waiting.some((link) => link.url === url)) return;
  const link = readLink(url);
  if (link) setWaiting([...waiting, link]);
}

function readLink(url: string): IncomingLink | undefined {
  try {
    // A plus belongs to the code: only forms write a blank so
    const { searchParams } = new URL(url.replaceAll('+', '%2B'));
    const action = searchParams.get('action');
    return action ? { url, action, code: searchParams.get('code') || null } : undefined;
  } catch {
    return undefined;
  }
}

function setWaiting(links: readonly IncomingLink[]): void {
  waiting = links;
  for (const notify of readers) notify();
}

function subscribe(reader: () => void): () => void {
  readers.add(reader);
  // For good, since links also arrive while no screen follows them
  if (!isListening) {
    isListening = true;
    addEventListener('url', ({ url }) => receive(url));
    receive(getLinkingURL());
  }
  return () => readers.delete(reader);
}
