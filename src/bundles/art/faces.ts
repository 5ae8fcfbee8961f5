import { bend, type Outline, oval, stroke } from '#bundles/art/outlines';
import { both, type Drawing, flat, lit, mirrored, put, trim } from '#bundles/art/shapes';

/** Describes a face's right eye, which sets the expression. */
export interface Look {
  x: number;
  y: number;
  r: number;
  /** Height of the lid above the eye's centre, in radii; 2 is wide open. */
  lid?: number;
  /** Lowers the lid towards the nose: angry above 0, worried below. */
  slant?: number;
  /** Distance of the cheek below the eye's centre, in radii, for a squint or a grin. */
  cheek?: number;
  /** Slot of the eyeball; "ink" makes a hollow socket with a glowing iris. */
  ball?: string;
  iris?: string;
  /** Size of the iris, in radii. */
  pupil?: number;
  /** A slit pupil, as in reptiles. */
  slit?: boolean;
  /** Iris offset in radii: outwards and downwards. */
  gaze?: readonly [x: number, y: number];
  /** Slot of the brow, or null for none. */
  brow?: string | null;
  /** Lifts the brow off the lid and arches it, in drawing units. */
  arch?: number;
  /** Slot of a heavy eyelid that covers the eye above the cut. */
  hood?: string;
}

/** Returns the parts "eyes" and "crosses" (knocked out). `left` overrides fields for the left eye. */
export function face(look: Look, left: Partial<Look> = {}): { eyes: Drawing; crosses: Drawing } {
  const other = { ...look, ...left };
  return {
    eyes: [mirrored(eye(other, -1)), eye(look, 1)],
    crosses: both(put([look.x, look.y], cross(look.r))),
  };
}

/** One eye. `side` is -1 for an eye that will be mirrored, so that its glint stays on the upper left. */
export function eye(look: Look, side = 1): Drawing {
  const { x, y, r, lid = 0.6, slant = 0.45, cheek = 2, ball = 'white', iris = 'eye', pupil = 0.62 } = look;
  const { gaze = [-0.14, 0.16], slit, hood } = look;
  const lidAt = (px: number) => y - r * lid - (px - x) * slant;
  const cheekAt = (px: number) => y + r * cheek + (0.25 * (px - x) ** 2) / r;
  const cut = (outline: Outline) =>
    bend(outline, ([px, py]) => [px, Math.min(Math.max(py, lidAt(px)), cheekAt(px))]);
  const [cx, cy, size] = [x + r * gaze[0], y + r * gaze[1], r * pupil];
  const hollow = ball === 'ink';
  const core = slit ? oval(cx, cy, size * 0.3, size * 1.05) : oval(cx, cy, size * 0.6, size * 0.74);
  return [
    hood ? trim(hood, oval(x, y, r, r * 1.12)) : [],
    trim(ball, cut(oval(x, y, r, r * 1.12))),
    (hollow ? lit : flat)(iris, cut(oval(cx, cy, size, size * 1.15))),
    flat(hollow ? 'white' : 'ink', cut(core)),
    hollow ? [] : flat('white', cut(oval(cx - side * size * 0.42, cy - size * 0.3, size * 0.32))),
    brow(look, lidAt),
  ];
}

function brow({ x, y, r, brow: slot = 'ink', arch, slant = 0.45 }: Look, lidAt: (x: number) => number) {
  if (!slot) return [];
  const [from, to] = [x - r * 1.08, x + r * 1.08];
  if (!arch) return flat(slot, stroke(`M${from} ${lidAt(from) - 1} L${to} ${lidAt(to) - 1}`, 4.5, 6, 3));
  const [top, tilt] = [y - r * 1.12 - arch, r * slant];
  const path = `M${from + 2} ${top + 2 + tilt} Q${x} ${top - 4} ${to - 1} ${top + 2 - tilt}`;
  return flat(slot, stroke(path, 3.5, 5.5, 2));
}

/** A knocked-out eye centred on (0, 0). */
export function cross(r: number): Drawing {
  const reach = r * 0.5;
  return [
    trim('white', oval(0, 0, r)),
    [reach, -reach].map((lean) => flat('ink', stroke(`M${-reach} ${-lean} L${reach} ${lean}`, 4))),
  ];
}

/** A tooth or claw from its root; a negative length points up. */
export function fang(x: number, y: number, width: number, length: number, slot = 'bone'): Drawing {
  const [left, right, middle] = [x - width, x + width, y + length * 0.5];
  return trim(slot, `M${left} ${y} Q${left} ${middle} ${x} ${y + length} Q${right} ${middle} ${right} ${y}Z`);
}
