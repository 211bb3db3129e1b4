/*
 * Frames the part of the camera image where the code should be held. Four shaded areas surround a
 * clear window: one above, one on each side, and one below that takes the remaining height and
 * holds the children. The whole frame lets touches through.
 */
import { type PropsWithChildren, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { Column } from '../../design-system/layout/Column';
import { Icon } from '../../design-system/press/Icon';
import { COLUMN_WIDTH } from '../../design-system/theme/layoutSizes';
import { theme } from '../../design-system/theme/theme';

/**
 * The icon is used unrotated at the top left, and the other entries turn the same icon to fit
 * their corner.
 */
const corners = [
  { top: 0, left: 0 },
  { top: 0, right: 0, transform: [{ rotate: '90deg' }] },
  { bottom: 0, left: 0, transform: [{ rotate: '-90deg' }] },
  { bottom: 0, right: 0, transform: [{ rotate: '180deg' }] },
];

/** Darkens the camera image around a window. The children are shown below it. */
export function Viewfinder({ children }: PropsWithChildren) {
  // Measured once, so that the keyboard or a rotation doesn't move the window
  const [height] = useState(() => Dimensions.get('window').height / 2.5);
  // On a window 800 high the clear part is 320 high. It starts 160 from the top, so the lower
  // shade begins at 480.
  return (
    <View style={styles.frame}>
      <View style={styles.above} />
      <View style={[styles.middle, { height }]}>
        <View style={styles.side} />
        <View style={styles.window}>
          {corners.map((corner, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a corner is its place in the table
            <Icon key={index} name="union" color={theme.color.primary[200]} style={[styles.corner, corner]} />
          ))}
        </View>
        <View style={styles.side} />
      </View>
      <View style={styles.below}>
        <Column style={styles.text}>{children}</Column>
      </View>
    </View>
  );
}

/**
 * Shared by all areas except the window, so that they look like one continuous shade.
 */
const shade = { backgroundColor: 'rgba(0, 0, 0, 0.6)' };

/**
 * The sides keep at least 24 each while the window shrinks: on a screen 390 wide, the window gets
 * at most 342.
 */
const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  above: { ...shade, height: 160 },
  middle: { flexDirection: 'row' },
  side: { ...shade, minWidth: 24, flexGrow: 1 },
  window: { width: '100%', maxWidth: COLUMN_WIDTH, flexShrink: 1 },
  corner: { position: 'absolute' },
  below: { ...shade, flexGrow: 1, paddingTop: 24 },
  text: { paddingHorizontal: 24 },
});
