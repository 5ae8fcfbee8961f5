/*
 * Plays a long session against the game's server through Replay and keeps the client's record in
 * step by the same calls the screens make. A step mostly asks the server first and then applies
 * the answer to SPlayer. The steps run in the order they are written and build on each other:
 * items found early pay for later upgrades, and gems inlaid in one step are replaced or taken out
 * in the next. Moving a step can therefore break those after it. The helpers at the top pick
 * pieces and gems by their present state, so no step depends on fixed uids.
 */
import { beforeEach, expect, it } from 'vitest';
import { seed } from '#engine/random';
import { HttpCombatPickBoxReward } from '#main/net/older/HttpCombatPickBoxReward';
import { CombatAbysmData } from '#main/net/requests/CombatAbysmData';
import { CombatData } from '#main/net/requests/CombatData';
import { HttpCombatAbysmOver } from '#main/net/requests/HttpCombatAbysmOver';
import { HttpCombatAbysmStart } from '#main/net/requests/HttpCombatAbysmStart';
import { HttpCombatSweep } from '#main/net/requests/HttpCombatSweep';
import {
  HttpAllEquipUpgrade,
  HttpChangePlan,
  HttpEquipDisassemble,
  HttpEquipMosaic,
  HttpEquipRemove,
  HttpEquipUpdateQuality,
  HttpEquipUpgrade,
  HttpEquipWashing,
  HttpEquipWashingLock,
  HttpEquipWashingReturn,
  HttpEquipWear,
  HttpLockEquip,
} from '#main/net/requests/HttpEquipPart';
import {
  HttpGemstoneLock,
  HttpGemstoneRemove,
  HttpGemstoneReplace,
  HttpGemstoneSynthesis,
  HttpGemstoneWashing,
  HttpGemstoneWashingReturn,
  HttpGemstoneWear,
} from '#main/net/requests/HttpGemstonePart';
import { HttpLookAD } from '#main/net/requests/HttpLookAD';
import { HttpOpenMail } from '#main/net/requests/HttpOpenMail';
import { HttpSkillUpgrade } from '#main/net/requests/HttpSkillPart';
import { HttpSkinActive } from '#main/net/requests/HttpSkinPart';
import { HttpUpgradeWall } from '#main/net/requests/HttpWallPart';
import {
  HttpCombatPhantomGetInfo,
  HttpCombatPhantomOver,
  HttpCombatPhantomRecord,
  HttpCombatPhantomStart,
} from '#main/net/requests/phantomRequests';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { ADID } from '#main/player/progress/ADID';
import type { Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { expectError } from '#tests/log';
import { Replay, type Steps } from '#tests/player/Replay';

type AbyssRun = Pick<SPlayer['hGlobal'], 'abysmTodayStart' | 'abysmHistoryMax'>;

const GEMS = ['6001', '6002', '6003', '6004', '6005'];

const record = () => SPlayer.Inst;
/**
 * Finds a piece that may be given away or put on: in stock, not worn and not locked. It is
 * undefined if there is none, despite the assertion, so a caller needs a stock or a fallback.
 */
const spare = (slot?: number) =>
  [...Morv.hEquipSystem.getAllEquips()!.values()].find(
    ({ count, equipPos, isUse, isLock }) => count > 0 && !isUse && !isLock && (!slot || equipPos === slot),
  )!;
const worn = (slot: number, plan = 1) => Morv.hEquipSystem.getWearEquipByType(plan, slot)!;
const inBag = (slot: number) =>
  Morv.gemSystem.gemstoneList.filter(({ count, equipPos }) => count > 0 && equipPos === slot);
/** A slot holds one gem of a kind. */
const unlikeInlaid = (slot: number) => {
  // Compares ids and not uids, because another gem with the same id is ruled out too.
  const inlaid = record().hGemstones.getInlayGems(1);
  return inBag(slot).filter((gem) => !inlaid.some(({ id }) => id === gem.id));
};
/**
 * The sockets of a slot in plan 1, by number. An empty socket still has an entry, whose gem has no
 * uid.
 */
const sockets = (slot: number) => record().hGemstones.gemPlan.get(1)!.get(slot)!;

/** Rerolls a piece's stat lines and keeps the result. */
async function wash(game: Replay, uid: string): Promise<void> {
  await game.ask(HttpEquipWashing, uid);
  // The first request rolls and this one accepts the roll, so it is this answer that goes into the
  // record.
  const { equipmentInfo } = await game.ask(HttpEquipWashingReturn, uid);
  record().hEquipments.updateEquipment(equipmentInfo!);
}

/** Puts a gem from the bag into the first free socket of its slot. */
async function inlay(game: Replay, uid: string, slot: number): Promise<void> {
  const { gemInfo } = await game.ask(HttpGemstoneWear, 1, uid);
  // The request names no socket, so the client fills the first one without a uid. With no free
  // socket the destructuring throws.
  const [free] = [...sockets(slot)].find(([, gem]) => !gem.uid)!;
  record().hGemstones.wearGem(gemInfo!, free);
}

/**
 * Player actions, performed the way the screens do. Add steps freely: each must leave client and server in
 * sync.
 */
const steps: Steps = {
  'start with a piece in every slot of plan 1 only': async () => {
    // Counts the filled slots of the three plans; empty slots have falsy entries.
    const plans = [...record().hEquipments.equipmentPlan!.values()];
    expect(plans.map((slots) => [...slots.values()].filter(Boolean).length)).toEqual([6, 0, 0]);
  },
  'ask for what a newcomer lacks': async (game) => {
    const { uid } = worn(1);
    // Functions rather than promises, so that the requests go out one after another in the loop
    // below.
    const asked = [
      () => game.ask(HttpEquipUpdateQuality, uid),
      () => game.ask(HttpEquipMosaic, { '1_1': [{ id: uid, count: 5 }] }),
      () => game.ask(HttpEquipDisassemble, [uid]),
      () => game.ask(HttpEquipWear, 1, 'no such piece'),
      () => game.ask(HttpGemstoneWear, 1, 'no such gem'),
      () => game.ask(HttpSkillUpgrade, 101),
      () => game.ask(HttpSkinActive, 'sk1001'),
      () => game.ask(HttpUpgradeWall),
      () => game.ask(HttpCombatSweep, '', 1),
      () => game.ask(HttpCombatPickBoxReward, 1, 1),
    ];
    // A copy is needed, since a change made in place would otherwise show on both sides of the
    // comparison.
    const before = structuredClone(game.held);
    // The source text of the function is the message, which tells which request was wrongly
    // granted.
    for (const ask of asked) await expect(ask(), String(ask)).rejects.toThrow();
    expect(game.held).toEqual(before);
  },
  'read the mails': async (game) => {
    const { hMails, hItems } = record();
    const ids = hMails.mailList.filter((mail) => mail.hasAttachment()).map(({ id }) => id);
    await game.ask(HttpOpenMail, ids);
    expect(hItems.cacheRewards.map(({ id }) => id)).toEqual(['10001', '10002', '666666']);
  },
  'win rewards': async (game) => {
    await game.post('global_add_items', { itemId: '20002', count: 100 });
    await game.win(1, 0);
    await game.win(1, 60);
    // Level 1 is won here once more, after the two fights above. Later steps open its chests and
    // sweep it.
    for (let level = 1; level <= 8; level++) await game.win(level);
  },
  'open the chests of a level': async (game) => {
    for (const box of [1, 2, 3]) {
      await game.ask(HttpCombatPickBoxReward, 1, box);
      // The request leaves the box unmarked in the record, so the client marks it once the server
      // has agreed.
      record().hPve.updateLevelDataById(1, box);
    }
    expect(record().hPve.getLevelDataById(1)!.hasPickAwardAll()).toBe(true);
  },
  'refresh cards for an ad': (game) => game.ask(HttpLookAD, ADID.RefreshSkill, true),
  sweep: (game) => game.ask(HttpCombatSweep, '', 1),
  'find plenty': async (game) => {
    const items = Object.keys(record().playerInfo.items).concat('40001', '40002', '60001', 'EqptShard');
    // The Set keeps an item that the record already has from being given twice.
    for (const itemId of new Set(items)) await game.post('global_add_items', { itemId, count: 90_000 });
    for (const gemId of GEMS) {
      for (let copy = 0; copy < 7; copy++) await game.post('gem_create', { gemId, type: 1, quality: 1 });
    }
    for (const { id, equipPos, equipQuality } of ExcelEquipment.Inst.getAllEquipmentData().values()) {
      // Seven copies of each piece for slot 2 up to quality 4 are the stock for the wearing,
      // raising and merging steps.
      if (equipPos !== 2 || equipQuality > 4) continue;
      for (let copy = 0; copy < 7; copy++) await game.post('equipment_create', { equipmentId: id });
    }
  },
  'wear another piece': async (game) => {
    const { uid } = spare(2);
    await game.ask(HttpEquipWear, 1, uid);
    // Only after the server has agreed does the client change its own plan.
    record().hEquipments.wearEquipment(uid, 2);
    expect(worn(2).uid).toBe(uid);
  },
  'lock and unlock': async (game) => {
    // Both calls switch the lock over. The piece in slot 1 comes twice and ends as it began, while
    // the one in slot 2 stays switched.
    for (const { uid } of [worn(1), worn(2), worn(1)]) {
      await game.ask(HttpLockEquip, uid);
      record().hEquipments.lockEquipment(uid);
    }
  },
  'upgrade slots': async (game) => {
    const before = LogicFormula.calculateTotalAttack();
    await game.ask(HttpEquipUpgrade, 1);
    // The answer for all slots goes into the record by hand, so the attack below is worked out
    // from the new levels.
    record().hEquipments.updateData(await game.ask(HttpAllEquipUpgrade, ''));
    expect(LogicFormula.calculateTotalAttack()).toBeGreaterThan(before);
  },
  'raise a piece of several equal ones': async (game) => {
    // The quality is taken before the request, because worn(2) gives the raised piece afterwards.
    const { uid, quality } = worn(2);
    const { equipmentInfo } = await game.ask(HttpEquipUpdateQuality, uid);
    record().hEquipments.updateEquipment(equipmentInfo!);
    expect(worn(2).quality).toBe(quality + 1);
  },
  'wash a piece': async (game) => {
    while (worn(2).quality < 4) {
      // The uid is read anew on each turn, so the loop holds even if a raised piece gets another
      // uid.
      const { equipmentInfo } = await game.ask(HttpEquipUpdateQuality, worn(2).uid);
      record().hEquipments.updateEquipment(equipmentInfo!);
    }
    await wash(game, worn(2).uid);
  },
  'keep the special attribute in a washing': async (game) => {
    const { uid } = worn(2);
    const special = () => record().hEquipments.equipmentList.get(uid)!.specialAttribute!;
    // A special attribute comes by chance, so this rerolls until the piece has one.
    while (!special()) await wash(game, uid);
    await game.ask(HttpEquipWashingLock, uid);
    // The answer is not used here, so the lock is set in the record by hand. updateEquipment2 then
    // passes it on to the equipment system, where it shows as cleanLock.
    special().isLock = 1;
    record().hEquipments.updateEquipment2(uid);
    const kept = special();
    await wash(game, uid);
    expect([special(), worn(2).cleanLock]).toEqual([kept, 1]);
  },
  'merge equipment': async (game) => {
    const plan = LogicFormula.mergerEquipmentData();
    // An empty plan would let the step pass without merging anything.
    expect(Object.keys(plan)).not.toEqual([]);
    const { syntheticEquipmentList } = await game.ask(HttpEquipMosaic, plan);
    // The record needs the plan to take away the pieces used up and the answer to add the new
    // ones. The equipment system is rebuilt from the record after that, not before.
    record().hEquipments.mergerResult(plan, syntheticEquipmentList);
    Morv.hEquipSystem.initAllEquipData();
  },
  'take a piece apart': async (game) => {
    const { uid } = spare();
    await game.ask(HttpEquipDisassemble, [uid]);
    record().hEquipments.mergerResult2([uid]);
  },
  'merge gems': async (game) => {
    const plan = LogicFormula.mergerGemData();
    expect(Object.keys(plan)).not.toEqual([]);
    const { syntheticGemList } = await game.ask(HttpGemstoneSynthesis, plan);
    record().hGemstones.mergerResult(plan, syntheticGemList);
    // As with equipment, the system reads its list anew once the record is right.
    Morv.gemSystem.init();
  },
  'inlay gems': async (game) => {
    // One fresh gem of each id gives the slot different kinds to choose from.
    for (const gemId of GEMS) await game.post('gem_create', { gemId, type: 1, quality: 2 });
    for (const { uid } of inBag(1).slice(0, 2)) await inlay(game, uid, 1);
    expect(record().hGemstones.getInlayGems(1)).toHaveLength(2);
  },
  'replace a gem': async (game) => {
    // A kind that already sits in the slot cannot go in again, so the new gem must differ from all
    // inlaid ones. The numbers below are plan 1, slot 1 and socket 2.
    const [{ uid }] = unlikeInlaid(1);
    await game.ask(HttpGemstoneReplace, uid, 1, 1, 2);
    record().hGemstones.replaceGem(uid, 1, 2);
    expect(sockets(1).get(2)!.uid).toBe(uid);
  },
  'take a gem out and lock it': async (game) => {
    // The uid has to be read first, since the socket no longer has it after the removal.
    const uid = sockets(1).get(2)!.uid!;
    const { gemInfo } = await game.ask(HttpGemstoneRemove, 1, 1, 2);
    record().hGemstones.removeGem(gemInfo!, 2);
    expect(Morv.gemSystem.getGemstoneByUid(uid)!.isInlay()).toBe(false);
    await game.ask(HttpGemstoneLock, uid, 1, 1, 2);
    record().hGemstones.lockGemstone(uid);
  },
  'wash the only gem of its kind in its socket': async (game) => {
    const inlaid = record()
      .hGemstones.getInlayGems(1)
      .map(({ id }) => id);
    // The gem must be the last copy, unlocked and of a kind not inlaid yet. This also passes over
    // the gem locked in the step before.
    const only = inBag(1).find(
      ({ id, realCount, isLock }) => realCount === 1 && !isLock && !inlaid.includes(id),
    )!;
    await inlay(game, only.uid, 1);
    const { gemInfo } = await game.ask(HttpGemstoneWashing, only.uid, '', '', '');
    await game.ask(HttpGemstoneWashingReturn, only.uid, '', '', '');
    // Unlike the washing of equipment, this applies the answer to the first request; the second
    // one only settles it on the server.
    record().hGemstones.washingGemstone(only.uid, gemInfo!);
  },
  'open another plan, which was empty, and turn to it': async (game) => {
    // Goes on from the eight levels won earlier. Plan 2 opens with the pieces of plan 1, which the
    // uid check on slot 3 shows.
    for (let level = 9; level <= 17; level++) await game.win(level);
    record().hEquipments.newPlan(2);
    expect(worn(3, 2).uid).toBe(worn(3).uid);
    await game.ask(HttpChangePlan, 2);
    record().hEquipments.planId = 2;
    // All pieces for slot 3 may be in use, and then the one worn in plan 1 serves for plan 2 as
    // well.
    const { uid } = spare(3) ?? worn(3);
    await game.ask(HttpEquipWear, 2, uid);
    record().hEquipments.wearEquipment(uid, 3);
  },
  'take a piece off and wear it again': async (game) => {
    // The uid is kept because the slot is empty in between. The piece ends where it was, so the
    // record needs no change by hand.
    const { uid } = worn(1);
    await game.ask(HttpEquipRemove, 1, 1);
    await game.ask(HttpEquipWear, 1, uid);
  },
  'go into the abyss': async (game) => {
    await game.ask(HttpCombatAbysmStart);
    const run = Object.assign(new CombatAbysmData(), {
      abysmNum: 3,
      killNum: 40,
      sData: new CombatData().sData,
    });
    const { abysmTodayStart, abysmHistoryMax } = (await game.ask(HttpCombatAbysmOver, run)) as Reply &
      AbyssRun;
    // Only these two fields of the answer are copied into the global record by hand.
    Object.assign(record().hGlobal, { abysmTodayStart, abysmHistoryMax });
  },
  'fight the phantom': async (game) => {
    await game.ask(HttpCombatPhantomGetInfo);
    await game.ask(HttpCombatPhantomStart);
    const { hPhantom } = record();
    // Read after the start, so that they belong to the fight that is reported.
    const { monsterId, uid } = hPhantom;
    const far = { monsterId, uid, phatomData: { maxLevel: 3, maxHarm: 50, maxHp: 90 } };
    await game.ask(HttpCombatPhantomRecord, far);
    expect(hPhantom.maxLevel).toBe(3);
    await game.ask(HttpCombatPhantomOver, { ...far, phatomData: { maxLevel: 2, maxHarm: 9, maxHp: 9 } });
    // The end reports less than the record in between, and the best values of 3, 50 and 90 must
    // stand.
    expect(hPhantom.monster).toMatchObject(far.phatomData);
  },
  'see a new day': async (game) => {
    const heard: number[] = [];
    const { level, hItems } = record();
    const coins = hItems.getItemById(Item.coins, true).count;
    // `steps` serves merely as the target that the listeners are registered with.
    for (const cell of [coins, level]) cell.addListener((_, now) => heard.push(now), steps);
    await game.newDay();
    // Whatever the new day itself told is dropped. Each cell must then tell its next change
    // exactly once: listeners have survived, and none has been doubled.
    heard.length = 0;
    await game.post('global_add_items', { itemId: '10002', count: 5 });
    await game.post('global_add_items', { itemId: '20001', count: 1 });
    expect(heard).toEqual([coins.value, level.value]);
  },
  'ask for what is refused': async (game) => {
    const before = structuredClone(game.held);
    // Wearing a piece in plan 3 is refused, as that plan has not been opened.
    await expect(game.ask(HttpEquipWear, 3, worn(1).uid)).rejects.toThrow();
    await expect(game.ask(HttpEquipDisassemble, ['no such piece'])).rejects.toThrow();
    expect(game.held).toEqual(before);
  },
};

beforeEach(() => {
  // Makes the engine's random numbers the same on every run, so a failure that hangs on them can
  // be repeated.
  seed(7);
});

it('a play-through ends with the record that a fresh login would give', async () => {
  // Has to stand before the play: the steps that ask for refused things make the server log these
  // failures.
  expectError(/^(equipment_wear|gem_wear|equipment_disassemble) failed with 400/);
  const game = await Replay.logIn('ann');
  await game.play(steps);
});
