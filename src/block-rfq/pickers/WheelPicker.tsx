import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Pressable } from '../../design-system/press/Pressable';
import { theme } from '../../design-system/theme/theme';
import { playSelectionHaptic } from '../../platform/haptics/haptics';

const ROW_HEIGHT = 40;
const VISIBLE_ROWS = 7;
const REST_MS = 120;

type Props = {
  options: readonly string[];
  value: string;
  onChange: (option: string) => void;
  renderItem: (option: string) => ReactNode;
};

/** Rows that scroll under a band. The row that comes to rest there is chosen; a press scrolls a row there. */
export function WheelPicker({ options, value, onChange, renderItem }: Props) {
  const wheel = useRef<ComponentRef<typeof ScrollView>>(null);
  const [first] = useState(() => Math.max(0, options.indexOf(value)));
  const chosen = useRef(first);
  const offset = useRef(0);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  // The row that the wheel is scrolling to: the first choice, later a pressed one. Rows on the way are not chosen, and as
  // a busy phone may pause there, this lasts until the wheel has arrived or the user turns it
  const aimed = useRef(first || undefined);
  const letGo = () => {
    aimed.current = undefined;
  };

  const choose = (index: number) => {
    if (index === chosen.current) return;
    chosen.current = index;
    void playSelectionHaptic();
    onChange(options[index] ?? '');
  };
  const turnTo = (index: number, animated = true) => wheel.current?.scrollTo({ y: index * ROW_HEIGHT, animated });
  const getCentredRow = () => Math.min(options.length - 1, Math.max(0, Math.round(offset.current / ROW_HEIGHT)));
  const settleLater = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      const row = aimed.current ?? getCentredRow();
      if (row === getCentredRow()) letGo();
      choose(row);
      // Browsers don't snap the wheel to a row
      if (offset.current !== row * ROW_HEIGHT) turnTo(row);
    }, REST_MS);
  };
  const follow = (y: number) => {
    offset.current = y;
    if (aimed.current === undefined) choose(getCentredRow());
    settleLater();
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
        onScrollBeginDrag={letGo}
        onTouchMove={letGo}
        // Only browsers have this, so React Native's types don't
        {...{ onWheel: letGo }}
        onContentSizeChange={() => turnTo(chosen.current, false)}
        contentContainerStyle={styles.rows}
        testID="wheel"
      >
        {options.map((option, index) => (
          <Pressable
            key={option}
            role="radio"
            aria-checked={option === value}
            testID={`wheel.${option}`}
            onPress={() => {
              aimed.current = index;
              choose(index);
              turnTo(index);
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
