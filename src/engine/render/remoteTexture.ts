import { ImageSource, Texture } from 'pixi.js';
import { assets } from '#engine/assets';

const known = new Map<string, Texture | Promise<void>>();

function loadImage(url: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = url;
  return image.decode().then(() => image);
}

/** A failed load isn't cached, so the next use retries it. */
async function fetchTexture(url: string): Promise<void> {
  try {
    const source = new ImageSource({ resource: await loadImage(url) });
    source.once('unload', () => known.delete(url));
    known.set(url, new Texture({ source }));
  } catch {
    known.delete(url);
    console.warn(`Failed to load the image ${url}`);
  }
}

/** Returns a remote image's texture, or null while it loads; `ready` is called once it has loaded. */
export function remoteTexture(url: string, ready: () => void): Texture | null {
  const at = known.get(url);
  if (at instanceof Texture) return at;
  const loading = at ?? fetchTexture(url);
  known.set(url, loading);
  void loading.then(() => known.has(url) && ready());
  return null;
}

export function measureRemoteImages(): void {
  assets.imageProbe = async (url) => {
    const { naturalWidth: width, naturalHeight: height } = await loadImage(url);
    return { width, height };
  };
}
