import type { Palette } from '#bundles/art/colors';
import { boundsOfCoats, coatsOf, fittedPicture, framed } from '#bundles/art/paint';
import type { Drawing } from '#bundles/art/shapes';
import type { Picture } from '#engine/Picture';

/** The colours that all icons share, on top of the pen's own. */
export const palette: Palette = {
  red: '#f0454f',
  orange: '#ff8a2a',
  yellow: '#ffe65e',
  green: '#62cc4c',
  teal: '#2fc9b8',
  blue: '#3f7ff5',
  sky: '#55ccff',
  ice: '#c4f3ff',
  violet: '#9655ee',
  magenta: '#ee7bff',
  rose: '#ff6fa5',
  paper: '#ffefc8',
  skin: '#ffcfa6',
  bronze: '#e0904c',
  stone: '#c3bcdf',
  iron: '#7f89b0',
  slate: '#57507e',
  night: '#352c66',
};

const WEIGHT = 1.05;

/** Fits a drawing of about 100 units into a square. Small pictures need a greater line `weight`. */
export const iconOf = (drawing: Drawing, size = 128, weight = WEIGHT): Picture =>
  fittedPicture(drawing, size, size, { palette, weight });

/** Adds a drawing to the middle of a picture; `size` is its longer side without the line. */
export function withIcon(back: Picture, drawing: Drawing, size: number, weight = WEIGHT): Picture {
  const coats = coatsOf(drawing, palette, weight);
  const bounds = boundsOfCoats(coats);
  const scale = size / Math.max(bounds.width, bounds.height);
  const [width, height] = [back.width / scale, back.height / scale];
  const left = bounds.left + (bounds.width - width) / 2;
  const top = bounds.top + (bounds.height - height) / 2;
  return { ...back, layers: [...back.layers, ...framed(coats, { left, top, width, height }, scale).layers] };
}
