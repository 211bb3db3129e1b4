import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

/** What the content costs to render. A slow phone manages 3 between two frames. */
const COSTS = { line: 0.5, row: 1, card: 1.5, part: 3 };
const COST_PER_FRAME = 3;

const waiting = new Map<() => void, number>();

function renderSome() {
  let room = COST_PER_FRAME;
  for (const [render, size] of [...waiting]) {
    room -= size;
    if (room < 0) break;
    waiting.delete(render);
    render();
  }
  if (waiting.size > 0) requestAnimationFrame(renderSome);
}

interface StaggeredProps {
  children: ReactNode;
  height?: number;
  size?: keyof typeof COSTS;
  /** Renders its content immediately, e.g. for the first rows of a list */
  isInView?: boolean;
}

/**
 * Spreads the first render of a screen over several frames, a few of these components at a time, so that presses and
 * scrolling are handled in between. `height` (px) reserves the space until then.
 */
export function Staggered({ children, height, size = 'row', isInView = false }: StaggeredProps) {
  const [isDue, setIsDue] = useState(isInView);

  useEffect(() => {
    if (isDue) return;
    const render = () => setIsDue(true);
    if (waiting.size === 0) requestAnimationFrame(renderSome);
    waiting.set(render, COSTS[size]);
    return () => {
      waiting.delete(render);
    };
  }, [size, isDue]);

  return isDue ? children : <View style={{ height }} />;
}
