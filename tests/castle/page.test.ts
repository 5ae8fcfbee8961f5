/*
 * Drives the castle screen by simulated taps and reads the node tree back to check its tabs,
 * contents and badges. A test opens its own CastlePage, then moves the player on by writing fields
 * of SPlayer.Inst or by leaving and re-entering the castle. The registry castleContents and the
 * singletons outlive a single test, so replaced registry entries and spies are put back after each
 * one.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { Skeleton } from '#engine/motion/Skeleton';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { VirtualList } from '#engine/widgets/VirtualList';
import { CastleUI } from '#game/castle/CastleUI';
import { castleContents } from '#game/castle/castleContents';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { provide } from '#main/core/features';
import { getSkillLevel } from '#main/core/older/common/CommonFunctionEx';
import { Protocol } from '#main/legacy/protocol/Protocol';
import BaseData from '#main/legacy/template/stores/player/BaseData';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { UIID } from '#main/ui/UIID';
import { CastlePage } from '#tests/castle/castlePage';
import { find, isShown, tap, textOf } from '#tests/engine/headless';

/**
 * A shallow copy is enough, because the tests swap whole entries and do not edit the fields inside
 * one.
 */
const registered = { ...castleContents };

afterEach(() => {
  vi.restoreAllMocks();
  for (const tab of ['btn_wallNew', 'btn_workshop'] as const) castleContents[tab] = registered[tab];
});

/**
 * A hidden tab yields an empty array, which flatMap drops, so the result holds just the visible
 * names in child order.
 */
const tabs = () => find('btnScroll/view/content').children.flatMap((tab) => (isShown(tab) ? tab.name : []));
const contents = () => find('CastleUI/content').children.map(({ name, active }) => [name, active]);
const hasBadge = (tab: string) => isShown(find(`${tab}/RedPoint`));

it('tabs appear with their gates, and a lone tab has no strip', async () => {
  vi.spyOn(DebugSwitch, 'isShowGM', 'get').mockReturnValue(false);
  for (const tab of ['btn_wallNew', 'btn_workshop'] as const)
    castleContents[tab] = { path: 'Castle/BookNode' };
  const page = await CastlePage.open({ level: 4 });
  expect(tabs()).toEqual([]);
  // Measured while no strip is shown; the comparison further down proves that the strip takes its
  // room from this node.
  const roomy = find('magicNode').height;

  SPlayer.Inst.hGlobal.max_level = 7;
  // Writing max_level does not announce itself, so the event prompts the open page to check its
  // gates again. For level 15 below, leaving and re-entering the castle does that job.
  Core.message.dispatchEvent('updateWallBtnActive');
  expect(tabs()).toEqual(['btn_magic', 'btn_wallNew']);

  SPlayer.Inst.hGlobal.max_level = 15;
  await page.tap('ToggleFight', 'ToggleCastle');
  expect(tabs()).toEqual(['btn_magic', 'btn_wallNew', 'btn_workshop', 'btn_monsterGuide']);
  expect(find('magicNode').height).toBeLessThan(roomy);

  expect(hasBadge('btn_workshop')).toBe(true);
  // The stub changes the answer, and the event after it makes the badge ask again.
  vi.spyOn(FactoryMgr.Instance, 'showRED').mockReturnValue(false);
  gameEvents.emit('FACTORY_SHOW_RED');
  expect(hasBadge('btn_workshop')).toBe(false);
});

it('a content that arrives after the player has moved on stays hidden, and is loaded once', async () => {
  const page = await CastlePage.open();
  const pool = PoolSystem.Inst;
  // Bound before the spy replaces the method; calling pool.getNode inside the mock would call the
  // mock again without end.
  const getNode = pool.getNode.bind(pool);
  vi.spyOn(pool, 'getNode').mockImplementation(
    (...request) => void setTimeout(() => getNode(...request), 200),
  );
  // These taps are not awaited, so the guide is requested a second time before its first 200 ms
  // delay has passed, and the book is the last choice when the node arrives.
  for (const tab of ['btn_monsterGuide', 'btn_magic', 'btn_monsterGuide', 'btn_magic']) tap(tab);
  await page.wait(1);
  // A second load would add another MonsterUI entry, and a late arrival that took over the screen
  // would turn its flag to true.
  expect(contents()).toEqual([
    ['magicNode', true],
    ['MonsterUI', false],
  ]);
});

