import { capitalizeFirstLetter } from '../../model/capitalizeFirstLetter.ts';

/** The direction words of an entry. Those of a spot pair open and close nothing. */
export function getSideText(side: string | null | undefined, isSpot: boolean): string {
  if (!side || side === '-') return '';
  return capitalizeFirstLetter(isSpot ? (side.split(' ')[1] ?? '') : side);
}
