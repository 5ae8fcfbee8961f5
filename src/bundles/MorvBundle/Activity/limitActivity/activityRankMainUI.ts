/*
 * Lays out the race ranking screen for three race types: a hall and arena behind, a top area with
 * podium, flags or emblem, a board with the lists, a bottom tab bar and two shop buttons. Most
 * alternatives are built up front and start hidden, and activityRankMainCmpt decides which to
 * show. The board holds listPanel, with its ranking and reward panels, next to otherPanel for
 * tasks and gifts. The bottom tabs and the two view toggles all report to changePanle, so their
 * RaceTab values must stay distinct.
 */
import { looping } from '#bundles/battle/wall/motion';
import { timePill } from '#bundles/kit/eventPage';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import type { FieldFor } from '#bundles/kit/options';
import { HIDDEN, square, WHOLE } from '#bundles/kit/places';
import { fromLeft, oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import type { Ui } from '#bundles/kit/Ui';
import activityQfRankItem from '#bundles/MorvBundle/Activity/limitActivity/activityQfRankItem';
import activityQfRankItem1 from '#bundles/MorvBundle/Activity/limitActivity/activityQfRankItem1';
import activityRankItem from '#bundles/MorvBundle/Activity/limitActivity/activityRankItem';
import activityRankOther from '#bundles/MorvBundle/Activity/limitActivity/activityRankOther';
import activityRankRewardItem from '#bundles/MorvBundle/Activity/limitActivity/activityRankRewardItem';
import {
  board,
  bottomBar,
  podiumSteps,
  ROW_WIDTH,
  raceArt,
  racePage,
  shopButton,
} from '#bundles/screens/races/pieces';
import { ARENA } from '#bundles/screens/races/scenery';
import { type IconTab, iconTab, pageOf } from '#bundles/screens/tasks/page';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';
import { activityRankMainCmpt, RaceTab } from '#game/events/races/activityRankMainCmpt';
import { RACE_PITCHES } from '#game/events/races/limitActivityItemBoxCmpt';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import { RaceType } from '#main/net/contracts/races';

/**
 * Short name for the component whose fields the helpers below bind to.
 */
type Screen = activityRankMainCmpt;
/**
 * Names of the component's fields that hold a Node. Helpers that take a field name as a parameter
 * use this type, so a misspelt or wrongly typed field fails to compile.
 */
type NodeField = FieldFor<Screen, Node>;
/**
 * The same check for fields that hold a text.
 */
type TextField = FieldFor<Screen, TranslateLabel>;

/**
 * Pairs each race type with the suffix of its pictures, so 'volcano' yields hall_volcano,
 * arena_volcano and emblem_volcano. A new race type needs an entry here, its three pictures and a
 * line in RACE_PITCHES.
 */
const venues = [
  [RaceType.stage, 'highlands'],
  [RaceType.power, 'volcano'],
  [RaceType.gems, 'cavern'],
] as const;

/** The board covers the arena's lower edge. */
const TOP_HEIGHT = ARENA.h - 50;
/**
 * Where the podium stands, measured from the centre of the top area: 18 below its lower edge. With
 * an arena 850 high, TOP_HEIGHT would be 800 and FLOOR -418.
 */
const FLOOR = -TOP_HEIGHT / 2 - 18;

/**
 * One full-screen hall per race type, all hidden at first. Each is named after its type and
 * collected in `scenes`, so it can be found by name and not by position.
 */
const scenery = (ui: Ui<Screen>): Piece[] =>
  venues.map(([type, place]) =>
    ui.node(
      { name: String(type), nodeIn: 'scenes', ...WHOLE, picture: raceArt(`hall_${place}`), ...HIDDEN },
      ui.node(
        { ...ARENA, edges: { top: 0 }, picture: raceArt(`arena_${place}`) },
        ui.label(RACE_PITCHES[type], { y: 196, ...oneLine(760, 30) }),
      ),
    ),
  );

/**
 * topRank, topQfRank and emblem occupy the same area and all start hidden, so one should be shown
 * at a time. The emblems join the halls in `scenes` under the same type names, which means two
 * nodes per race type there: switching by name turns on the hall and its emblem together. Each
 * emblem floats up by 14 and back in a loop of 3.
 */
const top = (ui: Ui<Screen>): Piece =>
  ui.node(
    { name: 'top', w: ARENA.w, h: TOP_HEIGHT },
    ui.node(
      { node: 'topRank', y: FLOOR, ...HIDDEN },
      turningRays(ui, 560, { y: 320, opacity: 130 }),
      ...podiumSteps(ui),
    ),
    ui.node(
      { node: 'topQfRank', y: -140, ...HIDDEN },
      ui.row({ node: 'list5_c', y: 40, h: 400, gapX: 10 }),
      ui.text('', { as: 'listkfhtName1_1', y: -200, ...oneLine(500, 36), look: 'gold' }),
    ),
    ui.node(
      { node: 'emblem', y: -140, ...HIDDEN },
      turningRays(ui, 640, { opacity: 150 }),
      ...venues.map(([type, place]) =>
        ui.sprite(raceArt(`emblem_${place}`), {
          name: String(type),
          nodeIn: 'scenes',
          ...square(420),
          with: [looping(3, { y: [0, 14, 0] })],
        }),
      ),
    ),
    ui.text('', { as: 'titleName', y: 310, ...oneLine(660, 80), look: 'gold', outlineWidth: 8 }),
    ui.tappable({
      node: 'rulesBtn',
      tap: 'onTapHelp',
      picture: 'kit/icon/help',
      x: 290,
      y: 310,
      ...square(72),
    }),
    timePill(ui, { y: 226, w: 720, h: 56 }, { as: 'limitTime', fontSize: 28 }),
  );

/**
 * Column heads for one list. The subject starts at x -148, like the name in activityQfRankItem, so
 * the two must move together. The measure is right-aligned and ends at 410. Both texts start empty
 * because they differ by race.
 */
const heads = (ui: Ui<Screen>, node: NodeField, subject: TextField, measure: TextField): Piece =>
  ui.node(
    { node, picture: 'kit/panel/inset', w: ROW_WIDTH, h: 56, ...HIDDEN },
    ui.label('rankPlace', { x: -358, w: 140, h: 44, fontSize: 28 }),
    ui.text('', { as: subject, ...fromLeft(-148, 300, 28) }),
    ui.text('', { as: measure, ...fromLeft(170, 240, 28), align: 'right' }),
  );

/**
 * A hidden scroll area. `node` is the part to show or hide, and `content` is where the rows go.
 */
const list = (ui: Ui<Screen>, node: NodeField, content: NodeField): Piece =>
  ui.scroll({ node, list: content, flow: { gapY: 10, paddingTop: 4, paddingBottom: 10 }, ...HIDDEN });

/**
 * Switches between the players' and the servers' ranking inside panel2. The players' view starts
 * checked, so the lists shown first have to match it.
 */
function views(ui: Ui<Screen>): Piece {
  // Two toggles of 432 and the gap of 16 take up 880 in width.
  const view = { tap: 'changePanle', w: 432, h: 80, size: 32 } as const;
  // Places the red point 12 inside the right edge, as half of 432 is 216.
  const corner = { x: 204, y: 30 };
  return ui.toggleGroup(
    { name: 'views', w: ROW_WIDTH, h: 84, gap: 16 },
    ui.toggle(
      '',
      { as: 'btn1', data: RaceTab.players, caption: { as: 'listkfbtnName1' }, checked: true, ...view },
      redPoint(ui, { node: 'red2', ...corner }),
    ),
    ui.toggle(
      '',
      { as: 'btn2', data: RaceTab.servers, caption: { as: 'listkfbtnName2' }, ...view },
      redPoint(ui, { node: 'red3', ...corner }),
    ),
  );
}

/**
 * Stays below both ranking panels, since it is a sibling of panel1 and panel2 within listPanel.
 * Each of the two lines pairs a caption with a value, and the pick button fills the right side.
 */
const ownPlace = (ui: Ui<Screen>): Piece =>
  ui.node(
    { name: 'own', picture: 'MorvBundle/chat/board', w: ROW_WIDTH + 20, h: 150 },
    ui.text('', { as: 'myRank1', ...fromLeft(-420, 280, 34), y: 30, look: 'light' }),
    ui.text('', { as: 'myRank1_value', ...fromLeft(-130, 220, 44), y: 30, look: 'gold' }),
    ui.text('', { as: 'myRank2', ...fromLeft(-420, 280, 34), y: -30, look: 'light' }),
    ui.text('', { as: 'myRank2_value', ...fromLeft(-130, 200, 44), y: -30, look: 'gold' }),
    ui.tappable({
      node: 'whaobtn',
      tap: 'openRoleCEInfo',
      picture: 'kit/icon/help',
      x: 112,
      y: -28,
      ...square(64),
    }),
    ui.button(
      '',
      {
        as: 'pickBtn',
        tap: 'onTapPick',
        tone: 'gold',
        x: 296,
        w: 260,
        h: 104,
        caption: { as: 'pickBtnLabel' },
      },
      redPoint(ui, { node: 'pickRed', x: 120, y: 42 }),
    ),
  );

/**
 * The ranking tab starts checked. Tasks and gifts start hidden, so they take part only once the
 * component reveals them. The reward tab is named without being bound to a field; just its badge,
 * red1, can be reached that way.
 */
const tabs: readonly IconTab<Screen>[] = [
  { as: 'ToggleRank', icon: 'levels', text: 'ranking', data: RaceTab.ranks, checked: true },
  {
    name: 'ToggleReward',
    icon: 'gifts',
    text: 'race_rewards',
    data: RaceTab.rewards,
    badge: { node: 'red1' },
  },
  { as: 'ToggleTask', icon: 'tasks', text: 'race_tasks', data: RaceTab.tasks, ...HIDDEN },
  { as: 'ToggleGift', icon: 'recharge', text: 'race_gifts', data: RaceTab.gifts, ...HIDDEN },
];

/**
 * In the bottom bar changePanle comes before the spread, so a tab could bring its own handler;
 * none does. The other panel is bound twice, as the component otherCmpt and as the node
 * otherPanel, so it can be both called and shown or hidden. Four row prefabs are supplied through
 * a function, which puts off reading the imported panels until it is called.
 */
export default panel(
  activityRankMainCmpt,
  (ui) =>
    racePage(
      ui,
      {},
      ...scenery(ui),
      top(ui),
      board(
        ui,
        pageOf(
          ui,
          { node: 'listPanel' },
          pageOf(
            ui,
            { node: 'panel1' },
            heads(ui, 'list1_th', 'listhtName1', 'listhtName2'),
            list(ui, 'list1', 'list1_c'),
            list(ui, 'list2', 'list2_c'),
          ),
          pageOf(
            ui,
            { node: 'panel2' },
            views(ui),
            heads(ui, 'list3_th', 'listkfhtName1', 'listkfhtName2'),
            list(ui, 'list3', 'list3_c'),
            list(ui, 'list4', 'list4_c'),
            list(ui, 'list6', 'list6_c'),
          ),
          ownPlace(ui),
        ),
        ui.use(activityRankOther, { as: 'otherCmpt', node: 'otherPanel', ...HIDDEN }),
      ),
      bottomBar(ui, 'doClose', ...tabs.map((tab) => iconTab(ui, { tap: 'changePanle', ...tab }, 200))),
      ui.node(
        { name: 'UICenterNodeOther', w: ARENA.w, h: 150, edges: { top: 40 } },
        shopButton(ui, raceArt('chest'), 'race_shop', { name: 'MainShop', tap: 'onTapShop', x: -448 }),
        shopButton(ui, raceArt('stall'), 'race_exchange', { name: 'Shop', tap: 'showExchangeShop', x: 448 }),
      ),
    ),
  () => ({
    activityRankitemPrefab: activityRankItem,
    activityRankRewarditemPrefab: activityRankRewardItem,
    activityQfRankitemPrefab: activityQfRankItem,
    activityQfRankitem1Prefab: activityQfRankItem1,
  }),
);
