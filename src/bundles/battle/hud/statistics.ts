import { hudArt, numbered } from '#bundles/battle/hud/pieces';
import { square } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

/** Five spells, and the blast charge. */
const MOST_ROWS = 6;

/** Rows of damage figures on parchment. */
export function rankingRows(ui: BareUi): Piece {
  const row = (name: string) =>
    ui.node(
      { name, w: 880, h: 140, picture: 'kit/panel/row' },
      skillIcon(ui, 108, -366),
      ui.text('', { name: 'skillName', fontSize: 36, w: 330, x: -290, y: 28, anchor: [0, 0.5] }),
      ui.bar({ name: 'ProgressBar', w: 330, h: 32, x: -125, y: -28, tone: 'gold' }),
      ui.text('', { name: 'DamageNum', color: '#c2561a', fontSize: 46, w: 200, x: 160 }),
      ui.text('', { name: 'PerNum', fontSize: 36, w: 150, x: 346 }),
    );
  return ui.column(
    { name: 'SkillDamageLayOut', w: 880, gapY: 14 },
    ...numbered('SkillDamageItem', MOST_ROWS).map(row),
  );
}

/** Compact rows on dark glass, through which the fight stays visible. */
export function liveRows(ui: BareUi): Piece {
  const text = { look: 'light', outlineWidth: 3, fontSize: 28 } as const;
  const figure = { ...text, anchor: [1, 0.5], bitmap: true } as const;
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
    ...numbered('SkillDamageItem', MOST_ROWS).map(row),
  );
}

function skillIcon(ui: BareUi, size: number, x: number): Piece {
  const corner = { x: size * 0.38, y: -size * 0.34 };
  return ui.node(
    { name: 'SkillIcon', ...square(size), x },
    ui.sprite('', { name: 'Skill', ...square(size) }),
    ui.sprite(hudArt('count'), { name: 'CountBadge', w: 38, h: 34, ...corner }),
    ui.text('', { name: 'skilllevel', look: 'gold', outlineWidth: 3, fontSize: 28, bitmap: true, ...corner }),
  );
}
