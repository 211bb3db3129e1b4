import { type ComponentProps, type ComponentRef, type ReactNode, useRef } from 'react';
import { Keyboard, type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GlassContainer } from '../header/GlassContainer';
import { Strip } from '../strip/Strip';
import { OnboardingComponentIds } from '../tour/OnboardingComponentIds';
import { useHandleOnboardingComponent } from '../tour/useHandleOnboardingComponent';
import { darkTabs } from './darkTabs';

export type TabButtonsContainerProps = Omit<ComponentProps<typeof View>, 'ref'> & {
  /** "header" shows the tabs in a glass bar at the top of the screen */
  variant?: 'default' | 'header';
  isScrollable?: boolean;
  ActiveIndicator?: ReactNode;
  withIndicator?: boolean;
  withBorderBottom?: boolean;
  /** Only with the variant "header" */
  leftComponent?: ReactNode;
  /** Only with the variant "header" or `isScrollable` */
  rightComponent?: ReactNode;
  withTestnet?: boolean;
  scrollViewProps?: ComponentProps<typeof ScrollView>;
};

/** px before the first tab, in every variant */
export const TABS_PADDING = 12;

/** px between the tabs */
export function getTabsGap({
  variant,
  isScrollable,
  rightComponent,
  withIndicator = true,
}: Pick<TabButtonsContainerProps, 'variant' | 'isScrollable' | 'rightComponent' | 'withIndicator'>): number {
  if (variant === 'header') return 20;
  if (isScrollable) return rightComponent && withIndicator ? 0 : 20;
  return 0;
}

/** A row of tabs with the line or pill that marks the selected one. */
export function TabButtonsContainer({
  children,
  variant = 'default',
  isScrollable,
  ActiveIndicator,
  withIndicator = true,
  withBorderBottom = true,
  leftComponent,
  rightComponent,
  withTestnet = false,
  style,
  scrollViewProps,
  ...props
}: TabButtonsContainerProps) {
  const { top } = useSafeAreaInsets();
  const isHeader = variant === 'header';
  const view = useRef<ComponentRef<typeof View>>(null);
  useHandleOnboardingComponent({
    componentId: OnboardingComponentIds.OPTIONS_TABS,
    view,
    disabled: !isHeader && !isScrollable,
  });

  const rowStyle = [styles.row, withBorderBottom && styles.border];
  const gap = getTabsGap({ variant, isScrollable, rightComponent, withIndicator });
  const tabs = (
    <>
      <View role="tablist" style={[styles.tabs, isHeader ? styles.headerTabs : styles.plainTabs, { gap }]}>
        {children}
      </View>
      {withIndicator && ActiveIndicator}
    </>
  );

  if (!isHeader && !isScrollable) {
    return (
      <View
        // As in the variants that scroll, a tap while the keyboard is open only closes it
        onStartShouldSetResponderCapture={() => Keyboard.isVisible()}
        onResponderRelease={() => Keyboard.dismiss()}
        {...props}
        style={rowStyle}
      >
        {tabs}
      </View>
    );
  }

  const scroller = (
    <Strip bounces={false} scrollsToTop={false} {...scrollViewProps} {...props} style={rowStyle}>
      {tabs}
    </Strip>
  );

  if (isHeader) {
    return (
      <View ref={view} collapsable={false} style={[styles.header, { top }, style]}>
        <GlassContainer withTestnet={withTestnet}>
          {leftComponent && <View style={styles.headerLeft}>{leftComponent}</View>}
          {scroller}
          {rightComponent && <View style={styles.headerRight}>{rightComponent}</View>}
        </GlassContainer>
      </View>
    );
  }
  return (
    <View ref={view} collapsable={false} style={[styles.scrolling, style]}>
      {scroller}
      {rightComponent && <View style={styles.right}>{rightComponent}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 48,
    maxHeight: 48,
    borderStyle: 'solid',
    borderBottomColor: darkTabs.box.borderBottomColor,
    borderBottomWidth: 0,
  },
  border: { borderBottomWidth: darkTabs.box.borderBottomWidth },
  tabs: { flexGrow: 1, flexDirection: 'row', alignItems: 'stretch', zIndex: 999 },
  plainTabs: { paddingHorizontal: TABS_PADDING },
  headerTabs: { paddingLeft: TABS_PADDING },
  header: { position: 'absolute', left: 0, right: 0, zIndex: 999, flexDirection: 'row', paddingHorizontal: 12 },
  headerLeft: { flexDirection: 'row', marginLeft: 4, marginRight: 12 },
  headerRight: { flexDirection: 'row', alignItems: 'center', marginRight: 8 },
  scrolling: { flexDirection: 'row' },
  right: { flexDirection: 'row', alignItems: 'center', marginRight: 16, zIndex: -1 },
});
