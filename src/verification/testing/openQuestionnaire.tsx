/*
 * Mounts a screen in a test app as a logged-in user and hands that app back, so a test can go on
 * driving it. Stored answers go in first, then feature toggles, login, rendering and finally the
 * user's record. Each step relies on the one before: the screen must find its toggles and session
 * on its first render, and the record is sent as a notification to a screen that is already
 * mounted.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OPTION_LISTS } from '../../../local-exchange/verification/optionLists';
import type { IndividualFormRecord } from '../../api-client/types/verification';
import type { AppConfig } from '../../config/createConfig';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import type { Answers } from '../../store/testing/createTestStore';
import { createTestApp } from '../../testing/createTestApp';

// The real timer, even if a test uses fake ones
const { setTimeout } = globalThis;

/**
 * Fixed metrics let SafeAreaProvider render its children at once; without them it waits for a
 * native measurement that a test never delivers.
 */
const PHONE = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

type Options = { answers?: Answers; params?: object; featureToggles?: Partial<AppConfig['featureToggles']> };

/** Renders a screen for a user with stored answers. Without `user_info`, the exchange reports none. */
export async function openQuestionnaire(
  content: ReactNode,
  user_info: IndividualFormRecord | undefined,
  { answers, params, featureToggles }: Options = {},
) {
  // `answers` is spread last, so a test can replace either default.
  const app = createTestApp({
    'public/list_exempted_zone_countries': [],
    'public/ui/kyc/get_enums': OPTION_LISTS,
    ...answers,
  });
  // Changes the app's config in place. When `featureToggles` is undefined, Object.assign copies
  // nothing and the defaults stay.
  Object.assign(app.config.featureToggles, featureToggles);
  await app.logIn();
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <SheetHost>
        <NavigationRouteContext value={{ key: 'form', name: 'form', params }}>{content}</NavigationRouteContext>
      </SheetHost>
    </SafeAreaProvider>,
    { wrapper: app.wrapper },
  );
  if (user_info) app.notify('verification.individual', { user_info });
  // Waits for the answers to the screen's requests
  await act(() => new Promise<void>((resolve) => setTimeout(resolve)));
  return app;
}
