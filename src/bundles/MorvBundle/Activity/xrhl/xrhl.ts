/*
 * Builds the layout of a small event popup and ties it to its game component. `panel` passes in a
 * `ui` bound to that component, and the `as`, `node` and `tap` keys name the members that take the
 * pieces and answer the taps. The empty texts and sprites are slots to be filled at run time.
 * Pieces are placed by offset from the popup's centre, with y growing upwards.
 */
import { looping } from '#bundles/battle/wall/motion';
import { adSign } from '#bundles/kit/adSign';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fitted, oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { part } from '#bundles/kit/Ui';
import { clock } from '#bundles/screens/smallEvents/pieces';
import { cellRow } from '#bundles/screens/tasks/rows';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { Sprite } from '#engine/widgets/Sprite';
import { XrhlCmpt } from '#game/events/small/XrhlCmpt';

/**
 * The square circle is 640 wide, and the floor's scale of 0.4 flattens it to 256 high, so it reads
 * as lying on the ground. On the claim button the ad sign ends at x -104 and the caption starts at
 * -90, which is why the caption is off centre at 40.
 */
export default panel(XrhlCmpt, (ui) =>
  popup(
    ui,
    { title: 'checkIn_title', close: 'doClose', w: 880, h: 1400, picture: 'MorvBundle/SmallEvents/midnight' },
    clock(ui, { y: 560 }, { as: 'timeLabel' }),
    turningRays(ui, 720, { y: 220, opacity: 110 }),
    ui.node(
      { name: 'floor', y: 70, scale: [1, 0.4] },
      ui.node({
        as: 'circle',
        ...square(640),
        with: [part(Sprite), part(FrameAnimation)],
      }),
    ),
    ui.node(
      { y: 250 },
      ui.sprite('MorvBundle/SmallEvents/wingedGift', {
        w: 520,
        h: 380,
        with: [looping(2.6, { y: [0, 14, 18, 4, 0] })],
      }),
    ),
    ui.label('checkIn_how', { y: -106, ...fitted(760, 60, 34), wrap: false }),
    cellRow(ui, { node: 'list', y: -226, scale: 0.95 }),
    ui.text('', { as: 'titleLabel', y: -340, ...oneLine(760, 32), look: 'gold' }),
    ui.tappable(
      { name: 'claim', tap: 'onTap', y: -440, w: 420, h: 120 },
      ui.sprite('kit/button/gold', { as: 'btnSprite', w: 420, h: 120 }),
      adSign(ui, { x: -140, y: 6, ...square(72) }),
      ui.label('draw', { name: 'btnLabel', as: 'btnLabel', x: 40, y: 6, ...oneLine(260, 48), look: 'title' }),
    ),
    ui.text('', { as: 'cdLabel', y: -536, ...oneLine(760, 32) }),
    ui.checkbox('morv_noReminder', { as: 'toggle', y: -618, look: 'light' }),
  ),
);
