/*
 * Holds the small parts that several battle panels share: picture paths, numbered names, the
 * reward grid and a few labels and buttons. Names are the link to the code that fills the panels,
 * so numbered has to give the same spelling there. It puts one zero before the number, which suits
 * counts up to 9; a tenth name would be "Skill010".
 */
import { looping } from '#bundles/battle/wall/motion';
import type { Art } from '#bundles/kit/art';
import type { LayoutText } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { withChildren } from '#bundles/kit/slots';
import { type BareUi, part } from '#bundles/kit/Ui';
import type { Piece, Place } from '#engine/layout';
import { MoreBelow } from '#game/battle_ui/end/MoreBelow';

export const hudArt = (name: string): Art => `MorvBundle/Battle/hud/${name}`;
export const resultArt = (name: string): Art => `MorvBundle/Battle/result/${name}`;

/** Returns "Skill01", "Skill02" and so on. */
export const numbered = (prefix: string, count: number): string[] =>
  Array.from({ length: count }, (_, i) => `${prefix}0${i + 1}`);

/** A scrolling grid of reward cells, five to a row, with a text for when there are none. */
export function rewardGrid(ui: BareUi, place: Place & { h: number }, empty: LayoutText): Piece {
  // Four gaps of 16 and the left padding of 22 leave 794 of the width for five cells, so cells
  // wider than 158 would not fit five to a row.
  const grid = ui.scroll({
    name: 'PropsLayout',
    w: 880,
    picture: 'kit/panel/inset',
    flow: { direction: 'grid', gapX: 16, gapY: 16, paddingLeft: 22, paddingTop: 20, paddingBottom: 20 },
    ...place,
  });
  // Starts inactive, so an empty grid stays blank until other code shows this note.
  const note = ui.label(empty, { name: 'NoRewards', look: 'faint', w: 800, h: 100, active: false });
  // Starts transparent, not inactive, and has no height, so it takes no room at the grid's lower
  // edge.
  const more = ui.node(
    { name: 'MoreBelow', h: 0, edges: { bottom: 0 }, opacity: 0, with: [part(MoreBelow)] },
    ui.sprite('kit/icon/arrow', { ...square(64), color: '#ffd54a', with: [looping(1, { y: [0, -10, 0] })] }),
  );
  return withChildren(grid, note, more);
}

/** Opens the damage statistics. */
export function statisticsButton(ui: BareUi, place: Place = {}): Piece {
  // The caption is moved right by 28 and spans x -52 to 108, which leaves room for the chart,
  // whose right edge is at -58.
  return ui.button(
    'hud_statistics',
    {
      name: 'BtnDamage',
      tone: 'blue',
      w: 250,
      h: 84,
      size: 32,
      caption: { x: 28, w: 160, outlineWidth: 4 },
      ...place,
    },
    ui.sprite(hudArt('chart'), { ...square(52), x: -84, y: 5 }),
  );
}

export function heading(ui: BareUi, text: LayoutText, ...beside: Piece[]): Piece {
  // The label takes all the width left over, which pushes the pieces beside it to the right end.
  return ui.row({ w: 880 }, ui.label(text, { grow: 1, align: 'left', fontSize: 44 }), ...beside);
}

export function raidTip(ui: BareUi): Piece {
  return ui.label('hud_raidTip', { name: 'teamraidTip', look: 'bad', fontSize: 32, active: false });
}
