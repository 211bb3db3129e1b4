import { device } from './device.mjs';
import { sourceFilesOf } from './sourceFilesOf.mjs';
import { isText, textOf } from './textSize.mjs';
import { isField, takesPress, visibleViews } from './visibleViews.mjs';

const isSkipped = ({ props }) =>
  props.accessibilityElementsHidden || props.importantForAccessibility === 'no-hide-descendants';

/** What a screen reader says of a view: its label, or else the texts and labels in it. */
function spokenName(view) {
  const { accessibilityLabel, placeholder } = view.props;
  if (accessibilityLabel) return accessibilityLabel;
  if (isField(view)) return placeholder ?? '';
  if (isText(view)) return textOf(view).trim();
  return view.children
    .map((child) => (isSkipped(child) ? '' : spokenName(child)))
    .join(' ')
    .trim();
}

/** The controls on the screen that the phone's screen reader can't reach or has no name for. */
export function findUnheard(views) {
  return visibleViews(views).flatMap(({ view, parents }) => {
    if (!takesPress(view) || [...parents, view].some(isSkipped)) return [];
    const name = spokenName(view);
    // VoiceOver takes an accessible view as one element, with everything inside
    const outer = device.system === 'ios' && parents.find(({ props }) => props.accessible);
    const fault = outer ? `is hidden inside "${spokenName(outer)}"` : name ? undefined : 'has no name';
    return fault ? [`"${name || view.props.testID || view.viewName}" ${fault}, in ${sourceFilesOf(view)}`] : [];
  });
}
