/*
 * Popup showing one wall skill: a banner with its name and level, two attributes, its
 * descriptions, the price of the next star and the buttons. Whatever describes the next level,
 * from the right-hand values to the star button, is gathered in the component's `hides` list, so a
 * skill at its highest level can drop them together. The wall_max label takes their place in the
 * banner and is bound separately as maxIcon.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { bookArt } from '#bundles/screens/castle/pieces';
import { BRIGHT, comparison, nextArrow, skillPicture, wallArt } from '#bundles/screens/wall/pieces';
import { WallUpgradeStarUINewCmpt } from '#game/castle/wall/skills/WallUpgradeStarUINewCmpt';

/**
 * The spread comes before any override, so the max label can widen its 150 to 300. The arrow reads
 * its height from here and stays in line with the levels.
 */
const LEVEL = { fontSize: 52, w: 150, h: 70, y: -50 };
const DESCRIPTION = { color: '#ffffff', fontSize: 34, lineHeight: 46, align: 'left' } as const;
const BUTTON = { w: 360, h: 120 };

/**
 * The bindings in this layout must match fields and methods of the component by name.
 */
export default panel(WallUpgradeStarUINewCmpt, (ui) => {
  // Number 1 binds attr1, value1left and value1right. The right-hand value joins `hides`, the left
  // one stays.
  const attribute = (n: 1 | 2) =>
    comparison(
      ui,
      'kit/panel/inset',
      { as: `attr${n}` },
      { as: `value${n}left` },
      { as: `value${n}right`, nodeIn: 'hides', look: 'good' },
    );
  // The current level fills -130 to 20, the arrow 20 to 80, and the next level starts at 104. The
  // max label covers 40 to 340 and so overlaps the last two, which is why they can't show
  // together.
  const banner = ui.sprite(
    bookArt('line'),
    { w: 800, h: 260 },
    ui.sprite('kit/glow', { ...square(330), x: -266, color: '#ffd54a', opacity: 110, glow: true }),
    skillPicture(ui, 206, { x: -266, y: 3 }),
    ui.text('', {
      as: 'skillName',
      look: 'title',
      fontSize: 56,
      x: -130,
      y: 50,
      w: 400,
      h: 80,
      anchor: [0, 0.5],
    }),
    ui.text('', { as: 'lv0', look: 'light', ...LEVEL, x: -130, anchor: [0, 0.5] }),
    ui.node(
      { nodeIn: 'hides' },
      nextArrow(60, { x: 50, y: LEVEL.y }),
      ui.text('', { as: 'lv1', ...BRIGHT, ...LEVEL, x: 104, anchor: [0, 0.5] }),
    ),
    ui.label('wall_max', { node: 'maxIcon', look: 'gold', ...LEVEL, w: 300, x: 190 }),
    ui.tappable({
      node: 'moreInfo',
      picture: wallArt('magnifier'),
      ...square(96),
      x: 330,
      y: 62,
      tap: 'onMoreInfo',
    }),
  );
  const descriptions = ui.column(
    {
      picture: wallArt('tray'),
      gapY: 22,
      paddingLeft: 28,
      paddingRight: 28,
      paddingTop: 26,
      paddingBottom: 26,
    },
    ui.rich('', { as: 'desc1', ...DESCRIPTION }),
    ui.rich('', { as: 'desc2', nodeIn: 'hides', ...DESCRIPTION }),
  );
  // The whole row is one entry in `hides`, so icon, frame and cost vanish together.
  const price = ui.row(
    { name: 'price', nodeIn: 'hides', h: 110, gapX: 18 },
    ui.sprite(
      'kit/frame/3',
      { as: 'propItemKuang', ...square(110) },
      ui.sprite('', { as: 'propItemIcon', ...square(88), y: 2 }),
      ui.sprite('kit/icon/piece', { ...square(46), x: -44, y: 44 }),
    ),
    ui.rich('', { as: 'propItemCost', fontSize: 46, maxWidth: 0 }),
  );
  // btnUse and btnRemove both call onRemove, which therefore serves either state. Two buttons take
  // 720 of the popup's 880; three would need 1080.
  return popup(ui, {
    title: 'wall_skill',
    close: 'doClose',
    w: 880,
    body: [banner, attribute(1), attribute(2), descriptions, price],
    footer: [
      ui.button('sz', { node: 'btnUse', tone: 'blue', ...BUTTON, tap: 'onRemove' }),
      ui.button('removal', { node: 'btnRemove', tone: 'red', ...BUTTON, tap: 'onRemove' }),
      ui.button('', {
        node: 'btnStarUp',
        nodeIn: 'hides',
        tone: 'green',
        ...BUTTON,
        tap: 'onStarUp',
        caption: { as: 'btnLabel' },
      }),
    ],
  });
});
