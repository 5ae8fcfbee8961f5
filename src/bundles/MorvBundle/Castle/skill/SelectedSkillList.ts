/*
 * Lays out a window listing skills, where each row can unfold into lines for its cards. No
 * component class is bound here, so the pieces carry plain names instead of `as` or `node` keys.
 * The skill row and the card line inside it are both inactive nodes called `PrefabNode`, one
 * nested in the other, so a search by that name has to start from the right parent.
 */
import { cardArt, cardScreen } from '#bundles/battle/cards/pieces';
import { bare } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/kit/places';
import { part, type Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import { Mask } from '#engine/widgets/Mask';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { FOLDED_HEIGHT, LINE_HEIGHT } from '#game/battle/cards/list/SkillCellView';

const WIDTH = 880;
/**
 * Centre of the folded head, measured down from the row's top edge and raised by 4. A folded
 * height of 200 would give -96.
 */
const HEAD_Y = -FOLDED_HEIGHT / 2 + 4;
/**
 * Puts the origin at the middle of the top edge, so a row that gets taller grows downwards and its
 * head stays in place.
 */
const FROM_TOP = [0.5, 1] as const;

/**
 * The name runs from -390 to -150 and the description from -130 to 390, leaving 20 between them.
 * The inset is 20 shorter than the line, which is what separates stacked lines.
 */
const cardLine = (ui: Ui<Component>) =>
  ui.node(
    { name: 'PrefabNode', w: 820, h: LINE_HEIGHT, active: false },
    ui.sprite('kit/panel/inset', { w: 820, h: LINE_HEIGHT - 20, y: 8 }),
    ui.text('', {
      name: 'CardName',
      color: '#3558c4',
      fontSize: 34,
      w: 240,
      h: 92,
      x: -390,
      y: 8,
      anchor: FROM_LEFT,
    }),
    ui.text('', { name: 'CardDesc', fontSize: 30, w: 520, h: 92, x: -130, y: 8, anchor: FROM_LEFT }),
  );

/**
 * The column of cards starts at `-FOLDED_HEIGHT`, right under the head, and the mask clips
 * whatever lies outside the row's current height. `Expand` and `Fold` are one picture, the second
 * turned by 180 degrees and inactive at first.
 */
const skillRow = (ui: Ui<Component>) =>
  ui.node(
    { name: 'PrefabNode', w: WIDTH, h: FOLDED_HEIGHT, anchor: FROM_TOP, active: false, with: [part(Mask)] },
    ui.sprite('kit/panel/row', { name: 'Background', w: WIDTH - 12, h: FOLDED_HEIGHT, anchor: FROM_TOP }),
    ui.node(
      { name: 'SkillIcon', x: -344, y: HEAD_Y },
      ui.node({ name: 'Icon' }, ui.sprite('', { name: 'Sprite', w: 132, h: 132 })),
      ui.text('', { name: 'Count', look: 'title', fontSize: 44, x: 48, y: -48 }),
      ui.text('', { name: 'Name', fontSize: 46, w: 330, h: 120, x: 96, anchor: FROM_LEFT }),
    ),
    ui.button('cardAllOfSkill', { name: 'BtnSecretScript', w: 220, h: 92, x: 192, y: HEAD_Y }),
    ui.node(
      { name: 'BtnExpand', w: 120, h: 140, x: 360, y: HEAD_Y },
      ui.sprite(cardArt('expand'), { name: 'Expand', w: 92, h: 92 }),
      ui.sprite(cardArt('expand'), { name: 'Fold', w: 92, h: 92, angle: 180, active: false }),
    ),
    ui.column(
      { name: 'ScrollView', w: 820, y: -FOLDED_HEIGHT, anchor: FROM_TOP, active: false },
      cardLine(ui),
    ),
  );

export default bare((ui) =>
  cardScreen(
    ui,
    ui.sprite(
      'kit/panel',
      { name: 'Container', w: 960, h: 1500, with: [part(TouchBlocker)] },
      ui.sprite('kit/panel/title', { w: 560, h: 106, y: 746 }),
      ui.text('', { name: 'Title', look: 'title', fontSize: 54, w: 510, h: 90, y: 751 }),
      ui.sprite('kit/close', { name: 'BtnClose', w: 92, h: 92, x: 460, y: 740 }),
      ui.scroll(
        { name: 'SkillScrollView', w: WIDTH, h: 1370, y: -15, flow: { gapY: 14, paddingTop: 6 } },
        skillRow(ui),
      ),
    ),
  ),
);
