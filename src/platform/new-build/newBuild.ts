import type { InitialState } from '@react-navigation/native';

/** Phones have all code of the app installed. */
export const isPageReplaced = async (): Promise<boolean> => false;

export const keepScreens = (_screens: InitialState | undefined): void => {};

export const takeScreens = (): InitialState | undefined => undefined;
