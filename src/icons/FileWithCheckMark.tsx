/*
 * Draws a sheet with a folded corner and a tick inside it.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function FileWithCheckMark({ color }: GlyphProps) {
  // The sheet's contours repeat those in `DocumentText` number for number, so change both together
  // to keep the two pictures aligned.
  return (
    <Path
      d="M4 5A3 3 0 0 1 7 2H13.58A1.15 1.15 0 0 1 14.4 2.34L19.66 7.6A1.15 1.15 0 0 1 20 8.42V19A3 3 0 0 1 17 22H7A3 3 0 0 1 4 19ZM5.5 5V19A1.5 1.5 0 0 0 7 20.5H17A1.5 1.5 0 0 0 18.5 19V8.56L13.44 3.5H7A1.5 1.5 0 0 0 5.5 5ZM14.5 2.75V7.05A0.45 0.45 0 0 0 14.95 7.5H19.25A0.75 0.75 0 0 1 19.25 9H14.95A1.95 1.95 0 0 1 13 7.05V2.75A0.75 0.75 0 0 1 14.5 2.75ZM9.13 13.87L10.97 15.71 14.84 11.4A0.75 0.75 0 0 1 15.96 12.4L11.56 17.3A0.75 0.75 0 0 1 10.47 17.33L8.07 14.93A0.75 0.75 0 0 1 9.13 13.87Z"
      fill={color}
    />
  );
}
