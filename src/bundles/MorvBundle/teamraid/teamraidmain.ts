/*
 * Lays out the raid lobby: two hero seats on towers, a heading with shortcuts, the day's rule with
 * its rewards, and the controls at the foot. The helper functions return pieces, and the panel at
 * the end puts them together from back to front. Several pieces share one place and start hidden
 * or inactive, so the component has to choose which of them shows. The names in node, as and tap
 * tie the pieces to that component.
 */
import { hudArt } from '#bundles/battle/hud/pieces';
import { looping } from '#bundles/battle/wall/motion';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import type { LayoutText, TappableOptions } from '#bundles/kit/options';
import { FROM_BOTTOM, FROM_LEFT, HIDDEN, square, WHOLE } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import type { Ui } from '#bundles/kit/Ui';
import { FEET_Y, lobbyScene, TOWER_X } from '#bundles/screens/raid/lobbyScene';
import { missingHero } from '#bundles/screens/raid/partners';
import { raidArt } from '#bundles/screens/raid/pictures';
import type { Piece } from '#engine/layout';
import { TeamraidmainCmpt } from '#game/modes/raid/lobby/TeamraidmainCmpt';
import { Item } from '#main/player/items/Item';

/**
 * Binding Ui to the component lets the helpers share one type for their first parameter.
 */
type LobbyUi = Ui<TeamraidmainCmpt>;

/**
 * The height shared by the fight button, the two waiting plates and the close button, so they stay
 * on one line when it changes.
 */
const BOTTOM_Y = -896;
/**
 * Used for the names and for the invite label, which takes the place of the second name.
 */
const NAME_Y = FEET_Y - 112;

function heading(ui: LobbyUi): Piece {
  // One picture serves both arrows: a side of -1 puts it at x -456 and mirrors it through the
  // scale. Both arrows call onTapRight, so data is what tells the direction, '2' for left and '1'
  // for right.
  const arrow = (side: 1 | -1, node: 'leftArrow' | 'rightArrow', data: string) =>
    ui.tappable(
      { node, ...square(130), x: side * 456, y: -62, tap: 'onTapRight', data },
      ui.sprite('MorvBundle/City/next', { ...square(104), scale: [side, 1] }),
    );
  // The options are spread last, so a caller can override the size or place as well as give the
  // tap. Extra pieces, such as a red point, come after the icon and lie over it.
  const tool = (
    x: number,
    icon: string,
    text: LayoutText,
    options: TappableOptions<TeamraidmainCmpt>,
    ...more: Piece[]
  ) =>
    ui.tappable(
      { ...square(140), x, y: -210, ...options },
      ui.sprite(raidArt(icon), square(116)),
      ui.label(text, { ...oneLine(190, 28), y: -70 }),
      ...more,
    );
  // The node has no height and hangs 30 below the top edge, so its children use negative y to go
  // down from there.
  return ui.node(
    { w: 1080, h: 0, edges: { top: 30 } },
    ui.sprite(
      'kit/panel/title-red',
      { as: 'titleBg', w: 760, h: 124, y: -62 },
      ui.text('', { as: 'title', ...oneLine(680, 56), look: 'title', y: 6 }),
    ),
    arrow(-1, 'leftArrow', '2'),
    arrow(1, 'rightArrow', '1'),
    tool(-420, 'plans', 'raid_plans', { tap: 'onTapPlan' }),
    tool(
      -230,
      'tasks',
      'teamraidTask',
      { tap: 'onTapTask' },
      redPoint(ui, { name: 'taskRed', node: 'taskRed', x: 46, y: 46 }),
    ),
    tool(230, 'ranking', 'ranking', { tap: 'onRank' }),
    tool(
      420,
      'extra',
      'raid_extra',
      { node: 'free_btn', tap: 'onTapAd' },
      ui.text('', { as: 'itemTimeLabel', ...oneLine(170, 28), look: 'gold', y: -104 }),
    ),
  );
}

