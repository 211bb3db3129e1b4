/** The rejection of an aborted promise. */
export class AbortError extends Error {
  override name = 'AbortError';

  constructor(reason?: string) {
    super(reason || 'Aborted');
  }
}

type Work<T> = (
  resolve: (value: T | PromiseLike<T>) => void,
  reject: (reason: unknown) => void,
  signal: AbortSignal,
) => void;

/** A promise that can be aborted, which rejects it. The work gets the signal; its later result is ignored. */
export class AbortablePromise<T> extends Promise<T> {
  // `then` and the like return ordinary promises
  static override get [Symbol.species]() {
    return Promise;
  }

  static from<T>(promise: Promise<T>): AbortablePromise<T> {
    if (promise instanceof AbortablePromise) return promise;
    return new AbortablePromise<T>((resolve, reject) => {
      promise.then(resolve, reject);
    });
  }

  abortReason?: string;
  readonly #controller: AbortController;

  constructor(work: Work<T>) {
    const controller = new AbortController();
    super((resolve, reject) => {
      controller.signal.addEventListener('abort', () => reject(new AbortError(this.abortReason)));
      work(resolve, reject, controller.signal);
    });
    this.#controller = controller;
  }

  abort(reason?: string): void {
    this.abortReason = reason || 'Aborted';
    this.#controller.abort();
  }
}
