/*
 * Builds the main circle screen: a sky and a floating altar behind three tab panels, with a close
 * button and the tab bar at the bottom. The altar lies outside the panels and so is shared by the
 * tabs. Texts, pictures and nodes are bound to fields of CircleMainCmpt, which also receives the
 * templates for property rows, cards and runes. Taps and tab changes come back to it as method
 * names, some with a data string that tells which button was hit.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { closeButton } from '#bundles/kit/popup';
import { tabBar } from '#bundles/kit/tabBar';
import { oneLine } from '#bundles/kit/texts';
import type { Ui as AnyUi } from '#bundles/kit/Ui';
import circleCard from '#bundles/MorvBundle/Circle/CircleCard';
import circleSkillItem from '#bundles/MorvBundle/Circle/CircleSkillItem';
import { moved } from '#bundles/scenes/staging';
import { levelTab, propertyRow } from '#bundles/screens/circle/levelTab';
import { circleLook, priceRow, starMarks } from '#bundles/screens/circle/pieces';
import { floatingBy, ISLAND_Y, sky } from '#bundles/screens/circle/sky';
import { sparks } from '#bundles/screens/glyphs/pieces';
import { CircleMainCmpt } from '#game/hero/circle/CircleMainCmpt';

/**
 * Fixing the component type here lets the compiler check the field and method names used by the
 * helpers below.
 */
type Ui = AnyUi<CircleMainCmpt>;

/**
 * Strings rather than numbers, because they travel as tap data and as the parameter of the plan
 * label.
 */
const THREE = ['1', '2', '3'];

/**
 * The altar has no height and hangs from the top at ISLAND_Y, so its children are placed relative
 * to that line. The emblem floats inside its own node at y 170, which keeps the motion apart from
 * the fixed position.
 */
const altar = (ui: Ui) =>
  ui.node(
    { name: 'altar', w: 1080, h: 0, edges: { top: ISLAND_Y } },
    circleLook(ui, { as: 'look', w: 620, tilt: 0.36 }),
    ui.sprite('MorvBundle/Circle/beam', { y: 140, w: 420, h: 360, glow: true }),
    ui.node(
      { y: 170 },
      moved(floatingBy(14), ui.sprite('', { name: 'emblem', as: 'emblem', w: 230, h: 230 })),
    ),
    ui.text('', {
      ...oneLine(680, 58),
      name: 'lookName',
      as: 'lookName',
      y: 376,
      color: '#ffe9a8',
      outlineWidth: 7,
    }),
    sparks(ui, 'sparks', 0, 150),
  );

/**
 * Both arrows call onTapRight, and the data tells them apart. Side 1 gives x 460, data '2' and the
 * picture as drawn; side -1 gives x -460, data '1' and a mirrored picture.
 */
const arrow = (ui: Ui, side: 1 | -1) =>
  ui.tappable(
    { w: 130, h: 200, x: side * 460, edges: { top: 230 }, tap: 'onTapRight', data: side > 0 ? '2' : '1' },
    ui.sprite('MorvBundle/Circle/arrow', { w: 110, h: 110, scale: [side, 1] }),
  );

/**
 * The details panel ends 606 units above the bottom to make room for the card list, which reaches
 * 168 + 420 = 588 and so leaves a gap of 18. Change these edges together. The card list is empty
 * here.
 */
const looksTab = (ui: Ui) =>
  ui.node(
    { name: 'looksTab', nodeIn: 'panels', ...WHOLE },
    arrow(ui, -1),
    arrow(ui, 1),
    ui.column(
      {
        name: 'details',
        picture: 'MorvBundle/Circle/panel',
        w: 1000,
        h: 800,
        edges: { top: 690, bottom: 606 },
        grows: false,
        fromStart: false,
        gapY: 20,
      },
      ui.text('', { ...oneLine(900, 60), as: 'runeName', color: '#ffdc78' }),
      starMarks(ui, 'runeStars', 84),
      ui.sprite(
        'MorvBundle/Circle/card',
        { w: 920, h: 220 },
        ui.rich('', { name: 'desc', as: 'runeDesc', look: 'light', fontSize: 42, w: 840 }),
      ),
      ui.label('circleRuneHint', { ...oneLine(900, 34), node: 'runeHint', color: '#bdb6ee' }),
      priceRow(ui, 'costIcon', 'costLabel'),
      ui.row(
        { gapX: 40 },
        ui.button('', {
          node: 'wearButton',
          tone: 'blue',
          w: 340,
          tap: 'onUseCircle',
          caption: { as: 'wearLabel' },
        }),
        ui.button(
          '',
          { node: 'starButton', tone: 'green', w: 340, tap: 'onTapStar', caption: { as: 'starLabel' } },
          redPoint(ui, { node: 'starRed', x: 156, y: 44 }),
        ),
      ),
    ),
    ui.scroll({
      name: 'cards',
      as: 'cardScroll',
      horizontal: true,
      w: 1080,
      h: 420,
      edges: { bottom: 168 },
      flow: { gapX: 0, paddingLeft: 24, paddingRight: 24 },
    }),
  );

