import { type PropsWithChildren, useState } from 'react';
import { FieldOrder, FormContext } from './FieldOrder';

/**
 * Lets Enter go from each `Input` inside it to the next one and, in the last, press the form's `SubmitButton`. What moves
 * money or changes an order has a plain `Button` instead, which Enter in a field leaves alone.
 */
export function Form({ children }: PropsWithChildren) {
  const [order] = useState(() => new FieldOrder());
  return <FormContext value={order}>{children}</FormContext>;
}
