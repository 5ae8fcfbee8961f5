/*
 * Lays out the popup for buying pass levels: the level before and after, one lane of rewards per
 * track, a row of buttons around the count, and the price in diamonds. The lanes follow
 * TRACK_NAMES, and the last function supplies the item layout for their reward rows.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import item from '#bundles/MorvBundle/Base/item';
import { countField, diamondPrice, greyableButton, passArt, stepButton } from '#bundles/screens/pass/pieces';
import { TRACK_NAMES } from '#bundles/screens/pass/tracks';
import { velvetPopup } from '#bundles/screens/recharge/pieces';
import { PassLevelBuyCmpt } from '#game/recharge/pass/PassLevelBuyCmpt';

/**
 * Shared by the lane and its veil, so a locked lane is covered to its edges.
 */
const LANE = { w: 880, h: 230 } as const;

export default panel(
  PassLevelBuyCmpt,
  (ui) => {
    // The first track gets no veil, since index 0 is falsy. So lists and masks are numbered
    // differently: track 1 adds the second entry to lists but the first to masks, and code pairing
    // them must subtract one.
    const lane = (track: number) =>
      ui.node(
        { ...LANE, picture: passArt(`lane${track}`) },
        ui.sprite(passArt(`icon_track${track}`), { ...square(68), x: -388, y: 74 }),
        ui.label(TRACK_NAMES[track], { ...oneLine(300, 38), look: 'title', align: 'left', x: -194, y: 74 }),
        ui.row({ nodeIn: 'lists', h: 160, y: -28, gapX: 12, scale: 0.8 }),
        ...(track
          ? [
              ui.node(
                { nodeIn: 'masks', ...LANE, picture: passArt('veil'), ...HIDDEN },
                ui.sprite('kit/icon/lock', { ...square(72), x: 386, y: 68 }),
              ),
            ]
          : []),
      );
    // The lanes are built in order of their index, which also decides the order in which their
    // rows are gathered into lists.
    return velvetPopup(ui, 'blue', {
      title: 'gmdj',
      close: 'doClose',
      header: ui.row(
        { h: 110, gapX: 14 },
        ui.text('', { name: 'levelNow', as: 'levelNow', look: 'light', fontSize: 36 }),
        ui.sprite(passArt('icon_boost'), { ...square(48), angle: -90 }),
        ui.text('', { name: 'levelAfter', as: 'levelAfter', look: 'gold', fontSize: 36 }),
      ),
      body: [
        ...TRACK_NAMES.map((_, track) => lane(track)),
        ui.row(
          { h: 120, gapX: 18 },
          stepButton(ui, '-', { as: 'minus' }, 'onEnterDown'),
          countField(ui, { as: 'count' }),
          stepButton(ui, '+', { as: 'plus' }, 'onEnterUp'),
          greyableButton(
            ui,
            'count_most',
            { as: 'most' },
            { tap: 'onEnterDD', tone: 'blue', w: 150, h: 100 },
          ),
        ),
      ],
      footer: diamondPrice(ui, { tap: 'onTap' }, { name: 'price', as: 'price' }),
    });
  },
  () => ({ itemPrefab: item }),
);
