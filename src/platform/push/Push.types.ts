export type TappedNotification = { body?: string | null; data?: Record<string, unknown> | null };

export type Push = {
  isPhysicalDevice: boolean;
  /** Of the operating system. */
  osVersion: string;
  /** Sets how notifications look and sound. May be called again. */
  prepareChannel(): Promise<void>;
  /** Asks the user if they haven't been asked yet. */
  askPermission(): Promise<boolean>;
  /** The push service's token for this installation. */
  readToken(): Promise<string>;
  /** Reports the tap that opened the app, then each further one, and none twice. Returns a function that stops it. */
  onTap(listener: (notification: TappedNotification) => void): () => void;
};
