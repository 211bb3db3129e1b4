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
  /** What a channel's name consists of before the subject. */
  prefix: string;
  read: (data: Data) => Value;
  /** A subject that the exchange doesn't report for now keeps its last value: sums would be wrong without it. */
  isKeptWhenLost?: boolean;
};

/** Screens seldom keep the same list, so it is compared as a text. Subjects have no blanks. */
const toKey = (subjects: readonly string[]) => subjects.join(' ');
const fromKey = (key: string) => new Set(key ? key.split(' ') : []);

/**
 * ms. A page beside the one in view has to be right only when a swipe brings it in: it starts once the other is there,
 * and seldom renders.
 */
const OUT_OF_VIEW = { delay: 1000, interval: 3000 };

/**
 * The latest value of each subject's public channel, while the screen has the focus. Subjects that haven't reported,
 * or that the exchange doesn't report for now, are missing. The first complete set shows at once, whatever the
 * interval; what others follow already is there from the first render on.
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
    // On a screen that is prepared for later, they would be old by then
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
    // another client may speak for another network
    const known = held.current.client === client ? [...held.current.values] : [];
    const values = new Map(known.filter(([subject]) => wanted.has(subject)));
    held.current = { client, values };
    // What is no longer followed is old by the time it is wanted again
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
          // An old price must not pass for a live one. The screen may have lost the focus since an earlier loss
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
