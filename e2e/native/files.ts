import path from 'node:path';

import type { Disk } from './disk.ts';
import { type Life, nothing } from './life.ts';
import type { System } from './systems.ts';

type Picked = { readonly fileName?: string; readonly name?: string; readonly uri: string };

/** The pickers, and what reads a file that one has given, for as long as it is there. */
export function newPickers(system: System, disk: Disk, { later }: Life) {
  const { picked } = disk;
  const give = (file: Picked) =>
    later(() => {
      picked.set(file.uri, true);
      return { assets: [file] };
    });
  return {
    gallery: () => give(disk.inGallery),
    camera: () => give({ uri: 'file:///cache/photo.jpg' }),
    document: ({ copyToCacheDirectory }: { copyToCacheDirectory: boolean }) => {
      // An iPhone makes a copy before the library makes another.
      const given = system === 'ios' ? 'file:///tmp/1' : 'content://documents/1';
      picked.set(given, true);
      return give({ name: 'scan.png', uri: copyToCacheDirectory ? 'file:///cache/1' : given });
    },
    reader: (content: unknown) => (uri: string) =>
      later(() => {
        const isBroken = uri === disk.inGallery.uri && disk.inGallery.isBroken;
        if (isBroken || !picked.get(uri)) throw new Error(`Nothing can be read at ${uri}`);
        return content;
      }),
  };
}

export type Pickers = ReturnType<typeof newPickers>;

/** The copies of picked files that nobody has deleted. The user's own have another scheme. */
export const copiesOn = ({ picked }: Disk) =>
  [...picked].flatMap(([uri, isThere]) => (isThere && uri.startsWith('file:') ? uri : []));

/** Only databases have a content of their own. One that is moved away is gone. */
export function fileSystem({ databases, picked }: Disk, pickers: Pickers, { later }: Life) {
  const read = pickers.reader('AAAA');
  class FileSystemFile {
    uri: string;

    constructor(uri: string) {
      this.uri = uri;
    }
    get exists() {
      return picked.get(this.uri) === true;
    }
    move(target: FileSystemFile) {
      databases.delete(path.basename(this.uri));
      return later(() => void (this.uri = target.uri));
    }
    base64 = () => read(this.uri);
    write = () => later(nothing);
    validatePath = nothing;
    delete = () => void picked.set(this.uri, false);
  }
  return { FileSystemFile, FileSystemDirectory: FileSystemFile, cacheDirectory: 'file:///cache/' };
}
