import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

type Style = ViewStyle | TextStyle | ImageStyle;

const known = new Map<string, Style>();

/**
 * Returns the same object for equal styles, for components that calculate their style from few possible values. In
 * browsers it becomes a class once, while a new object would be translated again on each render.
 */
export function sharedStyle<Wanted extends Style>(style: Wanted): Wanted {
  const key = JSON.stringify(style);
  const shared = known.get(key) ?? StyleSheet.create({ style }).style;
  known.set(key, shared);
  return shared as Wanted;
}
