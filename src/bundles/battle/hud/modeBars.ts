/*
 * Builds the top bars of two other modes from the parts of the ordinary one. bossTopBar picks out
 * the scrim, keys and clock and puts one wide health bar under them, while raidTopBar takes the
 * whole ordinary bar and passes its own pieces in as extras. That makes them differ at the start:
 * the boss bar is placed at the screen's top edge at once, but the raid bar inherits the resting
 * place above the screen and has to slide in.
 */
import { hudArt } from '#bundles/battle/hud/pieces';
import { clock, croppedBar, pauseKey, scrim, speedKey, topBar } from '#bundles/battle/hud/topBar';
import { square } from '#bundles/kit/places';
import { withChildren } from '#bundles/kit/slots';
import type { BareUi } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { TOP_WAY } from '#game/battle_ui/slide';

const HEALTH_Y = -204;

/** The top bar of a battle against one boss: the clock and the level above a wide health bar. */
export function bossTopBar(ui: BareUi, name: string): Piece {
  const text = { look: 'light', bitmap: true } as const;
  // The bar reaches from x -356 to 504. The portrait, 124 wide at -398, ends at -336 and so covers
  // the bar's left end by 20.
  const health = croppedBar(
    ui,
    { name: 'ProgressBar', w: 860, h: 54, x: 74, y: HEALTH_Y },
    'giantHealth',
    'giantTrack',
  );
  // Hung on the health bar below, so it is centred there and moves with it.
  const percent = ui.text('100.00%', { name: 'Percent', ...text, fontSize: 36 });
  return ui.node(
    { name, w: 1080, h: TOP_WAY, anchor: [0.5, 1], edges: { top: 0 } },
    scrim(ui),
    pauseKey(ui),
    speedKey(ui),
    clock(ui, { y: -76, scale: 1.35 }),
    withChildren(health, percent),
    ui.text('', {
      name: 'BossName',
      look: 'light',
      fontSize: 38,
      w: 480,
      x: -320,
      y: -154,
      anchor: [0, 0.5],
    }),
    ui.node(
      { name: 'LevelShow', x: 370, y: -154 },
      ui.text('Lv.1/Lv.50', { name: 'Label', look: 'gold', fontSize: 38, w: 260, align: 'right' }),
    ),
    ui.sprite(
      hudArt('bossFace'),
      { name: 'Portrait', ...square(124), x: -398, y: HEALTH_Y + 4 },
      ui.sprite('', { name: 'Face', ...square(118) }),
    ),
  );
}

/** The campaign's bar, with the two players of the raid under it. */
export function raidTopBar(ui: BareUi, name: string): Piece {
  // Only the position differs between the two sides; nothing is mirrored. The border is larger
  // than the head, 104 against 92, and is listed after it to frame it.
  const player = (side: string, x: number) =>
    ui.node(
      { name: side, x },
      ui.sprite('PropIcon/headIcon/head_1000', { name: 'head', ...square(92) }),
      ui.sprite('PropIcon/headBorder/headIcon_2000', { name: 'headK', ...square(104) }),
      ui.sprite(
        hudArt('glass'),
        { name: 'name', w: 170, h: 44, y: -74 },
        ui.text('', {
          name: 'Label',
          look: 'light',
          outlineWidth: 3,
          fontSize: 28,
          w: 158,
          h: 40,
          wrap: false,
        }),
      ),
    );
  // The connecting notice, 600 wide, ends at x 300 on either side, while the name tags begin at
  // 363, so it fits between the players.
  return topBar(
    ui,
    name,
    ui.node(
      { name: 'PlayersHead', y: -330, w: 0, h: 0 },
      player('playerHeadL', -448),
      player('playerHeadR', 448),
    ),
    ui.sprite(
      hudArt('glass'),
      { name: 'loading', w: 600, h: 64, y: -320, active: false },
      ui.label('hud_raidConnecting', { look: 'gold', fontSize: 32, w: 560, h: 56, wrap: false }),
    ),
  );
}
