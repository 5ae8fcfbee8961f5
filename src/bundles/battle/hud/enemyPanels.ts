/*
 * Builds the panels that tell the player about monsters, affixes and skills: a note on one
 * monster, a strip of affixes with its bubble, the list for the next abyss layer and the row of
 * skills. They are skeletons: the pictures and texts that depend on the battle are left empty, and
 * the names are what other code has to find them by. The root of each panel, or the card inside
 * the monster note, starts inactive, so it has to be filled and switched on before anything shows.
 */
import { hudArt, numbered } from '#bundles/battle/hud/pieces';
import { square } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

/** Introduces a monster. Its place is measured from the screen's bottom, where it covers only the wall. */
export const monsterNote = (ui: BareUi): Piece =>
  ui.node({ name: 'Notes', h: 0, edges: { bottom: 0 } }, noteCard(ui));

function noteCard(ui: BareUi): Piece {
  // Name and description share this column. Anchored at the left, it runs from x -210 to 400 on a
  // card whose right edge is at 440, clear of the monster at -330.
  const text = { x: -210, w: 610, anchor: [0, 0.5] } as const;
  return ui.node(
    { name: 'MonsterDesc', w: 0, h: 0, active: false },
    ui.node(
      { name: 'Sprite', w: 880, h: 190 },
      ui.sprite('kit/panel/dark', { w: 880, h: 190, opacity: 225 }),
      ui.node(
        { name: 'MonsterNode', x: -330 },
        ui.sprite('kit/glow', { ...square(260), color: '#b25fff', opacity: 170 }),
        ui.node({ name: 'Monster', w: 190, h: 180, y: -70 }),
      ),
      ui.node({ name: 'title', y: 54 }, ui.text('', { name: 'Name', look: 'gold', fontSize: 42, ...text })),
      ui.text('', {
        name: 'Label-001',
        look: 'light',
        outlineWidth: 0,
        fontSize: 32,
        h: 100,
        y: -22,
        ...text,
      }),
    ),
  );
}

/** The affixes of an abyss run, down the left edge, and the bubble that explains one. */
export function affixStrip(ui: BareUi): Piece {
  // The flag sits over the lower right corner of the frame. Three items of 92 with two gaps of 14
  // take 304, which just fits the strip's height of 310.
  const item = (name: string) =>
    ui.node(
      { name, ...square(92) },
      ui.sprite(
        'kit/frame/4',
        { name: 'Icon', ...square(88) },
        ui.sprite('', { name: 'Sprite', ...square(68) }),
      ),
      ui.sprite('', { name: 'Flag', ...square(40), x: 32, y: -30 }),
    );
  // The side paddings leave 560 of the bubble's 620 for text. Its left edge stands at x 66, while
  // the icons reach only to 46, so it opens to the right without covering them.
  const padding = { paddingLeft: 30, paddingRight: 30, paddingTop: 24, paddingBottom: 32 };
  return ui.node(
    { name: 'EnemyAffix', x: -470, w: 100, h: 310, edges: { top: 290 }, active: false },
    ui.column({ name: 'Content', gapY: 14 }, ...numbered('Item', 3).map(item)),
    ui.column(
      { name: 'AffixDesc', x: 66, w: 620, anchor: [0, 0.5], picture: 'kit/panel/dark', ...padding },
      ui.text('', { name: 'Label', look: 'light', outlineWidth: 0, fontSize: 34, align: 'left' }),
    ),
  );
}

/** The monsters of the coming abyss layer. */
export function enemyList(ui: BareUi): Piece {
  return ui.node(
    { name: 'EnemyList', w: 720, h: 270, y: 560, picture: hudArt('tray'), active: false },
    ui.text('', { name: 'Title', look: 'gold', fontSize: 38, y: 94 }),
    ui.row({ name: 'Content', y: -30, gapX: 40 }),
  );
}

/** The player's skills, shown under the card pick between abyss layers. */
export function abyssSkillList(ui: BareUi): Piece {
  // Each slot starts inactive, so only the skills the player owns need to be switched on.
  const slot = (name: string) =>
    ui.node(
      { name, ...square(128), active: false },
      ui.sprite('', { name: 'Icon', ...square(128) }),
      ui.text('', { name: 'Count', look: 'gold', fontSize: 40, x: 42, y: -46, bitmap: true }),
    );
  // The fixed height leaves 28 above and below icons of 128. With all five slots shown the row
  // needs 640 for icons, 112 for gaps and 60 for padding, 812 of the screen's 1080.
  const tray = { picture: 'kit/panel/dark', paddingLeft: 30, paddingRight: 30, h: 184 } as const;
  return ui.row(
    { name: 'SkillList', y: -760, gapX: 28, active: false, ...tray },
    ...numbered('Skill', 5).map(slot),
  );
}
