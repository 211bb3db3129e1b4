import type { ComponentType } from 'react';

export type ScanEvent = { data: string };

export type Camera = {
  /** "granted" lets the camera work, any other status doesn't. */
  readPermission(): Promise<string>;
  /** Asks the user where that hasn't happened yet. The question pauses the app. */
  askPermission(): Promise<string>;
  /** The live picture, filling its parent. It reads QR codes, and reports one again for as long as it sees it. */
  View: ComponentType<{ onScan?: (event: ScanEvent) => void }>;
};
