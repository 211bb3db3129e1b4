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
  const centred = useRef(first);
  // Until it has scrolled to its first choice, the wheel reports positions that the user didn't choose
  const isPlaced = useRef(first === 0);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  // The pressed row that the wheel is scrolling to: rows on the way are not chosen
  const aimed = useRef<number>(undefined);

  const choose = (index: number) => {
    if (index === centred.current) return;
    centred.current = index;
    void playSelectionHaptic();
    onChange(options[index] ?? '');
  };
  const turnTo = (index: number, animated = true) => wheel.current?.scrollTo({ y: index * ROW_HEIGHT, animated });
  const follow = (offset: number) => {
    const index = Math.min(options.length - 1, Math.max(0, Math.round(offset / ROW_HEIGHT)));
    isPlaced.current ||= index === first;
    if (!isPlaced.current) {
      clearTimeout(rest.current);
      rest.current = setTimeout(() => turnTo(first, false), REST_MS);
      return;
    }
    if (aimed.current === undefined) choose(index);
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      aimed.current = undefined;
      choose(index);
      // Browsers don't snap the wheel to a row
      if (offset !== index * ROW_HEIGHT) turnTo(index);
    }, REST_MS);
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
        onContentSizeChange={() => turnTo(centred.current, false)}
        contentContainerStyle={styles.rows}
      >
        {options.map((option, index) => (
          <Pressable
            key={option}
            role="radio"
            aria-checked={option === value}
            testID={`wheel.${option}`}
            onPress={() => {
              if (index !== centred.current) aimed.current = index;
              choose(index);
              turnTo(index);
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
