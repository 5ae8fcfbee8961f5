/*
 * Rasterises a picture by painting its layers in order, each over the ones before. `drawPicture`
 * sets up a canvas whose units are picture points, and `drawLayer` picks a painter by the key the
 * layer has. Icons and paths end in `drawShape`; boxes use it only for glow and shadow, because
 * their outline lies inside the box, while text is painted directly. Fills all come from
 * `gradient`, which spreads the colours over a `Span`.
 */
import {
  type BoxLayer,
  type Colors,
  drawingOf,
  type IconLayer,
  type Layer,
  OUTLINE,
  type Paint,
  type Picture,
  type TextLayer,
} from '#engine/Picture';
import { newCanvas } from '#engine/render/canvas';
import { fontOf } from '#engine/render/fonts';

type Context = CanvasRenderingContext2D;

/** The extent of a layer's gradient, in picture points. */
interface Span {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/**
 * Icon paths are laid out in a square of this many units, with its origin at a corner.
 */
const ICON_SPACE = 512;
const SHADOW = 'rgba(18, 12, 34, 0.38)';

/** Rasterises a picture at about `density` pixels per point. The canvas includes the bleed on every side. */
export function drawPicture(picture: Picture, density: number): HTMLCanvasElement {
  const bleed = picture.bleed ?? 0;
  const [width, height] = [picture.width + 2 * bleed, picture.height + 2 * bleed];
  // A picture 100 points wide with a bleed of 10 at density 1.5 gets 180 pixels.
  const context = newCanvas(width * density, height * density);
  // Fills the last pixels, too: half covered, they would be a see-through edge on an enlarged picture.
  context.scale(context.canvas.width / width, context.canvas.height / height);
  // From here on (0, 0) is the picture's own corner, and the bleed lies at negative coordinates
  // and past the far edges.
  context.translate(bleed, bleed);
  context.lineJoin = 'round';
  for (const layer of picture.layers) {
    // Painters move the origin, clip and set shadows without undoing it all, so each layer needs
    // its own saved state.
    context.save();
    context.globalAlpha = layer.alpha ?? 1;
    drawLayer(context, layer, picture, density);
    context.restore();
  }
  return context.canvas;
}

function drawLayer(context: Context, layer: Layer, picture: Picture, density: number): void {
  if ('icon' in layer) drawIcon(context, layer, picture, density);
  else if ('text' in layer) drawText(context, layer, picture);
  else if ('path' in layer) {
    const [top, bottom] = layer.span ?? [0, picture.height];
    const span: Span = { left: 0, top, right: picture.width, bottom };
    drawShape(context, new Path2D(layer.path), layer, span, density);
  } else drawBox(context, layer, picture, density);
}

function drawIcon(context: Context, layer: IconLayer, picture: Picture, density: number): void {
  const drawing = drawingOf(layer.icon);
  if (!drawing) {
    reportMissing(layer.icon);
    return;
  }
  const size = layer.size ?? Math.min(picture.width, picture.height);
  const scale = size / ICON_SPACE;
  const x = layer.x ?? picture.width / 2;
  const y = layer.y ?? picture.height / 2;
  // The last step applies first: centre the drawing on the origin, scale or mirror it, turn it,
  // then move it to (x, y). At size 128 the scale is 0.25, so an unrotated corner (0, 0) lands at
  // (x - 64, y - 64).
  const matrix = new DOMMatrix()
    .translate(x, y)
    .rotate(layer.angle ?? 0)
    .scale(layer.flip ? -scale : scale, scale)
    .translate(-ICON_SPACE / 2, -ICON_SPACE / 2);
  const path = new Path2D();
  path.addPath(new Path2D(drawing), matrix);
  const span: Span = { left: x - size / 2, top: y - size / 2, right: x + size / 2, bottom: y + size / 2 };
  if (layer.cut !== undefined) {
    context.beginPath();
    // The height cancels the negative start, so the clip ends at `span.top + size * cut`. An icon
    // of size 40 with its top at 10 and a cut of 0.75 shows only above y = 40. The clip also
    // limits glow, shadow and highlight.
    context.rect(
      -picture.width,
      -picture.height,
      picture.width * 3,
      picture.height + span.top + size * layer.cut,
    );
    context.clip();
  }
  drawShape(context, path, layer, span, density);
  if (size >= 56 && layer.fill) lightenTop(context, path, span, density);
}

/** Draws halo, hard shadow, outline and fill, in that order. */
function drawShape(context: Context, path: Path2D, paint: Paint, span: Span, density: number): void {
  // A stroke is centred on the path and the fill later covers its inner half, so the width is
  // doubled to leave the full outline outside.
  const line = (paint.outline ?? 0) * 2;
  context.lineWidth = line;
  if (paint.glow) {
    context.save();
    context.shadowColor = paint.glow;
    // Canvas shadows ignore the transform, so the blur has to be converted to pixels here.
    context.shadowBlur = (paint.glowSize ?? 24) * density;
    context.fillStyle = paint.glow;
    // The second pass makes the halo denser.
    for (let i = 0; i < 2; i++) context.fill(path);
    context.restore();
  }
  if (paint.drop) {
    context.save();
    context.translate(0, paint.drop);
    context.fillStyle = context.strokeStyle = SHADOW;
    context.fill(path);
    context.restore();
  }
  if (line) {
    context.strokeStyle = paint.outlineColor ?? OUTLINE;
    context.stroke(path);
  }
  if (paint.fill) {
    context.fillStyle = gradient(context, paint.fill, span, paint.radial);
    context.fill(path);
  }
}

/** Adds a thin highlight to upward-facing edges: the shape minus a copy of it shifted down. */
function lightenTop(context: Context, path: Path2D, span: Span, density: number): void {
  const size = span.right - span.left;
  const rest = new Path2D();
  rest.rect(span.left - size, span.top - size, size * 3, size * 3);
  // The shift is at least 1.5 pixels, so the highlight stays visible on small canvases; an icon of
  // size 200 at density 1 gets 2.8 points.
  rest.addPath(path, new DOMMatrix().translate(0, Math.max(1.5 / density, size * 0.014)));
  context.save();
  context.clip(path);
  // Multiplying keeps the layer's own alpha in effect.
  context.globalAlpha *= 0.45;
  context.fillStyle = '#fff';
  context.fill(rest, 'evenodd');
  context.restore();
}

function drawBox(context: Context, layer: BoxLayer, picture: Picture, density: number): void {
  const [left, top, right, bottom] = layer.inset ?? [0, 0, 0, 0];
  const line = layer.outline ?? 0;
  const width = picture.width - left - right;
  const height = picture.height - top - bottom;
  const radius = Math.min(layer.radius, width / 2, height / 2);
  const outer = roundBox(left, top, width, height, radius);
  if (layer.glow || layer.drop) {
    // Without outline and fill no gradient is computed, so the span is never used.
    drawShape(context, outer, { ...layer, outline: 0, fill: undefined }, NOWHERE, density);
  }
  if (line) {
    // The whole box is filled with the outline colour and the inner box is painted over it. An
    // outline of 3 on a box 100 wide leaves 94 for the fill.
    context.fillStyle = layer.outlineColor ?? OUTLINE;
    context.fill(outer);
  }
  if (!layer.fill) return;
  const x = left + line;
  const y = top + line;
  const w = width - 2 * line;
  const h = height - 2 * line;
  // Reducing the radius by the line width keeps the outline even around the corners. `roundRect`
  // throws on a negative radius, hence the lower limit.
  const inner = roundBox(x, y, w, h, Math.max(0, radius - line));
  context.save();
  context.clip(inner);
  context.fillStyle = gradient(
    context,
    layer.fill,
    { left: x, top: y, right: x + w, bottom: y + h },
    layer.radial,
  );
  context.fillRect(x, y, w, h);
  // A copy shifted up leaves a dark strip along the bottom; the shine's copy, shifted down by 4,
  // leaves a light one along the top.
  if (layer.lip) edge(context, x, y, w, h, radius - line, -layer.lip, 'rgba(20, 10, 30, 0.24)');
  if (layer.shine) edge(context, x, y, w, h, radius - line, 4, `rgba(255, 255, 255, ${layer.shine})`);
  context.restore();
}

/** Fills the box minus a copy of it shifted by `shift`. */
function edge(
  context: Context,
  x: number,
  y: number,
  w: number,
  h: number,
  radius: number,
  shift: number,
  color: string,
): void {
  const path = new Path2D();
  // The copy can stick out of this rectangle, and the even-odd rule would fill that part too. The
  // caller's clip to the inner box hides it.
  path.rect(x - 2, y - 2, w + 4, h + 4);
  path.addPath(roundBox(x, y + shift, w, h, Math.max(0, radius)));
  context.fillStyle = color;
  context.fill(path, 'evenodd');
}

function drawText(context: Context, layer: TextLayer, picture: Picture): void {
  context.translate(layer.x ?? picture.width / 2, layer.y ?? picture.height / 2);
  context.rotate(((layer.angle ?? 0) * Math.PI) / 180);
  context.font = fontOf(layer.size, 800);
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  if (layer.glow) {
    context.shadowColor = layer.glow;
    context.shadowBlur = (layer.glowSize ?? 24) * context.getTransform().a;
  }
  if (layer.outline) {
    context.lineWidth = layer.outline * 2;
    context.strokeStyle = layer.outlineColor ?? OUTLINE;
    context.strokeText(layer.text, 0, 0);
    if (layer.drop) context.strokeText(layer.text, 0, layer.drop);
  }
  // The glow comes from the outline strokes; left on, the fill would cast it over them.
  context.shadowColor = 'transparent';
  const half = layer.size / 2;
  // The origin is already the text's centre, so the span runs half a font size up and down.
  context.fillStyle = gradient(context, layer.fill ?? ['#fff'], {
    left: 0,
    right: 0,
    top: -half,
    bottom: half,
  });
  context.fillText(layer.text, 0, 0);
}

function gradient(context: Context, colors: Colors, span: Span, radial = false): string | CanvasGradient {
  // A single colour needs no ramp, and its stop offset below would be 0 / 0.
  if (colors.length === 1) return colors[0];
  const { left, top, right, bottom } = span;
  const x = (left + right) / 2;
  const y = (top + bottom) / 2;
  const reach = Math.max(right - left, bottom - top) / 2;
  const ramp = radial
    ? context.createRadialGradient(x, y, 0, x, y, reach)
    : context.createLinearGradient(0, top, 0, bottom);
  colors.forEach((color, i) => {
    ramp.addColorStop(i / (colors.length - 1), color);
  });
  return ramp;
}

function roundBox(x: number, y: number, width: number, height: number, radius: number): Path2D {
  const path = new Path2D();
  // Insets or outlines larger than the box give negative sizes, which `roundRect` would draw
  // mirrored.
  path.roundRect(x, y, Math.max(0, width), Math.max(0, height), radius);
  return path;
}

const NOWHERE: Span = { left: 0, top: 0, right: 0, bottom: 0 };
const reported = new Set<string>();

function reportMissing(icon: string): void {
  // Each name is reported once, however often the picture is redrawn.
  if (reported.has(icon)) return;
  reported.add(icon);
  console.warn(`Unknown icon "${icon}"`);
}
