import { act } from '@testing-library/react';

/** Turns a fake clock on, with everything answered and rendered that happens meanwhile. */
export const passTime = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
