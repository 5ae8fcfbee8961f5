/*
 * Lays out the popup that celebrates a skill's new level: the icon on turning rays, and below it
 * the old level, an arrow and the new level. The texts are filled in by node name.
 */
import { starBurst } from '#bundles/battle/cards/pieces';
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { turningRays } from '#bundles/kit/turningRays';
import { bookArt } from '#bundles/screens/castle/pieces';

/**
 * At x -190 and 190 the two texts leave 140 free between them for the arrow, which is 90 wide.
 */
const LEVEL = { fontSize: 64, w: 240, h: 90, y: -210 };

/**
 * The burst is set active here, so it needs no separate call to show.
 */
export default bare((ui) =>
  popup(
    ui,
    {
      title: '',
      close: true,
      closeOutside: true,
      closeName: 'closeBtn',
      maskName: 'BackGround',
      picture: 'kit/panel/dark',
      w: 820,
      h: 680,
    },
    turningRays(ui, 560, { y: 60 }),
    ui.sprite(
      'kit/frame/7',
      { name: 'item', w: 250, h: 250, y: 60 },
      ui.sprite('', { name: 'skillIcon', w: 220, h: 220, y: 2 }),
      ui.text('', { name: 'skillLV', look: 'title', fontSize: 46, w: 200, h: 60, y: -110 }),
    ),
    ui.text('', { name: 'lastLv', look: 'light', ...LEVEL, x: -190 }),
    ui.sprite(bookArt('next'), { w: 90, h: 90, y: LEVEL.y }),
    ui.text('', { name: 'curLv', look: 'gold', ...LEVEL, x: 190 }),
    ui.use(starBurst(ui, 60), { active: true }),
  ),
);
