import { createHash } from 'node:crypto';
import { vi } from 'vitest';
import type {
  AssetUpdater,
  NativeFiles,
  UpdateNews,
  UpdaterOptions,
} from '#game/states/hotUpdate/nativeUpdates';

/** The native app's files and updater, and the server that it downloads from. */
export class FakeUpdates {
  readonly stored = new Map<string, string>();
  /** The server's files, which its manifest describes. */
  published: Record<string, string> = {};
  manifest = '';
  /** Changes a file on its way, or loses it by returning undefined. */
  transfer = (_path: string, content: string): string | undefined => content;
  /** What the updater says when it is asked to check, in place of comparing the versions. */
  checkAnswer: UpdateNews['code'] | 'silence' | undefined;
  /** What it says at the end of a download, in place of the truth. */
  downloadAnswer: UpdateNews['code'] | undefined;
  /** Runs when the updater has finished, before it says so. */
  beforeEnd = () => {};

  readonly files: NativeFiles = {
    writablePath: '/app/',
    searchPaths: ['/package/'],
    list: (folder) => [...this.stored.keys()].filter((path) => path.startsWith(folder)),
    read: (path) => (this.stored.has(path) ? new TextEncoder().encode(this.stored.get(path)) : null),
    remove: (path) => {
      const paths = path.endsWith('/') ? this.files.list(path) : [path];
      for (const each of paths) this.stored.delete(each);
    },
  };

  constructor() {
    vi.stubGlobal('nativeUpdates', this);
  }

  publish(version: string, published: Record<string, string>): void {
    const md5 = (content: string) => createHash('md5').update(content).digest('hex');
    const assets = Object.entries(published).map(([path, content]) => [path, { md5: md5(content) }]);
    this.published = published;
    this.manifest = JSON.stringify({ version, assets: Object.fromEntries(assets) });
  }

  createUpdater({ localManifest, folder, compareVersions, verify }: UpdaterOptions): AssetUpdater {
    const { version } = JSON.parse(localManifest);
    let missing = Object.keys(this.published);
    const tell = (news: UpdateNews) => updater.onNews?.(news);
    const download = () => {
      const failed = missing.filter((path, i) => {
        tell({ code: 'UPDATE_PROGRESSION', fraction: i / missing.length });
        const content = this.transfer(path, this.published[path]);
        if (content !== undefined) this.stored.set(folder + path, content);
        return !verify(folder + path, JSON.parse(this.manifest).assets[path].md5);
      });
      missing = failed;
      for (const path of failed) tell({ code: 'ERROR_UPDATING', message: path });
      if (!failed.length) this.beforeEnd();
      tell({ code: this.downloadAnswer ?? (failed.length ? 'UPDATE_FAILED' : 'UPDATE_FINISHED') });
    };
    const updater: AssetUpdater = {
      onNews: null,
      remoteManifest: this.manifest,
      totalBytes: Object.values(this.published).join('').length,
      check: () => {
        const isNewer = compareVersions(version, JSON.parse(this.manifest).version) < 0;
        const code = this.checkAnswer ?? (isNewer ? 'NEW_VERSION_FOUND' : 'ALREADY_UP_TO_DATE');
        if (code !== 'silence') tell({ code });
      },
      update: download,
      retryFailed: download,
    };
    return updater;
  }
}
