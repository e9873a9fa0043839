import type { KeyValueStore } from './platform';

export class WebKeyValueStore implements KeyValueStore {
  private readonly store?: Storage;
  /** Values that the browser refused to store; kept until the page closes. */
  private readonly refused = new Map<string, string>();

  constructor(
    name: 'localStorage' | 'sessionStorage',
    private readonly prefix = 'orvalenta-',
  ) {
    try {
      this.store = window[name];
    } catch {
      // The browser refuses storage altogether: `set` keeps every value in `refused`.
    }
  }

  get<T>(key: string): T | null {
    const text = this.refused.get(key) ?? this.store?.getItem(this.prefix + key) ?? null;
    if (text === null) return null;
    try {
      return JSON.parse(text) as T;
    } catch {
      // Older versions stored texts without converting them to JSON.
      return text as T;
    }
  }

  set(key: string, value: unknown): void {
    const text = JSON.stringify(value ?? null);
    this.remove(key);
    try {
      this.store!.setItem(this.prefix + key, text);
    } catch {
      this.refused.set(key, text);
    }
  }

  remove(key: string): void {
    this.refused.delete(key);
    this.store?.removeItem(this.prefix + key);
  }
}
