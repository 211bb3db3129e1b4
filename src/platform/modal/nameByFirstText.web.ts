/** Has screen readers call an element by its first text or field outside of buttons. Returns false if it has none. */
export function nameByFirstText(element: Element): boolean {
  const first = element.querySelector('[dir]:not(button *)');
  element.ariaLabel = first?.textContent || first?.ariaLabel || null;
  return Boolean(element.ariaLabel);
}
