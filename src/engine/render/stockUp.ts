/*
 * Prepares pictures, figures, labels and letters before they are shown, in short slices that let
 * the page respond. Drawing yields a list of cutouts per job, `packSheets` turns the flattened
 * list into textures in the same order, and those are handed out from the front of `packed`, first
 * to pictures and then to figures. Both loops must therefore follow the order of the drawing jobs.
 * The finished stock is registered only after its sources are uploaded, and `release` undoes that
 * registration before it destroys the sheets.
 */
import type { TextureSource, WebGLRenderer } from 'pixi.js';
import { scrap } from '#engine/render/canvas';
import { FigureArt } from '#engine/render/FigureArt';
import { glyphOf } from '#engine/render/glyphs';
import { shapeOf } from '#engine/render/shapes';
import { type Cutout, packSheets } from '#engine/render/sheets';
import { Stock, textures } from '#engine/render/Textures';
import { LabelView } from '#engine/render/views/TextView';
import type { Wanted, WarmPictures, WarmProgress } from '#engine/warmPictures';

/** Yield to the loading screen after this much work. */
const SLICE_MS = 12;
/** The progress values at which rasterising and pose baking end; uploading takes the rest. */
const DRAWN = 0.8;
const POSED = 0.9;

/** Rasterises the wanted pictures, packs them into shared sheets and uploads them. */
export async function stockUp(
  renderer: WebGLRenderer,
  wanted: Wanted,
  onProgress: WarmProgress,
): Promise<WarmPictures> {
  const pictures = [...wanted.pictures].flatMap(([picture, heights]) =>
    [...heights].map((height) => ({ picture, height })),
  );
  const figures = [...wanted.figures.values()];
  // Pictures come before figures here, and the handing out below relies on that. A picture gives
  // one cutout, a figure a whole list.
  const drawings = [
    ...pictures.map(({ picture, height }) => () => [textures.drawPicture(picture, height)]),
    ...figures.map(
      ({ figure, scale }) =>
        () =>
          textures.drawFigure(figure, scale),
    ),
  ];
  const drawn: Cutout[][] = [];
  await inSlices(
    drawings,
    (draw) => drawn.push(draw()),
    (share) => onProgress(share * DRAWN),
  );

  const packed = packSheets(drawn.flat());
  const sheets = new Set(packed.map(({ source }) => source));
  const stock = new Stock();
  for (const { picture, height } of pictures) {
    if (!stock.pictures.has(picture)) stock.pictures.set(picture, new Map());
    stock.pictures.get(picture)!.set(height, packed.shift()!);
  }
  // Skips the picture jobs, leaving the number of textures each figure takes from `packed`.
  const counts = drawn.slice(pictures.length).map((cutouts) => cutouts.length);
  await inSlices(
    figures,
    ({ figure, scale }) => {
      const art = new FigureArt(figure, packed.splice(0, counts.shift()), scale);
      for (const clip in figure.clips) art.posesOf(clip);
      stock.figures.set(figure.name, art);
    },
    (share) => onProgress(DRAWN + share * (POSED - DRAWN)),
  );

  const texts = wanted.texts.map((label) => new LabelView(label));
  await inSlices(texts, (text) => text.update());
  const common = [
    shapeOf('dot').source,
    ...texts.flatMap(({ sources }) => sources),
    ...Array.from(wanted.letters, (letter) => glyphOf(letter).texture.source),
  ];
  await inSlices(
    [...new Set([...sheets, ...common])],
    (source) => upload(renderer, source),
    (share) => onProgress(POSED + share * (1 - POSED)),
  );
  textures.addStock(stock);
  return {
    release() {
      textures.removeStock(stock);
      for (const sheet of sheets) {
        const { resource } = sheet;
        sheet.destroy();
        scrap(resource);
      }
      sheets.clear();
      for (const text of texts.splice(0)) text.destroy();
    },
  };
}

function upload(renderer: WebGLRenderer, source: TextureSource): void {
  source.autoGarbageCollect = false;
  renderer.texture.initSource(source);
}

async function inSlices<T>(
  items: readonly T[],
  work: (item: T) => void,
  onProgress: WarmProgress = () => {},
): Promise<void> {
  let since = Number.NEGATIVE_INFINITY;
  for (const [i, item] of items.entries()) {
    if (performance.now() - since > SLICE_MS) {
      onProgress(i / items.length);
      await nextTask();
      since = performance.now();
    }
    work(item);
  }
}

/** Unlike a timer, a message isn't throttled while the page is hidden. */
function nextTask(): Promise<unknown> {
  const { port1, port2 } = new MessageChannel();
  return new Promise((resolve) => {
    port1.onmessage = resolve;
    port2.postMessage(null);
  });
}
