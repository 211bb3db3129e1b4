export type TappedNotification = { body?: string | null; data?: Record<string, unknown> | null };

export type Push = {
  isPhysicalDevice: boolean;
  /** Of the operating system. */
  osVersion: string;
  /** Decides how notifications show and sound. May be called again. */
  prepareChannel(): Promise<void>;
  /** Asks the user where that hasn't happened yet. */
  askPermission(): Promise<boolean>;
  /** Names this installation to the push service. */
  readToken(): Promise<string>;
  /** Gives the tap that opened the app, then each further one, and none twice. Returns what ends it. */
  onTap(listener: (notification: TappedNotification) => void): () => void;
};
