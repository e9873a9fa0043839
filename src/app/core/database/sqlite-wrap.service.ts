import { Injectable, inject } from '@angular/core';
import { Platform, ResultSet } from '../../../platform/platform';

@Injectable({ providedIn: 'root' })
export class SqliteWrapService {
  private readonly platform = inject(Platform);

  async getSeed(): Promise<ResultSet> {
    const database = await this.platform.openDatabase('DB');
    return database.query("SELECT * FROM documents WHERE is_migrated = 'true'");
  }

  existsSeed(found: ResultSet): boolean {
    return found.rows.length > 0;
  }
}
