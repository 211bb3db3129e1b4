/*
 * Renders the icons of iconsMap to a DOM and checks the markup that comes out: whether references
 * to ids stay inside their own picture, and which fill the paths of two option marks get.
 */
import { render } from '@testing-library/react';
import { Svg } from 'react-native-svg';
import type { GlyphProps } from './GlyphProps';
import { type IconKey, iconsMap } from './iconsMap';

const keys = Object.keys(iconsMap) as IconKey[];

const fills = (key: IconKey, props: GlyphProps) => {
  const { container } = render(<Svg>{iconsMap[key].svg(props)}</Svg>);
  return [...container.querySelectorAll('path')].map((path) => path.getAttribute('fill'));
};

test('an icon that is on a screen twice uses its own gradients, masks and clips each time', () => {
  const pictures = keys.map((key) => <Svg key={key}>{iconsMap[key].svg({})}</Svg>);
  // The same elements go in twice, so an id written as a constant in an icon would appear twice
  // and make the set smaller than the list.
  const { container } = render([<div key="first">{pictures}</div>, <div key="second">{pictures}</div>]);
  const ids = [...container.querySelectorAll('[id]')].map(({ id }) => id);
  expect(ids.length).toBeGreaterThan(0);
  expect(new Set(ids).size).toBe(ids.length);
  // Unique ids alone don't prove enough: each url(#id) must also find its target within the same
  // svg.
  for (const picture of container.querySelectorAll('svg')) {
    for (const [, id] of picture.innerHTML.matchAll(/url\(#([^)]+)\)/g)) {
      expect(picture.querySelector(`[id="${id}"]`)).not.toBeNull();
    }
  }
});

test('option marks take the colour they are given; only the diamond has greys of its own', () => {
  expect(new Set(fills('optionETH', { color: '#123456' }))).toEqual(new Set(['#123456']));
  expect(fills('optionETH', { color: '' })).toEqual(['#FAFAFB', '#E7E8E9', '#E7E8E9', '#CCCFD1', '#FAFAFB', '#E7E8E9']);
  expect(fills('optionBTC', { color: '#123456' })).toEqual(['#123456']);
  // Null means that the path has no fill attribute at all.
  expect(fills('optionBTC', {})).toEqual([null]);
});
