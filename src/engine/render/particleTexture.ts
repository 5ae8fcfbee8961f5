/*
 * Draws each particle shape at most once, on its own 64-pixel canvas, and keeps the texture in
 * `known`. `particleTexture` moves the origin to the centre and sets white before it calls a
 * painter, so the painters work in coordinates from -32 to 32.
 */
import type { Texture } from 'pixi.js';
import type { ParticleSpec } from '#engine/motion/Particles';
import { newCanvas } from '#engine/render/canvas';
import { textureOf } from '#engine/render/Textures';

type Shape = NonNullable<ParticleSpec['shape']>;

const SIZE = 64;
const known = new Map<Shape, Texture>();

const painters: Record<Shape, (context: CanvasRenderingContext2D) => void> = {
  dot: (context) => soft(context, 0.45),
  smoke: (context) => soft(context, 0),
  spark(context) {
    context.scale(1, 0.32);
    soft(context, 0.3);
  },
  ring(context) {
    context.lineWidth = 5;
    context.beginPath();
    // Radius 26 plus half the line width reaches 28.5, inside the canvas's 32.
    context.arc(0, 0, SIZE / 2 - 6, 0, 2 * Math.PI);
    context.stroke();
  },
  star(context) {
    context.beginPath();
    for (let i = 0; i < 8; i++) {
      // Eight corners, 45 degrees apart, alternate between radius 30.7 and 7, which gives four
      // points.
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

/** White, to be tinted. */
export function particleTexture(shape: Shape): Texture {
  let texture = known.get(shape);
  if (!texture) {
    const context = newCanvas(SIZE, SIZE);
    context.translate(SIZE / 2, SIZE / 2);
    context.fillStyle = context.strokeStyle = '#fff';
    painters[shape](context);
    known.set(shape, (texture = textureOf(context.canvas, 1)));
  }
  return texture;
}

/** A disc that fades out, from a share of its radius on. */
function soft(context: CanvasRenderingContext2D, core: number): void {
  const ramp = context.createRadialGradient(0, 0, 0, 0, 0, SIZE / 2);
  ramp.addColorStop(0, '#fff');
  // With a core of 0 both stops sit at the centre and the later one wins, so smoke fades from 80%
  // white.
  ramp.addColorStop(core, core ? '#fff' : 'rgba(255,255,255,0.8)');
  ramp.addColorStop(1, 'rgba(255,255,255,0)');
  context.fillStyle = ramp;
  context.fillRect(-SIZE / 2, -SIZE * 2, SIZE, SIZE * 4);
}
