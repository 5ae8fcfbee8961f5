// What the looks of the lasers share. A beam is `BEAM_LENGTH` long along +x, and its node stretches it.

import { lit, type Outline, type Point, pictureOf } from '#bundles/art/pen';
import { flipbook, type Kit, looping, shape } from '#bundles/battle/skills/pieces';
import type { School } from '#bundles/battle/skills/schools';
import { frames, skillPictures } from '#bundles/battle/skills/shapes';
import type { Part, Piece } from '#engine/layout';
import type { Picture } from '#engine/Picture';
import { BEAM_LENGTH } from '#game/skills/CBulletCtrl';

const FROM_START = [0, 0.5] as const;
const HEIGHT = 64;
const TAPER = 22;
const TURNS = 6;

/** A band with pointed ends, filled from one edge to the other. */
function band(fill: string[]): Picture {
  const [end, middle] = [BEAM_LENGTH, HEIGHT / 2];
  const side = (y: number, from: number, to: number) => {
    const step = Math.sign(to - from) * TAPER;
    return `Q${from + step / 3} ${y} ${from + step} ${y} H${to - step} Q${to - step / 3} ${y} ${to} ${middle}`;
  };
  const path = `M0 ${middle} ${side(1, 0, end)} ${side(HEIGHT - 1, end, 0)}Z`;
  return { width: end, height: HEIGHT, layers: [{ path, fill }] };
}

/** A thread that winds around the beam. `phase` is in turns. */
function thread(phase: number): Outline {
  const edge = (offset: number) =>
    Array.from({ length: 129 }, (_, i): Point => {
      const along = i / 128;
      const angle = 2 * Math.PI * (TURNS * along - phase);
      const swell = Math.min(1, 10 * along, 10 * (1 - along));
      return [BEAM_LENGTH * along, 27 * swell * Math.sin(angle) + offset * (1.5 + Math.cos(angle))];
    });
  return () => [...edge(1.3), ...edge(-1.3).reverse()];
}

export const pictures = skillPictures({
  beamBand: () => band(['#ffffff']),
  beamHalo: () =>
    band(['#ffffff00', '#ffffff40', '#ffffffc0', '#ffffff', '#ffffffc0', '#ffffff40', '#ffffff00']),
  ...frames('beamThread', (_, frame) =>
    pictureOf([lit('white', thread(frame / 3))], {
      scale: 1.5,
      frame: { left: 0, top: -HEIGHT / 2, width: BEAM_LENGTH, height: HEIGHT },
    }),
  ),
});

/** A soft light along the beam. */
export const halo = (ui: Kit, color: string, width: number, motion?: Part): Piece =>
  shape(ui, 'skills/beamHalo', [BEAM_LENGTH, width], { color, glow: true, anchor: FROM_START }, motion);

/** The beam itself, from a saturated edge to a flickering white core. */
export function ray(ui: Kit, { edge, body, bright }: School, width: number, opacity = 255): Piece[] {
  const layer = (color: string, share: number, alpha: number, motion?: Part) =>
    shape(
      ui,
      'skills/beamBand',
      [BEAM_LENGTH, width * share],
      { color, anchor: FROM_START, opacity: alpha * opacity },
      motion,
    );
  return [
    halo(ui, edge, width * 2.4),
    layer(edge, 1, 0.6),
    layer(body, 0.8, 0.9),
    layer(bright, 0.52, 1, looping(0.16, { scaleY: [1, 0.85, 1] })),
    layer('#ffffff', 0.27, 1, looping(0.11, { scaleY: [1, 0.7, 1.15, 1] })),
  ];
}

/** A thread of light that spirals outwards. */
export const spiral = (ui: Kit, color: string, width: number): Piece[] =>
  flipbook(ui, 'skills/beamThread', [BEAM_LENGTH, width], { color, anchor: FROM_START }, 0.16);
