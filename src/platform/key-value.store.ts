import type { KeyValueStore } from './platform';

const PREFIX = 'orvalenta-';

export class WebKeyValueStore implements KeyValueStore {
  constructor(private readonly store: Storage) {}

  get<T>(key: string): T | null {
    const text = this.store.getItem(PREFIX + key);
    if (text === null) return null;
    try {
      return JSON.parse(text) as T;
    } catch {
      // Older versions stored texts as they are.
      return text as T;
    }
  }

  set(key: string, value: unknown): void {
    this.store.setItem(PREFIX + key, JSON.stringify(value ?? null));
  }

  remove(key: string): void {
    this.store.removeItem(PREFIX + key);
  }
}
