import { Injectable } from '@angular/core';

/** A local document store, passed in by the feature that owns it. */
export interface DocumentStore<T> {
  put(document: T): Promise<unknown>;
  bulkDocs(documents: T[]): Promise<unknown>;
  allDocs(options: { include_docs: true }): Promise<{ rows: { doc?: T }[] }>;
}

@Injectable({ providedIn: 'root' })
export class DbService {
  save<T>(document: T, store: DocumentStore<T>): Promise<unknown> {
    return store.put(document);
  }

  saveAll<T>(documents: T[], store: DocumentStore<T>): Promise<unknown> {
    return store.bulkDocs(documents);
  }

  /** All documents of the store, each as the `doc` of a row. */
  getAll<T>(store: DocumentStore<T>): Promise<{ rows: { doc?: T }[] }> {
    return store.allDocs({ include_docs: true });
  }
}
