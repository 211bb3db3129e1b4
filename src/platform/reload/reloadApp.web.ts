import { storesWritten } from '../storage/openStores';

export async function reloadApp(): Promise<void> {
  await storesWritten();
  window.location.reload();
}
