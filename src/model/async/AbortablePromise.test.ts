/*
 * Covers how aborts and results compete, both for the promise that rejects on abort and for the
 * wrapper that turns each outcome into a value.
 */
import { AbortablePromise, AbortError } from './AbortablePromise.ts';
import { safeAbortable } from './safeAbortable.ts';

const never = () => new Promise<number>(() => {});

test('aborting rejects the promise and signals the work', async () => {
  let signal: AbortSignal | undefined;
  // The work runs during construction, so the signal is already assigned when abort is called.
  const pending = new AbortablePromise<number>((_resolve, _reject, given) => {
    signal = given;
  });
  pending.abort();
  await expect(pending).rejects.toEqual(new AbortError('Aborted'));
  await expect(pending).rejects.toMatchObject({ name: 'AbortError' });
  expect(pending.abortReason).toBe('Aborted');
  expect(signal?.aborted).toBe(true);
});

test('the first of result and abort counts', async () => {
  const done = AbortablePromise.from(Promise.resolve(1));
  await done;
  // Too late to matter: a settled promise ignores the rejection that the abort triggers.
  done.abort();
  await expect(done).resolves.toBe(1);

  let deliver = (_value: number) => {};
  const superseded = AbortablePromise.from(
    new Promise<number>((resolve) => {
      deliver = resolve;
    }),
  );
  superseded.abort('newer page');
  // The wrapped promise still delivers, but the abort has already rejected the outer one.
  deliver(2);
  await expect(superseded).rejects.toThrow('newer page');
  expect(AbortablePromise.from(done)).toBe(done);
});

test('safeAbortable resolves with a value for every outcome', async () => {
  const failure = new Error('refused');
  await expect(safeAbortable(Promise.resolve(1))).resolves.toBe(1);
  await expect(safeAbortable(Promise.reject(failure))).resolves.toEqual({ error: failure });

  const aborted = safeAbortable(never());
  aborted.abort('reset');
  await expect(aborted).resolves.toBe('ABORTED');
  // Readable only after the await, because the rejection handler copies the reason.
  expect(aborted.abortReason).toBe('reset');
});
