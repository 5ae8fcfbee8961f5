/*
 * Checks how the player record takes in a whole character and the partial answers that follow it.
 * Each test starts with a new SPlayer, gives it a character through `take` and then often sends a
 * smaller reply through updateProps. Requests land in `sent` and three messages in `heard`, so a
 * test can see what the record told the server and the screens. The message bus and the tables
 * outlive a test, which is why the set-up takes its listeners off before adding them.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Core } from '#main/core/Core';
import type { GameConfig } from '#main/core/config/GameConfig';
import { GameTime } from '#main/core/time/GameTime';
import { C2S } from '#main/net/C2S';
import type { HttpBase } from '#main/net/http/HttpBase';
import { LoginInfo } from '#main/net/LoginInfo';
import { Item } from '#main/player/items/Item';
import { ADID } from '#main/player/progress/ADID';
import type { CharacterRecord, EquipmentRecord, LevelRecord, RewardFields } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { ValueEx } from '#main/player/ValueEx';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { BORN, newCharacter } from '#tests/player/newCharacter';
import { load } from '#tests/tables/load';

// The levels begin at 100, 200 and 300 experience. Frame 2001 lasts 7 days each time it is given;
// 0 means that 2002 has no end.
load({
  PlayerLevel: [1, 2, 3].map((level) => ({ _id: level, expSum: level * 100 })),
  PlayerHead: [
    { _id: '2001', parameter1: 7 },
    { _id: '2002', parameter1: 0 },
  ],
});

const heard: string[] = [];
const names = ['EquipCastleBtn', 'EquipRootBtn', 'OnMorvSkillSystemInitSkillData'] as const;
/**
 * One function serves all tests, so that `off` can find what an earlier test has added.
 */
const hear = (name: string) => heard.push(name);
let sent: HttpBase<unknown>[];
let player: SPlayer;

const take = (character: CharacterRecord) => {
  player.parsingJsonData({ r: 0, character });
  // Drops what the login itself sent, so `heard` holds only what comes after it.
  heard.length = 0;
};

const piece = (uid: string, count: number): EquipmentRecord => ({
  id: '101',
  uid,
  count,
  isLock: 0,
  planList: {},
  attributes: {},
  specialAttribute: {},
});

beforeEach(() => {
  sent = [];
  vi.spyOn(C2S, 'c2h').mockImplementation((request) => sent.push(request as HttpBase<unknown>));
  LoginInfo.server = undefined;
  Core.config.game = {} as GameConfig;
  // The instance is kept on the class that SPlayer extends. Clearing it there makes the next use
  // of Inst build a new player, so this must come before that line.
  Object.getPrototypeOf(SPlayer)._Instance = undefined;
  player = SPlayer.Inst;
  for (const name of names) {
    Core.message.off(name, hear);
    Core.message.on(name, hear);
  }
  // Vitest runs the returned function after each test, which takes the spies off again.
  return () => vi.restoreAllMocks();
});

it('cells tell every change, and forget a method however it was bound', () => {
  const cell = new ValueEx(1);
  class Screen {
    readonly seen: number[][] = [];
    onValue(...change: number[]): void {
      this.seen.push(change);
    }
  }
  const [gone, stays] = [new Screen(), new Screen()];
  // Each bind makes a new function, so comparing functions by identity would never find them
  // again. Removing the method for its target has to drop both entries.
  cell.addListener(gone.onValue.bind(gone), gone);
  cell.addListener(gone.onValue.bind(gone), gone);
  cell.addListener(stays.onValue, stays);
  cell.setNewData(2);
  cell.removeListener(gone.onValue.bind(gone), gone);
  // Setting the same value still tells listeners, hence the pair 2, 2. The method of `stays` is
  // unbound and works only if the cell calls it on the target.
  cell.setNewData(2);
  expect(gone.seen).toEqual([
    [1, 2],
    [1, 2],
  ]);
  expect(stays.seen).toEqual([
    [1, 2],
    [2, 2],
  ]);
});

it('a listener that another one removes is not told any more', () => {
  const cell = new ValueEx(1);
  const late = vi.fn();
  // The list of listeners changes while it is being gone through, and the second one must already
  // be skipped.
  cell.addListener(() => cell.removeAllListener());
  cell.addListener(late);
  cell.setNewData(2);
  expect(late).not.toHaveBeenCalled();
});

