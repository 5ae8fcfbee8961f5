/*
 * Lays out one chat message twice over, once for each side of the screen. `side` builds a head, a
 * name and three alternative bodies (words, sticker, invitation) that share one position and start
 * hidden. Both sides exist in each row, and the suffix on their names tells the component's fields
 * apart.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import type { Piece } from '#engine/layout';
import { ChatExternalItemCmpt } from '#game/social/chat/ChatExternalItemCmpt';

type RowUi = Ui<ChatExternalItemCmpt>;

/** The fields of the player's own side have no suffix. */
type Suffix = '' | '1';

/**
 * The empty suffix is falsy, so the join button is added for '1' alone: the player's own
 * invitation cannot be joined from here.
 */
function invitation(ui: RowUi, n: Suffix): Piece[] {
  const line = { align: 'left', x: 62 } as const;
  return [
    ui.sprite('MorvBundle/chat/tab2', { ...square(130), x: -222, y: 4 }),
    ui.text('', { name: 'mode', as: `pvpLbTitle${n}`, ...oneLine(400, 42), look: 'gold', ...line, y: 62 }),
    ui.label('chatxs1', { ...oneLine(400, 28), outlineWidth: 3, ...line, y: 10 }),
    ui.text('', { name: 'level', as: `pvpLb${n}`, ...oneLine(220, 34), ...line, x: -28, y: -52 }),
    ...(n
      ? [ui.button('chatjr', { tap: 'onTapPvp', tone: 'green', x: 196, y: -52, w: 190, h: 72, size: 34 })]
      : []),
  ];
}

/** The player's own side is on the right, everybody else's on the left. */
function side(ui: RowUi, n: Suffix): Piece {
  // The sign mirrors the offsets: the head is at 390 on the own side and at -390 on the other.
  const [sign, look] = n ? [-1, 'Other'] : [1, 'Own'];
  // Anchored at the top corner nearest the head, so a body of any size grows downwards and towards
  // the middle of the row.
  const body = { x: sign * 306, y: -56, anchor: [n ? 0 : 1, 1], ...HIDDEN } as const;
  // A body's origin is its corner, so the poster's centre is moved by half its size, 310 across
  // and 107 down.
  const poster = { w: 620, h: 214 };
  return ui.node(
    { node: n ? 'otherNode' : 'MyNode', name: n ? 'otherNode' : 'MyNode' },
    ui.use(playerHead, { node: `playerHead${n}`, x: sign * 390, y: -66, scale: 0.88 }),
    ui.rich('', {
      as: `playerNameLabel${n}`,
      look: 'light',
      fontSize: 28,
      maxWidth: 0,
      x: sign * 304,
      y: -28,
      anchor: [n ? 0 : 1, 0.5],
    }),
    ui.node(
      { name: 'bubble', node: `wordNode${n}`, picture: `MorvBundle/chat/bubble${look}`, ...body },
      ui.sprite(`MorvBundle/chat/tail${look}`, { w: 24, h: 28, x: sign * 5, y: -32, scale: [-sign, 1] }),
      ui.text('', {
        name: 'words',
        as: `wordLb${n}`,
        fontSize: 38,
        overflow: 'none',
        align: 'left',
        x: -sign * 40,
        y: -12,
        anchor: body.anchor,
      }),
    ),
    ui.node(
      { name: 'sticker', node: `emojiNodebj${n}`, ...square(170), ...body },
      ui.sprite('', { as: `emojiNode${n}`, ...square(170), anchor: body.anchor }),
    ),
    ui.node(
      { name: 'invitation', node: `pvpNode${n}`, ...poster, ...body },
      ui.node(
        { picture: 'MorvBundle/chat/poster', ...poster, x: (-sign * poster.w) / 2, y: -poster.h / 2 },
        ...invitation(ui, n),
      ),
    ),
  );
}

/**
 * With the anchor at the top middle, the negative y values in `side` count down from the row's
 * upper edge.
 */
export default panel(ChatExternalItemCmpt, (ui) =>
  ui.node({ name: 'message', w: 920, h: 146, anchor: [0.5, 1] }, side(ui, ''), side(ui, '1')),
);
