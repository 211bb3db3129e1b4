/** Has screen readers call an element by its first text that isn't a button's. Returns false while there is none. */
export function nameByFirstText(element: Element): boolean {
  element.ariaLabel = element.querySelector('[dir]:not(button *)')?.textContent ?? null;
  return Boolean(element.ariaLabel);
}
