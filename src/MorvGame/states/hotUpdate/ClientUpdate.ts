import { compareVersions } from '#game/states/compareVersions';
import { type AssetUpdater, nativeUpdates, type UpdateNews } from '#game/states/hotUpdate/nativeUpdates';
import { trustedManifest, type UpdateManifest } from '#game/states/hotUpdate/trustedManifest';
import { UpdateStore } from '#game/states/hotUpdate/UpdateStore';
import { Core } from '#main/core/Core';

type OnProgress = (fraction: number) => void;

/** A newer client. It replaces the running one only when all of its files are there and sound. */
export class ClientUpdate {
  private readonly store = UpdateStore.open()!;
  private folder: string;
  private updater: AssetUpdater | undefined;
  private manifest: UpdateManifest;
  private hasFailed = false;

  private constructor(
    private readonly url: string,
    readonly version: string,
  ) {}

  /** Resolves to undefined if there is nothing newer. The address is a folder and ends in "/". */
  static async find(url: string, version: string): Promise<ClientUpdate | undefined> {
    if (!url.startsWith('https://')) throw new Error(`Updates need https: ${url}`);
    const update = new ClientUpdate(url, version);
    return (await update.check()) ? update : undefined;
  }

  get bytes(): number {
    return this.updater?.totalBytes ?? 0;
  }

  /**
   * Resolves to true if the next launch will run the update, and to false if it is no longer offered. Rejects if
   * files are missing or damaged; the next call tries again.
   */
  async download(onProgress: OnProgress): Promise<boolean> {
    if (!this.updater && !(await this.check())) return false;
    const updater = this.updater!;
    const code = await follow(
      updater,
      () => (this.hasFailed ? updater.retryFailed() : updater.update()),
      onProgress,
    );
    this.hasFailed = code === 'UPDATE_FAILED';
    if (this.hasFailed) throw new Error('Some files could not be downloaded');
    // From here on, another try starts with a new check.
    this.updater = undefined;
    if (code !== 'UPDATE_FINISHED') return false;
    this.store.keepOnly(this.folder, Object.keys(this.manifest.assets));
    if (!this.isWhole()) {
      this.store.discard(this.folder);
      throw new Error('The update is damaged');
    }
    this.store.activate(this.folder, this.version);
    return true;
  }

  private async check(): Promise<boolean> {
    this.folder = this.store.freeFolder;
    const updater = nativeUpdates()!.createUpdater({
      localManifest: JSON.stringify(this.localManifest),
      folder: this.folder,
      compareVersions,
      verify: (path, md5) => this.store.hasFile(path, md5),
    });
    const code = await follow(updater, () => updater.check());
    console.log('[ClientUpdate>check]>>', code);
    if (code !== 'NEW_VERSION_FOUND') return false;
    this.manifest = await trustedManifest(updater.remoteManifest, this.url);
    // The updater believes "version.manifest", which isn't signed, and the signature of an old client stays valid.
    if (compareVersions(Core.config.game.version, this.manifest.version) >= 0) return false;
    this.updater = updater;
    return true;
  }

  /** Names no files, so that an update is complete and doesn't rely on what is installed. */
  private get localManifest() {
    return {
      version: Core.config.game.version,
      packageUrl: this.url,
      remoteManifestUrl: `${this.url}project.manifest`,
      remoteVersionUrl: `${this.url}version.manifest`,
      assets: {},
      searchPaths: [],
    };
  }

  private isWhole(): boolean {
    return Object.entries(this.manifest.assets).every(([path, { md5 }]) =>
      this.store.hasFile(this.folder + path, md5),
    );
  }
}

/** Starts a step of the updater, and resolves to the news that ends it. */
function follow(
  updater: AssetUpdater,
  start: () => void,
  onProgress?: OnProgress,
): Promise<UpdateNews['code']> {
  return new Promise((resolve) => {
    updater.onNews = ({ code, fraction, message }) => {
      if (code === 'UPDATE_PROGRESSION') {
        onProgress?.(fraction ?? 0);
      } else if (code === 'ERROR_UPDATING' || code === 'ERROR_DECOMPRESS') {
        console.warn('[ClientUpdate]', code, message);
      } else {
        updater.onNews = null;
        resolve(code);
      }
    };
    start();
  });
}
