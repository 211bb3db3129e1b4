import { useState } from 'react';
import { writeNumber } from './numberText';

type Figure = number | null | undefined;

const isSame = (a: Figure, b: Figure) => a === b || (Number.isNaN(a) && Number.isNaN(b));

/**
 * The text of a number field. What the user typed stays while the parent holds the number that was read from it. Any
 * other number replaces it, even while the user is typing.
 */
export function useFieldText(figure: Figure, write: (figure: Figure) => string = writeNumber) {
  const [typed, setTyped] = useState<{ text: string; figure: Figure } | null>(null);
  const isTyped = typed !== null && isSame(typed.figure, figure);
  return { text: isTyped ? typed.text : write(figure), isTyped, setTyped };
}
