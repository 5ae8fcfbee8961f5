import { CanvasSource, Texture } from 'pixi.js';
import type { Picture } from '#engine/Picture';
import { newCanvas } from '#engine/render/canvas';
import { drawPicture } from '#engine/render/recipe';

/** As it is, without its colours, or as a white shape. */
export type Look = 'plain' | 'grey' | 'white';

/** How many heights of one picture are drawn exactly; further ones are stretched. */
const MOST_HEIGHTS = 24;

/** Pictures as textures. Each is drawn when it is first shown, and forgotten when nobody has seen it for a while. */
class Textures {
  /** Pixels a point. */
  density = 1;
  private drawn = new WeakMap<Picture, Map<string, Texture>>();

  /** A picture with edges that keep their size is drawn anew for every height, so that its colours run evenly. */
  of(picture: Picture, look: Look = 'plain', height?: number): Texture {
    let known = this.drawn.get(picture);
    if (!known) this.drawn.set(picture, (known = new Map()));
    let exact = height && Math.round(height);
    if (exact && known.size >= MOST_HEIGHTS && !known.has(`${look} ${exact}`)) exact = picture.height;
    const key = `${look} ${exact}`;
    let texture = known.get(key);
    if (!texture) {
      const canvas = drawPicture(exact ? narrowed(picture, exact) : picture, this.density);
      texture = textureOf(look === 'plain' ? canvas : recolored(canvas, look), this.density);
      texture.source.once('unload', () => known.delete(key));
      known.set(key, texture);
    }
    return texture;
  }

  /** Everything is drawn again, as sharp as the screen now is. */
  changeDensity(density: number): void {
    this.density = density;
    this.drawn = new WeakMap();
  }
}

export const textures = new Textures();

/** Between its edges such a picture is the same all over, so a strip of that is enough to be stretched. */
function narrowed(picture: Picture, height: number): Picture {
  const [left, , right] = picture.slice!;
  return { ...picture, width: left + right + 8, height };
}

/** Smaller copies keep small pictures smooth. The graphics memory is given back while nobody sees them. */
export function textureOf(canvas: HTMLCanvasElement, density: number): Texture {
  const source = new CanvasSource({
    resource: canvas,
    resolution: density,
    autoGenerateMipmaps: true,
    autoGarbageCollect: true,
  });
  return new Texture({ source });
}

function recolored(canvas: HTMLCanvasElement, look: Look): HTMLCanvasElement {
  const context = newCanvas(canvas.width, canvas.height);
  context.drawImage(canvas, 0, 0);
  context.globalCompositeOperation = look === 'white' ? 'source-in' : 'saturation';
  context.fillStyle = look === 'white' ? '#fff' : '#808080';
  context.fillRect(0, 0, canvas.width, canvas.height);
  if (look === 'grey') {
    context.globalCompositeOperation = 'destination-in';
    context.drawImage(canvas, 0, 0);
  }
  return context.canvas;
}
