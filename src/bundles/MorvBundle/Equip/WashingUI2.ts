/*
 * Lays out the washing popup: the piece or gem on top, its old attributes under it, and a masked
 * reel where the new ones roll. Both attribute blocks are made by the same helpers and so share
 * child names, which makes oldAttr and curAttr the starting points for a lookup. In the reel block
 * the rolling rows and the finished lines overlap, and the lines start hidden.
 */
import { PALE, RISEN } from '#bundles/kit/colors';
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import { part } from '#bundles/kit/Ui';
import equipItem from '#bundles/MorvBundle/Common/EquipItem';
import gemItem from '#bundles/MorvBundle/Common/GemstoneItem';
import type { Piece } from '#engine/layout';
import { Mask } from '#engine/widgets/Mask';

/**
 * Room for three rows at a spacing of 120, with centres at 120, 0 and -120.
 */
const REEL_HEIGHT = 360;
const CAPTION_HEIGHT = 64;

export default bare((ui) => {
  const caption = (y: number, color: string) =>
    ui.node(
      { name: 'bg', picture: 'kit/button/dark', y, w: 880, h: CAPTION_HEIGHT },
      ui.text('', { name: 'lab', ...fitted(800, 52, 34), y: 3, color }),
    );
  // Holds up to two attribute lines. Extra pieces go beside the column rather than into it, so the
  // roll hint does not push the lines about.
  const lines = (active: boolean, y = 0, ...rest: Piece[]) =>
    ui.node(
      { name: 'bg2', y, active },
      ui.column(
        { name: 'layout', w: 820, gapY: 6 },
        ...['lab', 'lab2'].map((name) => ui.text('', { name, look: 'light', fontSize: 36 })),
      ),
      ...rest,
    );
  const row = (name: string, y: number) => ui.text('', { name, ...fitted(760, 108, 36), y, wrap: true });
  // side is -1 or 1. At 1 the x scale becomes -1, which mirrors the picture so that the two
  // pointers are symmetrical about the reel.
  const pointer = (side: number) =>
    ui.sprite('MorvBundle/Equip/pointer', { x: side * 412, w: 44, h: 44, scale: [-side, 1] });
  // The caption strip is part of the masked node, making it 360 + 64 = 424 high. The anchor 180 /
  // 424 puts the origin at the reel's centre instead of the node's, so the node runs from -180 to
  // 244 and y 0 is the middle row. The caption at 212 then fills exactly 180 to 244.
  const height = REEL_HEIGHT + CAPTION_HEIGHT;
  // The equipment and gem cells share one place and both start hidden, as either kind can be
  // washed. The cost pill is a child of the washing button, raised by 106 to clear its upper edge,
  // so it moves and hides with the button.
  return popup(
    ui,
    { title: '', close: true, closeName: 'close_btn', h: 1380 },
    ui.sprite('kit/rays', { y: 480, w: 420, h: 420 }),
    ui.use(equipItem, { name: 'EquipItem', y: 480, active: false }),
    ui.use(gemItem, { name: 'GemstoneItem', y: 480, active: false }),
    ui.tappable({ name: 'wenhao', picture: 'kit/icon/help', x: 400, y: 420, w: 72, h: 72 }),
    ui.node(
      { name: 'oldAttr', picture: 'MorvBundle/Equip/slate', y: 244, w: 880, h: 220 },
      lines(true, -30),
      caption(80, PALE),
    ),
    ui.node(
      {
        name: 'curAttr',
        picture: 'MorvBundle/Equip/slate',
        y: -140,
        w: 880,
        h: height,
        anchor: [0.5, REEL_HEIGHT / 2 / height],
        with: [part(Mask)],
      },
      ui.sprite('MorvBundle/Equip/reelFrame', { w: 860, h: 120 }),
      ui.node({ name: 'List' }, row('Label', 0)),
      row('Label0', 120),
      row('Label1', -120),
      ui.sprite('MorvBundle/Equip/reelShade', { w: 872, h: REEL_HEIGHT - 8 }),
      pointer(-1),
      pointer(1),
      lines(false, 0, ui.label('forgeRollHint', { name: 'hint', ...fitted(700, 108, 36), color: PALE })),
      caption(height / 2, RISEN),
    ),
    ui.node({ name: 'ToggleNode', y: -380, active: false }, ui.checkbox('forgeSkip', { name: 'toggle' })),
    ui.row(
      { name: 'btnNode', y: -576, gapX: 40 },
      ui.button(
        '',
        { name: 'washingBtn', w: 360, h: 120, caption: {} },
        ui.row(
          {
            name: 'Resource01',
            picture: 'kit/pill',
            y: 106,
            h: 64,
            gapX: 10,
            paddingLeft: 20,
            paddingRight: 30,
          },
          ui.sprite('', { name: 'Icon', w: 64, h: 64 }),
          ui.rich('', { name: 'Number', look: 'light', fontSize: 36 }),
        ),
      ),
      ui.button('', { name: 'resetBtn', tone: 'green', w: 360, h: 120, caption: {} }),
    ),
  );
});
