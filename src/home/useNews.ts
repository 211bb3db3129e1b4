import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useMemo, useRef } from 'react';
import { useConfig } from '../config/ConfigContext';
import { hasFocus } from '../live/followFocus';
import { useLoaded } from '../live/useLoaded';
import { isAppActive } from '../platform/app-state/appState';
import { dayjs } from '../platform/dates/dayjs';
import { isPageAddress } from '../platform/links/links';
import { fetchList } from './fetchList';

export type NewsItem = {
  id: string | number;
  title: string;
  sourceName: string;
  /** Undefined if the feed has no valid web address. */
  url?: string;
  /** Undefined if the feed has no valid date. */
  date?: string | number;
  /** Only for articles of the academy. */
  description?: string;
  creator?: string;
  /** The address of an image. */
  featuredImage?: string;
};

const NONE: NewsItem[] = [];

const readText = (value: unknown) => (typeof value === 'string' ? value : undefined);

function readNewsItem({ id, title, url, date, ...item }: Record<string, unknown>): NewsItem | undefined {
  if (typeof title !== 'string') return undefined;
  const isDate = (typeof date === 'string' || typeof date === 'number') && dayjs(date).isValid();
  return {
    id: typeof id === 'string' || typeof id === 'number' ? id : `${url} ${title}`,
    title,
    sourceName: readText(item.sourceName) ?? '',
    url: isPageAddress(url) ? url : undefined,
    date: isDate ? date : undefined,
    description: readText(item.description),
    creator: readText(item.creator),
    featuredImage: isPageAddress(item.featuredImage) ? item.featuredImage : undefined,
  };
}

/**
 * A list from the exchange's news service, refreshed while its caller is mounted, or with `onlyInView` only while it is
 * visible. `status` belongs to the latest request, `loadStatus` to the list.
 */
export function useNews(limit = 20, refreshMs = 60_000, path = '/v1/news', onlyInView = false) {
  const navigation = useContext(NavigationContext);
  const { newsApi } = useConfig();
  const url = `${newsApi}${path}?limit=${limit}`;
  const {
    value: newsItems = NONE,
    status: loadStatus,
    isLoading,
    error,
    reload,
  } = useLoaded(() => fetchList(url, { limit, read: readNewsItem, idOf: ({ id }) => id }), [url, limit], {
    failure: 'The news were not loaded',
    belongsTo: [path],
  });

  const isUnderWay = useRef(false);
  useEffect(() => {
    isUnderWay.current = isLoading;
  }, [isLoading]);

  useEffect(() => {
    void reload();
    const timer = setInterval(() => {
      const isInView = isAppActive() && (!navigation || hasFocus(navigation));
      if (!isUnderWay.current && (isInView || !onlyInView)) void reload();
    }, refreshMs);
    return () => clearInterval(timer);
  }, [reload, refreshMs, navigation, onlyInView]);

  const status: 'idle' | 'loading' | 'error' = isLoading ? 'loading' : error ? 'error' : 'idle';
  return useMemo(() => ({ status, loadStatus, newsItems }), [status, loadStatus, newsItems]);
}
