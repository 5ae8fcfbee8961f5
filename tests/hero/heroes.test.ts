/*
 * Tests the hero manager against a server in the same process, and then the cell that draws a
 * hero's head. logIn starts a city with given heroes in reserve and sets the shared game, which
 * settle and play need, so it has to run before them. play sends a command and then compares the
 * manager's lists with the server's record, which catches a client that predicts a result
 * differently. The rules are mostly asked of the manager without sending a command, and the cell
 * is mounted on its own in the GUI.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import heroHead from '#bundles/MorvBundle/Hero/heroHead';
import { gameEvents } from '#engine/EventBus';
import { HeroHeadCmpt, type HeroHeadData } from '#game/hero/heroes/HeroHeadCmpt';
import { HeroMgr } from '#game/hero/heroes/HeroMgr';
import { Core } from '#main/core/Core';
import { Item } from '#main/player/items/Item';
import type { HeroRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { gainHero } from '#server/player/heroes';
import { enterCity, type Fight } from '#tests/battle/fight';
import { find, isOpen, isShown, tap, textsOn } from '#tests/engine/headless';
import { owned } from '#tests/player/owned';

/**
 * Quality is text because it can carry stars: '5_2' is quality 5 with two stars.
 */
type Kind = [id: string, quality: string];

const heroes = HeroMgr.Instance;
let game: Fight;

/** Logs in a player with these heroes in reserve, and returns their records. */
async function logIn(kinds: Kind[], items: Record<string, number> = {}, level = 30): Promise<HeroRecord[]> {
  game = await enterCity({
    level,
    items,
    build(player, world) {
      // One call per entry, so a repeated kind becomes separate heroes with their own uids. The
      // tests take the returned records apart in the order of kinds.
      for (const [id, quality] of kinds) gainHero(player, world, id, quality);
    },
  });
  return heroes.GetAll();
}

async function settle(): Promise<void> {
  // The condition holds on its 21st check, when the count has gone from 20 down to 0.
  let frames = 20;
  await game.eventually(() => frames-- <= 0);
}

/** Runs a command, and checks that the manager's own bookkeeping matches the server's. */
async function play(command: () => void): Promise<void> {
  // The record changes in place, so a deep copy is needed to prove that the command had an effect.
  // Without it, a command that did nothing would leave both sides equal and pass.
  const before = structuredClone(game.record.character.hero);
  command();
  await settle();
  const { typeList, heroList } = game.record.character.hero;
  // Cuts a seat down to level and hero, and turns either kind of container into a plain list, so
  // that other differences between client and server do not count.
  const slots = (list: typeof typeList) =>
    Object.values(list).map(({ level, heroInfo }) => ({ level, heroInfo }));
  expect(game.record.character.hero).not.toEqual(before);
  expect([slots(heroes.typeList), heroes.heroList]).toEqual([slots(typeList), heroList]);
}

afterEach(() => void vi.restoreAllMocks());

