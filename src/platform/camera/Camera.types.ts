import type { ComponentType } from 'react';

export type ScanEvent = { data: string };

export type Camera = {
  /** Asks the user where that hasn't happened yet. "granted" lets the camera work, any other status doesn't. */
  askPermission(): Promise<string>;
  /** The live picture, filling its parent. It reads QR codes, and reports one again for as long as it sees it. */
  View: ComponentType<{ onScan?: (event: ScanEvent) => void }>;
};
