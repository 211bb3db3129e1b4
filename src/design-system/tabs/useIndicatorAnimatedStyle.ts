import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

interface IndicatorPlace {
  /** Keys of the tabs, in order */
  keys: string[];
  /** Width of each tab in px by its key, once it is measured */
  widths: SharedValue<Record<string, number>>;
  /** px between the tabs */
  gap: number;
  /** px before the first tab */
  start: number;
  /** px by which the indicator is wider than its tab, on each side */
  padding: number;
  /** Index of the visible page, fractional while the pager moves */
  position: SharedValue<number>;
}

const at = (values: number[], position: number) => {
  'worklet';
  const last = values.length - 1;
  const left = Math.min(Math.max(Math.floor(position), 0), last);
  const from = values[left] ?? 0;
  const to = values[Math.min(left + 1, last)] ?? 0;
  return from + (to - from) * Math.min(Math.max(position - left, 0), 1);
};

/** Moves and stretches the indicator between the tabs while the pager moves. */
export function useIndicatorAnimatedStyle({ keys, widths, gap, start, padding, position }: IndicatorPlace) {
  return useAnimatedStyle(() => {
    const inOrder = keys.map((key) => widths.value[key] ?? 0);
    // Calculated from the widths, as browsers don't report that a tab moved because its neighbour grew
    const offsets = inOrder.map((_, index) =>
      inOrder.slice(0, index).reduce((left, width) => left + width + gap, start - padding),
    );
    const width = at(inOrder, position.value);
    return { transform: [{ translateX: at(offsets, position.value) }], width: width && width + 2 * padding };
  });
}
