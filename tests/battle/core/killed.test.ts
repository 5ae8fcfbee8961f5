/*
 * Lets the page die at many moments of a battle and checks that what the device held just then is
 * enough to resume it without loss or repetition. watchDevice plays a fight and collects copies of
 * the storage; resumeFrom puts one of them back and reloads, so that whatever was stored later is
 * gone. The tests then compare totals taken from Combat and from the stored records. Those records
 * are as fresh as the last recordEnemies, which is why field() calls it before it reads.
 */
import { expect, it, vi } from 'vitest';
import { storage, storedKeys } from '#engine/system';
import { Combat } from '#game/battle/Combat';
import { EnemySystem } from '#game/battle/enemies/EnemySystem';
import type { EnemyRecord } from '#game/battle/enemies/enemyRecord';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';
import { CHEST } from '#tests/battle/enemies/arena';
import { type Fight, startFight } from '#tests/battle/fight';
import { raid, startRaid } from '#tests/raid/raidFight';
import { disarm, hasBegun, holdWaves } from '#tools/battle/staging';

// A page that dies, unlike one that is closed, stores nothing more.

const BOSS = 201;

/**
 * The whole storage at one moment, from key to stored text.
 */
type Device = ReadonlyMap<string, string>;

/** Plays until `done`, and returns what the device held on the way, whenever that changed. */
function watchDevice(fight: Fight, done: () => unknown): Device[] {
  // Keyed by all values joined together, so frames in which nothing was stored add no new entry,
  // and a resume is tried once for each distinct state.
  const moments = new Map<string, Device>();
  fight.until(() => {
    const device = new Map(storedKeys().map((key) => [key, storage.getItem(key)!]));
    moments.set([...device.values()].join(), device);
    return done();
  }, 100);
  return [...moments.values()];
}

async function resumeFrom(device: Device, fight: Fight): Promise<void> {
  const logIn = fight.logIn.bind(fight);
  // The copy goes in after the real login has begun, so it replaces whatever the old page and the
  // reload have written. It applies to the next login alone; a later reload works as usual.
  vi.spyOn(fight, 'logIn').mockImplementationOnce(() => {
    logIn();
    storage.clear();
    for (const [key, value] of device) storage.setItem(key, value);
  });
  await fight.reload();
}

/** The cards taken and on offer, beyond one for each level. */
const picks = () =>
  Combat.cardSystem._activatedCard.length + Core.storage.getNumber('CombatPicksOwed') - Combat.model.waveNow;

/** The field as a resume would find it, with those who are still on their way there. */
function field(): EnemyRecord[] {
  Combat.enemySystem.recordEnemies();
  return Core.storage.getJson<EnemyRecord[]>('CombatEnemies', []);
}

/** How many monsters the waves before this one have sent: the dead and the living, less those of this wave. */
function sentBefore(): number {
  // With 12 kills, 5 records without k and 4 sent in this wave, the earlier waves sent 12 + 5 - 4
  // = 13.
  const { model, enemySystem } = Combat;
  return model.combatData.killNum + field().filter(({ k }) => !k).length - enemySystem.tally.sent;
}

it('wherever its page dies, a battle neither loses nor repeats a monster, a kill or a card', {
  timeout: 120_000,
}, async () => {
  // Spied on the prototype, so the calls are counted whichever EnemySystem is in use. The list is
  // live and grows while the fight runs.
  const requests = vi.spyOn(EnemySystem.prototype, 'addEnemyType02').mock.calls;
  const fight = await startFight({ player: 'advanced', auto: true });
  const [before, expected] = [requests.length, picks()];
  const sent = new Map<number, number>();
  const moments = watchDevice(fight, () => {
    const { currWave } = Combat.enemySystem;
    // Notes, when a wave is first seen, how many monsters had been requested by then. After a
    // resume in that wave, sentBefore() has to give the same number.
    if (!sent.has(currWave)) sent.set(currWave, requests.length - before);
    return Combat.model.waveNow > 3;
  });
  fight.autoPlayer = undefined;
  const wrong: unknown[] = [];
  for (const device of moments) {
    await resumeFrom(device, fight);
    const { currWave } = Combat.enemySystem;
    const now = [currWave, sentBefore(), picks()];
    // Arrays are compared as text, for example 2,14,0. Wrong results are collected instead of
    // failing at the first, so that the report shows them all.
    if (String(now) !== String([currWave, sent.get(currWave), expected])) wrong.push(now);
  }
  expect([moments.length > 20, wrong]).toEqual([true, []]);
});

it.each([
  ['wheel', UIID.CombatCardWheel, { id: BOSS }],
  ['chest', UIID.CombatCardBox, { id: CHEST, isBox: true }],
])('wherever its page dies, a battle brings a %s once', async (_, prize, spawn) => {
  const fight = await startFight({ armed: false, waves: false });
  fight.spawn();
  const bearer = fight.spawn(spawn);
  Combat.enemySystem.recordEnemies();
  fight.run(2);
  bearer.model.clearHP();
  let framesLeft = 60;
  // The counter goes down only while the prize is open. Watching thus goes on for 60 more checks
  // after it appears, and the moments include some from before the prize and some with it on
  // screen.
  const moments = watchDevice(fight, () => Core.gui.has(prize) && framesLeft-- === 0);
  const found: number[] = [];
  for (const device of moments) {
    await resumeFrom(device, fight);
    disarm();
    holdWaves();
    fight.run(0.5);
    const bearers = field().filter(({ i, r }) => !r && i.startsWith(`${spawn.id}_`));
    // Either the bearer is still there or its prize is open, which makes 1. A sum of 0 means that
    // the prize was lost, and 2 that it would come twice.
    found.push(Number(Core.gui.has(prize)) + bearers.length);
  }
  expect(found).toEqual(moments.map(() => 1));
  expect(moments.length).toBeGreaterThan(1);
});

it('a raid keeps its opening card picks if its page dies at once', async () => {
  const fight = await startRaid(1017);
  const owed = () => Core.storage.getNumber('CombatPicksOwed');
  const before = owed();
  // Done at the first check, so there is a single copy, taken right after the start.
  const [device] = watchDevice(fight, () => true);
  await resumeFrom(device, fight);
  // A raid does not go on by itself after the login; it has to be connected first.
  raid.onConnect();
  await fight.eventually(hasBegun);
  // Without the check for more than zero, a raid that never owed any picks would pass too.
  expect([before > 0, owed()]).toEqual([true, before]);
});