it('leaving the magic book closes its details, and a new skill rebuilds it', async () => {
  const page = await CastlePage.open();
  const castle = find('CastleUI').getComponent(CastleUI)!;
  const shelf = find('magicNode');
  await page.openDetails(101);
  // Choosing the tab that is already open must leave the pop-up alone; switching to another tab
  // closes it.
  castle.choose('btn_magic');
  expect(Core.gui.has(UIID.CastleSkillDetails)).toBe(true);
  castle.choose('btn_monsterGuide');
  await page.wait(0.3);
  expect(Core.gui.has(UIID.CastleSkillDetails)).toBe(false);

  await page.tap('ToggleFight', 'ToggleCastle');
  // The reference taken at the start is still live, so a plain round trip keeps the node. With
  // newUnlockSkill set, the same trip must destroy it, build a new one and clear the flag.
  expect(shelf.isLive).toBe(true);
  SPlayer.Inst.newUnlockSkill = true;
  await page.tap('ToggleFight', 'ToggleCastle');
  expect([shelf.isValid, find('magicNode').isLive, SPlayer.Inst.newUnlockSkill]).toEqual([
    false,
    true,
    false,
  ]);

  provide('templateHub', { base: new BaseData() });
  // Calls the message handler directly with an id and a level: 105 goes in with 9, and
  // getSkillLevel(105) gives 9.
  Protocol[11016]([105, 9]);
  expect(getSkillLevel(105)).toBe(9);
});

it('the monster guide lists every shown monster with a running figure, and its badge stays out', async () => {
  const page = await CastlePage.open();
  expect(hasBadge('btn_monsterGuide')).toBe(true);
  await page.tap('btn_monsterGuide');
  expect(hasBadge('btn_monsterGuide')).toBe(false);

  const seen: string[] = [];
  for (const n of [1, 2]) {
    await page.tap(`MonsterUI/bottomBg/ToggleGroup/Toggle${n}`);
    const list = find(`ScrollMonster0${n}`).getComponent(VirtualList)!;
    for (let i = 0; i < list.count; i++) {
      // The list holds cards for a limited stretch, so an item has to be scrolled to and given a
      // moment before itemAt can return its card.
      list.scrollToItem(i);
      await page.wait(0.05);
      const card = list.itemAt(i)!;
      seen.push(textOf(card.getChildByName('name')!));
      expect(
        find('MonsterSD', card)
          .getComponentsInChildren(Skeleton)
          .map(({ playing }) => playing),
      ).toEqual(['run']);
    }
    // Checked after walking the whole list: keeping a card per monster would break this bound as
    // soon as the list passes twelve.
    expect(list.items.size).toBeLessThanOrEqual(12);
  }
  const shown = [...ExcelMMonster.Inst.getAllMonsterData().values()].filter(({ show }) => show);
  // The kinds are ordered 1, 4, 3, 2, with table order kept inside a kind. That is why the last
  // card of the second list is taken as the elite below.
  const byKind = [1, 4, 3, 2].flatMap((kind) => shown.filter(({ type }) => type === kind));
  expect(seen).toEqual(byKind.map(({ name }) => name));

  const specials = find('ScrollMonster02').getComponent(VirtualList)!;
  const elite = specials.itemAt(specials.count - 1)!;
  expect(elite.getChildByName('name')!.getComponent(Label)!.color).toBe('#DA00DA');
  await page.tap(elite);
  expect(find('MonsterName').getComponent(RichText)!.string).toContain('<color=#FF3DDD>（精英）');
  await page.tap('MonsterInfoTips/bg/CloseBtn', 'btn_magic', 'btn_monsterGuide');
  expect([isShown(find('ScrollMonster01')), isShown(specials.node)]).toEqual([true, false]);

  // The badge has to stay out after a restart too, so having opened the guide must be remembered
  // beyond the running page.
  await page.game.reload();
  await page.tap('ToggleCastle');
  expect(hasBadge('btn_monsterGuide')).toBe(false);
});
