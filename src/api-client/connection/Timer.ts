/** Timers with names, which can be replaced and cleared without keeping their handles. */
export class Timer {
  private readonly running = new Map<string, ReturnType<typeof setTimeout>>();

  /** Starts a timer, repeating or one-shot, and clears the previous one of the same name. */
  set(name: string, kind: 'interval' | 'timeout', callback: () => void, periodMs: number): void {
    this.clear(name);
    if (kind === 'interval') this.running.set(`i_${name}`, setInterval(callback, periodMs));
    else this.running.set(`t_${name}`, setTimeout(callback, periodMs));
  }

  clear(name: string): void {
    for (const key of [`i_${name}`, `t_${name}`]) {
      clearTimeout(this.running.get(key));
      this.running.delete(key);
    }
  }

  clearAll(): void {
    for (const key of [...this.running.keys()]) this.clear(key.slice(2));
  }

  /** True from `set` until `clear`, even after a one-shot timer has fired. Undefined for an unknown name. */
  exists(name: string): true | undefined {
    return this.running.has(`i_${name}`) || this.running.has(`t_${name}`) || undefined;
  }
}
