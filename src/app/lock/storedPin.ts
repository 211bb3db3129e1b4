import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { PIN_CODE_ATTEMPTS, PIN_CODE_STORAGE_KEY } from '../../api-client/storage/storageKeys';
import { storesWritten } from '../../platform/storage/openStores';

const MOST_ATTEMPTS = 3;

const readAttempts = () => Number(MMKVStorage.getItem(PIN_CODE_ATTEMPTS)) || 0;

/** Null if there is none, or none that could be typed. */
export function readPin(): string | null {
  const pin = MMKVStorage.getItem(PIN_CODE_STORAGE_KEY, true) ?? '';
  return /^\d{4}$/.test(pin) ? pin : null;
}

/** Returns false if the device has no room for it. Once this resolves, the lock may be turned on. */
export async function savePin(pin: string): Promise<boolean> {
  if (!MMKVStorage.hasRoom(true)) return false;
  MMKVStorage.setItem(PIN_CODE_STORAGE_KEY, pin, true);
  forgetWrongPins();
  await storesWritten();
  return true;
}

/** Counts another wrong PIN in a row. If the device can't store the count, no attempts are left. */
export function countWrongPin(): void {
  const isCounted = MMKVStorage.setItem(PIN_CODE_ATTEMPTS, String(readAttempts() + 1));
  if (!isCounted) MMKVStorage.setItem(PIN_CODE_ATTEMPTS, String(MOST_ATTEMPTS));
}

export const hasAttemptsLeft = () => readAttempts() < MOST_ATTEMPTS;

export const forgetWrongPins = () => MMKVStorage.deleteItem(PIN_CODE_ATTEMPTS);
