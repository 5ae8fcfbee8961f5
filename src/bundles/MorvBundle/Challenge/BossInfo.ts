/*
 * Lays out the boss challenge screen: a tall shrine scene with the boss and its three buffs, and a
 * panel with the reward track, the best level and the entry button. `boss` fills the centred upper
 * part and `track` the panel, using `reward` for the tier prizes and the grand prize alike. Groups
 * of zero size act as anchor points that their children are placed around. The pieces carry names
 * instead of bindings, and many of them start out empty.
 */
import { hudArt, numbered } from '#bundles/battle/hud/pieces';
import { CELL, receivedMask } from '#bundles/kit/cellEffects';
import { bare } from '#bundles/kit/Layout';
import { square, WHOLE } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import propItem from '#bundles/MorvBundle/Common/PropItem';
import { claimMarks } from '#bundles/screens/challenge/pieces';
import { shrineScene } from '#bundles/screens/challenge/scenes';
import type { Piece, Place } from '#engine/layout';
import { TIER_PITCH } from '#game/modes/phantom/BossInfoView';

/** Taller than any screen. The seal is level with the boss's feet. */
const SCENE = { height: 2800, sealY: 1260 };
/**
 * Turns the seal's distance from the top of the scene into a y measured from its centre: 1400 -
 * 1260 = 140. The boss container is placed 20 below that.
 */
const FEET_Y = SCENE.height / 2 - SCENE.sealY;
/**
 * Sets both the length of the progress bar and the number of rewards, so the two cannot drift
 * apart.
 */
const TIERS = 15;

function boss(ui: BareUi): Piece {
  // The first two slots strengthen the boss and the third is its weakness.
  const buff = (name: string, i: number) =>
    ui.node(
      { name, w: 270, h: 190 },
      ui.sprite(
        i < 2 ? 'kit/frame/6' : 'kit/frame/2',
        { name: 'Icon', ...square(124), y: 28 },
        ui.sprite('', { name: 'Sprite', ...square(96), y: 2 }),
      ),
      ui.text('', { name: 'Name', look: 'light', fontSize: 36, w: 262, h: 50, y: -68, wrap: false }),
      ui.label(i < 2 ? 'phantom_strength' : 'phantom_weakness', {
        look: 'light',
        color: i < 2 ? '#ffb0a8' : '#b6ff8c',
        fontSize: 30,
        w: 200,
        h: 44,
        y: 98,
        wrap: false,
      }),
    );
  // The scene comes first so that everything else is drawn over it. The buff row is 3 * 270 + 2 *
  // 10 = 830 wide, and the index that `map` passes is what separates strengths from the weakness.
  return ui.node(
    { name: 'Container', w: 0, h: 0 },
    ...shrineScene(SCENE.height, [540, SCENE.sealY], 1.75),
    ui.node({ name: 'BossContainer', w: 640, h: 530, y: FEET_Y - 20 }),
    ui.sprite(
      'kit/panel/title-red',
      { name: 'Title', w: 720, h: 128, y: 880 },
      ui.text('', { name: 'BossName', look: 'title', fontSize: 64, w: 640, h: 100, y: 6, wrap: false }),
    ),
    ui.sprite(
      hudArt('glass'),
      { name: 'Cooldown', w: 460, h: 60, y: 6 },
      ui.rich('', { name: 'Label', look: 'light', outlineWidth: 0, fontSize: 34 }),
    ),
    ui.row({ name: 'BuffContainer', y: -172, gapX: 10 }, ...numbered('Item', 3).map(buff)),
  );
}

/** A reward with its marks: rays while it waits, a tick once it is claimed. */
function reward(ui: BareUi, item: string, place: Place, ...more: Piece[]): Piece {
  // `place` is spread after `CELL`, so its name and position win over any the cell sets. The claim
  // marks start inactive, and the extra pieces are added last, above the received mask.
  return ui.node(
    { ...CELL, ...place },
    ui.use(propItem, { name: item }),
    ui.node({ name: 'Waiting', active: false }, ...claimMarks(ui)),
    ui.use(receivedMask(ui), { name: 'over' }),
    ...more,
  );
}

