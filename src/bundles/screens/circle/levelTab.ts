/** The circle's first tab: the path of levels, its cards, and the sum of the bonuses. */
import { wave } from '#bundles/art/pen';
import { PALE, RISEN } from '#bundles/kit/colors';
import { redPoint, upArrow } from '#bundles/kit/itemCell';
import { bare, panel } from '#bundles/kit/Layout';
import { square, WHOLE, withCaption } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { part, type Ui } from '#bundles/kit/Ui';
import { halo, moved } from '#bundles/scenes/staging';
import { priceRow } from '#bundles/screens/circle/pieces';
import type { Piece } from '#engine/layout';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { CircleItem } from '#game/hero/circle/CircleItem';
import { CircleLevelInfo } from '#game/hero/circle/CircleLevelInfo';
import { CircleLevelUp, LEVEL_PITCH } from '#game/hero/circle/CircleLevelUp';
import type { CircleMainCmpt } from '#game/hero/circle/CircleMainCmpt';

/**
 * One row of the level list. The track is as high as the row, so the tracks of neighbouring rows
 * join into one unbroken path. The bonus texts enter `bonuses` from top to bottom, the upper one
 * white and the lower one pale.
 */
const levelItem = panel(CircleItem, (ui) => {
  // Shared by the track and its lit copy, so that the two cover each other exactly. `as const`
  // keeps the literal types of `type` and `fillType`, which would otherwise widen to string.
  const path = { w: 22, h: LEVEL_PITCH, type: 'filled', fillType: 'vertical' } as const;
  const pulse = (time: number) => ({ sx: 1.6 + 0.15 * wave(time), sy: 1.6 + 0.15 * wave(time) });
  // Children are in drawing order: the halo and the crown come before the medal, which at 144
  // leaves the rim of the 182 wide crown in view, and the red mark comes last.
  return ui.tappable(
    { name: 'level', w: 960, h: LEVEL_PITCH, tap: 'onTap' },
    ui.sprite('MorvBundle/Circle/track', { as: 'track', ...path }),
    ui.sprite('MorvBundle/Circle/trackLit', { as: 'fill', ...path }),
    ui.sprite(
      'MorvBundle/Circle/card',
      { name: 'plate', node: 'plate', x: 286, w: 384, h: 132 },
      ...[24, -24].map((y) =>
        ui.text('', { ...oneLine(346, 34), in: 'bonuses', y, color: y > 0 ? '#ffffff' : PALE }),
      ),
    ),
    ui.node({ node: 'current' }, moved(pulse, halo('#ffe27a'))),
    ui.sprite('MorvBundle/Circle/crown', { node: 'cap', w: 182, h: 182 }),
    ui.sprite('MorvBundle/Circle/medal', { as: 'medal', w: 144, h: 144 }),
    ui.sprite('', { name: 'symbol', as: 'icon', w: 76, h: 76, y: 3 }),
    ui.text('', { ...oneLine(140, 30), as: 'levelLabel', y: -54, outlineWidth: 5 }),
    upArrow(ui, { node: 'red', x: 54, y: 50, ...square(52) }),
  );
});

/**
 * Makes the card for one level, hidden at first. A tap on the screen-wide `outside` piece calls
 * `hide`; the card lies over that piece and carries a `TouchBlocker`. The pieces in `below` close
 * the column. They are built with the caller's `ui`, so their field and handler names are checked
 * against the caller's component and not against `CircleLevelInfo`.
 */
const levelCard = (name: string, ...below: Piece[]) =>
  panel(CircleLevelInfo, (ui) =>
    ui.node(
      { name, ...WHOLE, active: false },
      ui.tappable({ name: 'outside', ...WHOLE, tap: 'hide' }),
      ui.column(
        {
          name: 'card',
          node: 'card',
          picture: 'MorvBundle/Circle/bubble',
          w: 720,
          paddingTop: 28,
          paddingBottom: 36,
          gapY: 12,
          with: [part(TouchBlocker)],
        },
        ui.text('', { ...oneLine(660, 42), as: 'title', color: '#ffdc78' }),
        ui.node(
          { w: 660, h: 140 },
          ui.sprite(
            'MorvBundle/Circle/medal',
            { x: -240, w: 140, h: 140 },
            ui.sprite('', { as: 'icon', w: 76, h: 76 }),
          ),
          ...[28, -28].map((y) =>
            ui.text('', { ...oneLine(460, 36), in: 'bonuses', x: 90, y, align: 'left', color: RISEN }),
          ),
        ),
        ...below,
      ),
    ),
  );

/**
 * `levelItem` is the row template of the list, and `onListRender` is the handler named for its
 * rows. Both cards come after the panel, so they open above the path. Only `currentInfo` gets the
 * offer with the next bonuses, the price and the upgrade button; `otherInfo` has just the medal
 * and bonuses.
 */
