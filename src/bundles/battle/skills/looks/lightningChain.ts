/*
 * Draws the lightning that links two targets, in a plain and a blazing version. A link is a group
 * of arcs whose opacity flashes in three strikes, and a tip with light and sparks at the far end.
 * The arc pictures begin at the left middle of their frame and are BEAM_LENGTH long, and the tip
 * is placed at that same length. The node names 'arcs' and 'tip' are a contract with the view and
 * must not change alone.
 */
import { pictureOf } from '#bundles/art/pen';
import { merged } from '#bundles/battle/merged';
import { type Crackle, crackles, spineOf } from '#bundles/battle/skills/crackle';
import {
  emitter,
  type Flashes,
  flashesOf,
  flipbook,
  type Look,
  light,
  looping,
  once,
  shape,
  wake,
} from '#bundles/battle/skills/pieces';
import { type School, schools } from '#bundles/battle/skills/schools';
import { frames, skillPictures } from '#bundles/battle/skills/shapes';
import { BEAM_LENGTH } from '#game/skills/CBulletCtrl';

const { electric } = schools;
const blazing: School = { ...electric, edge: '#6a2cff' };

/**
 * Number of arcs built in advance for a link. Their flipbooks take 0.15, 0.17, 0.19 and 0.21 s, so
 * they drift out of step and do not flicker as one.
 */
const MOST_ARCS = 4;
const ARC_HEIGHT = 180;
/** Brightest at each of the link's three strikes. */
const STRIKES = [255, 255, 255, 200, 255, 255, 200, 220, 255, 255, 60];

/**
 * The seed changes the path of the trunk, and the forks follow because they are computed from that
 * trunk.
 */
function chainArc(school: School, width: number, seed: number) {
  const ends = { from: [0, 0], to: [BEAM_LENGTH, 0] } as const;
  const trunk: Crackle = { ...ends, width: [width, width], kinks: 6, sway: 44, seed };
  const forks = [1, 4].map((corner): Crackle => {
    // Reads the corner from the trunk's own spine, so the fork starts on the drawn line. The sign
    // of y sends it further to the side it is already on, to 76 of the 90 units available; at y =
    // 0 it would end on the axis.
    const [x, y] = spineOf(trunk)[corner];
    return { from: [x, y], to: [x + 90, 76 * Math.sign(y)], width: [width / 2, 1], kinks: 3, sway: 12, seed };
  });
  // Puts y = 0 halfway up, to match the anchor [0, 0.5] in link.
  const frame = { left: 0, top: -ARC_HEIGHT / 2, width: BEAM_LENGTH, height: ARC_HEIGHT };
  return pictureOf(crackles(school, [trunk, ...forks]), { frame });
}

export const pictures = skillPictures({
  ...frames('chainArc', (seed) => chainArc(electric, 17, seed)),
  ...frames('blazingArc', (seed) => chainArc(blazing, 22, seed)),
});

/** The view lays out the children of "arcs" along the link, and keeps "tip" from stretching. */
const link =
  (picture: string, school: School): Look =>
  (ui) => [
    ui.node(
      { name: 'arcs', with: [once(0.95, { opacity: STRIKES })] },
      ...Array.from({ length: MOST_ARCS }, (_, index) =>
        merged(
          ui.node(
            {},
            ...flipbook(ui, picture, [BEAM_LENGTH, ARC_HEIGHT], { anchor: [0, 0.5] }, 0.15 + 0.02 * index),
          ),
        ),
      ),
    ),
    merged(
      ui.node(
        { name: 'tip', x: BEAM_LENGTH },
        light(ui, school.body, 170),
        shape(
          ui,
          'skills/twinkle',
          90,
          { color: school.pale },
          looping(0.2, { scale: [1, 0.6, 1], angle: [0, 90] }),
        ),
        emitter(
          ui,
          wake(school, { rate: 16, shape: 'spark', speed: [160, 340], size: [16, 6], life: [0.15, 0.3] }),
        ),
      ),
    ),
  ];

/**
 * Picture and school are passed separately: the first fixes the arcs' colours, the second only
 * those of the tip.
 */
export const chainLink = link('skills/chainArc', electric);
export const blazingLink = link('skills/blazingArc', blazing);

export const flashes: Flashes = { Bullet141: flashesOf(electric) };
