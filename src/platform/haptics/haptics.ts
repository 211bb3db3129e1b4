import { impactAsync, NotificationFeedbackType, notificationAsync, selectionAsync } from 'expo-haptics';

// A device that can't shake is no reason to stop what the user does
const play = (shake: () => Promise<void>) => shake().catch(() => {});

export const playSelectionHaptic = () => play(selectionAsync);
export const playImpactHaptic = () => play(impactAsync);
export const playSuccessHaptic = () => play(() => notificationAsync(NotificationFeedbackType.Success));
