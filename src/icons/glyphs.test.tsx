/*
 * Checks the colours, opacities and positions of icons as they come out of iconsMap. Each test
 * renders an icon by key and reads the attributes of the resulting SVG elements, so the map's
 * wiring is tested along with the drawing.
 */
import { render } from '@testing-library/react';
import { Svg } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';
import { type IconKey, iconsMap } from './iconsMap';

/**
 * Calls the entry as the map offers it and returns the shapes in document order. Ellipses and
 * other elements are not collected.
 */
const renderGlyph = (key: IconKey, props: GlyphProps) => {
  const { container } = render(<Svg viewBox={iconsMap[key].viewBox}>{iconsMap[key].svg(props)}</Svg>);
  return [...container.querySelectorAll('path, rect, circle')];
};
/**
 * Gathers the distinct fills and strokes. Missing ones and "transparent" are dropped, so
 * tradeConfirmation in red gives just red.
 */
const paints = (shapes: Element[]) =>
  new Set(
    shapes
      .flatMap((shape) => [shape.getAttribute('fill'), shape.getAttribute('stroke')])
      .filter((paint) => paint && paint !== 'transparent'),
  );

// The second value is compared as text: "white", "#fff" and "#FFFFFF" are different here, so a
// default must keep its spelling.
test.each<[IconKey, string]>([
  ['leftArrow', 'white'],
  ['tradeConfirmation', '#fff'],
  ['bubbleWithDots', '#CCCFD1'],
  ['cogWheel', '#CCCFD1'],
  ['warning', 'white'],
  ['timer', 'white'],
  ['arrowToRightCorner', '#CCCFD1'],
  ['edit', '#CCCFD1'],
  ['ban', '#CCCFD1'],
  ['scanNotFound', '#fff'],
  ['closeCircle', '#fff'],
  ['checkmark', '#00CFBE'],
  ['faceId', '#fff'],
  ['touchId', '#fff'],
  ['faceIdAndroid', '#fff'],
  ['copy', '#fff'],
  ['verificationFailed', '#FFCC00'],
  ['verificationDone', '#FFCC00'],
  ['wallet', '#FFFFFF'],
])('%s has the given colour, and in %s without one', (key, standard) => {
  // Comparing whole sets also catches a shape that has kept a colour of its own.
  expect(paints(renderGlyph(key, { color: 'red' }))).toEqual(new Set(['red']));
  expect(paints(renderGlyph(key, {}))).toEqual(new Set([standard]));
});

test('accents keep their own colours', () => {
  expect(paints(renderGlyph('notificationsNew', { color: 'red' }))).toEqual(new Set(['red', '#FC5328']));
  // This icon is registered with fixed(), which doesn't pass the props on, so red has no effect.
  expect(paints(renderGlyph('fileTrayWithSearch', { color: 'red' }))).toEqual(new Set(['#363839', '#CCCFD1']));
});

// The order in each row is upper triangle first, as in SortTriangles.
test.each<[IconKey, string[]]>([
  ['sortAsc', ['1', '0.4']],
  ['sortDesc', ['0.4', '1']],
  ['sort', ['0.5', '0.5']],
])('%s shows its upper and lower triangle at %s', (key, opacities) => {
  // The opacity is set on the group around each triangle, not on the path, and is read back as a
  // string.
  const groups = renderGlyph(key, { color: 'red' }).map((shape) => shape.closest('g')?.getAttribute('opacity'));
  expect(groups).toEqual(opacities);
});

test('the up arrow stands at the right in colorTop, the down arrow at the left in colorBottom', () => {
  // The plain colour is passed as well, to show that the two specific ones win over it.
  const arrows = renderGlyph('newSortingArrows', { color: 'red', colorTop: 'green', colorBottom: 'blue' });
  // Takes the x of the path's first move: "M5.38 3V13" gives 5.38.
  const startsAt = (shape: Element) => Number(/^M([\d.]+)/.exec(shape.getAttribute('d') ?? '')?.[1]);
  // Sorting by that x makes the check independent of the order in which the arrows are drawn.
  const [left, right] = arrows.sort((a, b) => startsAt(a) - startsAt(b)).map((shape) => shape.getAttribute('fill'));
  expect([left, right]).toEqual(['blue', 'green']);
});
