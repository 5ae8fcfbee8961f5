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
    return !this.files.exists(this.root);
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

  /** Makes the next launch run the client in this folder. */
  activate(folder: string, version: string): void {
    const packaged = this.files.searchPaths.filter((path) => !path.startsWith(this.root));
    this.files.searchPaths = [folder, ...packaged];
    storage.setItem('newLocalVersion', version);
    storage.setItem(SEARCH_PATHS, JSON.stringify(this.files.searchPaths));
  }

  discard(folder: string): void {
    this.files.removeFolder(folder);
  }

  /** Makes the next launch run the packaged client. */
  clear(): void {
    storage.removeItem(SEARCH_PATHS);
    this.files.removeFolder(this.root);
  }
}
