/*
 * Draws a row of tabs over the top of a screen and keeps the active key in local state. A press
 * waits for the haptic call, reports the key through `onChange` and then stores it, so the bar
 * works with or without a parent that passes `selected`. A changed `selected` replaces the stored
 * key during render. `TopBarItem` holds no selection of its own and is told whether it is active.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { playSelectionHaptic } from '../../platform/haptics/haptics';
import { GlassContainer } from '../header/GlassContainer';
import { HeaderFade } from '../header/HeaderFade';
import { HStack } from '../layout/HStack';
import { HeaderBackButton } from '../press/HeaderBackButton';
import { Strip } from '../strip/Strip';
import { TopBarItem, type TopBarItemProps } from './TopBarItem';

export interface TopBarTab<Key extends string> {
  key: Key;
  /**
   * Shown as the label and also used as the React key of the item, so it has to differ between the
   * tabs of one bar.
   */
  name: string;
  badge?: number | string;
  disabled?: boolean;
}

interface TopBarProps<Key extends string> {
  /** At least one */
  tabs: readonly TopBarTab<Key>[];
  selected?: Key;
  onChange?: (key: Key) => void;
  /**
   * Handed to the badge of each tab alike, where it overrides the badge's own props.
   */
  badgeProps?: TopBarItemProps['badgeProps'];
  large?: boolean;
  disableScroll?: boolean;
  withoutBackButton?: boolean;
  withTestnet?: boolean;
  leftComponent?: ReactNode;
  /**
   * Placed outside the strip, so it is not part of the scrolled row of tabs.
   */
  rightComponent?: ReactNode;
}

/** A floating header whose tabs choose what the screen shows. A press changes the selection at once. */
export function TopBar<Key extends string>({
  tabs,
  selected,
  onChange,
  badgeProps,
  large,
  disableScroll,
  withoutBackButton,
  withTestnet,
  leftComponent,
  rightComponent,
}: TopBarProps<Key>) {
  const { top } = useSafeAreaInsets();
  // Without `selected` the first tab is active. With an empty list the key is undefined.
  const [activeKey, setActiveKey] = useState(selected || tabs[0]?.key);
  const [lastSelected, setLastSelected] = useState(selected);
  // Compares with the last prop and not with `activeKey`; otherwise a parent that keeps passing
  // "a" would undo a press on "b" at the next render. Setting state here makes React render again
  // before it shows the outdated tab.
  if (selected !== lastSelected) {
    setLastSelected(selected);
    // When `selected` becomes empty, the tab that was active stays active.
    if (selected) setActiveKey(selected);
  }

  return (
    <View style={styles.bar}>
      <HeaderFade />
      <HStack style={[styles.row, { paddingTop: top }]}>
        <GlassContainer withTestnet={withTestnet} containerStyle={styles.glass}>
          <HStack space={1} style={styles.content}>
            {leftComponent}
            {!withoutBackButton && <HeaderBackButton />}
            <Strip scrollEnabled={!disableScroll} style={styles.scroller}>
              <HStack role="tablist" space={0.25} style={styles.items}>
                {tabs.map(({ key, name, badge, disabled }) => (
                  <TopBarItem
                    key={name}
                    name={name}
                    badge={badge}
                    disabled={disabled}
                    isActive={key === activeKey}
                    large={large}
                    badgeProps={badgeProps}
                    onPress={async () => {
                      await playSelectionHaptic();
                      // Also called when the pressed tab is already the active one.
                      onChange?.(key);
                      setActiveKey(key);
                    }}
                  />
                ))}
              </HStack>
            </Strip>
            {rightComponent && <View style={styles.right}>{rightComponent}</View>}
          </HStack>
        </GlassContainer>
      </HStack>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 999 },
  row: { paddingHorizontal: 12 },
  // As wide as its tabs, but never wider than the screen
  glass: { flexGrow: 0, flexShrink: 1, flexBasis: 'auto' },
  content: { flexShrink: 1 },
  scroller: { flexGrow: 0, flexShrink: 1 },
  items: { paddingLeft: 4, paddingRight: 20 },
  right: { paddingRight: 8 },
});
