/** The app's files. The path of a folder ends in "/". */
export interface NativeFiles {
  /** The folder that the app may write to. */
  readonly writablePath: string;
  /** The folders in which the client's own files are looked up, first to last. */
  searchPaths: readonly string[];
  /** Returns the paths of all files in a folder and below it, or none if there is no such folder. */
  list(folder: string): readonly string[];
  /** Returns null if there is no such file. */
  read(path: string): Uint8Array | null;
  /** Removes a file, or a folder with all that is in it. */
  remove(path: string): void;
}

export interface UpdateNews {
  code:
    | 'NEW_VERSION_FOUND'
    | 'ALREADY_UP_TO_DATE'
    | 'ERROR_NO_LOCAL_MANIFEST'
    | 'ERROR_DOWNLOAD_MANIFEST'
    | 'ERROR_PARSE_MANIFEST'
    | 'UPDATE_PROGRESSION'
    | 'UPDATE_FINISHED'
    /** Some files could not be downloaded. */
    | 'UPDATE_FAILED'
    /** One file could not be downloaded or unpacked; the update goes on. */
    | 'ERROR_UPDATING'
    | 'ERROR_DECOMPRESS';
  /** The downloaded part of the update, from 0 to 1. */
  fraction?: number;
  /** The file or the fault that the news is about. */
  message?: string;
}

export interface UpdaterOptions {
  /** Manifest of the running client, with the addresses of the server's. */
  localManifest: string;
  /** Where the new files go. Sound files that are there already aren't downloaded again. */
  folder: string;
  /** Negative if the second version is newer. */
  compareVersions(local: string, remote: string): number;
  /** Whether the downloaded file at this path is sound. One that isn't counts as failed. */
  verify(path: string, md5: string): boolean;
}

/** Downloads a newer client. Each step reports by `onNews`. */
export interface AssetUpdater {
  onNews: ((news: UpdateNews) => void) | null;
  /** The server's manifest, byte for byte. Known once a new version is found, like the size. */
  readonly remoteManifest: string;
  readonly totalBytes: number;
  check(): void;
  update(): void;
  retryFailed(): void;
}

interface NativeUpdates {
  files: NativeFiles;
  createUpdater(options: UpdaterOptions): AssetUpdater;
}

/** The app registers itself as `nativeUpdates`. Returns undefined in a browser. */
export const nativeUpdates = (): NativeUpdates | undefined =>
  (globalThis as { nativeUpdates?: NativeUpdates }).nativeUpdates;
