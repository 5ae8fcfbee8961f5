/*
 * Checks the rules that decide where a gem may go and when it deserves a badge. `hold` writes a
 * gem list straight into the client's player, without asking the server, and returns the gem on
 * offer. `describe` condenses the verdict into a short string, so that a table of cases can be
 * compared in one go. The rest of the tests ask the badge functions about the same kind of state,
 * before and after the gem has been marked as seen.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { markSeenInBag } from '#game/city/common/seenFlags';
import { betterGemWaits, gemWaits, isSlotFull, judgeInlay } from '#game/equip/gems/inlayTests';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { newGem } from '#server/player/gems';
import { enterCity } from '#tests/battle/fight';

const HAT = 1;
/** Gems of the hat, as id and quality. */
const ice = (quality: number) => `6001_1_${quality}`;
const fire = (quality: number) => `6002_1_${quality}`;
const skillA = (quality: number) => `5009_1_${quality}`;
const skillB = (quality: number) => `5010_1_${quality}`;
const FULL = [fire(3), '6003_1_3', '6004_1_3', '6005_1_3'];

/** Leaves the player with these gems in the hat's sockets and one in the bag, which it returns. */
function hold(inlaid: string[], offered: string) {
  // Worn gems are created with two copies, so one is left for the bag when the offered gem is also
  // worn. The key joins plan, slot and socket: the second gem gets `1_1_2`.
  const records = inlaid.map((uid, i) => ({
    ...newGem(uid, 2),
    planList: { [`1_1_${i + 1}`]: { planId: 1, type: HAT, slotId: i + 1 } },
  }));
  SPlayer.Inst.hGemstones.initGemList({
    gemList: inlaid.includes(offered) ? records : [...records, newGem(offered, 1)],
  });
  // The gem system has to be set up again after the list is replaced, or the lookup below would
  // not see the new gems.
  Morv.gemSystem.init();
  return Morv.gemSystem.getGemstoneByUid(offered)!;
}

function verdict(inlaid: string[], offered: string, target?: number): string {
  return describe(hold(inlaid, offered), target);
}

function describe({ id, uid }: { id: string; uid: string }, target?: number): string {
  const { canMosaic, isReplace, slotIndex, showRedPoint, tips } = judgeInlay(id, uid, HAT, target);
  const hint = (['oneInitialSkill', 'oneGemOfAKind'] as const).find(
    (name) => textByIndex(Caption[name]) === tips,
  );
  // Empty parts drop out, so 'replace 2 badge' means that socket 2 is suggested but the gem can't
  // go in yet. With 'inlay' in front, it can.
  return [canMosaic && 'inlay', isReplace && 'replace', slotIndex, showRedPoint && 'badge', hint]
    .filter(Boolean)
    .join(' ');
}

beforeEach(async () => {
  await enterCity({ level: 30 });
});

it('decides where a gem may go', () => {
  // With ice 3 in socket 2, ice 4 may replace it there, but not the fire in socket 1, which would
  // leave two ices. The skill gems share a limit of one, so even a better skillB is refused beside
  // skillA.
  const cases: [inlaid: string[], offered: string, target: number | undefined, expected: string][] = [
    [[], ice(1), undefined, 'inlay 1'],
    [[fire(3)], ice(1), undefined, 'inlay 2'],
    [[fire(3), ice(3)], ice(3), undefined, 'oneGemOfAKind'],
    [[fire(3), ice(3)], ice(4), undefined, 'replace 2 badge'],
    [[fire(3), ice(3)], ice(4), 2, 'inlay replace 2 badge'],
    [[fire(3), ice(3)], ice(2), 2, 'oneGemOfAKind'],
    [[fire(3), ice(3)], ice(4), 1, 'oneGemOfAKind'],
    [[fire(3)], ice(1), 1, 'inlay replace 1'],
    [[fire(3)], skillA(4), undefined, 'inlay 2'],
    [[fire(3), skillA(5)], skillB(6), undefined, 'oneInitialSkill'],
    [[fire(3), skillA(5)], skillB(6), 1, 'oneInitialSkill'],
    [[fire(3), skillA(5)], skillB(4), 2, 'replace 2'],
    [[fire(3), skillA(5)], skillA(5), undefined, 'oneInitialSkill'],
    [[fire(3), skillA(5)], skillA(6), 1, 'replace 2 badge'],
  ];
  expect(cases.map(([inlaid, offered, target]) => verdict(inlaid, offered, target))).toEqual(
    cases.map((each) => each[3]),
  );
});

it('counts an exclusive gem as the same one, except for the badge in the bag', () => {
  const gem = hold([fire(3)], ice(3));
  // The spy sits on the gem object that `hold` has just built, so it has to come after that call.
  vi.spyOn(Morv.gemSystem.getGemstoneByUid(fire(3))!, 'exclusive', 'get').mockReturnValue(gem.id);
  expect(describe(gem)).toBe('oneGemOfAKind');
  expect(gemWaits(gem.id, gem.uid, HAT)).toBe(true);
});

it('marks the gems that would make the player stronger', () => {
  // Each case offers a different gem, so a seen mark from one can't affect another. A gem for a
  // free socket stays marked after a look, while a better copy of a worn one doesn't if sockets
  // are free.
  const cases: [inlaid: string[], offered: string, unseen: boolean, seen: boolean][] = [
    [[fire(3)], ice(1), true, true],
    [[ice(3)], ice(2), false, false],
    [[ice(3)], ice(4), true, false],
    [FULL, ice(3), false, false],
    [FULL, ice(5), true, true],
    [FULL, fire(4), true, true],
    [[skillA(5)], skillA(6), true, true],
    [[skillA(5)], skillB(8), false, false],
    [[skillA(5)], ice(8), false, false],
  ];
  const found = cases.map(([inlaid, offered]) => {
    const { id, uid } = hold(inlaid, offered);
    const unseen = gemWaits(id, uid, HAT);
    markSeenInBag(uid);
    return [inlaid, offered, unseen, gemWaits(id, uid, HAT)];
  });
  expect(found).toEqual(cases);
});

it('lights the gem tab for an unseen better copy of an inlaid gem', () => {
  // Ice 7 is strong, but no ice is worn, so it isn't a better copy of anything.
  hold([fire(3)], ice(7));
  expect(betterGemWaits()).toBe(false);
  hold([ice(3)], ice(7));
  expect(betterGemWaits()).toBe(true);
  markSeenInBag(ice(7));
  expect(betterGemWaits()).toBe(false);
});

it('four gems fill a slot until a title opens the fifth socket', () => {
  hold(FULL, ice(1));
  expect(isSlotFull(HAT)).toBe(true);
  SPlayer.Inst.hGlobal.PlayerTitle = 11;
  expect(isSlotFull(HAT)).toBe(false);
});
