/*
 * Draws one cell of the code field and animates it between empty, focused and filled. Two animated
 * values, which the effect drives from the props, are turned into the background and the size on
 * render.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

type CodeFieldCellProps = {
  /** A digit, or "". */
  symbol: string;
  isFocused: boolean;
};

const { darkGray, primary } = theme.color;

/** Shows its digit briefly, then becomes a block in the digit's colour. */
export function CodeFieldCell({ symbol, isFocused }: CodeFieldCellProps) {
  const hasValue = symbol !== '';
  // Created once and kept in state, so that a render in mid-animation goes on with the same value.
  const [focus] = useState(() => new Animated.Value(0));
  const [emptiness] = useState(() => new Animated.Value(1));

  useEffect(() => {
    // The native driver can't animate colours
    const useNativeDriver = false;
    // A new animation of a value stops the one before it, so fast typing or deleting continues
    // from the current look.
    Animated.parallel([
      Animated.timing(focus, { toValue: isFocused ? 1 : 0, duration: 250, useNativeDriver }),
      Animated.spring(emptiness, { toValue: hasValue ? 0 : 1, speed: hasValue ? 50 : 40, useNativeDriver }),
    ]).start();
  }, [focus, emptiness, isFocused, hasValue]);

  // Filling takes emptiness from 1 to 0, so the background ends in primary[200]. The symbol has
  // that colour too and disappears in it.
  const backgroundColor = hasValue
    ? emptiness.interpolate({ inputRange: [0, 1], outputRange: [primary[200], darkGray[10]] })
    : focus.interpolate({ inputRange: [0, 1], outputRange: [darkGray[20], darkGray[10]] });
  // A filled cell shrinks to half its size, 47 × 42 to 23.5 × 21, without moving its neighbours,
  // as a transform doesn't affect the layout.
  const scale = emptiness.interpolate({ inputRange: [0, 1], outputRange: [0.5, 1] });

  return (
    <Animated.View style={[styles.cell, { backgroundColor, transform: [{ scale }] }]}>
      <Typography style={styles.symbol}>{symbol}</Typography>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cell: { width: 47, height: 42, marginHorizontal: 6, borderRadius: 8, overflow: 'hidden', justifyContent: 'center' },
  symbol: { fontFamily: 'Roboto-Bold', fontSize: 20, lineHeight: 38, color: primary[200], textAlign: 'center' },
});