/**
 * The gold `choose` sprite has the same size as the dark button and covers it when shown. The
 * label comes after it and therefore stays readable in both states.
 */
const planButton = (ui: Ui, data: string) =>
  ui.tappable(
    { picture: 'kit/button/dark', w: 280, h: 92, tap: 'onTapSelectPlan', data },
    ui.sprite('kit/button/gold', { name: 'choose', nodeIn: 'planMarks', w: 280, h: 92 }),
    ui.label('circlePlan', { ...oneLine(250, 38), param: data, y: 4 }),
  );

/**
 * The plus, lock and icon sprites share the centre of the slot, and none is hidden here, so the
 * state of a slot depends on which of them the component shows.
 */
const runeSlot = (ui: Ui, data: string) =>
  ui.tappable(
    { picture: 'MorvBundle/Circle/medal', nodeIn: 'slots', w: 230, h: 230, tap: 'onRemoveSkill', data },
    ui.sprite('kit/icon/plus', { name: 'add', w: 72, h: 72 }),
    ui.sprite('kit/icon/lock', { name: 'lock', w: 92, h: 92 }),
    ui.sprite('', { name: 'icon', w: 150, h: 150 }),
  );

/**
 * This tab has no card list, so its panel may reach down to 176. Three slots take 3 × 230 + 2 × 74
 * = 838 units of the 1000 available, and four runes of 200 fit the list width of 920.
 */
const skillsTab = (ui: Ui) =>
  ui.node(
    { name: 'skillsTab', nodeIn: 'panels', ...WHOLE },
    ui.column(
      {
        picture: 'MorvBundle/Circle/panel',
        w: 1000,
        h: 1200,
        edges: { top: 690, bottom: 176 },
        paddingTop: 40,
        paddingBottom: 16,
        gapY: 28,
      },
      ui.row({ name: 'plans', gapX: 24 }, ...THREE.map((plan) => planButton(ui, plan))),
      ui.row({ name: 'slots', gapX: 74 }, ...THREE.map((slot) => runeSlot(ui, slot))),
      ui.label('circleSlotHint', { ...oneLine(920, 33), color: '#bdb6ee' }),
      ui.scroll({ name: 'runes', list: 'skillList', columns: 4, w: 920, flow: { gapY: 20, paddingTop: 10 } }),
    ),
  );

/**
 * The calls to levelTab, looksTab and skillsTab follow the order of the tabs in the bar. The last
 * two also add their nodes to `panels` in that order, so reorder panels and tabs together.
 */
export default panel(
  CircleMainCmpt,
  (ui) =>
    ui.node(
      WHOLE,
      ui.blocker(),
      sky(ui),
      altar(ui),
      levelTab(ui),
      looksTab(ui),
      skillsTab(ui),
      ui.row(
        { name: 'bar', h: 110, gapX: 20, edges: { bottom: 36 } },
        closeButton(ui, 'doClose'),
        tabBar(ui, {
          change: 'changePanle',
          tabs: [
            { text: 'circleTabLevel', badge: { node: 'circleRed' } },
            { text: 'circleTabLooks', badge: { node: 'runeRed' } },
            { text: 'circleTabSkills' },
          ],
        }),
      ),
    ),
  () => ({ propertyPrefab: propertyRow, cardPrefab: circleCard, skillPrefab: circleSkillItem }),
);
