/**
 * Whether an instrument name holds the text, which ends in an expiry code or, with `isStrike`, in the strike behind it.
 * Both count in full: 27JUN25 doesn't hold 7JUN25, and 60000 is not the strike 6000.
 */
export function holdsExpiry(name: string, text: string, isStrike = false): boolean {
  const pieces = name.split(text);
  return pieces.slice(1).some((after, index) => {
    const isWholeCode = !/\d$/.test(pieces[index] ?? '');
    return isWholeCode && (!isStrike || after === '' || after.startsWith('-'));
  });
}
