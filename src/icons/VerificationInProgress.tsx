/*
 * Fills a 24 by 20 box with the caller's colour.
 */
import { Rect } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';

export function VerificationInProgress({ color }: GlyphProps) {
  return <Rect width={24} height={20} fill={color} />;
}
