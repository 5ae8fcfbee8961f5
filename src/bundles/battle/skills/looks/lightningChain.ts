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
import { arc, frames, skillPictures } from '#bundles/battle/skills/shapes';
import { BEAM_LENGTH } from '#game/skills/CBulletCtrl';

const { electric } = schools;
const blazing: School = { edge: '#a01830', body: '#ff7a1e', bright: '#ffe83c', pale: '#fffbc8' };

const MOST_ARCS = 4;
/** Brightest at each of the link's three strikes. */
const STRIKES = [
  255, 255, 255, 255, 220, 170, 150, 150, 170, 230, 255, 255, 200, 160, 150, 170, 230, 255, 220, 60,
];

export const pictures = skillPictures(frames('blazingArc', (seed) => arc(blazing, 36, seed, 7)));

/** The view lays out the children of "arcs" along the link, and keeps "tip" from stretching. */
const link =
  (picture: string, school: School, height: number): Look =>
  (ui) => [
    ui.node(
      { name: 'arcs', with: [once(0.95, { opacity: STRIKES })] },
      ...Array.from({ length: MOST_ARCS }, (_, index) =>
        ui.node(
          {},
          ...flipbook(ui, picture, [BEAM_LENGTH, height], { anchor: [0, 0.5] }, 0.15 + 0.02 * index),
        ),
      ),
    ),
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
  ];

export const chainLink = link('skills/arc', electric, 128);
export const blazingLink = link('skills/blazingArc', blazing, 150);

export const flashes: Flashes = { Bullet141: flashesOf(electric) };
