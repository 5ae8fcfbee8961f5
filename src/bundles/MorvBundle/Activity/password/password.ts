/*
 * Lays out the pass screen: a banner with the rebate and the days left, then a board with
 * progress, track heads and the level list, and a bar with the claim-all button. The level rows
 * come from passwordItem, and the buy buttons share one handler that tells them apart by data.
 */
import { loopingClip } from '#bundles/battle/wall/motion';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import passwordItem from '#bundles/MorvBundle/Activity/password/passwordItem';
import {
  BAR,
  board,
  clock,
  helpButton,
  offerScreen,
  passList,
  passProgress,
  scene,
  TEXT_X,
  TITLE_PLACE,
} from '#bundles/screens/pass/page';
import { trackHeads } from '#bundles/screens/pass/tracks';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { PassWordCmpt } from '#game/recharge/pass/PassWordCmpt';

/**
 * Object.assign changes the new clip itself and returns it, turning a looping clip into one that
 * plays once. Opacity runs 0, 255, 0, so the rays grow from 0.6 to 1.4 and end invisible, leaving
 * nothing on screen.
 */
const SHINE = Object.assign(loopingClip(0.9, { scale: [0.6, 1.2, 1.4], opacity: [0, 255, 0] }), {
  loop: false,
});

export default panel(PassWordCmpt, (ui) => {
  // Both prices are gathered into passPrices in the order of the calls, so the price for '1' is at
  // index 0.
  const sale = (data: string) => ({ tap: 'onTapPassBuy', data, price: { in: 'passPrices' } }) as const;
  // The reset button and its shine are hidden separately: showing resetNode brings up the button,
  // while the shine inside it stays off until it is switched on too.
  return offerScreen(ui, {
    close: 'doClose',
    scenes: [scene(ui, 'pass', {})],
    onBanner: [
      ui.label('offers_pass', { ...TITLE_PLACE, look: 'gold', fontSize: 76, outlineWidth: 7 }),
      ui.rich('', { as: 'rebate', look: 'light', fontSize: 32, w: 480, x: TEXT_X }),
      clock(
        ui,
        {},
        ui.label('pass_daysLeft', { ...oneLine(240, 32), x: -50 }),
        ui.text('', { as: 'days', ...oneLine(100, 38), look: 'gold', x: 90 }),
      ),
      helpButton(ui, 'onHelp'),
    ],
    pages: [
      board(
        ui,
        {},
        passProgress(
          ui,
          250,
          ui.node(
            { node: 'resetNode', x: 346, ...HIDDEN },
            ui.widget(FrameAnimation, { as: 'shine', defaultClip: SHINE, ...HIDDEN }, [
              ui.sprite('kit/rays', square(280)),
            ]),
            ui.button('pass_reset', { tap: 'onTapReset', tone: 'red', w: 216, h: 96 }),
          ),
        ),
        ui.text('', { as: 'description', ...oneLine(880, 32), look: 'gold' }),
        trackHeads(ui, [sale('1'), sale('2')]),
        passList(ui, passwordItem),
      ),
    ],
    bar: ui.node(
      BAR,
      ui.button(
        'task_claim_all',
        { tap: 'onTapOneKey', w: 440, h: 120, x: -60 },
        redPoint(ui, { node: 'red', x: 206, y: 50 }),
      ),
    ),
  });
});
