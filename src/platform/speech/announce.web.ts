/** Does nothing: in browsers, screen readers say what changes in an element with the role "alert", "log" or "status". */
export function announce(_text: string): void {}
