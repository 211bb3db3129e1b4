import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

type Style = ViewStyle | TextStyle | ImageStyle;

const known = new Map<string, Style>();

/**
 * One object for all equal styles, where a component works its style out from few possible values. A browser then has
 * a class for it, while a new object is translated again with each render.
 */
export function sharedStyle<Wanted extends Style>(style: Wanted): Wanted {
  const key = JSON.stringify(style);
  const shared = known.get(key) ?? StyleSheet.create({ style }).style;
  known.set(key, shared);
  return shared as Wanted;
}
