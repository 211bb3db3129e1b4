/**
 * Apple and Google exist here only by their codes. Such a code is the user's address, "#" and anything that makes it a
 * new one: "trader@zolvant.example#1".
 */
export class ProviderCodes {
  private readonly used = new Set<string>();

  /** The address behind a code, which works once. */
  take(code: unknown): string | undefined {
    const [, address] = /^([^#\s]+@[^#\s]+)#/.exec(String(code)) ?? [];
    if (!address || this.used.has(String(code))) return undefined;
    this.used.add(String(code));
    return address.toLowerCase();
  }
}
