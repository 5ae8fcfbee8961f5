/*
 * Builds the top bar of a wave battle and offers its parts to the bars of other modes. The bar is
 * anchored at its top edge, so its parts are placed by negative heights counted down from there,
 * and a part used elsewhere needs a parent anchored the same way. Many parts start hidden or empty
 * and are driven by name. Some names occur twice, one inside the other, as with FastForward,
 * PlayerLevel and RewardList, so a search has to start at the right parent.
 */
import { hudArt, numbered } from '#bundles/battle/hud/pieces';
import { looping } from '#bundles/battle/wall/motion';
import { square } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import type { Piece, Place } from '#engine/layout';
import { TOP_WAY } from '#game/battle_ui/slide';

/** The heights of the bar's rows, measured from the screen's top edge. */
const EXP_Y = -62;
/**
 * pauseKey and speedKey have this height built in, so changing it also moves the keys of the boss
 * bar. At 96 high they reach from -36 to -132.
 */
const KEYS_Y = -84;
const CLOCK_Y = -126;
/**
 * The tools sit at this height; the boss bar hangs 18 below it and the reward strip 4 below.
 */
const TOOLS_Y = -200;

/** The top bar of a battle against waves. It rests above the screen until it slides in. */
export function topBar(ui: BareUi, name: string, ...more: Piece[]): Piece {
  // The top edge is set back by the bar's own height, so the whole bar is out of sight until it
  // moves down by TOP_WAY. Extra pieces come last and lie over the rest.
  return ui.node(
    { name, w: 1080, h: TOP_WAY, anchor: [0.5, 1], edges: { top: -TOP_WAY } },
    scrim(ui),
    ...experience(ui),
    clock(ui, { y: CLOCK_Y }),
    countdown(ui),
    bossBar(ui),
    pauseKey(ui),
    buttons(ui),
    rewardStrip(ui),
    ...more,
  );
}

/** Keeps the controls legible over the monsters that arrive under them. */
export const scrim = (ui: BareUi): Piece =>
  ui.sprite(hudArt('scrim'), { w: 1080, h: TOP_WAY, anchor: [0.5, 1] });

export const pauseKey = (ui: BareUi): Piece =>
  ui.sprite(hudArt('pause'), { name: 'BtnPause', ...square(96), x: -464, y: KEYS_Y });

export function speedKey(ui: BareUi): Piece {
  // The raised face has the size of the key so that it hides it completely when shown. The label
  // is listed after it and stays readable on both.
  const size = { w: 124, h: 96 };
  return ui.sprite(
    hudArt('speed'),
    { name: 'FastForward', ...size, x: 452, y: KEYS_Y },
    ui.sprite(hudArt('speedRaised'), { name: 'FastForward', ...size, active: false }),
    ui.text('', { name: 'Label', look: 'light', fontSize: 42, w: 108, y: 4 }),
  );
}

/**
 * The place is spread last, so a caller gives the height and may also change the scale, as the
 * boss bar does.
 */
export function clock(ui: BareUi, place: Place): Piece {
  return ui.sprite(
    hudArt('glass'),
    { name: 'Timer', w: 220, h: 56, ...place },
    ui.sprite(hudArt('clock'), { ...square(38), x: -76 }),
    ui.text('00:00', { name: 'Time', look: 'light', fontSize: 40, x: 22, bitmap: true }),
  );
}

function experience(ui: BareUi): Piece[] {
  // Bar, full effect and level text share one centre. The effect is 682 by 34, exactly the size of
  // the bar's filling, so it covers the filling without touching the track.
  const place = { x: 18, y: EXP_Y };
  const text = { look: 'light', fontSize: 30, overflow: 'none' } as const;
  return [
    croppedBar(ui, { name: 'PlayerUpgrade', w: 690, h: 42, ...place }, 'exp', 'expTrack'),
    ui.sprite(hudArt('expFull'), { name: 'fx_jindutiao_002', w: 682, h: 34, ...place, active: false }),
    ui.row(
      { name: 'PlayerLevel', ...place, gapX: 6 },
      ui.text('', { name: 'LevelNum', ...text }),
      ui.text('0/20', { name: 'PlayerLevel', ...text }),
    ),
    ui.sprite(
      hudArt('level'),
      { name: 'LevelBadge', ...square(112), x: -338, y: EXP_Y - 4 },
      ui.text('', { name: 'Label', look: 'light', fontSize: 42, bitmap: true }),
      ui.sprite('kit/star', { name: 'Star', ...square(48), active: false }),
    ),
  ];
}

