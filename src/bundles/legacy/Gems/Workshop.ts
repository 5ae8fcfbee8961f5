/*
 * Lays out the pop-up where five gems are merged: the cauldron with its five settings is the
 * header, and the body holds the bag of gems above a row of buttons. The filter choices hang in
 * that row too, but float and start with `HIDDEN`, so they are an overlay and not one more button.
 */
import { bare } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import type { BareUi } from '#bundles/kit/Ui';
import gemstoneItem from '#bundles/MorvBundle/Common/GemstoneItem';
import { tray } from '#bundles/screens/gems/workbench';
import type { Piece } from '#engine/layout';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';

/**
 * Setting n stands at (n - 3) * 170, so 1 to 5 run from -340 to 340 with gaps of 20. The 3 is the
 * middle number; another count needs another middle to stay centred.
 */
const PLACES = [1, 2, 3, 4, 5];

/** The cauldron over the five chosen gems. */
const cauldron = (ui: BareUi): Piece =>
  ui.node(
    { name: 'ComposeItem', picture: 'MorvBundle/Equip/slate', w: 880, h: 420 },
    ui.sprite('kit/glow', { y: 110, w: 420, h: 260, color: '#b25fff' }),
    ui.sprite('MorvBundle/Gems/cauldron', { y: 92, w: 288, h: 205 }),
    ...PLACES.map((n) =>
      ui.sprite(
        'MorvBundle/Gems/setting',
        { name: `Jewels_${n}`, x: (n - 3) * 170, y: -102, ...square(150) },
        ui.node({ name: 'JewelPosition' }, ui.use(gemstoneItem, { name: 'GemstoneItem', ...HIDDEN })),
      ),
    ),
  );

/**
 * The title line has a fixed height of 64, and the column itself grows. The help button ends at
 * 400 + 36 = 436, just inside the half width of 440.
 */
const bag = (ui: BareUi): Piece =>
  ui.column(
    { name: 'PackageBg', grow: 1, gapY: 18 },
    ui.node(
      { name: 'LabelSuccess', w: 880, h: 64 },
      ui.text('', { name: 'LabelNum', ...fitted(700, 60, 44), look: 'gold' }),
      ui.tappable({ name: 'BtnWenhao', picture: 'kit/icon/help', x: 400, ...square(72) }),
    ),
    tray(ui, { name: 'ScrollJewel' }),
  );

/** The slots that the bag can be narrowed to, above their button. */
const filters = (ui: BareUi): Piece =>
  ui.node(
    { name: 'btnNode', floats: true, ...HIDDEN },
    ui.tappable({ name: 'MaskBg', w: 2160, h: 4320 }),
    ui.row(
      {
        name: 'BtnLayout',
        picture: 'MorvBundle/Equip/slate',
        y: 150,
        h: 140,
        gapX: 18,
        paddingLeft: 20,
        paddingRight: 20,
      },
      ...EQUIP_SLOTS.map((slot) =>
        ui.tappable(
          { name: `Btn_${slot}`, ...square(104) },
          ui.sprite(`PropIcon/equipmentPos/equip_pos_${slot}`, { name: 'icon', ...square(92) }),
        ),
      ),
    ),
  );

/**
 * The height is fixed, so the cauldron and the buttons keep theirs and the bag gets the rest. That
 * takes `grow` on both `JewelsPackage` and the column inside it.
 */
export default bare((ui) =>
  popup(ui, {
    title: '',
    close: true,
    h: 1560,
    header: cauldron(ui),
    body: ui.column(
      { name: 'JewelsPackage', grow: 1, gapY: 24 },
      bag(ui),
      ui.row(
        { name: 'Buttons', h: 124, gapX: 30 },
        // Below the buttons, so that its own button also closes it.
        filters(ui),
        ui.tappable(
          { name: 'BtnAll', picture: 'kit/button/blue', w: 130, h: 116 },
          ui.sprite('PropIcon/equip_img_5', { name: 'Arrow', ...square(76), y: 5 }),
        ),
        ui.button('merge_go', { name: 'BtnHecheng', tone: 'green', w: 400, h: 120 }),
      ),
    ),
  }),
);
