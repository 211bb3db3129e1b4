import type { ComponentProps } from 'react';
import { Delayed } from '../layout/Delayed';
import { ZolvantLoader } from './ZolvantLoader';

const DELAY_MS = 500;

/** A loader that shows after half a second, as most data arrives sooner and it would only flash. */
export const DelayedLoader = (props: ComponentProps<typeof ZolvantLoader>) => (
  <Delayed isWanted={false} delayMs={DELAY_MS}>
    <ZolvantLoader {...props} />
  </Delayed>
);
