/*
 * Lays the bar over the bottom of the screen and keeps a chart drawer that slides up from behind
 * it. One flag, isOpen, drives the slide, the accessibility state, the touch reach and the two
 * ways to close without a press, the back button and the Escape key. The chart mounts through
 * Delayed, which is told whether the drawer is open and how long it may wait otherwise. The drawer
 * exists only while the screen has focus, whereas the bar stays.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useCallback, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { Delayed } from '../../design-system/layout/Delayed';
import { HStack } from '../../design-system/layout/HStack';
import { Spacer } from '../../design-system/layout/Spacer';
import { Icon } from '../../design-system/press/Icon';
import { IconButton } from '../../design-system/press/IconButton';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { HEADER_HEIGHT } from '../../design-system/theme/layoutSizes';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { useBackButton } from '../../platform/back-button/useBackButton';
import { ModalView } from '../../platform/modal/ModalView';
import { useEscapeKey } from '../../platform/modal/useEscapeKey';
import { ReachableView } from '../../platform/touch/ReachableView';
import { InstrumentChart } from './InstrumentChart';

interface ChartDrawerProps {
  instrumentName: string;
  /** The content of the bar, beside the drawer's button */
  children: ReactNode;
}

const LABEL = 'Chart';

/** While the drawer is closed, the chart's page loads after the screen itself */
const LOAD_DELAY_MS = 700;

/**
 * The bar at the bottom of the screen, and the drawer with the chart that slides up behind it. It isn't a modal sheet,
 * which would cover the bar.
 */
export function ChartDrawer({ instrumentName, children }: ChartDrawerProps) {
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => setIsOpen(!isOpen);
  // The function must stay the same between renders, because the effect below depends on it. With
  // a new one each time, the render that opens the drawer would run the old cleanup and close it
  // at once.
  const close = useCallback(() => setIsOpen(false), []);
  // The effect does nothing when it starts; close is its cleanup. It runs when React takes the
  // effect down, so if React keeps the state of a hidden screen, the drawer is closed when that
  // screen shows again.
  useIsomorphicEffect(() => close, [close]);
  useBackButton(isOpen ? 1 : 0, close);
  useEscapeKey(isOpen, close);

  // The drawer comes before the bar, so the bar is drawn on top of it. A translateY of 100% is the
  // drawer's own height, which moves it down by exactly its size, however tall the chart is. The
  // key on Delayed makes the wait start anew for another instrument.
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer, { paddingTop: top + HEADER_HEIGHT }]}>
      {isFocused && (
        <Animated.View style={[styles.drawer, sliding, { transform: [{ translateY: isOpen ? '0%' : '100%' }] }]}>
          <ModalView aria-label={LABEL} aria-hidden={!isOpen} isOpen={isOpen} isPaused={false} style={styles.content}>
            <ReachableView isReachable={isOpen} style={styles.content}>
              <Delayed key={instrumentName} isWanted={isOpen} delayMs={LOAD_DELAY_MS}>
                <HStack justifyContent="space-between" style={styles.title}>
                  <HStack space={1}>
                    <Icon name="analytics2" size={16} />
                    <Typography variant="body3Bold">{`Chart (${formatInstrumentName(instrumentName)})`}</Typography>
                  </HStack>
                  <Pressable role="button" aria-label={t('BottomSheetHeader.close')} biggerHitbox onPress={toggle}>
                    <Icon
                      name={isOpen ? 'chevronDown' : 'chevronUp'}
                      color={isOpen ? 'white' : theme.color.lightGray[200]}
                    />
                  </Pressable>
                </HStack>
                <InstrumentChart instrumentName={instrumentName} />
                <Spacer size={7.5} />
              </Delayed>
            </ReachableView>
          </ModalView>
        </Animated.View>
      )}
      <BottomFilterContainer
        isHorizontal
        glassContainerStyle={styles.bar}
        RightComponent={
          <IconButton
            icon="analytics2"
            aria-label={LABEL}
            aria-expanded={isOpen}
            withLiquidGlass
            glassViewStyle={styles.button}
            pointerEvents="box-none"
            onPress={toggle}
            testID="chart-button"
          />
        }
      >
        {children}
      </BottomFilterContainer>
    </View>
  );
}

/**
 * Only the transform is animated; a change of height, as when the chart mounts, applies at once.
 */
const sliding: CSSStyle<ViewStyle> = { transitionProperty: 'transform', transitionDuration: '250ms' };

/**
 * The layer covers the whole screen, so box-none is needed to let touches outside the drawer and
 * the bar reach what lies beneath. The flexShrink values let the drawer give way when the space
 * between header and bar is too low for it.
 */
const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end', pointerEvents: 'box-none' },
  drawer: { flexShrink: 1, backgroundColor: theme.color.darkGray[100] },
  content: { flexShrink: 1 },
  title: { padding: 12 },
  bar: { paddingHorizontal: 0 },
  button: { padding: theme.space(1.75) },
});
