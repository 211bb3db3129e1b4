import { useState } from 'react';
import { VirtualSessionManager } from '../storage/VirtualSessionManager.ts';

/** One session manager for the component's lifetime. */
export function useVirtualSessionManager(): VirtualSessionManager {
  return useState(() => new VirtualSessionManager())[0];
}