export function croppedBar(
  ui: BareUi,
  place: Place & { w: number; h: number },
  fill: string,
  track?: string,
): Piece {
  // The filling is 8 smaller than the bar both ways, which leaves a rim of 4 all round. Without a
  // track the bar has no picture behind it, so it can lie over another one.
  return ui.bar(
    { ...place, picture: track ? hudArt(track) : undefined },
    ui.sprite(hudArt(fill), { name: 'Bar', w: place.w - 8, h: place.h - 8, type: 'filled' }),
  );
}

/** The seconds until the next wave. */
function countdown(ui: BareUi): Piece {
  // The bar starts at x 159, and its skull reaches left to 125, just clear of the clock, which
  // ends at 110. The pulse begins and ends at 1.18, so the loop closes without a jump.
  return ui.bar(
    { name: 'Countdown', w: 190, h: 34, x: 254, y: CLOCK_Y, tone: 'gold' },
    ui.sprite(hudArt('skull'), { ...square(58), x: -100, with: [looping(1, { scale: [1.18, 1, 1, 1.18] })] }),
    ui.text('', { name: 'Num', look: 'light', fontSize: 38, x: 10, bitmap: true }),
  );
}

function bossBar(ui: BareUi): Piece {
  // Trail and Health have the same size and lie on each other. Only the trail brings a track; the
  // health bar goes without, so the pale trail shows wherever it is longer than the health.
  const size = { w: 420, h: 32 };
  return ui.node(
    { name: 'BossBar', x: 32, y: TOOLS_Y - 18 },
    ui.node(
      { name: 'Bar', ...size, active: false },
      croppedBar(ui, { name: 'Trail', ...size }, 'bossTrail', 'bossTrack'),
      croppedBar(ui, { name: 'Health', ...size }, 'bossHealth'),
      ui.text('', { name: 'Name', look: 'light', fontSize: 30, w: 370, x: -170, y: 32, anchor: [0, 0.5] }),
      ui.sprite(
        hudArt('bossFace'),
        { ...square(84), x: -220, y: 10 },
        ui.sprite('', { name: 'Face', ...square(80) }),
      ),
    ),
  );
}

function buttons(ui: BareUi): Piece {
  // A tool has no picture of its own, and its contents are placed from its centre, so moving a
  // tool takes one number. The captions are 130 wide, more than the tool's 92, and may reach past
  // its sides.
  const tool = (name: string, x: number, ...inside: Piece[]) =>
    ui.node({ name, w: 92, h: 100, x, y: TOOLS_Y }, ...inside);
  const caption = { name: 'Label', look: 'light', outlineWidth: 3, fontSize: 28, w: 130, y: -42 } as const;
  return ui.node(
    { name: 'BtnLayout', w: 0, h: 0 },
    speedKey(ui),
    tool('BtnSecret', -470, ui.sprite(hudArt('book'), { ...square(76), y: 6 }), ui.text('', caption)),
    tool(
      'BtnDamage',
      -364,
      ui.sprite(hudArt('chart'), { ...square(60), y: 6 }),
      ui.label('hud_damageTool', caption),
    ),
    tool(
      'BtnHide',
      -266,
      ui.sprite(hudArt('numbers'), { ...square(68), y: 6 }),
      ui.sprite(hudArt('off'), { name: 'off', ...square(64), y: 6, active: false }),
      ui.label('hud_numbersTool', caption),
    ),
    tool(
      'BtnReward',
      470,
      ui.sprite(hudArt('chest'), { name: 'SpriteClose', ...square(88) }),
      ui.sprite(hudArt('chestOpen'), { name: 'SpriteOpen', ...square(100), y: 6, active: false }),
    ),
  );
}

function rewardStrip(ui: BareUi): Piece {
  // Fly lies exactly on Icon and starts hidden, so a second copy can be moved while the icon stays
  // in place.
  const cell = (name: string) =>
    ui.node(
      { name, ...square(48) },
      ui.sprite('', { name: 'Icon', ...square(48) }),
      ui.sprite('', { name: 'Fly', ...square(48), active: false }),
    );
  // The row is anchored at its right end, x 422, and grows to the left. That keeps it just short
  // of the closed chest, whose left edge is at 426; three cells of 48 with two gaps take 148.
  return ui.node(
    { name: 'RewardList', x: 422, y: TOOLS_Y - 4, w: 0, h: 0, opacity: 240 },
    ui.row({ name: 'RewardList', anchor: [1, 0.5], gapX: 2 }, ...numbered('Sprite', 3).map(cell)),
  );
}
