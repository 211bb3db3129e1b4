import { addEventListener, getLinkingURL } from 'expo-linking';
import { useSyncExternalStore } from 'react';
import { forgetLaunchLink } from './forgetLaunchLink';

/** A task that a link opens the app for. Only the query of its address counts. */
export type IncomingLink = { url: string; action: string; code: string | null };

let waiting: readonly IncomingLink[] = [];
let isListening = false;
const readers = new Set<() => void>();

/** Links that reached the app and haven't been followed yet, the oldest first. */
export const waitingLinks = () => waiting;

export const useWaitingLinks = () => useSyncExternalStore(subscribe, waitingLinks);

/** Call this before following a link: it is then no longer waiting, not even after a reload of the app. */
export function takeLink(link: IncomingLink): void {
  if (getLinkingURL() === link.url) forgetLaunchLink();
  setWaiting(waiting.filter((other) => other !== link));
}

/** Puts a link back that was taken but couldn't be followed. */
export const returnLink = (link: IncomingLink) => setWaiting([link, ...waiting]);

function receive(url: string | null): void {
  // Ignores a link that is opened again before it was followed
  if (!url || waiting.some((link) => link.url === url)) return;
  const link = readLink(url);
  if (link) setWaiting([...waiting, link]);
}

function readLink(url: string): IncomingLink | undefined {
  try {
    // A plus is part of the code: only forms encode blanks that way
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
  // Never removed, since links also arrive while no screen handles them
  if (!isListening) {
    isListening = true;
    addEventListener('url', ({ url }) => receive(url));
    receive(getLinkingURL());
  }
  return () => readers.delete(reader);
}
