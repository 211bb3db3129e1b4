import type { ComponentType } from 'react';

export type ScanEvent = { data: string };

export type Camera = {
  canScan: boolean;
  /** The camera only works with "granted". */
  readPermission(): Promise<string>;
  /** Asks the user if they haven't been asked yet. The dialog pauses the app. */
  askPermission(): Promise<string>;
  /** The live picture, which fills its parent. It reports a QR code repeatedly for as long as it sees it. */
  View: ComponentType<{ onScan?: (event: ScanEvent) => void }>;
};
