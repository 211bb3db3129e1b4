/*
 * Draws an arrow to the top right inside a rounded square, in light grey unless a colour is given.
 */
import { Path } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

/**
 * The shapes are strokes, so the fill is transparent; SVG's default fill is black and would cover
 * the square.
 */
export function ArrowToRightCorner({ color = '#CCCFD1' }: GlyphProps) {
  return (
    <>
      <Path
        d="M2.5 6A3.5 3.5 0 0 1 6 2.5H14A3.5 3.5 0 0 1 17.5 6V14A3.5 3.5 0 0 1 14 17.5H6A3.5 3.5 0 0 1 2.5 14Z"
        stroke={color}
        strokeWidth={1.25}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="transparent"
      />
      <Path
        d="M7 13L13 7M8 7H13V12"
        stroke={color}
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeMiterlimit={10}
        fill="transparent"
      />
    </>
  );
}
