/*
 * Lays out the damage statistics in two forms, large rows for reading and compact ones for use
 * during the fight. Both use the same names for the column, the rows, the icon and the two
 * figures, so one piece of code can fill either. Only the compact form has skillName and
 * ProgressBar, so such code has to cope with their absence.
 */
import { hudArt, numbered } from '#bundles/battle/hud/pieces';
import { square } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

/** Five rows of damage figures on parchment. */
export function rankingRows(ui: BareUi): Piece {
  const row = (name: string) =>
    ui.node(
      { name, w: 880, h: 140, picture: 'kit/panel/row' },
      skillIcon(ui, 108, -366),
      ui.text('', { name: 'DamageNum', color: '#c2561a', fontSize: 52, w: 300, x: -20 }),
      ui.text('', { name: 'PerNum', fontSize: 42, w: 220, x: 290 }),
    );
  return ui.column(
    { name: 'SkillDamageLayOut', w: 880, gapY: 14 },
    ...numbered('SkillDamageItem', 5).map(row),
  );
}

/** Five compact rows on dark glass, through which the fight stays visible. */
export function liveRows(ui: BareUi): Piece {
  const text = { look: 'light', outlineWidth: 3, fontSize: 28 } as const;
  // Anchored at the right, so the figures end at x 170 and 304 and grow to the left; their right
  // edges stay aligned while the digits change.
  const figure = { ...text, anchor: [1, 0.5], bitmap: true } as const;
  // Name and bar both begin at x -218: the bar is 526 wide around 45. The gold look stands after
  // the spread figure because it has to override the light one.
  const row = (name: string) =>
    ui.node(
      { name, w: 620, h: 80 },
      skillIcon(ui, 72, -272),
      ui.text('', { name: 'skillName', ...text, w: 230, x: -218, y: 18, anchor: [0, 0.5] }),
      ui.bar({ name: 'ProgressBar', w: 526, h: 24, x: 45, y: -20, tone: 'gold' }),
      ui.text('', { name: 'DamageNum', ...figure, look: 'gold', x: 170, y: 18 }),
      ui.text('', { name: 'PerNum', ...figure, x: 304, y: 18 }),
    );
  return ui.column(
    { name: 'SkillDamageLayOut', w: 620, gapY: 8 },
    ...numbered('SkillDamageItem', 5).map(row),
  );
}

function skillIcon(ui: BareUi, size: number, x: number): Piece {
  // The badge follows the icon's size but keeps its own: for 108 it sits about 41 right and 37
  // down, for 72 about 27 and 24.
  const corner = { x: size * 0.38, y: -size * 0.34 };
  return ui.node(
    { name: 'SkillIcon', ...square(size), x },
    ui.sprite('', { name: 'Skill', ...square(size) }),
    ui.sprite(hudArt('count'), { name: 'CountBadge', w: 38, h: 34, ...corner }),
    ui.text('', { name: 'skilllevel', look: 'gold', outlineWidth: 3, fontSize: 28, bitmap: true, ...corner }),
  );
}
