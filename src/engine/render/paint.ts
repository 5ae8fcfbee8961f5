import type { Color } from '#engine/color';

/** A vertex colour: alpha, blue, green and red packed into a 32-bit integer. */
export type Paint = number;

export const WHITE: Paint = -1;

export function paintOf(color: Color): Paint {
  const rgb = Number.parseInt(color.slice(1, 7), 16);
  return paintOfRgb(rgb, color.length === 9 ? Number.parseInt(color.slice(7), 16) / 255 : 1);
}

export function paintOfRgb(rgb: number, alpha: number): Paint {
  return (Math.round(alpha * 255) << 24) | ((rgb & 0xff) << 16) | (rgb & 0xff00) | (rgb >> 16);
}

export function faded(paint: Paint, alpha: number): Paint {
  return alpha >= 1 ? paint : (paint & 0xffffff) | (((paint >>> 24) * alpha + 0.5) << 24);
}

export const RAMP_STEPS = 64;

const ramps = new WeakMap<readonly Color[], Int32Array>();

/** Returns a ramp from the first colour to the last, fading out towards the end. Cached per list. */
export function rampOf(colors: readonly Color[]): Int32Array {
  let ramp = ramps.get(colors);
  if (ramp) return ramp;
  const stops = colors.map(paintOf);
  ramp = Int32Array.from({ length: RAMP_STEPS + 1 }, (_, step) => {
    const age = step / RAMP_STEPS;
    const at = age * (stops.length - 1);
    return faded(mixed(stops[Math.floor(at)], stops[Math.ceil(at)], at % 1), (1 - age) / 0.4);
  });
  ramps.set(colors, ramp);
  return ramp;
}

function mixed(from: Paint, to: Paint, share: number): Paint {
  let paint = 0;
  for (let shift = 0; shift < 32; shift += 8) {
    const low = (from >>> shift) & 0xff;
    paint |= Math.round(low + (((to >>> shift) & 0xff) - low) * share) << shift;
  }
  return paint;
}
