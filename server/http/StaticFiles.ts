import { readdir, readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, relative, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
};
const packed = new Set(['.png', '.woff2']);

interface ReadyFile {
  plain: Buffer;
  small?: Buffer;
}

/** Serves a built client from its folder. Files are compressed once and cached in memory. */
export class StaticFiles {
  private readonly root: string;
  private readonly ready = new Map<string, Promise<ReadyFile | undefined>>();
  /** The names in the folder while they are being read, so that many requests read them once. */
  private listing?: Promise<string[]>;

  constructor(folder: string) {
    this.root = resolve(folder);
  }

  /** Returns false if there is no such file. */
  async serve(path: string, request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    const file = resolve(this.root, `.${path === '/' ? '/index.html' : path}`);
    if (!file.startsWith(this.root + sep)) return false;
    if (!this.ready.has(file) && !(await this.isListed(file))) return false;
    if (!this.ready.has(file)) this.ready.set(file, prepare(file));
    const found = await this.ready.get(file);
    if (!found) {
      this.ready.delete(file);
      return false;
    }
    const small = /\bgzip\b/.test(String(request.headers['accept-encoding'])) ? found.small : undefined;
    response.writeHead(200, {
      'Content-Type': types[extname(file)] ?? 'application/octet-stream',
      // Files in "assets" have a content hash in their name.
      'Cache-Control': path.startsWith('/assets/') ? 'public, max-age=31536000, immutable' : 'no-cache',
      Vary: 'Accept-Encoding',
      ...(small && { 'Content-Encoding': 'gzip' }),
    });
    response.end(request.method === 'HEAD' ? undefined : (small ?? found.plain));
    return true;
  }

  /** Some systems find a file under every spelling of its name, and each would take its memory again. */
  private async isListed(file: string): Promise<boolean> {
    this.listing ??= readdir(this.root, { recursive: true })
      .catch(() => [])
      .finally(() => {
        this.listing = undefined;
      });
    return (await this.listing).includes(relative(this.root, file));
  }
}

async function prepare(file: string): Promise<ReadyFile | undefined> {
  try {
    const plain = await readFile(file);
    return { plain, small: packed.has(extname(file)) ? undefined : await promisify(gzip)(plain) };
  } catch {
    return undefined;
  }
}