const levelPath = panel(CircleLevelUp, (ui) =>
  ui.node(
    { name: 'levels', ...WHOLE },
    ui.sprite(
      'MorvBundle/Circle/panel',
      { w: 1000, h: 1100, edges: { top: 690, bottom: 340 } },
      ui.list(
        {
          name: 'levelList',
          as: 'list',
          w: 980,
          h: 1080,
          edges: { top: 8, bottom: 8 },
          onRender: { method: 'onListRender' },
        },
        ui.use(levelItem),
      ),
    ),
    ui.use(
      levelCard(
        'currentInfo',
        ui.column(
          { node: 'offer', w: 660, gapY: 12 },
          ui.text('', { ...oneLine(660, 32), as: 'nextBonuses', color: PALE }),
          priceRow(ui, 'priceIcon', 'priceLabel'),
          ui.button(
            'upgrade',
            { name: 'onTapLevelUpBtn', node: 'button', tone: 'green', w: 340, tap: 'onTapLevelUpBtn' },
            redPoint(ui, { node: 'buttonRed', x: 156, y: 44 }),
          ),
        ),
      ),
      { as: 'currentInfo' },
    ),
    ui.use(levelCard('otherInfo'), { as: 'otherInfo' }),
  ),
);

/**
 * The two texts have neither name nor field, so code that fills a row has to rely on their order,
 * left before right. Around the row's middle they span -300 to 100 and 110 to 300, which uses the
 * full width of 600 with a gap of 10.
 */
export const propertyRow = bare((ui) =>
  ui.node(
    { name: 'property', w: 600, h: 54 },
    ui.text('', { ...oneLine(400, 34), x: -100, align: 'left' }),
    ui.text('', { ...oneLine(190, 34), x: 205, align: 'right', color: RISEN }),
  ),
);

/**
 * Hidden at first, and a tap anywhere on it calls `hidePropertyShow`. The list starts empty with
 * height 0; the bubble is anchored by its upper edge, so it grows downwards as rows are added.
 */
const properties = (ui: Ui<CircleMainCmpt>) =>
  ui.tappable(
    { node: 'propertyPanel', ...WHOLE, active: false, transition: 'color', tap: 'hidePropertyShow' },
    ui.column(
      {
        picture: 'MorvBundle/Circle/bubble',
        w: 680,
        anchor: [0.5, 1],
        edges: { top: 200 },
        paddingTop: 28,
        paddingBottom: 36,
        gapY: 10,
      },
      ui.label('circleAttributes', { ...oneLine(600, 42), color: '#ffdc78' }),
      ui.column({ node: 'propertyList', w: 600, h: 0 }),
    ),
  );

/**
 * The path is pinned 690 from the top and 340 from the bottom, which leaves room for the level
 * sign, ending at 584 + 84 = 668, and for the offer, ending at 182 + 136 = 318. `highestNote`
 * starts at 214, inside the offer's area, so the two would overlap if shown together. `properties`
 * comes last in order to lie above everything else in the tab.
 */
export const levelTab = (ui: Ui<CircleMainCmpt>): Piece =>
  ui.node(
    { name: 'circleTab', nodeIn: 'panels', ...WHOLE },
    ui.node(
      { w: 260, h: 84, edges: { top: 584 } },
      ui.sprite('kit/button/violet', { w: 260, h: 84 }),
      ui.text('', { ...oneLine(230, 46), name: 'circleLevel', as: 'levelLabel', y: 4, outlineWidth: 5 }),
    ),
    ui.tappable(
      {
        ...withCaption(116, 94),
        edges: { top: 44, right: 66 },
        tap: 'onTapPropertyShow',
      },
      ui.sprite('MorvBundle/Circle/ledger', square(116)),
      ui.label('circleAttributes', { ...oneLine(230, 30), y: -72 }),
    ),
    ui.tappable(
      {
        node: 'upgradeOffer',
        picture: 'kit/button/green',
        w: 700,
        h: 136,
        edges: { bottom: 182 },
        tap: 'onTapUpgrade',
      },
      ui.text('', { ...oneLine(300, 54), as: 'upgradeLabel', x: -170, y: 5, outlineWidth: 6 }),
      priceRow(ui, 'upgradeIcon', 'upgradePrice', { x: 160, y: 5 }),
      redPoint(ui, { node: 'upgradeRed', x: 334, y: 56 }),
    ),
    ui.label('circleHighest', {
      ...oneLine(800, 48),
      node: 'highestNote',
      edges: { bottom: 214 },
      color: '#ffdc78',
    }),
    ui.use(levelPath),
    properties(ui),
  );
