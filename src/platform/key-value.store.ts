import type { KeyValueStore } from './platform';

export class WebKeyValueStore implements KeyValueStore {
  constructor(
    private readonly store: Storage,
    private readonly prefix = 'orvalenta-',
  ) {}

  get<T>(key: string): T | null {
    const text = this.store.getItem(this.prefix + key);
    if (text === null) return null;
    try {
      return JSON.parse(text) as T;
    } catch {
      // Older versions stored texts as they are.
      return text as T;
    }
  }

  set(key: string, value: unknown): void {
    this.store.setItem(this.prefix + key, JSON.stringify(value ?? null));
  }

  remove(key: string): void {
    this.store.removeItem(this.prefix + key);
  }
}
