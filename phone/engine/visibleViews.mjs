// What a user sees of the laid out views.
import { device } from './device.mjs';
import { sourceFilesOf } from './sourceFilesOf.mjs';
import { isText, measureText, textOf } from './textSize.mjs';

/** px: less shows nothing. */
const MIN_SIZE = 2;
const ALIGNED = { center: 0.5, right: 1 };

const isHidden = ({ props }) =>
  props.display === 'none' || props.activityState === 0 || (typeof props.opacity === 'number' && props.opacity < 0.05);
const clips = ({ viewName, props }) => viewName.includes('ScrollView') || /hidden|scroll/.test(props.overflow);
const isControl = ({ viewName, props }) => props.onClick || /TextInput|WebView|Switch/.test(viewName);
export const isField = ({ viewName }) => viewName.includes('TextInput');

/** What a view says: its text, that of a field or that for screen readers. */
export const wordsOf = (view) =>
  (isField(view) ? String(view.props.text ?? '') : textOf(view).trim()) || (view.props.accessibilityLabel ?? '');
const nameOf = (view) => view.props.testID || wordsOf(view) || view.viewName;

const within = ({ left, top, right, bottom }, { x, y, width, height }) => ({
  left: Math.max(left, x),
  top: Math.max(top, y),
  right: Math.min(right, x + width),
  bottom: Math.min(bottom, y + height),
});

/**
 * All views that aren't hidden, the lowest first. `clip` is what its `parents` leave of a view, and `takesTouch` whether a
 * finger can reach it.
 */
export function visibleViews(views) {
  const found = [];
  const look = (view, parents, clip, isReachable) => {
    if (isHidden(view)) return;
    const { pointerEvents = 'auto' } = view.props;
    const takesTouch = isReachable && !['none', 'box-none'].includes(pointerEvents);
    found.push({ view, parents, clip, takesTouch });
    if (isText(view)) return;
    const inner = clips(view) ? within(clip, view.box) : clip;
    // Covered screens stay in their stack
    const children = view.viewName === 'RNSScreenStack' ? view.children.slice(-1) : [...view.children];
    children.sort((one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0));
    const reachesIn = isReachable && !['none', 'box-only'].includes(pointerEvents);
    for (const child of children) look(child, [...parents, view], inner, reachesIn);
  };
  const { width: right, height: bottom } = device.screen;
  for (const view of views) look(view, [], { left: 0, top: 0, right, bottom }, true);
  return found;
}

function readText({ view, clip }) {
  const text = textOf(view).trim();
  const { x, y, width } = view.box.inner;
  const ink = measureText(view, width);
  const left = x + (width - ink.width) * (ALIGNED[view.props.textAlign] ?? 0);
  const seen = Math.min(left + ink.width, clip.right) - Math.max(left, clip.left);
  const middle = y + ink.height / 2;
  if (!text || seen <= 1 || middle <= clip.top || middle >= clip.bottom) return [];
  const isCut = ink.isCut || seen < ink.width - 2;
  return [{ text, x: left, y, width: ink.width, height: ink.height, isCut, files: sourceFilesOf(view) }];
}

/** `texts` on the screen, and `sizeless` texts and controls anywhere: they take no room, so nobody sees or presses them. */
export function readScreen(views) {
  const seen = visibleViews(views);
  const isSizeless = ({ view }) => {
    const { width, height } = view.box;
    // Screen readers find what is one pixel wide on purpose
    const isForEyes = view.props.width !== 1 && (isControl(view) || (isText(view) && textOf(view).trim()));
    return isForEyes && (width < MIN_SIZE || height < MIN_SIZE);
  };
  return {
    texts: seen.filter(({ view }) => isText(view)).flatMap(readText),
    sizeless: seen.filter(isSizeless).map(({ view }) => `${nameOf(view)}, in ${sourceFilesOf(view)}`),
  };
}
