import { impactAsync, NotificationFeedbackType, notificationAsync, selectionAsync } from 'expo-haptics';

// Errors are ignored: a device without haptics must not interrupt what the user does
const play = (shake: () => Promise<void>) => shake().catch(() => {});

export const playSelectionHaptic = () => play(selectionAsync);
export const playImpactHaptic = () => play(impactAsync);
export const playSuccessHaptic = () => play(() => notificationAsync(NotificationFeedbackType.Success));
