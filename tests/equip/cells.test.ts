/*
 * Checks equipment and gem cells inside the running game: icons, filters, marks, visibility and
 * taps. Before each test a new page is opened for a player who owns a locked hat, and an empty
 * shelf is added to the interface for cells made by the tests. Models come either from the
 * player's own pieces or from a helper that builds loose ones. After each test the shelf is
 * destroyed.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Node } from '#engine/Node';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { equipIconPath, matchesEquipFilter } from '#game/equip/cells/equipRules';
import { wornPiece } from '#game/equip/page/wornPiece';
import { Core } from '#main/core/Core';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { EEquipAttrType, EquipType } from '#main/player/equipment/EquipConst';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { GemstoneData } from '#main/player/gems/GemstoneData';
import { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { RES } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';
import { newGem } from '#server/player/gems';
import { find, isShown, textOf } from '#tests/engine/headless';
import { EquipPage, givePiece } from '#tests/equip/equipPage';
import { giveGems } from '#tests/equip/gemPage';

const { Normal, Washing, GiftSelect, ReplaceEquip, DisplayFund } = EShowEquipType;
const PLAIN_HAT = 301_011;
const FINE_HAT = 301_071;
const SOCKETED_GEM = '6001_1_8';

let page: EquipPage;
let shelf: Node;
let spareHat: string;

/**
 * Builds a piece that the player does not own. The position goes into the key, so 905 and 1207
 * become 1_905 and 2_1207, and the same type could appear twice.
 */
function piece(id: number, ...attributes: number[]): EquipBackpack {
  const lines = attributes.map((type, i) => [`${i + 1}_${type}`, { id: type, count: 1 }]);
  return new EquipBackpack().initData(
    new HEquipmentSingleData({ id, attributes: Object.fromEntries(lines) }),
  );
}

/**
 * Puts a new cell on the shelf and returns its view. The cell is not handed back directly, so it
 * is taken as the shelf's last child after a short wait. Calls must be awaited one by one for that
 * to be the right one. The x values, -230 and then -60, keep neighbours apart for taps.
 */
async function cell(
  model: EquipBackpack,
  mode: EShowEquipType,
  onChosen?: () => void,
): Promise<EquipItemView2> {
  RES.getEquipPrefab(model, shelf, -1, mode, onChosen);
  await page.wait(0.1);
  const node = shelf.children.at(-1)!;
  node.x = 170 * shelf.children.length - 400;
  return node.getComponent(EquipItemView2)!;
}

/**
 * Lists the active children in their order, leaving out the piece's own picture, so an empty list
 * means a bare cell.
 */
const marksOf = ({ node }: EquipItemView2) =>
  node.children.filter(({ name, active }) => active && name !== 'Item').map(({ name }) => name);

beforeEach(async () => {
  page = await EquipPage.open({
    build(player, world) {
      giveGems(player, {}, [SOCKETED_GEM]);
      // The build step runs while the page is being opened, so the uid is known before a test
      // begins. The hat is worn in plan 2 and locked, which gives its cell marks to show.
      spareHat = Object.assign(givePiece(player, world, { slot: 1, quality: 3 }, [2]), { isLock: 1 }).uid;
    },
  });
  shelf = new Node('shelf');
  Core.gui.ui.addChild(shelf);
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => shelf.destroy();
});

it('a starting skill gives a piece its icon', () => {
  // Several skills share a picture: 905 and 907 use that of 904. With 905 and 1207 together the
  // latter decides, and it shows the picture of 1204. Skills 903 and 2208 leave the piece with its
  // own icon.
  const icons = [[904], [905], [907], [908], [905, 1207], [903], [2208]].map((ids) =>
    equipIconPath(piece(PLAIN_HAT, ...ids)),
  );
  const skill = (id: number) => `equipmentStartSkill/icon_${id}`;
  const own = piece(PLAIN_HAT).icon;
  expect(icons).toEqual([skill(904), skill(904), skill(904), skill(908), skill(1204), own, own]);
});

