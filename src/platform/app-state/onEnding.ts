import { onAppStateChange } from './appState';

/** Calls back when the app may be about to end: phones end apps that were left, without telling them. */
export const onEnding = onAppStateChange;
