import { type ComponentType, createElement, type ReactNode } from 'react';
import type { GlyphProps } from './GlyphProps';

export interface IconEntry {
  svg: (props: GlyphProps) => ReactNode;
  viewBox: string;
}

// Pictures are given as functions, so that a picture's module runs when it first shows, and not all 160 with the first one

/** A picture drawn in the caller's colour. */
export const tinted = (getPicture: () => ComponentType<GlyphProps>, viewBox: string): IconEntry => ({
  svg: (props) => createElement(getPicture(), props),
  viewBox,
});

/** A picture that keeps its own colours. */
export const fixed = (getPicture: () => ComponentType, viewBox: string): IconEntry => ({
  svg: () => createElement(getPicture()),
  viewBox,
});
