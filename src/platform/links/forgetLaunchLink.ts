import { clearInitialURL } from 'expo-linking';

/** After each reload, the system gives the link that opened the app again, until it is asked to forget it. */
export const forgetLaunchLink: () => void = clearInitialURL;
