import { useState } from 'react';
import { writeNumber } from './numberText';

type Figure = number | null | undefined;

const isSame = (a: Figure, b: Figure) => a === b || (Number.isNaN(a) && Number.isNaN(b));

/**
 * The text of a number field. What was typed stands for as long as the owner holds the figure that it gave; any other
 * figure takes its place, even while the field is edited.
 */
export function useFieldText(figure: Figure, write: (figure: Figure) => string = writeNumber) {
  const [typed, setTyped] = useState<{ text: string; figure: Figure } | null>(null);
  const isTyped = typed !== null && isSame(typed.figure, figure);
  return { text: isTyped ? typed.text : write(figure), isTyped, setTyped };
}
