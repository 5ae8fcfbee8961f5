/*
 * Lays out the wall screen: six skill slots set into the wall, a four-column grid of skill cells
 * below, and a header with two stats, two costs and the upgrade button. Slots and cells are
 * panels, each tied to its own component, whose parts bind to component fields through `as` and
 * `node` and report taps to named methods. The page itself is built with `bare` and ties to no
 * component, so its header parts carry names instead. Texts and icons that depend on the player
 * start as empty strings and have to be filled in at run time.
 */
import { starBurst } from '#bundles/battle/cards/pieces';
import { looping } from '#bundles/battle/wall/motion';
import { TOWER_X } from '#bundles/icons/wallSkins';
import { frameAt } from '#bundles/kit/art';
import { RISEN } from '#bundles/kit/colors';
import { bare, panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import { bookArt } from '#bundles/screens/castle/pieces';
import { WALL_FOOT } from '#bundles/screens/wall/meadow';
import { BRIGHT, wallArt } from '#bundles/screens/wall/pieces';
import { BEAM_Y, HEADING_TEXT, headingButton, upgradeButton, wallPage } from '#bundles/screens/wall/wallPage';
import { WallNewCellCmpt } from '#game/castle/wall/WallNewCellCmpt';
import { WallNewSlotCmpt } from '#game/castle/wall/WallNewSlotCmpt';
import { Item } from '#main/player/items/Item';

/** The active skills sit in the towers, the assist skills in the curtain between them. */
const SLOTS = [
  { slot: '1', x: -TOWER_X, y: 176, side: 150, kind: 'active' },
  { slot: '2', x: -280, y: 150, side: 112, kind: 'assist' },
  { slot: '3', x: -160, y: 150, side: 112, kind: 'assist' },
  { slot: '4', x: TOWER_X, y: 176, side: 150, kind: 'active' },
  { slot: '5', x: 160, y: 150, side: 112, kind: 'assist' },
  { slot: '6', x: 280, y: 150, side: 112, kind: 'assist' },
] as const;

/**
 * Side of a cell's square frame. The name and progress bar hang below it, so a cell takes up more
 * height than this.
 */
const CELL = 176;
/**
 * Centre of the progress bar, shared with the piece icon at its left end. With a frame reaching
 * down to -88, the bar lies wholly below it, from -133 to -171.
 */
const BAR_Y = -152;

/**
 * Builds a separate panel for one entry of SLOTS, because the slot id is baked into the part names
 * and into the component's properties. Offsets derive from `side`, so one layout serves both
 * sizes: a 150 slot gets a 136 frame, a 114 icon and a level label at -87, a 112 slot a 98 frame
 * and a level label at -68.
 */
function wallSlot({ slot, side, kind }: (typeof SLOTS)[number]) {
  // The list of scales ends on the value it starts with, so the plus sign doesn't jump when the
  // loop restarts.
  const pulse = looping(1.4, { scale: [0.9, 1.1, 0.9] });
  // Shared by the lock text and the level text. Both are as wide as the slot and sit at its lower
  // edge, so they are meant to take turns rather than show together.
  const caption = { look: 'light', w: side, fontSize: 28 } as const;
  // The last argument hands the component its slot id, which is a string such as '1' and not a
  // number. The tappable named caption widens the touch area to the text below the frame.
  return panel(
    WallNewSlotCmpt,
    (ui) =>
      ui.tappable(
        { name: `slot${slot}`, picture: 'kit/frame/1', ...square(side - 14), tap: 'onTap' },
        ui.tappable({ name: 'caption', w: side, h: 64, y: -side / 2 - 24 }),
        ui.sprite('', { as: 'icon', ...square(side * 0.76), y: 2 }),
        ui.sprite('kit/icon/plus', {
          name: 'addNode',
          node: 'addNode',
          ...square(side * 0.42),
          color: RISEN,
          with: [pulse],
        }),
        ui.node(
          { name: 'lockNode', node: 'lockNode' },
          ui.sprite('kit/icon/lock', square(side * 0.5)),
          ui.text('', {
            name: 'lockLabel',
            as: 'lockLabel',
            ...caption,
            h: 64,
            lineHeight: 30,
            y: -side / 2 - 26,
            wrap: true,
          }),
        ),
        ui.text('', { name: 'lvLabel', as: 'lvLabel', ...caption, h: 36, y: -side / 2 - 12 }),
        ui.sprite(wallArt(kind), { ...square(46), x: 14 - side / 2, y: side / 2 - 8 }),
      ),
    () => ({ slot }),
  );
}

/**
 * The niches are laid down in a first pass and the tappable slots in a second, so that no niche
 * covers a neighbouring slot. A niche is 14 larger than the frame inside it, which leaves a rim of
 * 7 on each side.
 */
const slots = (ui: BareUi) =>
  ui.node(
    { name: 'slots', y: -WALL_FOOT },
    ...SLOTS.map(({ x, y, side }) => ui.sprite(wallArt('niche'), { x, y, ...square(side) })),
    ...SLOTS.map((place) => ui.use(wallSlot(place), { x: place.x, y: place.y })),
  );

/**
 * One panel serves the whole grid and is handed to wallPage as the cell to repeat, so nothing in
 * it may depend on a particular skill. The two frames passed at the end let the component switch
 * the bar between blue and green, and the bar's sprite has no picture until it picks one.
 */
const cell = panel(
  WallNewCellCmpt,
  (ui) => {
    // Both type marks use this same corner, so the component has to show one and hide the other.
    const mark = { ...square(56), x: -78, y: 76 };
    // Common to the name and the progress count. The width is left out because they differ: 240
    // for the name, 172 inside the bar.
    const caption = { look: 'light', fontSize: 30, h: 42 } as const;
    // The caption area spans -88 to -172, so a tap on the name or the bar counts as a tap on the
    // cell. The fill sprite is anchored at its left edge, x -98, and therefore grows to the right;
    // at its full 196 it leaves 4 free at either end of the 204 bar.
    return ui.tappable(
      { picture: 'kit/frame/3', ...square(CELL), tap: 'onTap' },
      ui.tappable({ name: 'caption', w: 232, h: 84, y: -130 }),
      ui.sprite('', { as: 'icon', ...square(152), y: 3 }),
      ui.sprite(wallArt('active'), { node: 'typeNode1', ...mark }),
      ui.sprite(wallArt('assist'), { node: 'typeNode3', ...mark }),
      ui.sprite('kit/stamp/done', { name: 'select', node: 'select', ...square(68), x: 74, y: 70 }),
      ui.text('', { name: 'lvLabel', as: 'lvLabel', look: 'gold', fontSize: 36, w: 140, h: 46, y: -64 }),
      ui.text('', { name: 'nameLabel', as: 'nameLabel', ...caption, w: 240, y: -112 }),
      ui.bar(
        { as: 'progress', w: 204, h: 38, y: BAR_Y },
        ui.sprite('', { name: 'Bar', as: 'progressSprite', w: 196, h: 30, x: -98, anchor: [0, 0.5] }),
        ui.text('', { name: 'progressLabel', as: 'progressLabel', ...caption, w: 172, x: 14 }),
      ),
      ui.sprite('kit/icon/piece', { ...square(48), x: -96, y: BAR_Y + 2 }),
      ui.node(
        { node: 'upNode', x: 92, y: -58 },
        ui.sprite(bookArt('up'), { ...square(66), with: [looping(0.8, { y: [0, 9, 12, 9, 0] })] }),
      ),
    );
  },
  () => ({ progressSpriteFrame1: frameAt('kit/bar/blue'), progressSpriteFrame2: frameAt('kit/bar/green') }),
);

/** The numbers hang in the sky, where the toast of an upgrade doesn't cover them. */
const stat = (ui: BareUi, name: string, icon: string, title: LayoutText, x: number) => {
  // Anchored at the left so that a longer number grows to the right and keeps its start in line
  // with the title.
  const text = { anchor: [0, 0.5], wrap: false } as const;
  // The number starts at -74 and is 132 wide, so it ends at 58, just before the gain at 62.
  // Widening one means moving the other. The children are called num and gain in both stats, so
  // they have to be looked up under hpNode or jsNode.
  return ui.sprite(
    'kit/panel/dark',
    { name, x, y: -350, w: 340, h: 108 },
    ui.sprite(wallArt(icon), { ...square(88), x: -124, y: 3 }),
    ui.label(title, { ...text, color: '#d9d0f5', fontSize: 28, x: -72, y: 26, w: 220, h: 36 }),
    ui.text('', { name: 'num', ...text, look: 'light', fontSize: 44, x: -74, y: -13, w: 132, h: 54 }),
    ui.text('', { name: 'gain', ...text, ...BRIGHT, fontSize: 34, x: 62, y: -13, w: 96, h: 46 }),
  );
};

/**
 * The item id picks the icon by path, so it must have a matching item picture. Both pills call
 * their text richLab, which makes the outer name, cost1 or cost2, the way to tell them apart.
 */
const cost = (ui: BareUi, name: string, itemId: string) =>
  ui.sprite(
    'kit/pill',
    { name, w: 310, h: 76 },
    ui.sprite(`PropIcon/item/item_${itemId}`, { ...square(88), x: -128, y: 3 }),
    ui.rich('', { name: 'richLab', fontSize: 38, maxWidth: 0, x: 32 }),
  );

/**
 * upgradeNode and maxNode share one height and overlap, so one has to be hidden while the other
 * shows. The flow's gapY of 112 makes room for the 84 that a cell's caption hangs below its frame
 * and leaves 28 between rows; paddingBottom does the same for the last row.
 */
export default bare((ui) =>
  wallPage(ui, {
    header: [
      ui.sprite(
        'kit/panel/title',
        { name: 'nameBg', y: -240, w: 440, h: 100 },
        ui.text('', { name: 'wallName', look: 'title', fontSize: 54, w: 390, h: 76, y: 5 }),
      ),
      stat(ui, 'hpNode', 'durability', 'wall_durability', -178),
      stat(ui, 'jsNode', 'reduction', 'wall_reduction', 178),
      ui.node(
        { name: 'upgradeNode', y: BEAM_Y + 6 },
        ui.row(
          { name: 'costNode', x: -180, gapX: 28 },
          cost(ui, 'cost1', Item.wallStones),
          cost(ui, 'cost2', Item.wallRunes),
        ),
        upgradeButton(ui, { x: 346, w: 340, h: 120 }),
      ),
      ui.label('wall_max', {
        name: 'maxNode',
        look: 'gold',
        fontSize: 52,
        y: BEAM_Y + 6,
        w: 460,
        h: 80,
      }),
    ],
    top: [
      slots(ui),
      headingButton(
        ui,
        'skinBtn',
        150,
        ui.sprite('PropIcon/item/item_wallskin5'),
        ui.label('wall_skins', HEADING_TEXT),
      ),
      ui.use(starBurst(ui, 260 - WALL_FOOT), { scale: 1.6 }),
    ],
    flow: { direction: 'grid', columns: 4, spread: true, gapY: 112, paddingTop: 28, paddingBottom: 104 },
    cell,
  }),
);
