/*
 * Builds the main screen from a centre node for the page, the resource counters at the top and the
 * five page tabs at the bottom. The order is the drawing order: the bars lie over the page, and
 * the map over the bars. Parts that the guide points at carry an anchor with the guide's id, on
 * the counter or tab itself; three more anchors sit on inactive nodes of their own. The tabs start
 * with their checkmark and lock inactive.
 */
import type { Art } from '#bundles/kit/art';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { entryBadge } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { WHOLE } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import type { BareUi } from '#bundles/kit/Ui';
import worldMap from '#bundles/MorvBundle/Main/WorldMap';
import { playerHead } from '#bundles/screens/profile/playerHead';
import type { Part, Piece } from '#engine/layout';
import type { GuideId } from '#game/guide/guideScript';

/** The last counter is wider: the energy shows its limit, too. */
const COUNTERS = [
  { x: -210, w: 192 },
  { x: -10, w: 192 },
  { x: 190, w: 192 },
  { x: 408, w: 228 },
] as const;

/** A resource counter with its icon. */
function goods(ui: BareUi, name: string, icon: string, place: 0 | 1 | 2 | 3, ...anchors: Part[]): Piece {
  // Positions count from the counter's middle, so subtracting w / 2 measures from its left edge.
  // At place 3 the icon is at 30 - 114 = -84, flush with the left end of the pill. The digits get
  // the width less 72: 156 there, 120 in the other places.
  const { x, w } = COUNTERS[place];
  return ui.node(
    { name, x, w, h: 68, picture: 'kit/pill' },
    ui.tappable({ name: 'SpriteSplash', w, h: 68, with: anchors }),
    ui.sprite(`MorvBundle/Sprite/Goods/${icon}`, { name: 'ICON', x: 30 - w / 2, w: 60, h: 60 }),
    ui.text('0', { name: 'Digit', x: 27, ...oneLine(w - 72, 34) }),
    ui.sprite('kit/icon/plus', { name: 'Button', x: 48 - w / 2, y: -20, w: 30, h: 30, color: '#8dff6a' }),
  );
}

/**
 * Eight counters share four places, two to each: the coin and 'PropertyCell07' both stand at place
 * 1, for example. Of such a pair only one may be visible, or their digits overlap. A new counter
 * needs a place whose other users are hidden at that time.
 */
const top = (ui: BareUi): Piece =>
  ui.node(
    { name: 'UITop', w: 1080, h: 200, edges: { left: 0, right: 0, top: 0 } },
    playerHead(ui),
    ui.node(
      { name: 'PlayerProperty', y: 14, w: 1080, h: 80 },
      goods(ui, 'PropertyCell02', 'coin', 1),
      goods(ui, 'PropertyCell01', 'diamond', 2),
      goods(ui, 'PropertyCell03', 'stamina', 3, guideAnchor('2008')),
      goods(ui, 'PropertyCell04', 'scroll', 2),
      goods(ui, 'PropertyCell05', 'credit', 0),
      goods(ui, 'PropertyCell06', 'box1', 0),
      goods(ui, 'PropertyCell07', 'box1', 1),
      goods(ui, 'PropertyCell08', 'box2', 3),
    ),
    ui.text('', { name: 'ServerInfo', y: -80, w: 500, h: 40, look: 'light', fontSize: 28 }),
  );

/**
 * Five tabs of this width fill the bar: 5 × 216 = 1080. Another number of tabs needs another width
 * and other dividers.
 */
const TAB = 216;
/**
 * The height of the bar and of its tabs, so that a tab can be tapped over the bar's full height.
 */
const BAR = 230;

/** A page tab that fills its cell of the bar. The selected version is drawn raised on top of it. */
const tab = (ui: BareUi, name: string, icon: string, text: LayoutText, ...guides: GuideId[]): Piece =>
  ui.tappable(
    {
      name,
      picture: `MorvBundle/Sprite/Tab/${icon}` as Art,
      w: TAB,
      h: BAR,
      with: guides.map((id) => guideAnchor(id)),
    },
    ui.node({
      name: 'Checkmark',
      active: false,
      y: 26,
      w: 150,
      h: 150,
      picture: `MorvBundle/Sprite/Tab/${icon}_on` as Art,
    }),
    ui.label(text, { name: 'Label', y: -92, w: TAB, h: 50, look: 'light', fontSize: 36, overflow: 'shrink' }),
    ui.sprite('kit/icon/lock', { name: 'Lock', x: 44, y: -18, w: 72, h: 72, active: false }),
    entryBadge(ui, { x: 56, y: 56 }),
  );

/**
 * The blocker comes before the tabs, so it keeps touches on the bar from reaching the page but
 * leaves the tabs tappable. The dividers stand on the borders between the five tabs, at -324,
 * -108, 108 and 324.
 */
const bottom = (ui: BareUi): Piece =>
  ui.node(
    {
      name: 'UIBottom',
      w: 1080,
      h: BAR,
      picture: 'MorvBundle/Sprite/Tab/bar',
      edges: { left: 0, right: 0, bottom: 0 },
    },
    ui.blocker(),
    ...[-1.5, -0.5, 0.5, 1.5].map((cell) =>
      ui.sprite('kit/shade', { x: cell * TAB, y: -10, w: 4, h: BAR - 20, color: '#1b1730', opacity: 130 }),
    ),
    ui.row(
      { name: 'ToggleGroup', y: 24, w: 1080, h: 130, grows: false, fromStart: false },
      tab(ui, 'ToggleShop', 'shop', 'main_shop', '4002', '2006'),
      tab(ui, 'ToggleEquip', 'equip', 'main_equip', '4003', '2005'),
      tab(ui, 'ToggleFight', 'city', 'main_city'),
      tab(ui, 'ToggleCastle', 'castle', 'main_castle', '2004', '4001'),
      tab(ui, 'ToggleChallenge', 'challenge', 'main_challenge', '5003', '2007'),
    ),
  );

/** The main screen: the current page, with the bars around it. */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.node({ name: 'UICenterNode', ...WHOLE }),
    top(ui),
    bottom(ui),
    ui.use(worldMap, { name: 'Map' }),
    ui.node({ name: 'Guide01', active: false, with: [guideAnchor('3001')] }),
    ui.node({ name: 'Guide02', active: false, with: [guideAnchor('3002')] }),
    ui.node({ name: 'Guide06', active: false, with: [guideAnchor('40021')] }),
  ),
);
