import { isDevice, osVersion } from 'expo-device';
import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getExpoPushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type NotificationResponse,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import type { Push } from './Push.types';

let lastTapId: string | undefined;
let question: ReturnType<typeof requestPermissionsAsync> | undefined;

/** Null if the build has no project at the push service. */
export function openPush(projectId: string): Push | null {
  if (!projectId) return null;
  return {
    isPhysicalDevice: isDevice,
    osVersion: osVersion ?? '',
    prepareChannel: async () => {
      setNotificationHandler({
        handleNotification: async () => ({
          shouldShowAlert: true,
          shouldShowBanner: true,
          shouldShowList: true,
          shouldPlaySound: false,
          shouldSetBadge: false,
        }),
      });
      await setNotificationChannelAsync('Zolvant', {
        name: 'Zolvant',
        importance: AndroidImportance.MAX,
        vibrationPattern: [0, 250, 250, 250],
        lightColor: '#FF231F7C',
      });
    },
    askPermission: async () => {
      if ((await getPermissionsAsync()).status === 'granted') return true;
      // Asked once per start: Android would ask again for each registration, until the user refuses for good
      question ??= requestPermissionsAsync();
      return (await question).status === 'granted';
    },
    readToken: async () => (await getExpoPushTokenAsync({ projectId })).data,
    onTap: (listener) => {
      const handle = ({ notification: { request } }: NotificationResponse) => {
        // Phones may report a tap in two ways, and report the last one again after a reload of the app
        clearLastNotificationResponse();
        if (request.identifier === lastTapId) return;
        lastTapId = request.identifier;
        listener(request.content);
      };
      const opening = getLastNotificationResponse();
      if (opening) handle(opening);
      const subscription = addNotificationResponseReceivedListener(handle);
      return () => subscription.remove();
    },
  };
}
