import { NavigationContext } from '@react-navigation/native';
import { useContext, useMemo, useRef, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { IsPageInView } from '../design-system/tabs/IsPageInView';
import { hasFocus } from './followFocus';
import { renderInTurn } from './renderInTurn';
import { renderTogether } from './renderTogether';
import { throttle } from './throttle';
import { useIsomorphicEffect } from './useIsomorphicEffect';

type Source<Data, Value> = {
  /** The channel's name up to the subject. */
  prefix: string;
  read: (data: Data) => Value;
  /** Keeps the last value when the channel is lost, for sums that would be wrong without it. */
  isKeptWhenLost?: boolean;
};

/** Callers build a new list on each render, so lists are compared as text. Subjects contain no spaces. */
const toKey = (subjects: readonly string[]) => subjects.join(' ');
const fromKey = (key: string) => new Set(key ? key.split(' ') : []);

/**
 * ms. A page next to the one in view needs current values only when it is swiped into view: it subscribes after the
 * page in view, and renders rarely.
 */
const OUT_OF_VIEW = { delay: 1000, interval: 3000 };

/**
 * The latest value of each subject's public channel, while the screen has focus. Subjects without a value yet, or whose
 * channel is lost, are missing. The first complete set shows at once, whatever the interval; values of channels that
 * others have subscribed to are there from the first render.
 */
export function useLiveData<Data, Value>(
  { prefix, read, isKeptWhenLost }: Source<Data, Value>,
  subjects: readonly string[],
  updateIntervalMs = 0,
): Record<string, Value> {
  const isInView = useContext(IsPageInView);
  const intervalMs = updateIntervalMs || (isInView ? 0 : OUT_OF_VIEW.interval);
  const client = useZolvantClient();
  const key = toKey(subjects);
  const navigation = useContext(NavigationContext);
  const [published, setPublished] = useState(() => {
    // On a screen that is rendered ahead, they would be out of date once it shows
    const isCurrent = isInView && (!navigation || hasFocus(navigation));
    const values = isCurrent
      ? subjects.flatMap((subject): [string, Value][] => {
          const data = client.latest<Data>(prefix + subject);
          return data ? [[subject, read(data)]] : [];
        })
      : [];
    return { client, values: new Map(values) };
  });
  const held = useRef(published);
  const shown = useRef(published.values);

  useIsomorphicEffect(() => {
    const wanted = fromKey(key);
    // Another client may belong to another network
    const known = held.current.client === client ? [...held.current.values] : [];
    const values = new Map(known.filter(([subject]) => wanted.has(subject)));
    held.current = { client, values };
    // Drop what is no longer subscribed: it would be out of date when it is wanted again
    for (const subject of shown.current.keys()) {
      if (!wanted.has(subject)) shown.current.delete(subject);
    }

    const silent = new Set(wanted);
    const show = () => {
      shown.current = new Map(values);
      setPublished({ client, values: shown.current });
    };
    const render = renderInTurn(show);
    const publish = intervalMs ? throttle(render, intervalMs) : renderTogether(render);
    const listener = ({ channel, data }: { channel: string; data?: Data | null }) => {
      if (!data) return;
      const subject = channel.slice(prefix.length);
      const value = read(data);
      const isFirst = silent.delete(subject);
      const isNew = (isFirst ? shown.current : values).get(subject) !== value;
      values.set(subject, value);
      if (isNew) publish();
      if (isFirst && !silent.size) publish.flush();
    };

    const subscribe = () => {
      for (const subject of wanted) {
        const onLost = () => {
          // An old price must not pass for a live one. `shown` decides: a blur may have cancelled an earlier update
          values.delete(subject);
          silent.add(subject);
          if (shown.current.has(subject)) publish();
        };
        client.subscribe<Data>(prefix + subject, listener, isKeptWhenLost ? {} : { onLost });
      }
    };
    const timer = isInView ? undefined : setTimeout(subscribe, OUT_OF_VIEW.delay);
    if (isInView) subscribe();
    return () => {
      clearTimeout(timer);
      for (const subject of wanted) client.unsubscribe<Data>(prefix + subject, listener);
      publish.cancel();
      render.cancel();
    };
  }, [client, key, prefix, read, isKeptWhenLost, intervalMs, isInView]);

  return useMemo(() => {
    const values = published.client === client ? [...published.values] : [];
    const wanted = fromKey(key);
    return Object.fromEntries(values.filter(([subject]) => wanted.has(subject)));
  }, [published, client, key]);
}
