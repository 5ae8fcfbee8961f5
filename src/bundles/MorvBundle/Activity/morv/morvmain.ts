/*
 * Lays out the mode's main screen: the arena with the boss, a heading at the top, and below it the
 * three tiers, the reward sheet and the fight button. Small functions each build one region, and
 * the default export joins them. The heading hangs from the top edge and the lower group from the
 * bottom, so the two move apart on taller screens. Reward and buff layouts are handed over
 * separately, because their lists start empty.
 */
import { hudArt } from '#bundles/battle/hud/pieces';
import { looping } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import type { LayoutText, TappableOptions } from '#bundles/kit/options';
import { FROM_BOTTOM, square, WHOLE, withCaption } from '#bundles/kit/places';
import type { Ui } from '#bundles/kit/Ui';
import rewardItem from '#bundles/MorvBundle/Activity/morv/morvRewardItem';
import buffItem from '#bundles/MorvBundle/Activity/morv/phantomBuffItem';
import { arenaScene, FEET_Y } from '#bundles/screens/morv/arenaScene';
import { deckSockets, morvArt } from '#bundles/screens/morv/pieces';
import type { Piece } from '#engine/layout';
import { MorvmainCmpt } from '#game/modes/morv/screen/MorvmainCmpt';

type MainUi = Ui<MorvmainCmpt>;

/**
 * The order matters: a name's index sets its place, its picture and the data its tap sends. The
 * first gives x -338, tier1 and '1'.
 */
const TIER_NAMES = ['ks1', 'ks2', 'ks3'] as const;
/**
 * Fixes height and wrapping only, so each text still sets its own width and look.
 */
const LINE = { wrap: false, h: 56 } as const;

/**
 * The options are spread last, so a caller sets the height and handler and may also override the
 * default x.
 */
function sideButton(ui: MainUi, art: Art, text: LayoutText, options: TappableOptions<MorvmainCmpt>): Piece {
  return ui.tappable(
    { ...withCaption(130, 112), x: 452, ...options },
    ui.sprite(art, square(116)),
    ui.label(text, { look: 'light', fontSize: 30, w: 172, h: 76, y: -86, wrap: true, verticalAlign: 'top' }),
  );
}

/**
 * Has no height and hangs 30 below the top edge, so its children count downwards: the title plate,
 * 124 high at y -62, begins right at that line.
 */
function heading(ui: MainUi): Piece {
  return ui.node(
    { w: 1080, h: 0, edges: { top: 30 } },
    ui.sprite(
      'kit/panel/title-red',
      { w: 680, h: 124, y: -62 },
      ui.text('', { as: 'namelabel', look: 'title', fontSize: 62, w: 600, h: 100, y: 6, wrap: false }),
    ),
    ui.sprite(
      hudArt('glass'),
      { w: 500, h: 60, y: -160 },
      ui.row(
        { gapX: 14 },
        ui.text('', { as: 'djsLabel', look: 'light', fontSize: 32, overflow: 'none' }),
        ui.text('', { as: 'timeLabel', look: 'gold', fontSize: 34, w: 170, bitmap: true, ...LINE }),
      ),
    ),
    ui.tappable({ picture: 'kit/icon/help', ...square(88), x: 460, y: -58, tap: 'onTapHelp' }),
  );
}

/**
 * Returns a list rather than one node, so the pieces become direct children of the screen. Shadow
 * and avatar use the scene's own FEET_Y, which keeps the boss standing on the arena floor.
 */
function boss(ui: MainUi): Piece[] {
  // The caption is anchored on its left and the number on its right. They meet without
  // overlapping: -210 + 220 = 10 and 210 - 200 = 10.
  const best = (x: number, caption: LayoutText, as: 'maxLvLb' | 'atkLb') =>
    ui.sprite(
      hudArt('glass'),
      { w: 480, h: 76, x, y: 50 },
      ui.label(caption, { look: 'light', fontSize: 32, w: 220, x: -210, anchor: [0, 0.5], ...LINE }),
      ui.text('', { as, look: 'gold', fontSize: 46, w: 200, x: 210, anchor: [1, 0.5], ...LINE }),
    );
  // The buff column is anchored by its top at 850, so added buffs extend it downwards without
  // moving the first.
  return [
    ui.sprite('kit/shadow', { w: 500, h: 100, y: FEET_Y }),
    ui.node({ node: 'avatarNode', w: 620, h: 540, y: FEET_Y }),
    ui.column({ node: 'buffList', w: 170, x: -434, y: 850, anchor: [0.5, 1], gapY: 24 }),
    sideButton(ui, 'MorvBundle/Sprite/Button/rank', 'morv_ranking', {
      node: 'rankBtn',
      y: 780,
      tap: 'onTapRank',
    }),
    sideButton(ui, 'MorvBundle/Sprite/Button/activity', 'ranking_jiangli', {
      node: 'jiangli',
      y: 600,
      tap: 'onRankReward',
    }),
    best(-250, 'morv_bestLevel', 'maxLvLb'),
    best(250, 'morv_bestDamage', 'atkLb'),
  ];
}

