import { colorOf, escaped } from './html.mjs';

const NAMES = {
  ...{ RNSVGGroup: 'g', RNSVGDefs: 'defs', RNSVGClipPath: 'clipPath', RNSVGMask: 'mask' },
  ...{ RNSVGLinearGradient: 'linearGradient', RNSVGRadialGradient: 'radialGradient' },
};
const SHAPES = ['d', 'x', 'y', 'width', 'height', 'rx', 'ry', 'cx', 'cy', 'r', 'x1', 'y1', 'x2', 'y2', 'fx', 'fy'];
const CAPS = ['butt', 'round', 'square'];
const JOINS = ['miter', 'round', 'bevel'];
const COLOUR = 0;
const REFERENCE = 1;

function brush(value) {
  if (value?.type === REFERENCE) return `url(#${value.brushRef})`;
  return value?.type === COLOUR ? colorOf(value.payload) : 'none';
}

function attributesOf({ props, viewName }) {
  const found = SHAPES.filter((name) => props[name] != null).map((name) => [name, props[name]]);
  const isGiven = (name) => props.propList?.includes(name);
  if (isGiven('fill')) found.push(['fill', brush(props.fill)]);
  if (isGiven('stroke')) found.push(['stroke', brush(props.stroke)]);
  if (isGiven('strokeWidth')) found.push(['stroke-width', props.strokeWidth]);
  if (isGiven('strokeLinecap')) found.push(['stroke-linecap', CAPS[props.strokeLinecap]]);
  if (isGiven('strokeLinejoin')) found.push(['stroke-linejoin', JOINS[props.strokeLinejoin]]);
  if (props.fillRule === 0) found.push(['fill-rule', 'evenodd']);
  if (props.matrix) found.push(['transform', `matrix(${[...props.matrix].join(' ')})`]);
  if (typeof props.opacity === 'number') found.push(['opacity', props.opacity]);
  if (props.clipPath) found.push(['clip-path', `url(#${props.clipPath})`]);
  if (props.name) found.push(['id', props.name]);
  if (viewName.includes('Gradient') && props.gradientUnits === 1) found.push(['gradientUnits', 'userSpaceOnUse']);
  return found.map(([name, value]) => ` ${name}="${escaped(value)}"`).join('');
}

/** The stops of a gradient, which are pairs of an offset and a colour. */
const stepsOf = ({ gradient = [] }) =>
  Array.from(
    { length: gradient.length / 2 },
    (_, index) => `<stop offset="${gradient[index * 2]}" stop-color="${colorOf(gradient[index * 2 + 1])}"/>`,
  ).join('');

function element(view) {
  const name = NAMES[view.viewName] ?? view.viewName.replace('RNSVG', '').toLowerCase();
  return `<${name}${attributesOf(view)}>${stepsOf(view.props)}${view.children.map(element).join('')}</${name}>`;
}

/** Draws an icon, a tree of native SVG views, as SVG for a web page. */
export function drawIcon({ props, children }) {
  const { minX = 0, minY = 0, vbWidth, vbHeight } = props;
  const area = vbWidth ? ` viewBox="${minX} ${minY} ${vbWidth} ${vbHeight}"` : '';
  return `<svg width="100%" height="100%"${area}>${children.map(element).join('')}</svg>`;
}
