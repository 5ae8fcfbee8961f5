import { ImageSource, Texture } from 'pixi.js';
import { assets } from '#engine/assets';

const known = new Map<string, Promise<HTMLImageElement> | Texture>();

function loadImage(url: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = url;
  return image.decode().then(() => image);
}

/** The texture of an image from a server; until it is there, nothing, and then `ready` is called. */
export function remoteTexture(url: string, ready: () => void): Texture | null {
  const at = known.get(url);
  if (at instanceof Texture) return at;
  const loading = at ?? loadImage(url);
  known.set(url, loading);
  loading
    .then((image) => {
      if (!(known.get(url) instanceof Texture)) {
        known.set(url, new Texture({ source: new ImageSource({ resource: image }) }));
      }
      ready();
    })
    .catch(() => console.warn(`No image comes from ${url}`));
  return null;
}

export function measureRemoteImages(): void {
  assets.imageProbe = async (url) => {
    const { naturalWidth: width, naturalHeight: height } = await loadImage(url);
    return { width, height };
  };
}
