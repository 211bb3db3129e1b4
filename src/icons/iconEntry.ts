import { type ComponentType, createElement, type ReactNode } from 'react';
import type { GlyphProps } from './GlyphProps';

export interface IconEntry {
  svg: (props: GlyphProps) => ReactNode;
  viewBox: string;
}

// Icons are passed as functions, so that an icon's module only runs when it is first shown, instead of all 160 at once

/** An icon in the colour that the caller passes. */
export const tinted = (getPicture: () => ComponentType<GlyphProps>, viewBox: string): IconEntry => ({
  svg: (props) => createElement(getPicture(), props),
  viewBox,
});

/** An icon with its own fixed colours. */
export const fixed = (getPicture: () => ComponentType, viewBox: string): IconEntry => ({
  svg: () => createElement(getPicture()),
  viewBox,
});
