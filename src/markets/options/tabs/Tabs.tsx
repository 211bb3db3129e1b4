import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { darkTabs } from '../../../design-system/tabs/darkTabs';
import { TabButtonsContainer, type TabButtonsContainerProps } from '../../../design-system/tabs/TabButtonsContainer';
import { TabButton } from './TabButton';
import { TabsAnimation } from './TabsAnimation';

export interface Tab<Key extends string = string> {
  key: Key;
  title: string;
  badge?: string | number;
}

type TabsProps<Key extends string> = Omit<TabButtonsContainerProps, 'children' | 'ActiveIndicator'> & {
  /** Their number never changes */
  tabs: readonly Tab<Key>[];
  /** Selects a tab at the start, and again whenever it changes. */
  initialTabIndex?: number;
  /** Renders the page of the selected tab below the row */
  render?: (tab: Tab<Key>) => ReactNode;
  pressableStyle?: StyleProp<ViewStyle>;
};

/** A row of tabs whose underline slides to the selected one. */
export function Tabs<Key extends string>({
  tabs,
  isScrollable = true,
  initialTabIndex = 0,
  render,
  pressableStyle,
  ...containerProps
}: TabsProps<Key>) {
  const [animation] = useState(() => new TabsAnimation(tabs.length));
  // Rendered only once: in browsers, each re-render would move it back to its start
  const [indicator] = useState(() => <Animated.View style={[styles.indicator, animation.getIndicatorStyle()]} />);
  const [selectedIndex, setSelectedIndex] = useState(initialTabIndex);
  const nextPage = useRef(0);

  const select = (index: number) => {
    animation.selectTab(index);
    cancelAnimationFrame(nextPage.current);
    // Lets the line start to move before rendering the new page blocks the thread
    nextPage.current = requestAnimationFrame(() => setSelectedIndex(index));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a press must not bring the first tab back
  useEffect(() => {
    select(initialTabIndex);
    return () => cancelAnimationFrame(nextPage.current);
  }, [initialTabIndex]);

  const selected = tabs[selectedIndex];
  return (
    <>
      <TabButtonsContainer {...containerProps} isScrollable={isScrollable} ActiveIndicator={indicator}>
        {tabs.map(({ key, title, badge }, index) => (
          <TabButton
            key={key}
            title={title}
            badge={badge}
            animatedOpacity={animation.getTabOpacity(index)}
            pressableStyle={pressableStyle}
            aria-selected={index === selectedIndex}
            onPress={() => select(index)}
            onLayout={({ nativeEvent }) => {
              animation.setTabLayout(index, nativeEvent.layout);
              if (index === selectedIndex) animation.selectTab(index);
            }}
          />
        ))}
      </TabButtonsContainer>
      {selected && render?.(selected)}
    </>
  );
}

const styles = StyleSheet.create({
  indicator: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    height: darkTabs.buttonContainer.borderBottomWidth,
    backgroundColor: darkTabs.buttonContainer._isSelected.borderBottomColor,
  },
});
