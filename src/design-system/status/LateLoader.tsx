import type { ComponentProps } from 'react';
import { Late } from '../layout/Late';
import { ZolvantLoader } from './ZolvantLoader';

const DELAY_MS = 500;

/** The loader of data, which mostly come so soon that it would only flash. */
export const LateLoader = (props: ComponentProps<typeof ZolvantLoader>) => (
  <Late isWanted={false} delayMs={DELAY_MS}>
    <ZolvantLoader {...props} />
  </Late>
);
