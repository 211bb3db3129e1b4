import { clearInitialURL } from 'expo-linking';

/** Otherwise the system returns the link that opened the app again after each reload. */
export const forgetLaunchLink: () => void = clearInitialURL;
