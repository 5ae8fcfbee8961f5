import { createHash } from 'node:crypto';
import { rmSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

export class FolderInUse extends Error {}

/**
 * Keeps a folder of records to this process until the answer is closed: two servers at work on it would undo
 * each other's changes. The claim is a local socket, so it ends with its process, however that ends.
 */
export async function claimFolder(folder: string): Promise<Server> {
  const name = `game-${createHash('sha256').update(resolve(folder)).digest('hex').slice(0, 16)}`;
  const path = process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : join(tmpdir(), name);
  if (await isHeld(path)) throw new FolderInUse(`Another game server keeps its records in ${folder}`);
  rmSync(path, { force: true });
  const claim = createServer((visitor) => visitor.destroy()).unref();
  await new Promise<void>((done, fail) => claim.once('error', fail).listen(path, done));
  return claim;
}

const isHeld = (path: string): Promise<boolean> =>
  new Promise((answer) => {
    const visit = connect(path);
    visit.once('error', () => answer(false));
    visit.once('connect', () => {
      visit.destroy();
      answer(true);
    });
  });
