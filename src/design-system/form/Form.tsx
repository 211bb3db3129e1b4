import { type PropsWithChildren, useState } from 'react';
import { FieldOrder, FormContext } from './FieldOrder';

/**
 * Makes Enter move from each `Input` to the next one and, in the last, press the `SubmitButton`. Forms that move money
 * or change an order have a plain `Button` instead, which Enter never presses.
 */
export function Form({ children }: PropsWithChildren) {
  const [order] = useState(() => new FieldOrder());
  return <FormContext value={order}>{children}</FormContext>;
}
