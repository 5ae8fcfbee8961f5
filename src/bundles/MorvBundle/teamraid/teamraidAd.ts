/*
 * Builds the popup for extra raid tries, for TeamraidAdCmpt. From top to bottom it shows the
 * question, the rewards, the times left, the ad button and a hint about the card. The reward row
 * starts empty and is filled from itemPrefab.
 */
import { adSign } from '#bundles/kit/adSign';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { turningRays } from '#bundles/kit/turningRays';
import item from '#bundles/MorvBundle/Base/item';
import { raidArt } from '#bundles/screens/raid/pictures';
import { TeamraidAdCmpt } from '#game/modes/raid/lobby/TeamraidAdCmpt';

/**
 * The ad button and itemTimeLabel both stand in the middle of one 880 by 124 node, so the
 * component has to show one or the other. The caption is moved 36 to the right to make room for
 * the ad sign. In cardtips the hint grows into what padding, gap and button leave: 880 - 28 - 20 -
 * 20 - 220 = 592.
 */
export default panel(
  TeamraidAdCmpt,
  (ui) =>
    popup(ui, {
      title: 'raid_extra',
      close: 'doClose',
      body: [
        ui.text('', { as: 'question', fontSize: 40 }),
        ui.sprite(
          raidArt('duskCard'),
          { w: 880, h: 280 },
          turningRays(ui, 270, { glow: true, opacity: 90 }),
          ui.row({ node: 'list', gapX: 28, scale: 1.15 }),
        ),
        ui.text('', { as: 'timesLabel', look: 'faint', fontSize: 34 }),
        ui.node(
          { w: 880, h: 124 },
          ui.button(
            'Claim',
            { node: 'adBtn', tone: 'green', w: 400, h: 120, tap: 'onTapAd', caption: { x: 36, w: 260 } },
            adSign(ui, { ...square(76), x: -130, y: 4 }),
          ),
          ui.text('', { as: 'itemTimeLabel', look: 'gold', fontSize: 60, w: 400, h: 90, wrap: false }),
        ),
        ui.row(
          {
            node: 'cardtips',
            picture: 'kit/panel/inset',
            w: 880,
            h: 130,
            paddingLeft: 28,
            paddingRight: 20,
            gapX: 20,
          },
          ui.label('raid_cardHint', { fontSize: 30, grow: 1, wrap: true, align: 'left' }),
          ui.button('raid_unlockCard', { w: 220, h: 88, tap: 'onTapCard' }),
        ),
      ],
    }),
  () => ({ itemPrefab: item }),
);
