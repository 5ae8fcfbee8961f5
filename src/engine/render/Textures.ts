import type { Texture } from 'pixi.js';
import type { Figure } from '#engine/motion/Figure';
import type { Picture } from '#engine/Picture';
import { cutoutsOf, FigureArt } from '#engine/render/FigureArt';
import { drawPicture } from '#engine/render/recipe';
import { type Cutout, packSheets, textureOf } from '#engine/render/sheets';

/** How many heights of one picture are rasterised exactly; further ones are stretched. */
const MOST_HEIGHTS = 24;
/** Rotation blurs limbs, so figures are rasterised above screen resolution. */
const FIGURE_SHARPNESS = 1.4;
const MOST_FIGURE_SCALE = 4;

/** Preloaded textures, kept until they are released. */
export class Stock {
  /** By picture, then by rounded height; 0 means the picture's own size. */
  readonly pictures = new Map<Picture, Map<number, Texture>>();
  readonly figures = new Map<string, FigureArt>();
}

/**
 * The texture cache for pictures and figures. Anything not in a stock is rasterised when first shown and
 * evicted when unused for a while.
 */
class Textures {
  /** Pixels per point. */
  density = 1;
  /** Changes whenever previously returned textures become invalid. */
  version = 0;
  private pictures = new WeakMap<Picture, Map<number, Texture>>();
  private readonly figures = new Map<string, FigureArt>();
  private readonly stocks = new Set<Stock>();

  /** A nine-slice picture is rasterised for each height, so its gradient stays even. */
  of(picture: Picture, height = 0): Texture {
    let exact = Math.round(height);
    for (const stock of this.stocks) {
      const stocked = stock.pictures.get(picture)?.get(exact);
      if (stocked) return stocked;
    }
    let known = this.pictures.get(picture);
    if (!known) this.pictures.set(picture, (known = new Map()));
    if (exact && known.size >= MOST_HEIGHTS && !known.has(exact)) exact = picture.height;
    let texture = known.get(exact);
    if (!texture) {
      const { canvas, density } = this.drawPicture(picture, exact);
      texture = textureOf(canvas, density);
      texture.source.once('unload', () => known.delete(exact));
      known.set(exact, texture);
    }
    return texture;
  }

  /** A figure shown much larger than before is rasterised again, unless it is in a stock. */
  ofFigure(figure: Figure, scale: number): FigureArt {
    const { name } = figure;
    for (const stock of this.stocks) {
      const stocked = stock.figures.get(name);
      if (stocked) return stocked;
    }
    const known = this.figures.get(name);
    if (known && Math.min(scale, MOST_FIGURE_SCALE) <= known.scale * FIGURE_SHARPNESS) return known;
    const drawnScale = Math.min(Math.max(scale, 1), MOST_FIGURE_SCALE);
    const sheet = packSheets(this.drawFigure(figure, drawnScale));
    const art = new FigureArt(figure, sheet, drawnScale);
    sheet[0]?.source.once('unload', () => this.figures.get(name) === art && this.figures.delete(name));
    this.figures.set(name, art);
    return art;
  }

  drawPicture(picture: Picture, height: number): Cutout {
    const density = this.density * (picture.sharpness ?? 1);
    return { canvas: drawPicture(height ? narrowed(picture, height) : picture, density), density };
  }

  drawFigure(figure: Figure, scale: number): Cutout[] {
    return cutoutsOf(figure, this.density * scale * FIGURE_SHARPNESS);
  }

  addStock(stock: Stock): void {
    this.stocks.add(stock);
    this.version++;
  }

  removeStock(stock: Stock): void {
    this.stocks.delete(stock);
    this.version++;
  }

  /** Invalidates everything except the stocks, so it is rasterised at the new density. */
  changeDensity(density: number): void {
    if (density === this.density) return;
    this.density = density;
    this.pictures = new WeakMap();
    this.figures.clear();
    this.version++;
  }
}

export const textures = new Textures();

/** A nine-slice picture is uniform between its borders, so a narrow strip is enough to stretch. */
function narrowed(picture: Picture, height: number): Picture {
  const [left, , right] = picture.slice!;
  return { ...picture, width: left + right + 8, height };
}
