// Finds what a user can see and touch of the laid out views.
import { device } from './device.mjs';
import { sourceFilesOf } from './sourceFilesOf.mjs';
import { isText, measureText, textOf } from './textSize.mjs';

/** px; a smaller view can't be seen. */
const MIN_SIZE = 2;
const ALIGNED = { center: 0.5, right: 1 };

const isHidden = ({ props }) =>
  props.display === 'none' || props.activityState === 0 || (typeof props.opacity === 'number' && props.opacity < 0.05);
const clips = ({ viewName, props }) => viewName.includes('ScrollView') || /hidden|scroll/.test(props.overflow);
const isControl = ({ viewName, props }) => props.onClick || /TextInput|WebView|Switch/.test(viewName);
export const isField = ({ viewName }) => viewName.includes('TextInput');
export const isSwitch = ({ viewName }) => viewName.includes('Switch');
/** Whether a press on the view itself does something. */
export const takesPress = (view) => Boolean(view.props.focusable) || isField(view) || isSwitch(view);

/** The text of a view or field, or else its label for screen readers. */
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
 * All views that aren't hidden, the topmost last. `clip` is the area that its `parents` leave visible of a view, and
 * `takesTouch` tells whether it can be touched.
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
    // A stack keeps its covered screens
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

/** The `texts` on the screen, and all `sizeless` texts and controls, which nobody can see or press. */
export function readScreen(views) {
  const seen = visibleViews(views);
  const isSizeless = ({ view }) => {
    const { width, height } = view.box;
    // Views with a width of one pixel are meant for screen readers only
    const isForEyes = view.props.width !== 1 && (isControl(view) || (isText(view) && textOf(view).trim()));
    return isForEyes && (width < MIN_SIZE || height < MIN_SIZE);
  };
  return {
    texts: seen.filter(({ view }) => isText(view)).flatMap(readText),
    sizeless: seen.filter(isSizeless).map(({ view }) => `${nameOf(view)}, in ${sourceFilesOf(view)}`),
  };
}
