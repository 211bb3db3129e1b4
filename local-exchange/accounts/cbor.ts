/**
 * Turns bytes into plain values by recursion. The inner functions share the cursor `at`: `read`
 * takes one item from there, and arrays and maps call it again for their content, so the order of
 * reads is the order of the bytes. The final cursor is returned as the length.
 */
export type CborValue = number | string | Buffer | boolean | null | CborValue[] | Map<CborValue, CborValue>;

/** Decodes one value of the subset that passkeys use: no tags, no floating point, no indefinite lengths. */
export function decodeCbor(bytes: Buffer): { value: CborValue; length: number } {
  let at = 0;
  const readLength = (size: number): number => {
    // Sizes below 24 are in the head itself; 24, 25 and 26 announce 1, 2 or 4 further bytes.
    if (size < 24) return size;
    const width = 2 ** (size - 24);
    if (width > 4) throw new Error('CBOR: too long');
    at += width;
    return bytes.readUIntBE(at - width, width);
  };
  const read = (): CborValue => {
    const head = bytes.readUInt8(at++);
    const kind = head >> 5;
    if (kind === 7) return [false, true, null][(head & 31) - 20] ?? null;
    const size = readLength(head & 31);
    if (kind === 0) return size;
    // Byte 0x26 has kind 1 and size 6, which gives -7.
    if (kind === 1) return -1 - size;
    if (kind === 2 || kind === 3) {
      const content = bytes.subarray(at, at + size);
      at += size;
      return kind === 2 ? content : content.toString();
    }
    if (kind === 4) return Array.from({ length: size }, read);
    if (kind === 5) return new Map(Array.from({ length: size }, () => [read(), read()]));
    throw new Error(`CBOR: kind ${kind}`);
  };
  return { value: read(), length: at };
}
