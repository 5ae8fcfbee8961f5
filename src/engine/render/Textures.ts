import type { Texture } from 'pixi.js';
import type { Figure } from '#engine/motion/Figure';
import type { Picture } from '#engine/Picture';
import { cutoutsOf, FigureArt } from '#engine/render/FigureArt';
import { drawPicture } from '#engine/render/recipe';
import { type Cutout, packSheets, textureOf } from '#engine/render/sheets';

/** How many heights of one picture are rasterised exactly; further ones are stretched. */
const MOST_HEIGHTS = 24;
/** Limbs turn, which blurs them, so figures get more pixels than the screen has. */
const FIGURE_SHARPNESS = 1.4;
const MOST_FIGURE_SCALE = 4;

/** Textures made ahead of time, which stay until they are released. */
export class Stock {
  /** By picture, then by rounded height; 0 stands for the picture as it is. */
  readonly pictures = new Map<Picture, Map<number, Texture>>();
  readonly figures = new Map<string, FigureArt>();
}

/**
 * Pictures and figures as textures. What no stock holds is drawn when it is first shown,
 * and forgotten when nobody has seen it for a while.
 */
class Textures {
  /** Pixels per point. */
  density = 1;
  /** Changes whenever textures that were handed out have to be asked for again. */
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
      texture = textureOf(this.drawPicture(picture, exact).canvas, this.density);
      texture.source.once('unload', () => known.delete(exact));
      known.set(exact, texture);
    }
    return texture;
  }

  /** A figure that is shown much larger than before is drawn again, unless a stock holds it. */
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
    const { density } = this;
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

  /** Everything but the stocks is drawn again, as sharp as the screen now is. */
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
