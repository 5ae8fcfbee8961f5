/*
 * Draws the round outfit skill buttons and lays three of them out in a column. Each button stacks
 * discs of matching sizes, so its state shows by hiding the ready layer or by turning one of two
 * dials, without swapping pictures. The column rests SIDE_WAY to the right of its final place, x
 * 476, and has to be slid back by that distance to be seen.
 */
import { numbered } from '#bundles/battle/hud/pieces';
import type { Pictures } from '#bundles/battle/index';
import { looping } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import { tones } from '#bundles/kit/colors';
import { square } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { Layer } from '#engine/Picture';
import { SIDE_WAY } from '#game/battle_ui/slide';

/**
 * The discs, their radius and the duration dial all derive from this, but the face's radius and
 * the cooling shade are fixed numbers that have to be adjusted with it.
 */
const SIZE = 108;

const disc = (...layers: Layer[]) => ({ width: SIZE, height: SIZE, bleed: 12, layers });
/**
 * An inset of 12 on each side turns 108 into 84, and a radius of 42 makes that a full circle. The
 * cooling picture has the same 84 and 42, so it covers exactly the face.
 */
const face: Layer = { fill: ['#7a4ab8', '#3a2266'], radius: 42, inset: [12, 12, 12, 12], outline: 3 };
const rim = { radius: SIZE / 2, outline: 5, shine: 0.5 };

/**
 * These keys carry their full path, and the art function below only adds the bundle's name, so
 * both spellings have to agree.
 */
export const pictures: Pictures = {
  'Battle/skinSkill/spent': () => disc({ fill: ['#c4bedf', '#8f88b4'], ...rim, drop: 5 }, face),
  'Battle/skinSkill/ready': () => disc({ fill: tones.gold, ...rim }, face),
  'Battle/skinSkill/active': () => ({
    width: SIZE,
    height: SIZE,
    layers: [{ fill: ['#c8ff8a', '#3ed05a'], radius: SIZE / 2 }, face],
  }),
  'Battle/skinSkill/cooling': () => ({
    width: 84,
    height: 84,
    layers: [{ fill: ['#120c28c0'], radius: 42 }],
  }),
};

const art = (name: string): Art => `MorvBundle/Battle/skinSkill/${name}`;

/** The outfit skills' buttons, under the right thumb. They rest off the screen until they slide in. */
export const skinSkillButtons = (ui: BareUi): Piece =>
  ui.column(
    { name: 'SkinSkillBtns', w: 112, x: 476 + SIDE_WAY, gapY: 26, edges: { bottom: 250 } },
    ...numbered('Skin', 3).map((name) => button(ui, name)),
  );

function button(ui: BareUi, name: string): Piece {
  // Both dials start at 0, so a button that has not been filled yet shows neither duration nor
  // cooldown.
  const dial = (bar: string, picture: string, size: number) =>
    ui.bar(
      { name: bar, ...square(size), picture: undefined, progress: 0 },
      ui.sprite(art(picture), {
        name: 'Bar',
        ...square(size),
        type: 'filled',
        fillType: 'radial',
        fillStart: 0.25,
      }),
    );
  // The spent disc lies at the bottom and appears when Ready is hidden. The active disc has the
  // same face in its middle, so its dial seems to fill only a green ring. The icon comes next, and
  // the cooling shade follows so that it darkens the icon but not the ring.
  return ui.node(
    { name, ...square(SIZE + 16) },
    ui.sprite(art('spent'), square(SIZE)),
    ui.node(
      { name: 'Ready' },
      ui.sprite('kit/glow', {
        ...square(190),
        color: '#ffd54a',
        glow: true,
        with: [looping(1.4, { opacity: [90, 220, 90] })],
      }),
      ui.sprite(art('ready'), square(SIZE)),
    ),
    dial('PbDuration', 'active', SIZE),
    ui.sprite('', { name: 'Icon', ...square(72) }),
    dial('PbCooldown', 'cooling', 84),
    ui.text('', { name: 'Label', look: 'gold', outlineWidth: 3, fontSize: 28, bitmap: true, x: 34, y: -38 }),
  );
}