/** The hero on one tower, with the name on its parapet. */
function seat(ui: LobbyUi, side: 1 | 2): Piece[] {
  // Side 1 is the left tower. Side 2 is the right one, which freeSeat also uses.
  const x = side === 1 ? -TOWER_X : TOWER_X;
  // The loops last 1.8 for side 1 and 2.0 for side 2, so the two heroes do not breathe in step.
  const breathe = looping(1.6 + 0.2 * side, { scaleY: [1, 1.025, 1] });
  // The avatar's anchor is at its bottom, so the stretch in scaleY leaves the feet on the tower.
  // The avatar and power plate of side 2 start inactive, while its name does not.
  return [
    ui.node(
      { x, y: FEET_Y - 30, w: 0, h: 0, active: side === 1 },
      ui.sprite('', { as: `avatar${side}`, ...square(420), anchor: [0.5, 0], with: [breathe] }),
    ),
    ui.rich('', { as: `name${side}`, look: 'light', fontSize: 34, w: 400, x, y: NAME_Y }),
    ui.sprite(
      hudArt('glass'),
      { w: 300, h: 60, x, y: NAME_Y - 84, active: side === 1 },
      ui.sprite(raidArt('power'), { ...square(68), x: -120 }),
      ui.text('', { as: `power${side}`, ...oneLine(200, 38), look: 'gold', x: 26 }),
    ),
  ];
}

/**
 * What the right tower shows while it has no partner, plus the hidden quit button. The figure and
 * its label are two tappables with the same handler, onTapZM, so a tap on either invites.
 */
function freeSeat(ui: LobbyUi): Piece[] {
  // The motion goes on the plus button alone, so the tap area around it does not move.
  const beckon = looping(1.2, { y: [0, 14, 0] });
  return [
    ui.tappable(
      { node: 'btnYQNode', w: 380, h: 540, x: TOWER_X, y: FEET_Y + 110, tap: 'onTapZM' },
      turningRays(ui, 500, { y: 60, glow: true, opacity: 80, speed: 20 }),
      missingHero(ui, 400, { y: 60, color: '#7fc8ff', glow: true, opacity: 210 }),
      ui.node(
        { x: 110, y: -30 },
        ui.sprite(
          'kit/button/green',
          { ...square(124), with: [beckon] },
          ui.sprite('kit/icon/plus', { ...square(84), y: 4 }),
        ),
      ),
    ),
    ui.tappable(
      { node: 'labelYQNode', w: 380, h: 90, x: TOWER_X, y: NAME_Y, tap: 'onTapZM' },
      ui.label('raid_invitePartner', { ...oneLine(380, 40), look: 'gold' }),
    ),
    ui.button('tc', {
      node: 'btnLKNode',
      tone: 'red',
      w: 170,
      h: 76,
      x: 440,
      y: FEET_Y + 420,
      tap: 'onTapQuit',
      ...HIDDEN,
    }),
  ];
}

function buffSheet(ui: LobbyUi): Piece {
  // side picks both pictures: 'boon' gives boonCard for the card and boon for the sign. as is
  // limited to the two text fields that the sheet fills.
  const effect = (y: number, side: 'boon' | 'bane', caption: LayoutText, as: 'desc1' | 'desc2') =>
    ui.sprite(
      raidArt(`${side}Card`),
      { w: 940, h: 150, y },
      ui.sprite(raidArt(side), { ...square(112), x: -392, y: 4 }),
      ui.label(caption, {
        ...oneLine(400, 28),
        look: 'gold',
        x: -316,
        y: 50,
        anchor: FROM_LEFT,
        align: 'left',
      }),
      ui.rich('', {
        as,
        look: 'light',
        fontSize: 32,
        w: 780,
        x: -316,
        y: -18,
        anchor: FROM_LEFT,
        align: 'left',
      }),
    );
  // The cards are 150 high at y 128 and -34, so they reach from 203 to 53 and from 41 to -109,
  // with 12 between them. Props is anchored at its right edge and extends left, towards the reward
  // label.
  return ui.sprite(
    'kit/panel',
    { w: 1020, h: 600, y: -434 },
    ui.row(
      { y: 242, gapX: 16 },
      ui.label('raid_todaysRule', { look: 'faint', fontSize: 36, overflow: 'none' }),
      ui.text('', { as: 'buffName', fontSize: 46, overflow: 'none' }),
    ),
    effect(128, 'boon', 'raid_boon', 'desc1'),
    effect(-34, 'bane', 'raid_bane', 'desc2'),
    ui.label('jlyl', { fontSize: 38, w: 380, h: 56, x: -456, y: -192, anchor: FROM_LEFT, wrap: false }),
    ui.row({ node: 'Props', x: 466, y: -192, anchor: [1, 0.5], scale: 0.84, gapX: 18 }),
  );
}

