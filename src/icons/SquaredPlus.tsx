import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function SquaredPlus({ color }: GlyphProps) {
  return (
    <>
      <Path
        d="M1.75 6A4.25 4.25 0 0 1 6 1.75H14A4.25 4.25 0 0 1 18.25 6V14A4.25 4.25 0 0 1 14 18.25H6A4.25 4.25 0 0 1 1.75 14Z"
        stroke={color}
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="transparent"
      />
      <Path
        d="M6.25 9.25H13.75A0.75 0.75 0 0 1 13.75 10.75H6.25A0.75 0.75 0 0 1 6.25 9.25ZM10.75 6.25V13.75A0.75 0.75 0 0 1 9.25 13.75V6.25A0.75 0.75 0 0 1 10.75 6.25Z"
        fill={color}
      />
    </>
  );
}
