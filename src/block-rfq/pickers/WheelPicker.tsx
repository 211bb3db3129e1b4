import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { type KeyDownEvent, ScrollView, StyleSheet, View } from 'react-native';
import { Pressable } from '../../design-system/press/Pressable';
import { theme } from '../../design-system/theme/theme';
import { playSelectionHaptic } from '../../platform/haptics/haptics';

const ROW_HEIGHT = 40;
const VISIBLE_ROWS = 7;
const REST_MS = 120;
const STEPS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -VISIBLE_ROWS,
  PageDown: VISIBLE_ROWS,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
};

type Props = {
  options: readonly string[];
  value: string;
  onChange: (option: string) => void;
  renderItem: (option: string) => ReactNode;
};

/**
 * Rows that scroll under a band. The row that comes to rest there is chosen; a press or a key scrolls a row there.
 */
export function WheelPicker({ options, value, onChange, renderItem }: Props) {
  const wheel = useRef<ComponentRef<typeof ScrollView>>(null);
  const rows = useRef<(ComponentRef<typeof View> | null)[]>([]);
  const [first] = useState(() => Math.max(0, options.indexOf(value)));
  const chosen = useRef(first);
  const offset = useRef(0);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Where the wheel is going: wherever the user turns it, or to a row, which is the first choice and later a pressed one.
  // Only the user chooses rows on the way. As a busy phone may pause there, this lasts until the wheel has arrived. The Tab
  // key and screen readers also scroll the wheel, to show the row that they have reached: that chooses nothing
  const goal = useRef<'turned' | number | undefined>(first || undefined);
  const isHeld = useRef(false);

  const turn = () => {
    goal.current = 'turned';
  };
  const choose = (index: number) => {
    if (index === chosen.current) return;
    chosen.current = index;
    void playSelectionHaptic();
    onChange(options[index] ?? '');
  };
  const scrollTo = (index: number, animated = true) => wheel.current?.scrollTo({ y: index * ROW_HEIGHT, animated });
  const toRow = (index: number) => Math.min(options.length - 1, Math.max(0, index));
  const getCentredRow = () => toRow(Math.round(offset.current / ROW_HEIGHT));
  const settleLater = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      const row = goal.current === 'turned' ? getCentredRow() : goal.current;
      if (row === undefined || isHeld.current) return;
      choose(row);
      const hasArrived = Math.abs(offset.current - row * ROW_HEIGHT) < 1;
      goal.current = hasArrived ? undefined : row;
      // Browsers don't snap the wheel to a row
      if (!hasArrived) scrollTo(row);
    }, REST_MS);
  };
  const follow = (y: number) => {
    offset.current = y;
    if (goal.current === 'turned') choose(getCentredRow());
    settleLater();
  };
  const press = (index: number) => {
    goal.current = index;
    choose(index);
    scrollTo(index);
    settleLater();
  };
  const pressNext = (event: KeyDownEvent) => {
    const step = STEPS[event.nativeEvent.key];
    if (!step) return;
    const next = toRow(chosen.current + step);
    // Otherwise browsers scroll the wheel away from the row with the focus
    event.preventDefault();
    rows.current[next]?.focus();
    press(next);
  };
  useEffect(() => () => clearTimeout(rest.current), []);

  return (
    <View style={styles.window}>
      <View style={styles.band} pointerEvents="none" />
      <ScrollView
        ref={wheel}
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW_HEIGHT}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
        onScrollBeginDrag={() => {
          isHeld.current = true;
          turn();
        }}
        onScrollEndDrag={() => {
          isHeld.current = false;
          settleLater();
        }}
        onTouchMove={turn}
        onKeyDown={pressNext}
        // Only browsers have this, so React Native's types don't
        {...{ onWheel: turn }}
        onContentSizeChange={() => scrollTo(chosen.current, false)}
        contentContainerStyle={styles.rows}
        testID="wheel"
      >
        {options.map((option, index) => (
          <Pressable
            key={option}
            ref={(row) => {
              rows.current[index] = row;
            }}
            role="radio"
            aria-checked={option === value}
            testID={`wheel.${option}`}
            onPress={() => press(index)}
            // The row that a key has reached stays in view. The chosen one returns when the focus leaves the wheel
            onFocus={() => {
              goal.current = undefined;
            }}
            onBlur={() => {
              goal.current = chosen.current;
              settleLater();
            }}
            style={styles.row}
          >
            {renderItem(option)}
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { height: VISIBLE_ROWS * ROW_HEIGHT },
  band: {
    position: 'absolute',
    top: ((VISIBLE_ROWS - 1) / 2) * ROW_HEIGHT,
    height: ROW_HEIGHT,
    width: '100%',
    borderRadius: 8,
    backgroundColor: theme.color.darkGray[40],
  },
  rows: { paddingVertical: ((VISIBLE_ROWS - 1) / 2) * ROW_HEIGHT },
  row: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
});