/**
 * The scroll view spans -465 to 265 and the gold plate 281 to 471, so the grand prize stays in
 * view while the tiers scroll past it.
 */
function track(ui: BareUi): Piece {
  // Centres each reward in its own stretch of the track. With a pitch of 100 the first would be at
  // 50 and the fifteenth at 1450, on a bar 1500 long. Names are padded to two digits, from
  // `Item01` to `Item15`.
  const tier = (_: unknown, i: number) =>
    reward(
      ui,
      'PropItem01',
      { name: `Item${String(i + 1).padStart(2, '0')}`, x: TIER_PITCH * (i + 0.5), y: 44 },
      ui.sprite('kit/star', { ...square(50), y: -116 }),
      ui.text('', { name: 'Label', fontSize: 32, w: TIER_PITCH - 10, h: 44, y: -164, wrap: false }),
    );
  // The bar is centred at half this length, so it starts at 0, the same origin the tiers count
  // from.
  const length = TIER_PITCH * TIERS;
  // The title is anchored at its left end and the label at its right. They cover -460 to 20 and 60
  // to 460, so even at full width they do not meet.
  return ui.node(
    { name: 'Reward', w: 0, h: 0, y: 60 },
    ui.text('', { name: 'Title', fontSize: 48, w: 480, x: -460, y: 206, anchor: [0, 0.5] }),
    ui.text('', { name: 'Label', look: 'faint', fontSize: 34, w: 400, x: 460, y: 202, anchor: [1, 0.5] }),
    ui.scroll(
      {
        name: 'ScrollView',
        w: 730,
        h: 310,
        x: -100,
        horizontal: true,
        flow: 'none',
        picture: 'kit/panel/inset',
      },
      ui.bar({ name: 'ProgressBar', w: length, h: 30, x: length / 2, y: -72 }),
      ui.node({ name: 'Props', w: 0, h: 0 }, ...Array.from({ length: TIERS }, tier)),
    ),
    ui.sprite('kit/button/gold', { w: 190, h: 310, x: 376 }),
    reward(
      ui,
      'PropItem',
      { name: 'MoreReward', x: 376, y: 48 },
      ui.label('phantom_grandPrize', { look: 'light', fontSize: 36, w: 170, h: 96, y: -136 }),
    ),
  );
}

/**
 * The blocker is first, behind everything else. `Bottom` has no height, so its origin lies 460
 * above the lower edge; the 680-high panel reaches 340 below that and stops 120 short of the edge.
 * Inside the entry button the caption is shifted to -70 to make room for the count at 160.
 */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.blocker(),
    ui.node({ name: 'Top', w: 0, h: 0 }, boss(ui)),
    ui.node(
      { name: 'Bottom', w: 0, h: 0, edges: { bottom: 460 } },
      ui.sprite(
        'kit/panel',
        { name: 'Panel', w: 1020, h: 680 },
        track(ui),
        ui.node(
          { name: 'Best', x: -300, y: -210 },
          ui.label('phantom_bestToday', { look: 'faint', fontSize: 34, w: 300, y: 38 }),
          ui.text('', { name: 'Level', look: 'gold', fontSize: 68, outlineWidth: 6, w: 300, y: -22 }),
        ),
        ui.button(
          'challenge_enter',
          { name: 'BtnEntry', w: 520, h: 140, x: 200, y: -210, size: 58, caption: { x: -70, w: 320 } },
          ui.text('', { name: 'CountLabel', look: 'title', fontSize: 46, w: 150, x: 160, y: 4 }),
        ),
      ),
      ui.sprite('kit/close', { name: 'BtnClose', ...square(104), x: 470, y: 346 }),
    ),
  ),
);