it("each series of the game's attributes is found under exactly one filter", () => {
  const { Shadow, Fire, Ice, Ray, Other } = EEquipAttrType;
  // Tries each of the five families, so a piece that matched two filters or none would show up.
  // Pieces without attributes belong to Other.
  const filtersOf = (model: EquipBackpack) =>
    [Shadow, Fire, Ice, Ray, Other].filter((family) => matchesEquipFilter(model, EquipType.Head, family));
  const pieces = [[23], [2], [3], [4], [5], [6], []].map((ids) => piece(PLAIN_HAT, ...ids));
  expect(pieces.map(filtersOf)).toEqual([[Shadow], [Fire], [Ice], [Ray], [Other], [Other], [Other]]);
});

it('a recycled cell shows nothing of its last piece and no longer follows it', async () => {
  const locked = page.pieces.find(({ uid }) => uid === spareHat)!;
  const view = await cell(locked, Normal);
  view.setSelected(true);
  expect(marksOf(view)).toEqual(['use', 'arrow', 'choose', 'BtnLock']);
  // The cell now holds another model. Filtering the old one by a different type afterwards must
  // neither hide the cell nor bring back its marks.
  view.ctrl.setModel(piece(PLAIN_HAT));
  locked.setFilterValue(EquipType.Wand);
  expect([marksOf(view), view.node.active]).toEqual([[], true]);

  view.ctrl.setViewType(DisplayFund);
  view.ctrl.setModel(piece(FINE_HAT));
  expect(marksOf(view)).toEqual(['tx_effect4']);
  view.ctrl.setModel(piece(PLAIN_HAT));
  expect(marksOf(view)).toEqual([]);
});

it('a worn piece shows only where it needs no spare copy, and one that is gone hides', async () => {
  const shown = [];
  for (const mode of [Normal, Washing, ReplaceEquip])
    shown.push((await cell(wornPiece(1)!, mode)).node.active);
  expect(shown).toEqual([false, true, true]);

  // No piece of the player has this uid, so the update event that names it has to hide the cell.
  const gone = new EquipBackpack().initData(new HEquipmentSingleData({ id: PLAIN_HAT, uid: 'gone' }));
  const view = await cell(gone, Normal);
  Core.message.dispatchEvent('UpdateEquip', ['gone']);
  expect(view.node.active).toBe(false);
});

it('a tap on the lock unlocks the piece without opening it', async () => {
  const lock = page.cellOf(spareHat).getChildByName('BtnLock')!;
  // The lock lies inside the cell, so the tap must stop there. If it went on to the cell, the
  // replace page would open.
  await page.tap(lock);
  expect([page.pieces[0].isLock, isShown(lock), Core.gui.has(UIID.ReplaceEquip)]).toEqual([0, false, false]);
});

it('choosing a gift clears the other marks', async () => {
  const onChosen = vi.fn();
  const gifts = [await cell(piece(PLAIN_HAT), GiftSelect), await cell(piece(FINE_HAT), GiftSelect, onChosen)];
  // The first gift is marked by code and the second by a tap, which has to clear the first and
  // call back exactly once.
  gifts[0].setSelected(true);
  await page.tap(gifts[1].node);
  expect([gifts.map(({ isSelected }) => isSelected), onChosen.mock.calls.length]).toEqual([[false, true], 1]);
});

it('pressing a gem among rewards shows its card until the next tap', async () => {
  // The count of 3 is what the icon has to show. The gem comes from a fresh record, not from the
  // ones given to the player.
  const gem = new NewGemstoneModel(new GemstoneData().init(newGem(SOCKETED_GEM, 3)));
  RES.getGemPrefab(gem, shelf);
  await page.wait(0.1);
  const [icon] = shelf.children;
  expect([textOf(find('count', icon)), isShown(find('tx_effect5', icon))]).toEqual(['3', true]);
  await page.tap(icon);
  expect(textOf('EquipMosaicDetail3/bg/left/layout2/bg/content')).toBe(gem.desc);
  await page.tap('EquipMosaicDetail3/closeBtn');
  expect(Core.gui.has(UIID.EquipMosaicDetail3UI)).toBe(false);
});
