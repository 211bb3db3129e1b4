// Lays native views out with Yoga, the engine that React Native brings to phones.
import Yoga from 'yoga-layout';
import { isText, measureText, scaledFont } from './textSize.mjs';

const config = Yoga.Config.create();
// The same settings as in React Native
config.setErrata(Yoga.ERRATA_ALL);
config.setPointScaleFactor(3);

const word = (kind, value) => Yoga[`${kind}_${value.toUpperCase().replaceAll('-', '_')}`];
const capital = (name) => name[0].toUpperCase() + name.slice(1);

/** Applies each style to a Yoga node. Other styles, such as colours, don't affect the layout. */
const STYLES = {
  flexWrap: (node, value) => node.setFlexWrap(value === 'nowrap' ? Yoga.WRAP_NO_WRAP : word('WRAP', value)),
  gap: (node, value) => node.setGap(Yoga.GUTTER_ALL, value),
  rowGap: (node, value) => node.setGap(Yoga.GUTTER_ROW, value),
  columnGap: (node, value) => node.setGap(Yoga.GUTTER_COLUMN, value),
  margin: (node, value) => node.setMargin(Yoga.EDGE_ALL, value),
  padding: (node, value) => node.setPadding(Yoga.EDGE_ALL, value),
  borderWidth: (node, value) => node.setBorder(Yoga.EDGE_ALL, value),
  inset: (node, value) => node.setPosition(Yoga.EDGE_ALL, value),
  position: (node, value) => node.setPositionType(word('POSITION_TYPE', value)),
  justifyContent: (node, value) => node.setJustifyContent(word('JUSTIFY', value)),
  flexDirection: (node, value) => node.setFlexDirection(word('FLEX_DIRECTION', value)),
  display: (node, value) => node.setDisplay(word('DISPLAY', value)),
  overflow: (node, value) => node.setOverflow(word('OVERFLOW', value)),
};
for (const name of ['alignItems', 'alignSelf', 'alignContent']) {
  STYLES[name] = (node, value) => node[`set${capital(name)}`](word('ALIGN', value));
}
for (const name of [
  ...['flex', 'flexGrow', 'flexShrink', 'flexBasis', 'aspectRatio'],
  ...['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight'],
]) {
  STYLES[name] = (node, value) => node[`set${capital(name)}`](value);
}
for (const edge of ['Left', 'Right', 'Top', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical']) {
  const side = word('EDGE', edge);
  STYLES[`margin${edge}`] = (node, value) => node.setMargin(side, value);
  STYLES[`padding${edge}`] = (node, value) => node.setPadding(side, value);
  STYLES[`border${edge}Width`] = (node, value) => node.setBorder(side, value);
  // Not "horizontal", which is a prop of scroll views
  if (!/al$/.test(edge)) STYLES[edge.toLowerCase()] = (node, value) => node.setPosition(side, value);
}

/** Sizes of the native views that have one of their own, by a part of the view's name. */
const OWN_SIZES = {
  TextInput: (props, width = 60) => ({ width, height: scaledFont(props).lineHeight }),
  // Slightly larger on phones. With the browser's size, the views beside it can be compared.
  Switch: () => ({ width: 40, height: 20 }),
};

function build(view, animated, nodes) {
  const node = Yoga.Node.createWithConfig(config);
  const props = { ...view.props, ...animated.get(view.tag) };
  for (const name in props) if (props[name] != null) STYLES[name]?.(node, props[name]);
  nodes.set(view, { node, props });

  const sizeOf = isText(view)
    ? (_props, width) => measureText(view, width)
    : OWN_SIZES[/TextInput|Switch/.exec(view.viewName)?.[0]];
  if (sizeOf) {
    node.setMeasureFunc((width, mode) => sizeOf(props, mode === Yoga.MEASURE_MODE_UNDEFINED ? undefined : width));
  } else if (!/^RNSVGSvgView/.test(view.viewName)) {
    for (const child of view.children) node.insertChild(build(child, animated, nodes), node.getChildCount());
  }
  return node;
}

/** How far a transform moves a view of this size: by px, or by a percentage of the size. */
function shiftOf(transform, name, size) {
  const moves = Array.isArray(transform) ? transform.map((step) => step[name] ?? 0) : [];
  return moves.reduce(
    (sum, move) => sum + (typeof move === 'number' ? move : (Number.parseFloat(move) / 100) * size),
    0,
  );
}

/**
 * The box of each view by its tag: `left` and `top` in its parent, `x` and `y` on the screen, `inner` the box without
 * its padding. `animated` holds what animations have set, and `scrolled` how far the views have been scrolled.
 */
export function layOut(views, { animated, scrolled }, { width, height }) {
  const nodes = new Map();
  const root = Yoga.Node.createWithConfig(config);
  for (const view of views) root.insertChild(build(view, animated, nodes), root.getChildCount());
  root.setWidth(width);
  root.setHeight(height);
  root.calculateLayout(width, height, Yoga.DIRECTION_LTR);

  const boxes = new Map();
  const place = (view, x, y) => {
    const found = nodes.get(view);
    if (!found) return;
    const { node, props } = found;
    const { left, top, width, height } = node.getComputedLayout();
    const box = { left, top, width, height };
    box.x = x + left + shiftOf(props.transform, 'translateX', width);
    box.y = y + top + shiftOf(props.transform, 'translateY', height);
    const [before, after] = [Yoga.EDGE_LEFT, Yoga.EDGE_RIGHT].map((edge) => node.getComputedPadding(edge));
    box.inner = { x: box.x + before, y: box.y + node.getComputedPadding(Yoga.EDGE_TOP), width: width - before - after };
    boxes.set(view.tag, box);
    const offset = scrolled.get(view.tag) ?? { x: 0, y: 0 };
    for (const child of view.children) place(child, box.x - offset.x, box.y - offset.y);
  };
  for (const view of views) place(view, 0, 0);
  root.freeRecursive();
  return boxes;
}
