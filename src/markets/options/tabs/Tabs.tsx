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
  /** Selects a tab. Each change of it does, too. */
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
  // Rendered once: in a browser, each further render would put it back to its start
  const [indicator] = useState(() => <Animated.View style={[styles.indicator, animation.getIndicatorStyle()]} />);
  const [selectedIndex, setSelectedIndex] = useState(initialTabIndex);
  const nextPage = useRef(0);

  const select = (index: number) => {
    animation.selectTab(index);
    cancelAnimationFrame(nextPage.current);
    // The line starts to move before the new page takes up the thread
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
