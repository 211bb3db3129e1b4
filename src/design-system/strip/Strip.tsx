import { type ComponentProps, type ComponentRef, useCallback, useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import { enableSidewaysScrolling } from '../../platform/touch/enableSidewaysScrolling';
import { type Place, StripContext } from './StripContext';

/** px of the next item that stay visible beside the chosen one, to show that there is more */
const MARGIN = 24;

/** A row that scrolls sideways. Items with `useScrollIntoView` are scrolled into view when they are chosen. */
export function Strip({ children, ...props }: ComponentProps<typeof ScrollView>) {
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const view = useRef({ left: 0, width: 0 });
  const wanted = useRef<Place>(undefined);

  const reveal = useCallback((item: Place) => {
    wanted.current = item;
    const { left, width } = view.current;
    if (!width) return;
    const start = Math.max(item.x - MARGIN, 0);
    const end = item.x + item.width + MARGIN;
    if (start < left) scrollView.current?.scrollTo({ x: start });
    else if (end > left + width) scrollView.current?.scrollTo({ x: end - width });
  }, []);

  useEffect(() => enableSidewaysScrolling(scrollView.current?.getScrollableNode()), []);

  return (
    <ScrollView
      ref={scrollView}
      horizontal
      showsHorizontalScrollIndicator={false}
      directionalLockEnabled
      scrollEventThrottle={16}
      {...props}
      onScroll={({ nativeEvent }) => {
        view.current.left = nativeEvent.contentOffset.x;
      }}
      onLayout={({ nativeEvent }) => {
        view.current.width = nativeEvent.layout.width;
        if (wanted.current) reveal(wanted.current);
      }}
    >
      <StripContext value={reveal}>{children}</StripContext>
    </ScrollView>
  );
}
