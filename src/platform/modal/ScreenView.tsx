import type { PropsWithChildren } from 'react';

/** A screen in a stack. Phones bring their screen readers to a new screen by themselves. */
export const ScreenView = ({ children }: PropsWithChildren<{ isShown: boolean; name?: string }>) => children;
