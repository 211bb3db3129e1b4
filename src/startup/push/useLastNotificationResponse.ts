/*
 * Holds the last tapped notification in state until navigation is allowed, then opens what it
 * refers to. A tap while blocked just waits, and a second one replaces it.
 */
import { useEffect, useState } from 'react';
import { buildSettings } from '../../config/buildSettings';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { openLink } from '../../platform/links/links';
import { openPush } from '../../platform/push/openPush';
import type { TappedNotification } from '../../platform/push/Push.types';
import { useIsNavigationBlocked } from '../../session/useIsNavigationBlocked';

/**
 * A path needs a slash, and a query or fragment needs a path before it. The range from % to . also
 * covers the comma.
 */
const WEB_LINK = /https?:\/\/[\w.-]+(?::\d+)?(?:\/[\w/.-]*(?:\?[\w&=%-.]*)?(?:#[\w.-]*)?)?/;

/** Opens the link and the instrument of a tapped notification, once the lock and the status screen are gone. */
export function useLastNotificationResponse(): void {
  const navigation = useAppNavigation();
  const isBlocked = useIsNavigationBlocked();
  const [tapped, setTapped] = useState<TappedNotification | null>(null);

  useEffect(() => openPush(buildSettings.pushProjectId)?.onTap(setTapped), []);

  useEffect(() => {
    if (!tapped || isBlocked) return;
    // Cleared first, or the next lock and unlock would open it again.
    setTapped(null);
    const [link] = tapped.body?.match(WEB_LINK) ?? [];
    if (link) void openLink(link);
    const instrumentName = tapped.data?.instrument_name;
    if (typeof instrumentName !== 'string' || !instrumentName) return;
    // Goes back to the existing Home, so instruments don't pile up.
    if (!navigation.isFocused()) navigation.navigate(Screens.Home, undefined, { pop: true });
    navigation.push(Screens.Instrument, { instrumentName });
  }, [tapped, isBlocked, navigation]);
}
