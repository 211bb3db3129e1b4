/*
 * Draws a faceted two-part diamond on a blue disc, in fixed colours.
 */
import { Circle, Path } from 'react-native-svg';

export function ETH() {
  // Order matters: the tinted facets repaint parts of the white shapes beneath them.
  return (
    <>
      <Circle cx={12} cy={12} r={12} fill="#627EEA" />
      <Path d="M12 3L17.7 12.3L12 15.6L6.3 12.3Z" fill="white" />
      <Path d="M12 3L12 9.8L17.7 12.3Z" fill="#D8DEF8" />
      <Path d="M6.3 12.3L12 9.8L17.7 12.3L12 15.6Z" fill="#D8DEF8" />
      <Path d="M17.7 12.3L12 15.6L12 9.8Z" fill="#AAB8EA" />
      <Path d="M6.3 13.6L12 16.95L17.7 13.6L12 21Z" fill="white" />
      <Path d="M17.7 13.6L12 21L12 16.95Z" fill="#D8DEF8" />
    </>
  );
}
