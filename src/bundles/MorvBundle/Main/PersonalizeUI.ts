/*
 * Lets the player dress up the portrait: a large preview and two tabs stay in the header, while
 * the choices scroll below in four columns.
 */
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { tabBar } from '#bundles/kit/tabBar';
import { fitted } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { framedHead } from '#bundles/screens/profile/playerHead';

/**
 * The cell, its highlight and its lock shade share this size. Four columns of it take 816, without
 * gaps.
 */
const CELL = { w: 204, h: 236 };

export default bare((ui) => {
  // One choice, inactive at first. 'choose' comes first, so it lies behind the icon and name;
  // 'lockNode' comes last and shades them.
  const cell = ui.tappable(
    { name: 'cell', picture: 'kit/panel/row', ...CELL, active: false },
    ui.sprite(
      'ui/Dress/rowNow',
      { name: 'choose', ...CELL },
      ui.sprite('kit/check/mark', { x: 84, y: 100, w: 52, h: 52 }),
    ),
    ui.sprite('', { name: 'icon', y: 20, w: 140, h: 140 }),
    ui.text('', { name: 'name', y: -86, ...fitted(192, 60, 28), lineHeight: 29, look: 'ink' }),
    ui.sprite(
      'ui/Dress/cardShade',
      { name: 'lockNode', ...CELL },
      ui.sprite('kit/icon/lock', { y: 20, w: 68, h: 68 }),
    ),
  );
  // The cell is passed as extra content, outside the scroll area, which starts empty.
  return popup(
    ui,
    {
      title: '',
      close: true,
      maskName: 'MaskBg',
      h: 1660,
      header: [
        ui.node(
          { name: 'portrait', picture: 'ui/Dress/plaque', w: 880, h: 340 },
          turningRays(ui, 400, { speed: 10 }),
          framedHead(ui, 220, { y: -8 }),
        ),
        tabBar(ui, {
          tabs: [
            { text: '', name: 'BtnHead', caption: {} },
            { text: '', name: 'BtnFrame', caption: {} },
          ],
        }),
      ],
      body: ui.scroll({ name: 'scroll', columns: 4, flow: { paddingTop: 10, paddingBottom: 16 } }),
    },
    cell,
  );
});
