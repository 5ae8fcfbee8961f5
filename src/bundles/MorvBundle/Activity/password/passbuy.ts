/*
 * Lays out the popup for buying a pass track: banners and the track's name, a tray for
 * compensation, then the rewards given at once and in total, and a button with the money price.
 * Two cell layouts are handed over, one for ordinary items and one for pass levels, as the reward
 * lists start empty.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import passLevelUpItem from '#bundles/MorvBundle/Activity/password/passLevelUpItem';
import item from '#bundles/MorvBundle/Base/item';
import { passArt, rewardTray, shelf } from '#bundles/screens/pass/pieces';
import { moneyButton, tray, velvetPopup } from '#bundles/screens/recharge/pieces';
import { PassBuyCmpt } from '#game/recharge/pass/PassBuyCmpt';

/**
 * The compensation tray starts hidden and must be shown when it applies; it holds the level before
 * and after and the extra experience. The pill around that experience sets padding and no width,
 * so it follows the length of the number. Both reward trays use the scale 0.68, which keeps their
 * cells equal in size.
 */
export default panel(
  PassBuyCmpt,
  (ui) =>
    velvetPopup(ui, 'violet', {
      title: 'zhanlingjh',
      close: 'doClose',
      header: [
        shelf(ui, 'banners'),
        ui.text('', {
          name: 'trackName',
          as: 'trackName',
          ...oneLine(800, 60),
          look: 'gold',
          outlineWidth: 6,
        }),
      ],
      body: [
        tray(
          ui,
          { name: 'compensation', node: 'compensation', w: 880, h: 170, ...HIDDEN },
          ui.label('zltip1', { ...oneLine(820, 34), y: 46 }),
          ui.row(
            { h: 80, y: -30, gapX: 16 },
            ui.text('', { name: 'levelNow', as: 'levelNow', look: 'title', fontSize: 50 }),
            ui.sprite(passArt('icon_boost'), { ...square(56), angle: -90 }),
            ui.text('', {
              name: 'levelAfter',
              as: 'levelAfter',
              look: 'title',
              fontSize: 50,
              color: '#8dff6a',
            }),
            ui.row(
              { h: 64, picture: 'kit/pill', paddingLeft: 26, paddingRight: 26 },
              ui.label('pass_exp', { look: 'gold', fontSize: 34 }),
              ui.text('', { name: 'extraExp', as: 'extraExp', look: 'gold', fontSize: 34 }),
            ),
          ),
        ),
        rewardTray(ui, 'zljstip', 'atOnceList', 0.68),
        rewardTray(ui, 'zljstiplj', 'totalList', 0.68),
      ],
      footer: moneyButton(ui, { tap: 'onTap' }, { as: 'price' }),
    }),
  () => ({ itemPrefab: item, boostPrefab: passLevelUpItem }),
);
