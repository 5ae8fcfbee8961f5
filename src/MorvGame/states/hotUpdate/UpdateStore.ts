import { storage } from '#engine/system';
import { type NativeFiles, nativeUpdates } from '#game/states/hotUpdate/nativeUpdates';
import { EncryptUtil } from '#main/core/storage/EncryptUtil';

/** The app reads this key when it starts, and runs the client from these folders. */
const SEARCH_PATHS = 'HotUpdateSearchPaths';

/** The downloaded clients on the device. */
export class UpdateStore {
  private readonly root: string;

  constructor(private readonly files: NativeFiles) {
    this.root = `${files.writablePath || '/'}gameremote/`;
  }

  /** Returns undefined outside the native app. */
  static open(): UpdateStore | undefined {
    const app = nativeUpdates();
    return app && new UpdateStore(app.files);
  }

  get isEmpty(): boolean {
    return !this.files.list(this.root).length;
  }

  /** Two folders take turns, so that an update never touches the files of the running client. */
  get freeFolder(): string {
    const [first, second] = [`${this.root}a/`, `${this.root}b/`];
    return storage.getItem(SEARCH_PATHS)?.includes(first) ? second : first;
  }

  hasFile(path: string, md5: string): boolean {
    const content = this.files.read(path);
    return !!content && EncryptUtil.md5(content) === md5;
  }

  /** Removes what earlier updates left in the folder. */
  keepOnly(folder: string, paths: readonly string[]): void {
    const kept = new Set(paths.map((path) => folder + path));
    for (const path of this.files.list(folder)) if (!kept.has(path)) this.files.remove(path);
  }

  /** Makes the next launch run the client in this folder. */
  activate(folder: string, version: string): void {
    const packaged = this.files.searchPaths.filter((path) => !path.startsWith(this.root));
    const searchPaths = [folder, ...packaged];
    // Stored first: if that fails, the running client must go on reading its own files.
    storage.setItem('newLocalVersion', version);
    storage.setItem(SEARCH_PATHS, JSON.stringify(searchPaths));
    this.files.searchPaths = searchPaths;
  }

  discard(folder: string): void {
    this.files.remove(folder);
  }

  /** Makes the next launch run the packaged client. */
  clear(): void {
    storage.removeItem(SEARCH_PATHS);
    this.files.remove(this.root);
  }
}
