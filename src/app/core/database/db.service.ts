import { Injectable } from '@angular/core';

/** A local store of documents, as the feature that owns it hands it in. */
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

  /** With their bodies, as `doc` of each row. */
  getAll<T>(store: DocumentStore<T>): Promise<{ rows: { doc?: T }[] }> {
    return store.allDocs({ include_docs: true });
  }
}