/** "mask" covers the tiers that aren't the player's. */
function tier(ui: MainUi, name: LayoutText, i: number): Piece {
  // Shared with the mask so it covers the tier exactly. At a spacing of 338, a width of 316 leaves
  // 22 between neighbours.
  const size = { w: 316, h: 132 };
  return ui.tappable(
    {
      nodeIn: 'stageNodes',
      picture: morvArt('ownTier'),
      ...size,
      x: (i - 1) * 338,
      y: -82,
      tap: 'onTapStage',
      data: `${i + 1}`,
    },
    ui.sprite(morvArt('otherTier'), { name: 'mask', ...size }),
    ui.sprite(morvArt(`tier${i + 1}`), { ...square(i ? 140 : 104), x: -84, y: 6 }),
    ui.label(name, { look: 'light', fontSize: 40, w: 156, x: 68, y: 4, ...LINE }),
    ui.sprite('kit/icon/lock', { name: 'lock', ...square(56), x: 134, y: 52 }),
  );
}

/**
 * The top edge lies at -478 + 310 = -168, 20 below the tiers; the bottom edge at -788 is 20 above
 * the fight button. Changing the height needs both gaps checked.
 */
function sheet(ui: MainUi): Piece {
  // Anchored on the left, so the rewards heading and the deck label start at one x whatever their
  // length.
  const title = { fontSize: 40, w: 560, x: -460, anchor: [0, 0.5], ...LINE } as const;
  // Starts and ends at opacity 90, so the loop repeats without a visible jump.
  const beckon = looping(1, { opacity: [90, 255, 90] });
  // Swings 10 to either side of the arrow's own x of 256; move the arrow and these values
  // together.
  const point = looping(1, { x: [246, 266, 246] });
  // The hint covers the sockets, both centred at x -148, y -200. Its ring, at 296 by 146, stands
  // 13 clear of the deck button on every side but for a shift of 2.
  return ui.sprite(
    'kit/panel',
    { w: 1020, h: 620, y: -478 },
    ui.label('morv_rewards', { ...title, y: 256 }),
    ui.scroll({
      as: 'itemScrollView',
      list: 'itemList',
      picture: 'kit/panel/inset',
      w: 940,
      h: 284,
      y: 78,
      horizontal: true,
      flow: { gapX: 0 },
    }),
    ui.text('', { as: 'label', ...title, y: -104 }),
    deckSockets(ui, { x: -148, y: -200 }),
    ui.node(
      { node: 'deckHint', y: -200 },
      ui.sprite(
        'kit/panel/dark',
        { w: 640, h: 128, x: -148 },
        ui.label('morv_deckFirst', { look: 'gold', fontSize: 40, w: 500, x: -40, y: 4, ...LINE }),
        ui.sprite('kit/icon/arrow', { ...square(60), x: 256, y: 4, angle: 90, with: [point] }),
      ),
      ui.sprite('kit/select', { w: 296, h: 146, x: 334, y: -2, with: [beckon] }),
    ),
    ui.button('morv_deck', { tone: 'green', w: 270, h: 120, x: 334, y: -200, tap: 'onTapSelect' }),
  );
}

export default panel(
  MorvmainCmpt,
  (ui) =>
    ui.node(
      WHOLE,
      ui.blocker(),
      ...arenaScene(),
      ...boss(ui),
      heading(ui),
      ui.node(
        FROM_BOTTOM,
        ...TIER_NAMES.map((name, i) => tier(ui, name, i)),
        sheet(ui),
        ui.button('morv_fight', { node: 'gotoBtn', w: 520, h: 136, y: -876, size: 62, tap: 'onTapGoto' }),
        ui.tappable({
          name: 'BtnClose',
          picture: 'kit/close',
          ...square(104),
          x: -450,
          y: -876,
          tap: 'doClose',
        }),
      ),
    ),
  () => ({ itemPrefab: rewardItem, buffPrefab: buffItem }),
);
