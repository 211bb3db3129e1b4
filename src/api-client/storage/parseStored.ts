type FieldTypes = Record<string, 'string' | 'number' | 'boolean'>;

/** What a stored text holds. A text that is missing, damaged or holds something else gives nothing. */
export function parseStored<Value>(text: string | null, isExpected: (value: unknown) => boolean): Value | undefined {
  try {
    const value: unknown = JSON.parse(text ?? 'null');
    return isExpected(value) ? (value as Value) : undefined;
  } catch {
    // The error would quote the text, which may be a secret
    return undefined;
  }
}

export const isTexts = (value: unknown) => Array.isArray(value) && value.every((entry) => typeof entry === 'string');

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Whether something is a record with at least these fields. */
export const hasFields = (types: FieldTypes) => (value: unknown) =>
  isRecord(value) && Object.entries(types).every(([name, type]) => typeof value[name] === type);
