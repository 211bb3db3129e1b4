/*
 * Keeps two lists up to date, the history of announcements and the user's unread news, and offers
 * them merged through a context. Both are reloaded when the client connects, and the
 * `announcements` channel then changes them in place. A new announcement goes to the news of a
 * logged-in user, but straight to the history for a visitor. Marking one as read takes it out of
 * the news once the exchange has accepted that.
 */
import { type PropsWithChildren, useCallback, useEffect, useMemo } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { AnnouncementRecord } from '../api-client/types/records';
import { logFailure, useLoaded } from '../live/useLoaded';
import { useAppSelector } from '../store/hooks';
import { isLoggedInSelector } from '../store/selectors/userSelectors';
import { AnnouncementsContext } from './announcements/AnnouncementsContext';
import { loadHistory } from './announcements/loadHistory';

type News = { unread: AnnouncementRecord[]; toConfirm: AnnouncementRecord[] };
type ChannelData = AnnouncementRecord & { action: string; unread?: boolean };

/**
 * One shared array, as a new `[]` in each render would count as a change of `history` and defeat
 * the `useMemo` below.
 */
const NONE: AnnouncementRecord[] = [];
const NO_NEWS: News = { unread: NONE, toConfirm: NONE };

const without = (id: number, announcements: readonly AnnouncementRecord[] = NONE) =>
  announcements.filter((one) => one.id !== id);

/**
 * Accepts undefined, the state before the first load, and then returns two empty lists.
 */
const newsWithout = (id: number, { unread, toConfirm }: News = NO_NEWS): News => ({
  unread: without(id, unread),
  toConfirm: without(id, toConfirm),
});

/** Provides the exchange's announcements, and which of them the user hasn't read. */
export function AnnouncementsProvider({
  zolvantClientConnected,
  children,
}: PropsWithChildren<{ zolvantClientConnected: boolean }>) {
  const client = useZolvantClient();
  const isLoggedIn = useAppSelector(isLoggedInSelector);

  const {
    value: history = NONE,
    status,
    reload: reloadHistory,
    change: changeHistory,
  } = useLoaded(loadHistory, [], { failure: 'The announcements were not loaded' });
  const {
    value: { unread, toConfirm } = NO_NEWS,
    reload: reloadNews,
    change: changeNews,
  } = useLoaded<News>(
    async (client) => {
      const unread = await client.getNewAnnouncements();
      return { unread, toConfirm: unread.filter(({ important, confirmation }) => important || confirmation) };
    },
    [],
    { failure: 'The unread announcements were not loaded', isPrivate: true },
  );

  // Runs again when the connection returns, to fetch what the channel may have missed in the
  // meantime.
  useEffect(() => {
    if (zolvantClientConnected) void reloadHistory();
  }, [zolvantClientConnected, reloadHistory]);
  useEffect(() => {
    if (zolvantClientConnected) void reloadNews();
  }, [zolvantClientConnected, reloadNews]);

  // Nothing is added to the history before it has loaded, or the new announcements would look like all there are
  useEffect(() => {
    if (!zolvantClientConnected) return;
    // The returned value of `subscribe` serves as the cleanup of the effect. `action` and `unread`
    // belong to the channel message and are taken off, so that only the announcement itself is
    // stored.
    return client.subscribe<ChannelData>('announcements', ({ data: { action, unread: _, ...announcement } }) => {
      const { id } = announcement;
      if (action === 'deleted') {
        changeHistory((before) => before && without(id, before));
        changeNews((before) => newsWithout(id, before));
      }
      if (action !== 'new') return;
      // Visitors can't mark announcements as read
      if (!isLoggedIn) return changeHistory((before) => before && [announcement, ...without(id, before)]);
      // The id is removed before the announcement is put in front, so one that arrives twice is
      // still listed once.
      changeNews((before) => {
        const { unread, toConfirm } = newsWithout(id, before);
        return { unread: [announcement, ...unread], toConfirm: [announcement, ...toConfirm] };
      });
    });
  }, [client, zolvantClientConnected, isLoggedIn, changeHistory, changeNews]);

  const setAnnouncementAsRead = useCallback(
    async (id: number) => {
      if (!isLoggedIn) return;
      try {
        await client.setAnnouncementAsRead({ announcement_id: id });
      } catch (error) {
        // Leaves both lists as they are, so the announcement stays unread and the user can try
        // again.
        return logFailure('An announcement was not marked as read', error);
      }
      changeNews((before) => {
        const confirmed = before?.toConfirm.find((one) => one.id === id);
        // Moves the announcement to the front of the history, without a duplicate if it was there
        // already. A history that hasn't loaded stays undefined.
        if (confirmed) changeHistory((known) => known && [confirmed, ...without(id, known)]);
        return newsWithout(id, before);
      });
    },
    [client, isLoggedIn, changeHistory, changeNews],
  );

  const value = useMemo(() => {
    const idsOfUnreadAnnouncements = unread.map(({ id }) => id);
    // The history may contain unread announcements too. With 7 unread and a history of 7, 6 and 5,
    // the result is 7, 6, 5 and not 7, 7, 6, 5.
    const isRead = ({ id }: AnnouncementRecord) => !idsOfUnreadAnnouncements.includes(id);
    return {
      announcements: [...unread, ...history.filter(isRead)],
      status,
      announcementsToConfirm: toConfirm,
      idsOfUnreadAnnouncements,
      unreadAnnouncementsNum: unread.length,
      setAnnouncementAsRead,
    };
  }, [history, status, unread, toConfirm, setAnnouncementAsRead]);

  return <AnnouncementsContext value={value}>{children}</AnnouncementsContext>;
}
