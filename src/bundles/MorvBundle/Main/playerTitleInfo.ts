/*
 * Lays out the popup for player titles: the hero on a terrace with arrows for paging, the bonuses
 * of two titles side by side, and the rewards. PlayerTitleInfoCmpt fills the parts through the
 * field names given here. Parts collected in maxHides and the single maxShow node share the same
 * space, so the component can swap between the two views by hiding one and showing the other.
 */
import { RISEN } from '#bundles/kit/colors';
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import { nextArrow } from '#bundles/screens/equip/pieces';
import { pageArrow, standing } from '#bundles/screens/fashion/pieces';
import { footing, terrace } from '#bundles/screens/profile/terrace';
import type { Piece } from '#engine/layout';
import { PlayerTitleInfoCmpt } from '#game/hero/profile/PlayerTitleInfoCmpt';

type Make = Ui<PlayerTitleInfoCmpt>;

const VIEW = { w: 864, h: 500 };
/**
 * Numbers the bonus rows from 1, as their names desc1 to desc3 need. The reward cells are also
 * counted by it.
 */
const BONUSES = [1, 2, 3];
/**
 * Gives 34, -42 and -118. Rows 66 high at a step of 76 leave a gap of 10, and the last one ends at
 * -151, inside the plaque's lower edge at -170.
 */
const rowY = (n: number) => 110 - n * 76;

/**
 * Both arrows call onTapRight, and only their data, '1' for left and '2' for right, tells them
 * apart.
 */
const hero = (ui: Make): Piece =>
  terrace(
    ui,
    { name: 'view', ...VIEW },
    ui.node({ y: footing(VIEW) }, standing(ui, 350, { as: 'avatar' })),
    ui.node(
      { picture: 'ui/Dress/plaque', x: 30, y: 196, w: 460, h: 84 },
      ui.text('', { as: 'titleLabel', ...fitted(360, 66, 48), look: 'gold', x: 24 }),
    ),
    ui.sprite('', { node: 'crest', x: -214, y: 180, w: 170, h: 170 }),
    pageArrow(ui, -1, { node: 'btnArrowLeft', x: -360, y: -30, tap: 'onTapRight', data: '1' }),
    pageArrow(ui, 1, { node: 'btnArrowRight', x: 360, y: -30, tap: 'onTapRight', data: '2' }),
    ui.node(
      { name: 'privilege', picture: 'ui/Dress/rowNow', y: -230, w: 830, h: 62 },
      ui.text('', { as: 'special', w: 790, h: 52, fontSize: 34 }),
    ),
  );

const comparison = (ui: Make): Piece =>
  ui.node(
    { name: 'comparison', nodeIn: 'maxHides' },
    ui.text('', { as: 'levellabel', ...fitted(370, 56, 42), look: 'gold', x: -224, y: 114 }),
    ui.text('', { as: 'levellabelnext', ...fitted(370, 56, 42), color: RISEN, x: 224, y: 114 }),
    ...BONUSES.map((n) =>
      ui.node(
        { name: `desc${n}`, nodeIn: 'descs', picture: 'MorvBundle/Equip/stripe', y: rowY(n), w: 840, h: 66 },
        ui.text('', { name: 'TitleLabel', ...fitted(376, 56, 32), x: -222 }),
        nextArrow(ui, { w: 40, h: 40 }),
        ui.text('', { name: 'TitleLabel2', ...fitted(376, 56, 32), color: RISEN, x: 222 }),
      ),
    ),
  );

/**
 * Lies in the same plaque as the comparison and starts hidden. Its desc names repeat those of the
 * comparison's rows, so a lookup by name has to start from the right parent.
 */
const lastTitle = (ui: Make): Piece =>
  ui.node(
    { name: 'maxShow', node: 'maxShow', active: false },
    ui.text('', { name: 'name', ...fitted(780, 56, 42), look: 'gold', y: 114 }),
    ...BONUSES.map((n) => ui.text('', { name: `desc${n}`, ...fitted(780, 56, 36), y: rowY(n) })),
  );

/**
 * The next panel comes last and has the size and picture of its parent, so it covers the stars and
 * the profileHighest label until it is hidden.
 */
const rewards = (ui: Make): Piece =>
  ui.node(
    { name: 'prizes', picture: 'kit/panel/inset', w: 880, h: 260 },
    ui.row({ y: 46, gapX: 12 }, ...[64, 96, 64].map((w) => ui.sprite('kit/star', { w, h: w }))),
    ui.label('profileHighest', { w: 800, h: 60, fontSize: 44, y: -56 }),
    ui.node(
      { name: 'next', nodeIn: 'maxHides', picture: 'kit/panel/inset', w: 880, h: 260 },
      ui.label('profileRewards', { w: 800, h: 50, fontSize: 36, y: 92 }),
      ui.row({ y: -28, gapX: 50 }, ...BONUSES.map(() => ui.use(item, { in: 'rewards' }))),
    ),
  );

export default panel(PlayerTitleInfoCmpt, (ui) =>
  popup(ui, {
    title: 'profileTitles',
    close: 'doClose',
    body: [
      hero(ui),
      ui.node({ name: 'bonuses', picture: 'ui/Dress/plaque', w: 880, h: 340 }, comparison(ui), lastTitle(ui)),
      rewards(ui),
    ],
  }),
);
