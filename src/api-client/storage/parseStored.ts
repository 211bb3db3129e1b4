type FieldTypes = Record<string, 'string' | 'number' | 'boolean'>;

/** Parses stored JSON. Undefined if the text is missing, damaged or doesn't hold what is expected. */
export function parseStored<Value>(text: string | null, isExpected: (value: unknown) => boolean): Value | undefined {
  try {
    const value: unknown = JSON.parse(text ?? 'null');
    return isExpected(value) ? (value as Value) : undefined;
  } catch {
    // Don't log the error: it quotes the text, which may be a secret
    return undefined;
  }
}

export const isTexts = (value: unknown) => Array.isArray(value) && value.every((entry) => typeof entry === 'string');

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Creates a check for records with at least these fields. */
export const hasFields = (types: FieldTypes) => (value: unknown) =>
  isRecord(value) && Object.entries(types).every(([name, type]) => typeof value[name] === type);
