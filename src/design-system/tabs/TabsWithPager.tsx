import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useSharedValue } from 'react-native-reanimated';
import { HorizontalDivider } from '../layout/HorizontalDivider';
import type { TypographyProps } from '../text/Typography';
import { theme } from '../theme/theme';
import { OnboardingComponentIds } from '../tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../tour/useHandleOnboardingComponent';
import { darkTabs } from './darkTabs';
import { Pager } from './Pager';
import { TabButton } from './TabButton';
import { getTabsGap, TABS_PADDING, TabButtonsContainer, type TabButtonsContainerProps } from './TabButtonsContainer';
import { useIndicatorAnimatedStyle } from './useIndicatorAnimatedStyle';

export interface PagerTab {
  key: string;
  title: string;
  badge?: number | string;
}

type TabsWithPagerProps = Pick<
  TabButtonsContainerProps,
  'variant' | 'isScrollable' | 'withIndicator' | 'withBorderBottom' | 'withTestnet' | 'leftComponent' | 'rightComponent'
> & {
  tabs: readonly PagerTab[];
  /** One page for each tab, in the same order */
  children: ReactNode;
  initialIndex?: number;
  onTabChange?: (index: number) => void;
  withDivider?: boolean;
  /** Shown between the tabs and the pages */
  ContentHeader?: ReactNode;
  pressableStyle?: StyleProp<ViewStyle>;
  typographyProps?: TypographyProps;
  tabsContainerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** Tabs and their pages, which can also be swiped. Fills the height that is left in its parent. */
export function TabsWithPager({
  tabs,
  children,
  initialIndex = 0,
  onTabChange,
  variant = 'default',
  isScrollable,
  withDivider,
  ContentHeader,
  pressableStyle,
  typographyProps,
  tabsContainerStyle,
  contentContainerStyle,
  ...containerProps
}: TabsWithPagerProps) {
  const position = useSharedValue(initialIndex);
  // Not in state, as the pages don't have to render again for the indicator
  const measured = useRef<Record<string, number>>({});
  const widths = useSharedValue(measured.current);
  const [selected, setSelected] = useState({ index: initialIndex, key: tabs[initialIndex]?.key });
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({ componentId: OnboardingComponentIds.TRADE_VIEW_TABS, view });

  // The selected tab stays selected when others are added or removed. If it is removed itself, its neighbour is
  // selected.
  const place = tabs.findIndex(({ key }) => key === selected.key);
  const selectedIndex = place < 0 ? Math.min(selected.index, tabs.length - 1) : place;

  const select = (index: number) => {
    setSelected({ index, key: tabs[index]?.key });
    if (index !== selected.index) onTabChange?.(index);
  };
  useEffect(() => {
    if (selectedIndex !== selected.index || place < 0) select(selectedIndex);
  });

  const isHeader = variant === 'header';
  const indicatorStyle = useIndicatorAnimatedStyle({
    keys: tabs.map(({ key }) => key),
    widths,
    gap: getTabsGap({ variant, isScrollable, ...containerProps }),
    start: TABS_PADDING,
    padding: isHeader ? TABS_PADDING : 0,
    position,
  });

  return (
    <>
      <View ref={view} collapsable={false} style={styles.bar}>
        <TabButtonsContainer
          {...containerProps}
          variant={variant}
          isScrollable={isScrollable}
          style={tabsContainerStyle}
          ActiveIndicator={
            <Animated.View style={[isHeader ? styles.pill : styles.line, indicatorStyle]} testID="tab-indicator" />
          }
        >
          {tabs.map(({ key, title, badge }, index) => (
            <TabButton
              key={key}
              title={title}
              badge={badge}
              index={index}
              position={position}
              typographyProps={typographyProps}
              pressableStyle={[(isHeader || isScrollable) && styles.ownWidth, pressableStyle]}
              aria-selected={index === selectedIndex}
              onPress={() => {
                if (index !== selectedIndex) select(index);
              }}
              onLayout={({ nativeEvent: { layout } }) => {
                measured.current = { ...measured.current, [key]: layout.width };
                widths.value = measured.current;
              }}
            />
          ))}
        </TabButtonsContainer>
        {withDivider && <HorizontalDivider />}
      </View>
      {ContentHeader}
      <Pager
        page={selectedIndex}
        onPageChange={(index) => {
          if (index !== selectedIndex) select(index);
        }}
        position={position}
        style={contentContainerStyle}
      >
        {children}
      </Pager>
    </>
  );
}

const styles = StyleSheet.create({
  bar: { zIndex: 999 },
  ownWidth: { flexBasis: 'auto', flexShrink: 0 },
  line: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    height: darkTabs.buttonContainer.borderBottomWidth,
    backgroundColor: darkTabs.buttonContainer._isSelected.borderBottomColor,
  },
  pill: {
    position: 'absolute',
    left: 0,
    top: 4,
    height: 40,
    borderRadius: 100,
    backgroundColor: theme.color.darkGray[60],
    elevation: 1,
    zIndex: -1,
    pointerEvents: 'none',
  },
});
