import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

/** Few enough for a slow phone to render them between two frames */
const AT_ONCE = 3;

const waiting = new Set<() => void>();

function renderSome() {
  for (const render of [...waiting].slice(0, AT_ONCE)) {
    waiting.delete(render);
    render();
  }
  if (waiting.size > 0) requestAnimationFrame(renderSome);
}

/**
 * Renders its content from the next frame on, a few of all those on the screen at a time, so that presses and scrolling
 * get their turn in between. `height` (px) keeps its place until then.
 */
export function Deferred({ children, height }: { children: ReactNode; height?: number }) {
  const [isDue, setIsDue] = useState(false);

  useEffect(() => {
    const render = () => setIsDue(true);
    if (waiting.size === 0) requestAnimationFrame(renderSome);
    waiting.add(render);
    return () => {
      waiting.delete(render);
    };
  }, []);

  return isDue ? children : <View style={{ height }} />;
}
