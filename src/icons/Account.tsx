/*
 * Draws a head and shoulders inside a rounded frame, all in one colour.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';
import { RoundedFrame } from './RoundedFrame';

/**
 * Both shapes of the figure are centred on x = 10, the head with a radius of 2.19.
 */
export function Account({ color }: GlyphProps) {
  return (
    <>
      <RoundedFrame color={color} />
      <Path
        d="M7.81 7.29A2.19 2.19 0 0 1 12.19 7.29A2.19 2.19 0 0 1 7.81 7.29ZM5.7 13.83A3.61 3.61 0 0 1 9.31 10.22H10.69A3.61 3.61 0 0 1 14.3 13.83V14.16A0.54 0.54 0 0 1 13.76 14.7H6.24A0.54 0.54 0 0 1 5.7 14.16Z"
        fill={color}
      />
    </>
  );
}
