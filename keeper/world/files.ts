import { randomBytes } from 'node:crypto';
import type { Employee } from './employee';

export interface StoredFile {
  name: string;
  type: string;
  content: Uint8Array<ArrayBuffer>;
  /** Of all files that were sent together; only the first one's content is kept. */
  partNames?: readonly string[];
}

interface Entry {
  owner: Employee;
  /** Documents are generated on request. */
  open: () => StoredFile;
}

/** Uploaded and generated files. */
export class Files {
  private readonly entries = new Map<string, Entry>();

  offer(owner: Employee, open: () => StoredFile): string {
    const id = randomBytes(9).toString('hex');
    this.entries.set(id, { owner, open });
    return id;
  }

  find(owner: Employee, id: string): StoredFile | undefined {
    const entry = this.entries.get(id);
    return entry?.owner === owner ? entry.open() : undefined;
  }

  remove(owner: Employee, id: string): boolean {
    return this.entries.get(id)?.owner === owner && this.entries.delete(id);
  }
}
