/** iPhones do the same by themselves, and Android keeps the caret near its place. */
export function keepCaret(): void {}
