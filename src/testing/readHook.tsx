import type { ReactNode } from 'react';

type ReaderProps<Result> = { useHook: () => Result; onResult: (result: Result) => void };

function Reader<Result>({ useHook, onResult }: ReaderProps<Result>) {
  onResult(useHook());
  return null;
}

/** A screen that does nothing but use a hook, and what the hook gave last. */
export function readHook<Result>(useHook: () => Result): { screen: ReactNode; readonly current: Result } {
  const results: Result[] = [];
  return {
    screen: <Reader useHook={useHook} onResult={(result) => results.push(result)} />,
    get current() {
      return results.at(-1) as Result;
    },
  };
}
