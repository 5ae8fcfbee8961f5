/*
 * Builds two flying fire looks, a plain ball and a longer white-hot flame, out of light, trailing
 * particles and a flickering blaze picture. Both lie along +x: the emitters sit at negative x and
 * the smoke leaves between 120 and 240 degrees, so it trails behind the head. Only the blaze
 * passes through the short swelling step; light and trails have their full size from the start.
 */
import {
  emitter,
  type Flashes,
  flashesOf,
  flipbook,
  type Kit,
  type Look,
  light,
  looping,
  once,
  ribbon,
  shape,
  wake,
} from '#bundles/battle/skills/pieces';
import { type School, schools } from '#bundles/battle/skills/schools';
import { BLAZE, blaze, frames, skillPictures } from '#bundles/battle/skills/shapes';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

const { fire } = schools;
/**
 * The blaze picture takes its colours from here, while the light, ribbon, wake and ring of
 * flameBurst still use the fire school.
 */
const whiteHot: School = { edge: '#a01860', body: '#ff5a2a', bright: '#ffd83c', pale: '#fffbe0' };

/**
 * flameBurst shows these frames 380 wide with the anchor at 0.84, which leaves about 61 units
 * ahead of the node and 319 behind it.
 */
export const pictures = skillPictures(frames('whiteBlaze', (seed) => blaze(whiteHot, seed)));

/**
 * The last two hex digits of a colour are its opacity, so the puffs thin from d0 to 70.
 */
const smoke: ParticleSpec = {
  rate: 70,
  life: [0.3, 0.5],
  speed: [10, 60],
  angle: [120, 240],
  spread: 30,
  size: [110, 50],
  colors: ['#ff9422d0', '#e0341ca0', '#3a243870'],
  shape: 'smoke',
};

/** The ball swells as it leaves the staff. */
const kindled = (ui: Kit, ...pieces: Piece[]) =>
  ui.node({ with: [once(0.12, { scale: [0.4, 0.9, 1] })] }, ...pieces);

/** Its head fills a collider of radius 60. */
export const ball: Look = (ui) => [
  light(ui, fire.bright, 340),
  emitter(ui, smoke, { x: -90 }),
  emitter(ui, wake(fire, { spread: 52, size: [18, 6], life: [0.3, 0.6] }), { x: -40 }),
  kindled(ui, ...flipbook(ui, 'skills/blaze', [286, 132], { anchor: BLAZE.anchor })),
];

/** The piercing flame: longer and white-hot, with rings streaming off it. */
export const flameBurst: Look = (ui) => [
  light(ui, fire.bright, 420),
  ...ribbon(ui, fire, 130, 0.5),
  emitter(ui, wake(fire, { rate: 60, spread: 60, size: [22, 6], life: [0.3, 0.6] }), { x: -40 }),
  kindled(ui, ...flipbook(ui, 'skills/whiteBlaze', [380, 132], { anchor: [0.84, 0.5] }, 0.15)),
  shape(
    ui,
    'debuffs/ring',
    [56, 190],
    { color: fire.pale, glow: true },
    looping(0.22, { x: [30, -150], scale: [0.75, 1.15], opacity: [255, 220, 0] }),
  ),
];

export const flashes: Flashes = { Bullet105: flashesOf(fire) };
