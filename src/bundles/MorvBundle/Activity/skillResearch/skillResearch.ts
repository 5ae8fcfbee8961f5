/*
 * Builds the skill research screen: a laboratory header with balances and the chosen skill, and
 * below it a wheel page and a levels page picked by two tabs. The builders here make one region
 * apiece, and the panel at the end stacks them and supplies the row prefab and frames. Taps on the
 * target, help, tabs and close button go to SkillResearchCmpt, which also fills the blank labels.
 */
import { looping } from '#bundles/battle/wall/motion';
import { frameAt } from '#bundles/kit/art';
import { timePill } from '#bundles/kit/eventPage';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import type { LayoutText, TextOptions } from '#bundles/kit/options';
import { FROM_LEFT, HIDDEN, square, WHOLE } from '#bundles/kit/places';
import { closeButton } from '#bundles/kit/popup';
import { fitted, oneLine } from '#bundles/kit/texts';
import { part, type Ui } from '#bundles/kit/Ui';
import itemPrefab from '#bundles/MorvBundle/Activity/skillResearch/skillResearchItem';
import { BULB, ROOM_HEIGHT } from '#bundles/screens/research/laboratory';
import { art, byType, skillDisplay } from '#bundles/screens/research/pieces';
import { wheelPage } from '#bundles/screens/research/wheelPage';
import type { Piece } from '#engine/layout';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { SkillResearchCmpt } from '#game/events/research/SkillResearchCmpt';

type Screen = Ui<SkillResearchCmpt>;

const TICKET = 'PropIcon/item/item_Event_SR_draw';
const DIAMOND = 'PropIcon/item/item_10001';
/**
 * Shared by the title and the pitch, so both start at the same left edge.
 */
const TEXT = { x: -500, anchor: FROM_LEFT, align: 'left' } as const;
const TAB = { w: 420, h: 120 } as const;

/**
 * The count options are spread last, so a caller can override the text's place or size as well as
 * name its handle.
 */
const purse = (
  ui: Screen,
  icon: typeof TICKET | typeof DIAMOND,
  x: number,
  count: TextOptions<SkillResearchCmpt>,
): Piece =>
  ui.node(
    { x, y: 244, w: 220, h: 60, picture: 'kit/pill' },
    ui.sprite(icon, { x: -88, ...square(72) }),
    ui.text('', { x: 22, ...oneLine(140, 34), ...count }),
  );

/**
 * BULB is measured from the top left of the room picture, while nodes are placed from its centre
 * with y upwards. Hence half the 1080 width is subtracted from x, and y is flipped: a BULB.x of
 * 540 would give x 0. The plus icon lies under the skill display.
 */
const target = (ui: Screen): Piece =>
  ui.tappable(
    { name: 'target', tap: 'onTapSelect', x: BULB.x - 540, y: ROOM_HEIGHT / 2 - BULB.y, w: 300, h: 430 },
    ui.node(
      { with: [looping(3, { y: [-6, 8, -6] })] },
      ui.sprite('kit/icon/plus', square(110)),
      skillDisplay(ui, {}),
    ),
    ui.node(
      { name: 'tag', y: -168, w: 300, h: 84, picture: 'kit/button/gold' },
      ui.text('', { as: 'skillLvLabel', y: 4, ...oneLine(260, 40), look: 'title' }),
    ),
  );

const room = (ui: Screen): Piece =>
  ui.node(
    { name: 'room', picture: art('laboratory'), w: 1080, h: ROOM_HEIGHT, edges: { top: 0 } },
    purse(ui, DIAMOND, -376, { as: 'item1CountLabel' }),
    purse(ui, TICKET, -120, { as: 'item2CountLabel' }),
    ui.tappable({ name: 'help', picture: 'kit/icon/help', tap: 'onTapHelp', x: 476, y: 250, ...square(76) }),
    ui.label('research_title', { ...TEXT, y: 140, ...oneLine(560, 84), look: 'gold', outlineWidth: 8 }),
    ui.label('research_pitch', { ...TEXT, y: 32, ...fitted(540, 96, 32), lineHeight: 42, wrap: true }),
    timePill(ui, { x: -270, y: -66, w: 460, h: 62 }, { as: 'timeLabel', fontSize: 32 }),
    target(ui),
  );

/**
 * Starts 10 below the room. The heading row of 70 and the list of 1290 add up to the height of
 * 1360. The heading positions -430, -160 and 274 match the track, free lane and paid lane in
 * skillResearchItem, so move them together.
 */
const levelsPage = (ui: Screen): Piece =>
  ui.node(
    { node: 'Node1', w: 1080, h: 1360, edges: { top: ROOM_HEIGHT + 10, bottom: 170 } },
    ui.node(
      { w: 1000, h: 70, edges: { top: 0 } },
      ui.label('research_level', { x: -430, ...oneLine(170, 32) }),
      ui.label('Free', { x: -160, ...oneLine(300, 38), look: 'title' }),
      ui.label('research_paid', { x: 274, ...oneLine(340, 38), look: 'gold' }),
    ),
    ui.scroll({
      name: 'ScrollView',
      list: 'list1',
      w: 1020,
      h: 1290,
      edges: { top: 70, bottom: 0 },
      flow: { gapY: 0 },
    }),
  );

/**
 * The page number travels to onTap as a string, "1" or "2", and page 1 starts checked. Two tabs of
 * 420 with a gap of 20 fill the group's 860.
 */
const tab = (ui: Screen, page: number, icon: string, text: LayoutText, ...more: Piece[]): Piece =>
  ui.toggle(
    '',
    {
      name: `tab${page}`,
      tap: 'onTap',
      data: String(page),
      checked: page === 1,
      picture: 'kit/button/dark',
      ...TAB,
    },
    ui.sprite(art(icon), { x: -130, y: 4, ...square(92) }),
    ui.label(text, { x: 50, y: 4, ...oneLine(250, 44), look: 'title' }),
    ...more,
  );

/**
 * The blocker comes last so that it covers the whole screen when shown; it starts hidden. In
 * drawCostIcons the ticket is at index 0 and the diamond at 1, the reverse of item1CountLabel and
 * item2CountLabel, so don't index both alike.
 */
export default panel(
  SkillResearchCmpt,
  (ui) =>
    ui.node(
      { ...WHOLE, picture: art('sky'), with: [part(TouchBlocker)] },
      wheelPage(ui),
      levelsPage(ui),
      room(ui),
      ui.row(
        { name: 'bar', w: 1000, h: TAB.h, gapX: 30, edges: { bottom: 30 } },
        closeButton(ui, 'doClose'),
        ui.toggleGroup(
          { name: 'tabs', w: 860, h: TAB.h, gap: 20 },
          tab(ui, 1, 'levels', 'research_levels'),
          tab(ui, 2, 'wheel', 'research_wheel', redPoint(ui, { node: 'redToggle2', x: 196, y: 52 })),
        ),
      ),
      ui.blocker({ node: 'playMaskNode', ...WHOLE, ...HIDDEN }),
    ),
  () => ({ itemPrefab, skillBgs: byType('frame'), drawCostIcons: [frameAt(TICKET), frameAt(DIAMOND)] }),
);
