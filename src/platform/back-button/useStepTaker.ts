/*
 * Keeps one taker per component registered with the shared browser steps, from its first step
 * until it unmounts.
 */
import { useEffect, useRef } from 'react';
import { browserSteps, type StepTaker } from './BrowserSteps';

export function useStepTaker(steps: number, press: () => void, isLast = false): void {
  const taker = useRef<StepTaker>({ steps: 0, press, isLast });
  useEffect(() => {
    taker.current.press = press;
    browserSteps.change(taker.current, steps);
  }, [steps, press]);
  // Kept apart from the effect above: a cleanup there would drop the steps to 0 on each change,
  // and the taker would lose its place in the order.
  useEffect(() => () => browserSteps.change(taker.current, 0), []);
}
