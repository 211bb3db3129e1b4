import { hasScreenKeyboard } from '../keyboard/hasScreenKeyboard';

/** An element with the focus, and then its parents. */
export type FocusPlace = readonly Element[];

let last: EventTarget | null = null;

// Browsers take the focus from a button that is disabled by its own press
const enabling = new MutationObserver(() => {
  if (document.activeElement === document.body) focus(last);
});

function follow(element: EventTarget | null): void {
  last = element;
  enabling.disconnect();
  if (element instanceof Element) enabling.observe(element, { attributeFilter: ['disabled'] });
}
window.addEventListener('focusin', ({ target }) => follow(target), { capture: true });

function focus(element: EventTarget | null): void {
  if (!(element instanceof HTMLElement)) return;
  // On a phone, focusing a text field would open the keyboard
  const isPhone = hasScreenKeyboard();
  if (isPhone && element.matches('input, textarea')) return;
  // Nor does it need the frame that browsers draw after the last key
  const options = { preventScroll: true, ...(isPhone && { focusVisible: false }) };
  element.focus(options);
}

/** Where the focus is inside an element, or will be again once its button is enabled. Empty if it isn't there. */
export function findFocus(within: Element): FocusPlace {
  const isDisabled = last instanceof Element && last.matches(':disabled');
  const place: Element[] = [];
  let element = isDisabled ? last : document.activeElement;
  for (; element instanceof Element && element !== within; element = element.parentElement) place.push(element);
  return element ? place : [];
}

/** Where the focus belongs in the screen that is shown, which is the last element */
let screen: FocusPlace = [];
const isInView = (element: Element) => element.isConnected && !element.closest('[aria-hidden="true"]');

/** Gives the focus to a screen that is now shown, unless something else that is in view has it, such as a tab. */
export function focusScreen(place: FocusPlace): void {
  screen = place;
  const { activeElement, body } = document;
  if (!activeElement || activeElement === body || !isInView(activeElement)) returnFocus(place);
}

/**
 * Gives the focus back to an element, or to what is left around it, so that the Tab key goes on from there. If another
 * screen has taken its place, that gets it.
 */
export function returnFocus(formerPlace: FocusPlace): void {
  const isScreenGone = formerPlace.find(isInView)?.contains(screen.at(-1) ?? null);
  const place = isScreenGone ? screen : formerPlace;
  const element = place.find(isInView);
  if (!(element instanceof HTMLElement)) return;
  if (element !== place[0]) {
    element.tabIndex = -1;
    element.style.outline = 'none';
  }
  follow(element);
  focus(element);
}
