/*
 * Tests announcements at three levels: the paging of `loadHistory` by itself, the provider with
 * its hooks in a test app, and the sheet with its delayed buttons. The first two take their data
 * from `announcement`, whose id also sets its age in days, so a list of ids shows both content and
 * order. `start` mounts the provider as a visitor; tests that need unread announcements log in
 * afterwards. Failures are provoked on purpose, with the console silenced meanwhile.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import type { AnnouncementRecord } from '../../api-client/types/records';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { createTestApp } from '../../testing/createTestApp';
import { AnnouncementsProvider } from '../AnnouncementsProvider';
import { AnnouncementBottomSheet } from './AnnouncementBottomSheet';
import { loadHistory } from './loadHistory';
import { useAnnouncements, useImportantAnnouncements } from './useAnnouncements';

const DAY = 24 * 3600 * 1000;
const now = Date.now();

/**
 * The higher the id, the older: 0 is published now, 30 thirty days ago. `more` comes last and can
 * replace each field.
 */
const announcement = (id: number, more: Partial<AnnouncementRecord> = {}): AnnouncementRecord => ({
  id,
  title: `Announcement ${id}`,
  body: '',
  publication_timestamp: now - id * DAY,
  ...more,
});

const idsOf = (announcements: readonly AnnouncementRecord[]) => announcements.map(({ id }) => id);

/** Returns pages of six like the exchange: backwards in time, from a given second on. */
function exchangeOf(all: AnnouncementRecord[], failsAtPage = Number.POSITIVE_INFINITY) {
  // Counts across all calls, so only one request fails and a later attempt gets answers again.
  let pages = 0;
  return {
    getAnnouncements: async ({ start_timestamp = now }: { start_timestamp?: number } = {}) => {
      if (++pages === failsAtPage) throw new Error('No answer');
      // Turns an endless loop in the paging into a failed test.
      if (pages > 100) throw new Error('It never ends');
      // The extra 1000 ms include the whole second of `start_timestamp`, so a page repeats the
      // announcement that ended the previous one. Expects `all` from new to old.
      return all.filter((one) => one.publication_timestamp < start_timestamp + 1000).slice(0, 6);
    },
  };
}

/**
 * Ids 0, 10, 20 and so on up to 390, which reaches back further than six months.
 */
const many = Array.from({ length: 40 }, (_, index) => announcement(index * 10));
// Days 0 to 180 are always within six months
const recent = idsOf(many).filter((id) => id <= 180);

describe('the history', () => {
  const show = jest.fn();

  test('loads six months, page by page', async () => {
    // Takes four requests: 0 to 50, 50 to 100, 100 to 150 and 150 to 200. The repeated ones count
    // once, and 190 and 200 are loaded but filtered out as too old.
    expect(idsOf(await loadHistory(exchangeOf(many), [], show))).toEqual(recent);
  });

  test('ends even if a whole page was published within one second', async () => {
    const together = Array.from({ length: 8 }, (_, id) => announcement(id, { publication_timestamp: now - DAY }));
    // The second request returns the same six. As it adds nothing new, the loop ends, and 6 and 7
    // are never reached.
    expect(idsOf(await loadHistory(exchangeOf(together), [], show))).toEqual([0, 1, 2, 3, 4, 5]);
  });

  test('keeps the known announcements below those that came before a failure', async () => {
    // The first page brings 0 to 50, the second fails. Of the known ones, 20 is there already and
    // is not repeated, while 70 is added at the end.
    await expect(loadHistory(exchangeOf(many, 2), [announcement(20), announcement(70)], show)).rejects.toThrow();
    expect(idsOf(show.mock.lastCall[0])).toEqual([0, 10, 20, 30, 40, 50, 70]);
  });
});

/**
 * Announcement 1 is in both the public and the private answer, which shows that the lists are
 * merged without duplicates. `answers` replaces single endpoints.
 */
function start(answers: object = {}) {
  const app = createTestApp({
    'public/get_announcements': [announcement(1, { important: true }), announcement(2)],
    'private/get_new_announcements': [announcement(1, { important: true }), announcement(3)],
    'private/set_announcement_as_read': 'ok',
    ...answers,
  });
  // Both hooks run in one component, so their values come from the same render.
  const { result } = renderHook(() => ({ ...useAnnouncements(), ...useImportantAnnouncements() }), {
    wrapper: ({ children }) => (
      <app.wrapper>
        <AnnouncementsProvider zolvantClientConnected>{children}</AnnouncementsProvider>
      </app.wrapper>
    ),
  });
  // Reads `result.current` on each call; values taken out once would stay those of an old render.
  const shown = () => {
    const { announcements, announcementsToConfirm, idsOfUnreadAnnouncements, importantAnnouncements } = result.current;
    return {
      all: idsOf(announcements),
      unread: idsOfUnreadAnnouncements,
      toConfirm: idsOf(announcementsToConfirm),
      important: idsOf(importantAnnouncements),
    };
  };
  return { app, result, shown };
}

