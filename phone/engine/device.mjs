import { workerData } from 'node:worker_threads';

/**
 * The phone that this thread simulates: its `system`, `screen` and `insets` in px, `fontScale`, and the values that
 * were `stored` or kept as `secrets` earlier. `exchange` is the URL that all requests of the app go to.
 */
export const device = workerData;
