import { useState } from 'react';
import { VirtualSessionManager } from '../storage/VirtualSessionManager.ts';

/** The holder's own manager, kept for its life. */
export function useVirtualSessionManager(): VirtualSessionManager {
  return useState(() => new VirtualSessionManager())[0];
}
