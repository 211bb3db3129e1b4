import { storesWritten } from '../storage/openStores';

export async function reloadApp(): Promise<boolean> {
  await storesWritten();
  window.location.reload();
  return true;
}
