import { clearInitialURL } from 'expo-linking';

/** The system hands the link that opened the app out again after each reload, until it is told to forget it. */
export const forgetLaunchLink: () => void = clearInitialURL;
