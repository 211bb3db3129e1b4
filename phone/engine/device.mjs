import { workerData } from 'node:worker_threads';

/**
 * The phone that this thread plays: its `system`, its `screen` and `insets` in px, its `fontScale`, and what was `stored`
 * and kept as `secrets` on it earlier. `exchange` gets the app's requests.
 */
export const device = workerData;
