import type { ShownText } from './Phone.ts';
import type { PageText } from './readPage.ts';

// Accepted distances in px. Both measure the same fonts, so positions differ by one or two; but lines are a little
// taller on phones, which adds up on a long page.
const ACROSS = 5;
const DOWN = 8;

const middleOf = ({ y, height }: ShownText) => y + height / 2;
const endOf = ({ x, width }: ShownText) => x + width;
const placeOf = ({ x, y, width, height }: ShownText) =>
  `${Math.round(width)}x${Math.round(height)} at ${Math.round(x)}, ${Math.round(y)}`;
const nameOf = ({ text }: ShownText) => `"${text.length > 50 ? `${text.slice(0, 50)}…` : text}"`;
// Numbers may change between the two readings, so they all count as equal
const normalizedText = ({ text }: ShownText) => text.replace(/\s+/g, ' ').replace(/[\d.,]+/g, '0');

/** Pairs equal texts, the closest ones first, as a text can occur on a screen more than once. */
function pair(phone: ShownText[], page: PageText[]): Map<PageText, ShownText> {
  const pairs = page.flatMap((text) =>
    phone
      .filter((twin) => normalizedText(twin) === normalizedText(text))
      .map((twin) => ({ text, twin, distance: Math.hypot(twin.x - text.x, middleOf(twin) - middleOf(text)) })),
  );
  const twins = new Map<PageText, ShownText>();
  const taken = new Set<ShownText>();
  for (const { text, twin } of pairs.sort((one, other) => one.distance - other.distance)) {
    if (twins.has(text) || taken.has(twin)) continue;
    twins.set(text, twin);
    taken.add(twin);
  }
  return twins;
}

/** Describes each text that the phone and the browser show differently. */
export function compareTexts(phone: ShownText[], page: PageText[]): string[] {
  const differences: string[] = [];
  const open = page.filter(({ isCovered }) => !isCovered);
  const twins = pair(phone, open);
  for (const text of open) {
    const twin = twins.get(text);
    if (!twin) {
      differences.push(`missing: ${nameOf(text)}, in the browser ${placeOf(text)}`);
      continue;
    }
    const across = Math.min(Math.abs(twin.x - text.x), Math.abs(endOf(twin) - endOf(text)));
    if (across > ACROSS || Math.abs(middleOf(twin) - middleOf(text)) > DOWN) {
      differences.push(`moved: ${nameOf(twin)}, ${placeOf(twin)}, in the browser ${placeOf(text)}, in ${twin.files}`);
    } else if (twin.isCut && !text.isCut) differences.push(`cut: ${nameOf(twin)}, ${placeOf(twin)}, in ${twin.files}`);
  }
  const known = new Set(page.map(normalizedText));
  const others = phone.filter((text) => !known.has(normalizedText(text)));
  return [...differences, ...others.map((text) => `only here: ${nameOf(text)}, ${placeOf(text)}, in ${text.files}`)];
}
