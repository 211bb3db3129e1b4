/**
 * Stands in for the authorization codes of Apple and Google. A code is the user's e-mail address, "#" and any text that
 * makes it unique: "trader@zolvant.example#1".
 */
export class ProviderCodes {
  private readonly used = new Set<string>();

  /** Returns the e-mail address in a code, and uses the code up. */
  take(code: unknown): string | undefined {
    const [, address] = /^([^#\s]+@[^#\s]+)#/.exec(String(code)) ?? [];
    if (!address || this.used.has(String(code))) return undefined;
    this.used.add(String(code));
    return address.toLowerCase();
  }
}
