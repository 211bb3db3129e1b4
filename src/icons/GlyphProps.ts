/**
 * What a picture may read. How one is drawn:
 * - One picture is one module that exports one component, named after the picture. It returns bare shapes of
 *   react-native-svg (several go into a fragment) with coordinates in the view box that `iconsMap` gives its key;
 *   the canvas, the size and the view box come from `Icon`.
 * - The canvas fills nothing by itself: a shape shows only in a `fill` or `stroke` of its own.
 * - A picture in the caller's colour takes these props; one in colours of its own takes none.
 * - Gradients, masks and clips get their ids from React's `useId`, one call for each, because the same picture often
 *   stands on a screen twice: `const disc = useId()`, `<LinearGradient id={disc}>`, ``fill={`url(#${disc})`}``.
 */
export interface GlyphProps {
  color?: string;
  /** Only for "newSortingArrows", as is `colorBottom` */
  colorTop?: string;
  colorBottom?: string;
}
