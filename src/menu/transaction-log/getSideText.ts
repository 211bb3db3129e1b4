import { capitalizeFirstLetter } from '../../model/capitalizeFirstLetter';

/** The direction of an entry, such as "Open buy". Spot trades have no "open" or "close". */
export function getSideText(side: string | null | undefined, isSpot: boolean): string {
  if (!side || side === '-') return '';
  return capitalizeFirstLetter(isSpot ? (side.split(' ')[1] ?? '') : side);
}
