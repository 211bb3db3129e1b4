import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

/** What a slow phone can render between two frames: some lines, a few rows, two large cards or one part of a screen */
const SIZES = { line: 0.5, row: 1, card: 1.5, part: 3 };
const AT_ONCE = 3;

const waiting = new Map<() => void, number>();

function renderSome() {
  let room = AT_ONCE;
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
  size?: keyof typeof SIZES;
  /** Renders its content at once, like the first rows of a list */
  isInView?: boolean;
}

/**
 * Renders its content from the next frame on, a few of all those on the screen at a time, so that presses and scrolling
 * get their turn in between. `height` (px) keeps its place until then.
 */
export function Staggered({ children, height, size = 'row', isInView = false }: StaggeredProps) {
  const [isDue, setIsDue] = useState(isInView);

  useEffect(() => {
    if (isDue) return;
    const render = () => setIsDue(true);
    if (waiting.size === 0) requestAnimationFrame(renderSome);
    waiting.set(render, SIZES[size]);
    return () => {
      waiting.delete(render);
    };
  }, [size, isDue]);

  return isDue ? children : <View style={{ height }} />;
}