it('a character without a face and a name gets both, and the server and the channel hear of it once', () => {
  const told = vi.spyOn(SDKMgr.Inst, 'updateRoleInfo').mockReturnValue();
  const { global } = newCharacter();
  // The avatar is blank in both places where a character carries it.
  take(newCharacter({ name: '', avatar: '', global: { ...global, avatar: '', frame: '' } }));
  const name = player.name.value;
  expect(name).toMatch(/\d{2,}$/);
  expect([player.avatarId.value, player.frameId.value]).toEqual(['1000', '2000']);
  // Name, avatar and frame go out together in one request rather than one each.
  expect(sent.map((request) => [request.cmd, request.fillBodies()])).toEqual([
    ['global_set_character', { name, avatar: '1000', frame: '2000' }],
  ]);
  expect(told).toHaveBeenCalledExactlyOnceWith(1, expect.objectContaining({ roleName: name, roleLevel: 1 }));
  // A character that has everything sends nothing, so the count stays at 1.
  take(newCharacter());
  expect(sent).toHaveLength(1);
});

// New means less than 10 seconds old and without experience that gives a level: 9 seconds pass, 10
// do not, and 250 experience rules out a character of 5 seconds.
it.each([
  [9, 0, true],
  [10, 0, false],
  [5, 250, false],
])('logged in %i s after its making with %i experience: new is %s', (seconds, count, isNew) => {
  const created = vi.spyOn(TDTrackMgr, 'onCreateCharacter').mockReturnValue();
  const character = newCharacter({ login: BORN + seconds, items: { 20001: { id: '20001', count } } });
  take(character);
  // The second record of the same character must not report its creation again.
  take(character);
  expect(player.firstLogin).toBe(isNew);
  expect(created.mock.calls).toEqual(isNew ? [[42]] : []);
});

it('the level follows the experience', () => {
  take(newCharacter({ items: { 20001: { id: '20001', count: 50 } } }));
  expect([player.level.value, player.curExp.value]).toEqual([0, 0]);
  player.updateProps({ items: { 20001: { id: '20001', count: 230 } } });
  // 50 experience is short of the first 100 and leaves both at 0. With 230 the level is 2, which
  // begins at 200, and 30 are left over.
  expect([player.level.value, player.curExp.value]).toEqual([2, 30]);
});

// Pieces may come as a list under either name or as a map inside `res`. If only items are wanted,
// the piece in the same answer is left alone. Items alone still send both messages when they are
// not limited to items, and an empty gem list sends none.
it.each<[reply: RewardFields, onlyItems: boolean, hasItems: boolean, messages: string[]]>([
  [{ items: { a: { id: 'a', count: 1 } }, equipmentList: [piece('e1', 1)] }, true, true, ['EquipCastleBtn']],
  [{ items: { a: { id: 'a', count: 1 } } }, false, true, ['EquipCastleBtn', 'EquipRootBtn']],
  [{ equipments: [piece('e1', 1)] }, false, false, ['EquipRootBtn']],
  [{ res: [{ equipmentList: { e1: piece('e1', 1) } }] }, false, false, ['EquipRootBtn']],
  [{ gemList: [] }, false, false, []],
  [{}, false, false, []],
])('an answer %j, items only %s, has items: %s', (reply, onlyItems, hasItems, messages) => {
  take(newCharacter());
  expect(player.updateProps(reply, onlyItems)).toBe(hasItems);
  expect(heard).toEqual(messages);
  // 'EquipRootBtn' also comes with plain items, so a piece is expected only where the answer had
  // no items.
  expect(player.hEquipments.equipmentList.size).toBe(messages.includes('EquipRootBtn') && !hasItems ? 1 : 0);
});

it('answers before the record change nothing', () => {
  // No character has been taken yet, so the call has to cope with an unfilled record and still
  // report the items.
  expect(player.updateProps({ items: { a: { id: 'a', count: 1 } }, gems: [], frameList: ['2001'] })).toBe(
    true,
  );
});

it('slot levels arrive as totals, hero slots in place', () => {
  take(newCharacter());
  const slot = player.hEquipments.equipments.get(3)!;
  // The level in the answer replaces the old one and is not added to it.
  player.updateProps({
    typeList: { 3: { type: 3, level: 12 } },
    heroList: { 2: { type: 2, level: 4, unlock: true, heroInfo: {} } },
  });
  expect(slot.level.value).toBe(12);
  expect(player.hHeroes.heroes.get(2)?.level.value).toBe(4);
});

