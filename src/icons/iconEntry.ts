import { type ComponentType, createElement, type ReactNode } from 'react';
import type { GlyphProps } from './GlyphProps';

export interface IconEntry {
  svg: (props: GlyphProps) => ReactNode;
  viewBox: string;
}

/** A picture drawn in the caller's colour. */
export const tinted = (Picture: ComponentType<GlyphProps>, viewBox: string): IconEntry => ({
  svg: (props) => createElement(Picture, props),
  viewBox,
});

/** A picture that keeps its own colours. */
export const fixed = (Picture: ComponentType, viewBox: string): IconEntry => ({
  svg: () => createElement(Picture),
  viewBox,
});
