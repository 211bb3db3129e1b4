import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function NewSortingArrows({ colorTop, colorBottom }: GlyphProps) {
  return (
    <>
      <Rect width={8.5} height={16} fill={colorBottom} />
      <Rect x={8.5} width={8.5} height={16} fill={colorTop} />
    </>
  );
}