describe('commands', () => {
  it('field, level up, swap and reset, with every level refunded', async () => {
    const [strong, weak] = await logIn(
      [
        ['71001', '2'],
        ['71002', '1'],
      ],
      { 10002: 1e6, 80001: 1000 },
    );
    const gearLevel = () => SPlayer.Inst.hEquipments.equipments.get(1)!.level.value;
    const gearLevelBefore = gearLevel();

    await play(() => heroes.hero_played(strong));
    expect([heroes.getAttack(1), heroes.isKUpgrade(heroes.getFightSolt(1)!)]).toEqual([27, true]);
    // The flag asks for as many levels as possible. The player's level is 30, so the hero gains 29
    // levels of 3 attack each: 27 + 87 = 114.
    await play(() => heroes.hero_upgrade(1, true));
    expect(textsOn(find('heroUpSuccess'))).toContain('Lv.1 → Lv.30');
    expect([heroes.getAttack(1), heroes.isKUpgrade(heroes.getFightSolt(1)!)]).toEqual([27 + 29 * 3, false]);

    await play(() => heroes.hero_played(weak));
    // The seat keeps its level when heroes are swapped, but the hero of quality 1 brings it down
    // from 30 to 20. The levels lost here must be in the refund too, since the totals below are
    // complete again.
    expect(heroes.getFightSolt(1)!.level).toBe(20);
    await play(() => heroes.hero_reset_level(1));
    expect(textsOn(find('CommonAwardDialog'))).toContain('返还材料');
    expect([owned(Item.coins), owned('80001'), gearLevel()]).toEqual([1e6, 1000, gearLevelBefore]);
    await play(() => heroes.hero_removal(1));
    expect(heroes.getAllAttack()).toBe(0);
  });

  it('break through with copies and universal items, and return the stars as items', async () => {
    const [hero, copy] = await logIn(
      [
        ['72001', '4'],
        ['72001', '4'],
      ],
      { 70042: 1 },
    );
    await play(() => heroes.hero_played(hero));
    // The copy is spent first: at quality '4' universal items alone are not enough, as the table
    // of rules below shows. The second step names no material and uses up the item.
    await play(() => heroes.hero_break_quality({ uid: hero.uid, materials: [copy.uid] }, copy));
    await play(() => heroes.hero_break_quality({ uid: hero.uid, materials: [] }));
    expect([heroes.getZHightQZ(2, 72001), owned('70042')]).toEqual(['4_2', 0]);
    await play(() => heroes.hero_reset_quality(2, hero.uid, 1));
    // Two steps are undone, so two items come back. The copy returns as an item and not as a hero.
    expect([heroes.getZHightQZ(2, 72001), owned('70042')]).toEqual(['4', 2]);
  });

  it('a quick breakthrough reports only the new heroes', async () => {
    // Three equal heroes make one of the next quality: nine of the ten become three of quality 2,
    // and those become one of quality 3. With the tenth and the single 73002, three heroes are
    // left, and the callback hears nothing of the middle stage.
    await logIn([...Array<Kind>(10).fill(['73001', '1']), ['73002', '1']]);
    const done = vi.fn();
    await play(() => heroes.hero_quick_break_quality(done));
    expect(done.mock.calls).toMatchObject([[[{ id: '73001', quality: '3' }]]]);
    expect(heroes.GetAll()).toHaveLength(3);
    expect([...SPlayer.Inst.hHeroes.heroes.keys()]).toEqual([1, 2, 3, 4]);
  });
});

describe('rules', () => {
  // The second answer, for getKTP with 1, is stricter: it accepts copies of the same hero, but not
  // a breakthrough that would use up another hero of the type or a universal item.
  it.each<[string, Kind[], Record<string, number>, [all: boolean, sparing: boolean]]>([
    ['not with itself', [['71001', '4']], {}, [false, false]],
    [
      'with two copies',
      [
        ['71001', '3'],
        ['71001', '3'],
        ['71001', '3'],
      ],
      {},
      [true, true],
    ],
    [
      'not with others where copies are needed',
      [
        ['71001', '4'],
        ['71002', '4'],
      ],
      { 70041: 9 },
      [false, false],
    ],
    [
      'with any hero of its type',
      [
        ['71001', '5_2'],
        ['71002', '5'],
      ],
      {},
      [true, false],
    ],
    ['with a universal item', [['71001', '5_2']], { 70051: 1 }, [true, false]],
    [
      'not with another type',
      [
        ['71001', '5_2'],
        ['72001', '5'],
      ],
      { 70052: 1 },
      [false, false],
    ],
    [
      'not at the top',
      [
        ['71001', '6_4'],
        ['71001', '6'],
      ],
      {},
      [false, false],
    ],
  ])('a hero breaks through %s', async (_, kinds, items, expected) => {
    const [hero] = await logIn(kinds, items);
    expect([heroes.getKTP(hero), heroes.getKTP(hero, 1)]).toEqual(expected);
  });

  it('a reserve hero is suggested only for an open seat that holds no equal', async () => {
    const reserve = await logIn(
      [
        ['71001', '4'],
        ['71002', '4'],
        ['71002', '3'],
        ['72001', '5'],
      ],
      {},
      19,
    );
    // The third hero is weaker than the best of his type, and the seat for the fourth is not open
    // at level 19. Once the first is fielded, the second is merely his equal and the hint goes
    // out.
    expect(reserve.map((hero) => heroes.getIsQZhight(hero))).toEqual([true, true, false, false]);
    expect(heroes.getShowRed()).toBe(true);
    await play(() => heroes.hero_played(reserve[0]));
    expect(heroes.getShowRed()).toBe(false);
    expect(game.line.sent('hero_list')).toHaveLength(1);
  });

  it.each([
    ['1', 1],
    ['2', 1.15],
  ])('Stoneshield of quality %s multiplies attack by %f, and health not at all', (quality, factor) => {
    // The flag true makes the manager read typeList2, so nobody has to log in. Attack 24 becomes
    // 27.6 with the factor 1.15, the empty second seat counts as 0, and health stays at 240.
    heroes.typeList2 = [{ id: '71001', quality: '1', level: 3 }, {}, {}, { id: '74002', quality, level: 1 }];
    expect([heroes.getAttack(1, true), heroes.getAttack(2, true), heroes.getHp(1, true)]).toEqual([
      24 * factor,
      0,
      240,
    ]);
  });

  it('the ladder has fallbacks at its ends', () => {
    // Past '6_4' and for an unknown quality the answer is '6'. getQualityUp walks the other way,
    // from '5' down to '4_2', and stops at '1'.
    expect(['4_2', '6_4', '9'].map((quality) => heroes.getQualityNext(quality))).toEqual(['5', '6', '6']);
    expect(['5', '1'].map((quality) => heroes.getQualityUp(quality))).toEqual(['4_2', '1']);
  });

  it('animations are built once, from their frames', async () => {
    const clip = await heroes.getAnimIdle(74101, true);
    // Three frames in 0.75 seconds give each a quarter of a second.
    expect([clip?.frames.length, clip?.duration]).toEqual([3, 0.75]);
    expect(await heroes.getAnimIdle(74101, true)).toBe(clip);
    expect(await heroes.getAnim(74101, 'dance')).toBeUndefined();
  });
});

