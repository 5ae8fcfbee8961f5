/*
 * Supplies the white particle shapes as patches on a shared sheet, so different shapes can be
 * drawn from one texture source. The first call to `shapeOf` draws and packs them all; later calls
 * only look them up. `flatTriangles` borrows the dot's solid centre to draw plain geometry from
 * that same source.
 */
import type { ParticleSpec } from '#engine/motion/Particles';
import type { Triangles } from '#engine/render/Batch';
import { newCanvas } from '#engine/render/canvas';
import { Patch } from '#engine/render/Patch';
import { packSheets } from '#engine/render/sheets';

type Shape = NonNullable<ParticleSpec['shape']>;

const SIZE = 64;
/**
 * Painters work in 64 units, on a canvas of 128 pixels.
 */
const DENSITY = 2;

const painters: Record<Shape, (context: CanvasRenderingContext2D) => void> = {
  dot: (context) => soft(context, 0.45),
  smoke: (context) => soft(context, 0),
  spark(context) {
    // Squeezes the disc to about 10 units above and below the centre, while it still reaches 32 to
    // each side.
    context.scale(1, 0.32);
    soft(context, 0.3);
  },
  ring(context) {
    context.lineWidth = 5;
    context.beginPath();
    context.arc(0, 0, SIZE / 2 - 6, 0, 2 * Math.PI);
    context.stroke();
  },
  star(context) {
    context.beginPath();
    for (let i = 0; i < 8; i++) {
      const reach = i % 2 ? SIZE * 0.11 : SIZE * 0.48;
      context.lineTo(Math.sin((i * Math.PI) / 4) * reach, Math.cos((i * Math.PI) / 4) * reach);
    }
    context.fill();
  },
  shard(context) {
    context.beginPath();
    context.moveTo(-22, 8);
    context.lineTo(4, -26);
    context.lineTo(20, -4);
    context.lineTo(2, 24);
    context.fill();
  },
};

let patches: Record<Shape, Patch> | undefined;

/**
 * Returns a white shape, one point across, centred on the origin. All shapes share one sheet that is never
 * unloaded.
 */
export function shapeOf(shape: Shape): Patch {
  return (patches ??= drawShapes())[shape];
}

/** Returns the triangles between these points (x, y, x, y ...), in one flat colour. */
export function flatTriangles(points: readonly number[]): Triangles {
  // The dot is solid white up to 0.45 of its radius. Giving every corner the UV of its centre
  // makes the whole triangle sample that one white spot. Each point becomes four numbers: x, y, u,
  // v.
  const { source, u0, v0, u1, v1 } = shapeOf('dot');
  const corners: number[] = [];
  for (let i = 0; i < points.length; i += 2)
    corners.push(points[i], points[i + 1], (u0 + u1) / 2, (v0 + v1) / 2);
  return { source, corners };
}

function drawShapes(): Record<Shape, Patch> {
  const shapes = Object.keys(painters) as Shape[];
  const textures = packSheets(
    shapes.map((shape) => {
      const context = newCanvas(SIZE * DENSITY, SIZE * DENSITY);
      context.scale(DENSITY, DENSITY);
      context.translate(SIZE / 2, SIZE / 2);
      context.fillStyle = context.strokeStyle = '#fff';
      painters[shape](context);
      return { canvas: context.canvas, density: DENSITY };
    }),
  );
  // The patches are cached for good, so pixi must not unload the source they refer to.
  textures[0].source.autoGarbageCollect = false;
  const box = { left: -0.5, top: -0.5, right: 0.5, bottom: 0.5 };
  // Relies on the textures coming back in the order of `shapes`.
  return Object.fromEntries(shapes.map((shape, i) => [shape, new Patch(textures[i], box)])) as Record<
    Shape,
    Patch
  >;
}

/** A disc that fades out from `core`, a fraction of its radius. */
function soft(context: CanvasRenderingContext2D, core: number): void {
  const ramp = context.createRadialGradient(0, 0, 0, 0, 0, SIZE / 2);
  ramp.addColorStop(0, '#fff');
  // For a core of 0 this replaces the white stop at the same offset, so smoke is at most 80%
  // opaque.
  ramp.addColorStop(core, core ? '#fff' : 'rgba(255,255,255,0.8)');
  ramp.addColorStop(1, 'rgba(255,255,255,0)');
  context.fillStyle = ramp;
  // Beyond the radius the gradient is transparent, so the extra height paints nothing.
  context.fillRect(-SIZE / 2, -SIZE * 2, SIZE, SIZE * 4);
}
