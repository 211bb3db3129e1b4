import { act } from '@testing-library/react';

/** Advances the fake clock and waits for everything that responds or renders meanwhile. */
export const passTime = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