function bottom(ui: LobbyUi): Piece[] {
  // The item id goes straight into the picture path, so it must be one that PropIcon can draw
  // under item/.
  const cost = (x: number, item: string, as: 'cost1Num' | 'cost2Num') =>
    ui.sprite(
      hudArt('glass'),
      { w: 270, h: 56, x },
      ui.sprite(`PropIcon/item/item_${item}`, { ...square(72), x: -108 }),
      ui.text('', { as, ...oneLine(190, 34), x: 26 }),
    );
  // bottomNode and bottomNextNode lie at the same height and both start hidden. Inside bottomNode,
  // btnNode and waitNode overlap as well and neither is hidden here, so the component must leave
  // just one of them showing. The costs lie at -896 + 112 = -784 and reach up to -756, just below
  // the sheet's lower edge at -734.
  return [
    ui.node(
      { name: 'bottomNode', node: 'bottomNode', w: 0, h: 0, y: BOTTOM_Y, ...HIDDEN },
      ui.node(
        { node: 'costNode', y: 112 },
        cost(-150, Item.raidTickets, 'cost1Num'),
        cost(150, Item.stamina, 'cost2Num'),
      ),
      ui.button('raid_fight', { node: 'btnNode', w: 560, h: 136, size: 60, tap: 'onTapStart' }),
      ui.sprite(
        'kit/panel/dark',
        { name: 'waitNode', node: 'waitNode', w: 680, h: 124, x: 20 },
        ui.label('raid_waitForOwner', {
          ...oneLine(620, 40),
          with: [looping(1.6, { opacity: [255, 150, 255] })],
        }),
      ),
    ),
    ui.sprite(
      'kit/panel/dark',
      { name: 'bottomNextNode', node: 'bottomNextNode', w: 680, h: 124, x: 20, y: BOTTOM_Y, ...HIDDEN },
      ui.text('', { as: 'tgTip', ...oneLine(620, 42), look: 'gold' }),
    ),
    ui.tappable({
      name: 'BtnClose',
      picture: 'kit/close',
      ...square(104),
      x: -450,
      y: BOTTOM_Y,
      tap: 'onTapClose',
    }),
  ];
}

function debugButtons(ui: LobbyUi): Piece {
  // as const keeps tone as the literal 'blue' instead of widening it to string.
  const look = { tone: 'blue', w: 300, h: 60, size: 28 } as const;
  // The row starts hidden. Its outer buttons share test2 and use the heading arrows' data, '2' for
  // the previous rule and '1' for the next.
  return ui.row(
    { node: 'gm', y: BOTTOM_Y - 120, gapX: 10, opacity: 190, ...HIDDEN },
    ui.button('raid_gmPreviousRule', { ...look, tap: 'test2', data: '2' }),
    ui.button('raid_gmTest', { ...look, tap: 'test' }),
    ui.button('raid_gmNextRule', { ...look, tap: 'test2', data: '1' }),
  );
}

/**
 * The blocker and scenery come first and so lie behind the seats. freeSeat follows seat 2, so its
 * pieces cover the same tower when they show. The sheet, the controls and the debug row share one
 * lower node and move together with it.
 */
export default panel(TeamraidmainCmpt, (ui) =>
  ui.node(
    WHOLE,
    ui.blocker(),
    ...lobbyScene(),
    ...seat(ui, 1),
    ...seat(ui, 2),
    ...freeSeat(ui),
    heading(ui),
    ui.node({ ...FROM_BOTTOM, name: 'lowerPart' }, buffSheet(ui), ...bottom(ui), debugButtons(ui)),
  ),
);
