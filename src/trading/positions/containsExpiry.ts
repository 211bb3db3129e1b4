/**
 * Whether an instrument name contains the text, which ends in an expiry code or, with `isStrike`, in the strike after
 * it. Only whole codes match: 27JUN25 doesn't contain 7JUN25, and 60000 is not the strike 6000.
 */
export function containsExpiry(name: string, text: string, isStrike = false): boolean {
  const pieces = name.split(text);
  return pieces.slice(1).some((after, index) => {
    const isWholeCode = !/\d$/.test(pieces[index] ?? '');
    return isWholeCode && (!isStrike || after === '' || after.startsWith('-'));
  });
}