describe('the head cell', () => {
  const hero = { uid: 'a', id: '71101', type: 1, quality: '6_4' };
  const spirit = { id: '70051', itemId: '70051', type: '1', quality: '5', item: true } as const;

  async function show(data: HeroHeadData, fields: Partial<HeroHeadCmpt> = {}) {
    await logIn([]);
    const node = heroHead.create();
    // The fields are set before initParams, so that they already apply when the cell is first
    // drawn.
    const cell = Object.assign(node.getComponent(HeroHeadCmpt)!, fields);
    const onTap = vi.fn();
    cell.initParams([data, onTap, null]);
    Core.gui.ui.addChild(node);
    await settle();
    return { cell, onTap };
  }

  // The placeholder has no quality of its own and takes its two stars from hec_qz '4_2'. The hero
  // gets the same field but shows the four stars of '6_4'.
  it.each<[string, HeroHeadData, number, string[], boolean]>([
    ['a hero', hero, 4, ['Lv.1', 'S'], true],
    ['a universal item', spirit, 0, [], false],
    ['a placeholder', { type: 2 }, 2, [], true],
  ])('shows %s', async (_, data, stars, texts, hasType) => {
    const { cell } = await show(data, { hec_qz: '4_2' });
    expect([cell.qz_xx_list.children.length, textsOn(cell.node), isShown(cell.typeIcon.node)]).toEqual([
      stars,
      texts,
      hasType,
    ]);
    expect(isShown(cell.red), 'the arrow of a hero who can be raised').toBe(false);
  });

  it('toggles in selection mode, unless it is no material', async () => {
    const { cell, onTap } = await show(hero, { isSelectType: true });
    tap(cell.node);
    cell.selectHA(hero, true, '6');
    tap(cell.node);
    cell.selectHA({ ...hero, uid: 'b' }, true, '6');
    tap(cell.node);
    // The first tap selects and the second deselects. With hero b passed to selectHA, this cell is
    // no longer a material, so the third tap makes no call.
    expect(onTap.mock.calls).toEqual([[true], [false]]);
  });

  it('opens the tips, or the shop’s information between two events', async () => {
    const { cell } = await show(spirit);
    tap(cell.node);
    await settle();
    expect(textsOn(find('heroTipsInfo'))[0]).toBe('弓手之魂');
    tap('heroTipsInfo');
    await settle();

    // The spy starts after the tips are closed and still passes events on, so the list holds just
    // what the shop's information causes.
    const emit = vi.spyOn(gameEvents, 'emit');
    const events = () => emit.mock.calls.map(([name]) => name).filter((name) => name.startsWith('heroCJ'));
    // initParams also takes the data alone, without a callback. gotoInfo then sends the tap to the
    // shop's information instead of the tips.
    cell.initParams({ ...hero, gotoInfo: true });
    tap(cell.node);
    await settle();
    expect(events()).toEqual(['heroCJHide']);
    tap('heroInfoShop/bg/BtnClose');
    await settle();
    expect([events(), isOpen('heroInfoShop')]).toEqual([['heroCJHide', 'heroCJshow'], false]);
  });
});
