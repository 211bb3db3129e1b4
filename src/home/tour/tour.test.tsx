/*
 * Tests the placement of the box as plain arithmetic, then whole tours in a rendered app. The
 * latter begin with `start`, which renders a screen with one target, logs in, ends the connecting
 * state and lets fake time pass until the first step is up. They then press buttons by name and
 * read the heading and the stored completion. `lock` is set whenever `Screen` renders, so it is
 * usable only after that.
 */
import { act, render, screen } from '@testing-library/react';
import { type ComponentRef, useRef } from 'react';
import { View } from 'react-native';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { ONBOARDING_COMPLETION_STATE } from '../../api-client/storage/storageKeys';
import { OnboardingProcessId } from '../../design-system/tour/OnboardingProcessId';
import { useHandleOnboardingComponent } from '../../design-system/tour/useHandleOnboardingComponent';
import { useOnboarding } from '../../design-system/tour/useOnboarding';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { OnboardingProvider } from '../OnboardingProvider';
import { getBoxLayout } from './getBoxLayout';

const window = { width: 390, height: 800 };
const target = (pageX: number, pageY: number, width: number, height: number) => ({
  x: 0,
  y: 0,
  pageX,
  pageY,
  width,
  height,
});

// The centre of the target is 950, so the box starts at 950 - 472 / 2 = 714 and its arrow at 950 -
// 8 - 714 = 228.
test('in a wide window the box is next to its target', () => {
  const wide = { width: 1400, height: 800 };
  expect(getBoxLayout(target(900, 100, 100, 20), wide, 200)).toMatchObject({ left: 714, width: 472, arrowLeft: 228 });
});

// For "below", 450 px are free under the target against 300 above it, so `top` is 300 + 50 + 16 =
// 366. At the right edge the arrow would be 304 px past the padding, which is over the limit of
// 250, so the box moves from 24 to 45.
test.each([
  ['below', target(100, 300, 50, 50), { isOnTop: false, top: 366, left: 24, arrowLeft: 93 }],
  ['above', target(100, 500, 50, 50), { isOnTop: true, top: 284 }],
  ['below if there is as much room', target(0, 375, 50, 50), { isOnTop: false }],
  ['moved beside a target at the right edge', target(340, 100, 40, 40), { left: 45, isFarRight: true, arrowLeft: 307 }],
  ['inside the window, whatever the target', target(0, -500, 390, 2000), { top: 0 }],
  ['inside the window beside a long target', target(0, 50, 390, 740), { top: 0 }],
])('the box is %s', (_, layout, expected) => {
  expect(getBoxLayout(layout, window, 200)).toMatchObject(expected);
});

let lock: ReturnType<typeof useLocalAuthState>;

/** A screen with one target, which starts the positions tour. */
function Screen() {
  lock = useLocalAuthState();
  const { startOnboardingProcess } = useOnboarding();
  useIsomorphicEffect(() => startOnboardingProcess(OnboardingProcessId.POSITIONS_PROCESS), [startOnboardingProcess]);
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: 'POSITION_CARD', view });
  return <View ref={view} />;
}

async function start() {
  const app = createTestApp();
  const { rerender } = render(
    <OnboardingProvider>
      <Screen />
    </OnboardingProvider>,
    app,
  );
  await app.logIn();
  await act(async () => lock.setIsConnecting(false));
  await passTime(100);
  // `getByRole` throws if there is no such button, so each press also checks that it is there.
  const press = async (name: string) => {
    await act(async () => screen.getByRole('button', { name }).click());
    await passTime(100);
  };
  return { app, press, rerender };
}

/**
 * Relies on the box's title being the only heading, as `queryByRole` throws if it finds several.
 */
const shown = () => screen.queryByRole('heading')?.textContent ?? null;
const seen = () => MMKVStorage.getItem(ONBOARDING_COMPLETION_STATE);

// The storage outlasts a single test, so a completion saved by one would otherwise reach the next.
beforeEach(() => {
  jest.useFakeTimers();
  MMKVStorage.deleteItem(ONBOARDING_COMPLETION_STATE);
});
afterEach(() => jest.useRealTimers());

test('a tour goes forward and back, and is completed once it has ended', async () => {
  const { press } = await start();
  expect(shown()).toBe('1/2 Swipe a Position');
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
  await press('Next');
  expect(shown()).toBe('2/2 Select a coin to see your Positions Summary');
  expect(screen.queryByRole('button', { name: 'Skip' })).toBeNull();
  await press('Back');
  expect(shown()).toBe('1/2 Swipe a Position');
  // Skipping counts as completing: the tour is stored as seen.
  await press('Skip');
  expect(shown()).toBeNull();
  expect(seen()).toBe('{"POSITIONS_PROCESS":true}');
});

test('tours that were reset stay reset when another one ends', async () => {
  MMKVStorage.setItem(ONBOARDING_COMPLETION_STATE, '{"HOME_PROCESS":true}');
  const { press } = await start();
  // Changes the storage while the tour runs. Saving a copy read at the start would bring
  // `HOME_PROCESS` back.
  MMKVStorage.setItem(ONBOARDING_COMPLETION_STATE, '{}');
  await press('Skip');
  expect(seen()).toBe('{"POSITIONS_PROCESS":true}');
});

test('a tour ends on blur and logout but not on a disconnect, and starts again later', async () => {
  const { app, press } = await start();
  await press('Next');
  // A reconnect must keep the step, so the second one is still shown afterwards.
  await act(async () => lock.setIsConnecting(true));
  await act(async () => lock.setIsConnecting(false));
  expect(shown()).toMatch(/^2\/2/);
  app.setFocus(false);
  expect(shown()).toBeNull();

  // The focus returns during a login, and the tour is expected only after that has ended, from its
  // first step.
  await act(async () => lock.setIsLoggingIn(true));
  app.setFocus(true);
  await act(async () => lock.setIsLoggingIn(false));
  await passTime(100);
  expect(shown()).toBe('1/2 Swipe a Position');
  app.logOut();
  expect(shown()).toBeNull();
  // Neither the blur nor the logout may mark the tour as completed.
  expect(seen()).toBeNull();
});