it('a new day keeps listeners, pieces, gems, the fight under way and the raid partner', () => {
  take(newCharacter({ items: { 10002: { id: '10002', count: 5 }, old: { id: 'old', count: 1 } } }));
  player.updateProps({ equipmentList: [piece('e1', 2)] });
  player.hPhantom.uid = 'fight';
  player.inTeam = true;
  const partner = player.hEquipmentsOther;
  const changes: number[] = [];
  // Added between the two records: the second one must fill the same count cell, or the listener
  // would hear neither 9 nor 10.
  player.hItems.getItemById(Item.coins)!.count.addListener((_, now) => changes.push(now));
  take(newCharacter({ items: { 10002: { id: '10002', count: 9 } } }));
  player.updateProps({ items: { 10002: { id: '10002', count: 10 } } });
  expect(changes).toEqual([9, 10]);
  // An item that the new record lacks keeps its object and falls to 0.
  expect(player.hItems.getItemById('old')!.count.value).toBe(0);
  expect(player.hEquipments.equipmentList.get('e1')?.count.value).toBe(2);
  expect(player.hPhantom.uid).toBe('fight');
  expect(player.hEquipmentsOther).toBe(partner);
});

const levelRecord = (levelId: number, pipeCount: number, hpRate: number) =>
  ({ levelId, pipeCount, hpRate }) as LevelRecord;

it.each([
  [7, 3, 7],
  [7, 0, 7],
  [0, 3, 5],
])(
  'with level %i passed and %i passed unhurt the highest level is %i',
  (max_level, max_sweep_level, highest) => {
    // A max_level of 7 wins over these results. Without it the highest passed one counts, level 5
    // with 1 health left, since level 6 ended at 0 health and level 8 stopped at 19.
    const pve = {
      4: levelRecord(4, 20, 10),
      5: levelRecord(5, 20, 1),
      6: levelRecord(6, 20, 0),
      8: levelRecord(8, 19, 9),
    };
    take(newCharacter({ pve, global: { ...newCharacter().global, max_level, max_sweep_level } }));
    expect(player.maxCombatLevel).toBe(highest);
  },
);

it('frames that last for days add up, others stay for good', () => {
  vi.spyOn(GameTime, 'Now', 'get').mockReturnValue(1000);
  take(newCharacter());
  const { headerInfo } = player.hGlobal;
  player.updateProps({ frameList: ['2001', '2002', '2003'] });
  player.updateProps({ frameList: ['2001'] });
  const ends = Object.fromEntries(Array.from(headerInfo.frameList, ([id, { endTime }]) => [id, endTime]));
  // Frame 2001 was given twice, so its two times 7 days run from second 1000. The end is -1 for
  // 2002 and also for 2003, which has no table row.
  expect(ends).toEqual({ 2000: 0, 2001: 1000 + 14 * 86_400, 2002: -1, 2003: -1 });
  // A header without frames puts the frame list back to a single entry.
  headerInfo.updateData({ avatarList: { 1000: { id: '1000', endTime: 5 } } });
  expect([headerInfo.avatarList.get('1000')?.endTime, headerInfo.frameList.size]).toEqual([5, 1]);
});

it('the global record reads numbers from texts, and counts ads', () => {
  const global = { ...newCharacter().global, abysmTodayStart: '' as unknown as number };
  take(
    newCharacter({
      global: { ...global, sweepCount: '7' as unknown as number, adList: { 9: { count: 2 } } },
    }),
  );
  const { hGlobal } = player;
  // An empty text gives 1 here, not 0, while '7' is read as a number.
  expect([hGlobal.abysmTodayStart, hGlobal.sweepCount]).toEqual([1, 7]);
  hGlobal.adList.updateADCount(ADID.MiYan, 1);
  hGlobal.adList.updateADCount(ADID.DoubleBonus, 1);
  // The update adds to the 2 ads of the record for the first id, starts the second at 1, and an id
  // never seen reads 0.
  expect([ADID.MiYan, ADID.DoubleBonus, ADID.Coin].map((id) => hGlobal.adList.getAdCount(id))).toEqual([
    3, 1, 0,
  ]);
});
