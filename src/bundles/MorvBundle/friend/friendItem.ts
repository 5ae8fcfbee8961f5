/*
 * Lays out one player row that several lists share. The head, name and note on the left are common
 * to them, while the right side holds five alternative nodes: add, send, answer a request, collect
 * and restore. All five start hidden and overlap, so the component has to show the one that suits
 * the list. The row itself can be tapped too, through `onTapLT`.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { fitted, fromLeft } from '#bundles/kit/texts';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import { FriendItemCmpt } from '#game/social/friends/FriendItemCmpt';

/**
 * Spans x from 176 to 416, inside the row's edge at 440. The refuse and agree buttons override `x`
 * and `w` after the spread to share about the same space, from 86 to 246 and from 258 to 418.
 */
const BUTTON = { x: 296, w: 240, h: 88, size: 34 };
const OFFER = { ...BUTTON, tone: 'green' } as const;
const STAMINA = 'PropIcon/item/item_20002';

export default panel(FriendItemCmpt, (ui) => {
  // A faint note that takes its x and width from BUTTON, so it stands exactly where the add or
  // send button was once that is done.
  const mark = (text: LayoutText, node: 'ytjBtn' | 'ysq' | 'yzs') =>
    ui.node(
      { name: node, node, picture: 'kit/panel/inset', x: BUTTON.x, w: BUTTON.w, h: 76 },
      ui.label(text, { look: 'faint', w: 210, h: 50, fontSize: 32, wrap: false }),
    );
  // Placed in both `friendNode` and `drawNode`. Its right edge at 166 leaves 10 before the button.
  const stamina = ui.sprite(STAMINA, { ...square(76), x: 128 });
  return ui.tappable(
    { name: 'friendRow', picture: 'kit/panel/row', w: 880, h: 156, tap: 'onTapLT' },
    ui.use(playerHead, { node: 'playerHead', x: -358, y: 2, scale: 0.94 }),
    redPoint(ui, { node: 'red', x: -304, y: 52 }),
    ui.text('', {
      name: 'name',
      as: 'playerNameLabel',
      x: -274,
      y: 30,
      anchor: FROM_LEFT,
      align: 'left',
      ...fitted(370, 84, 38),
      lineHeight: 40,
      look: 'ink',
      wrap: true,
    }),
    ui.text('', { name: 'note', as: 'playerLevelLabel', ...fromLeft(-274, 680, 32), look: 'faint', y: -44 }),
    ui.text('', { name: 'lastLogin', as: 'onLineLb', ...HIDDEN }),
    ui.sprite('', { as: 'emojiNode', ...square(66), x: -240, y: -32, ...HIDDEN }),
    ui.node(
      { node: 'addNode', ...HIDDEN },
      ui.button('tj', {
        name: 'onTapTJP',
        node: 'tjBtn',
        tap: 'onTapTJP',
        caption: { as: 'tjLb' },
        ...OFFER,
      }),
      mark('已添加', 'ytjBtn'),
      mark('已申请', 'ysq'),
    ),
    ui.node(
      { node: 'friendNode', ...HIDDEN },
      stamina,
      ui.button('zstl', {
        name: 'onTapZSTL',
        node: 'zsBtn',
        tap: 'onTapZSTL',
        caption: { as: 'zsLb' },
        ...OFFER,
      }),
      mark('yzs', 'yzs'),
    ),
    ui.node(
      { node: 'applyNode', ...HIDDEN },
      ui.button('friendRefuse', { tap: 'onTapJJ', tone: 'red', ...BUTTON, x: 166, w: 160 }),
      ui.button('friendAgree', { tap: 'onTapTY', tone: 'green', ...BUTTON, x: 338, w: 160 }),
    ),
    ui.node(
      { node: 'drawNode', ...HIDDEN },
      stamina,
      ui.button('friendCollect', { tap: 'onTapDRAW', ...BUTTON }),
    ),
    ui.node(
      { node: 'blacklistNode', ...HIDDEN },
      ui.button('friendRestore', { tap: 'onTapHF', tone: 'blue', ...BUTTON }),
    ),
  );
});