test('unread announcements come first, follow the exchange and disappear with the user', async () => {
  const { app, result, shown } = start();
  await waitFor(() => expect(shown().all).toEqual([1, 2]));
  expect(shown().unread).toEqual([]);

  await app.logIn();
  // The unread 1 and 3 come before 2, which only the public list has. 3 isn't important and so
  // needs no confirmation.
  await waitFor(() => expect(shown()).toEqual({ all: [1, 3, 2], unread: [1, 3], toConfirm: [1], important: [1] }));

  app.notify('announcements', { ...announcement(0), action: 'new', unread: true });
  app.notify('announcements', { ...announcement(3), action: 'deleted' });
  // 0 must be confirmed though it isn't important, because it arrived while the app was running. 3
  // is gone from all lists.
  expect(shown()).toEqual({ all: [0, 1, 2], unread: [0, 1], toConfirm: [0, 1], important: [1] });

  await act(() => result.current.setAnnouncementAsRead(1));
  // Once read, 1 keeps its place in the full list and leaves the other three.
  expect(shown()).toEqual({ all: [0, 1, 2], unread: [0], toConfirm: [0], important: [] });

  app.logOut();
  expect(shown()).toMatchObject({ unread: [], toConfirm: [] });
  // Visitors can't mark announcements as read
  app.notify('announcements', { ...announcement(5, { important: true }), action: 'new' });
  // 5 is important but not unread, so it appears at the top of the list and nowhere else.
  expect(shown()).toMatchObject({ all: [5, 1, 2], unread: [], important: [] });
});

test('a history whose second page fails shows the first one, and completes itself', async () => {
  // The next attempt comes after a pause, which fake timers skip.
  jest.useFakeTimers();
  const error = jest.spyOn(console, 'error').mockImplementation();
  const { shown } = start({ 'public/get_announcements': exchangeOf(many, 2).getAnnouncements });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // After one second there is only the first page, 0 to 50. The later attempt starts over and
  // brings all 19 recent ones.
  expect(shown().all).toEqual(recent.slice(0, 6));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(shown().all).toEqual(recent);
  error.mockRestore();
  jest.useRealTimers();
});

test.each(['new', 'deleted'])(
  'a history that has not loaded is not taken for known when one is reported: %s',
  async (action) => {
    const error = jest.spyOn(console, 'error').mockImplementation();
    const { app, result } = start({ 'public/get_announcements': null });
    await waitFor(() => expect(result.current.status).toBe('failed'));
    app.notify('announcements', { ...announcement(5), action });
    // One reported announcement must not make the failed history look complete.
    expect(result.current.status).toBe('failed');
    error.mockRestore();
  },
);

test('an announcement that the exchange did not mark as read stays unread', async () => {
  const { app, result, shown } = start();
  await app.logIn();
  await waitFor(() => expect(shown().unread).toEqual([1, 3]));
  const error = jest.spyOn(console, 'error').mockImplementation();
  // Replaced only after the unread ones have loaded, so that nothing but the marking fails.
  app.client.setAnnouncementAsRead = () => Promise.reject(new Error('No answer'));
  // Also shows that the promise resolves despite the failure; a rejection would fail the test
  // here.
  await act(() => result.current.setAnnouncementAsRead(1));
  expect(shown().unread).toEqual([1, 3]);
  error.mockRestore();
});

test('hundreds of unread announcements open a few at a time, and a double tap marks only one as read', async () => {
  jest.useFakeTimers();
  const markAsRead = jest.fn();
  const sheetOf = (announcements: AnnouncementRecord[]) => (
    <SheetHost>
      <AnnouncementBottomSheet
        {...{ announcements, isOpen: true, setIsOpen: () => {}, onMarkAsReadPress: markAsRead }}
      />
    </SheetHost>
  );
  const many = Array.from({ length: 300 }, (_, id) => announcement(id));
  const { rerender } = await act(async () => render(sheetOf(many), createTestApp()));
  expect(screen.getAllByTestId(/^mark-as-read/)).toHaveLength(10);
  // Gives the buttons time to accept presses.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  fireEvent.click(screen.getByTestId('mark-as-read-0'));
  // Plays the parent's part and removes 0. The rendered ones are now 1 to 10.
  await act(async () => rerender(sheetOf(many.slice(1))));
  expect(screen.getByTestId('mark-as-read-10')).toBeTruthy();
  // No time has passed since the list changed, as with the second tap of a double tap. The new
  // button ignores it, so only 0 is reported.
  fireEvent.click(screen.getByTestId('mark-as-read-1'));
  expect(markAsRead.mock.calls).toEqual([[0]]);
  jest.useRealTimers();
});
