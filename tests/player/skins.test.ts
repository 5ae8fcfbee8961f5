/*
 * Checks how HSkin places skin skills in the slots of a plan, tells which skin is worn, and times
 * the skills in battle. Nothing reaches a server: the spy on C2S.c2h collects requests in `posts`,
 * and `answer` runs the response handler of the oldest one. Each test starts with an empty
 * storage, a fake clock and a new HSkin that is also the one in SPlayer.Inst.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import type { HttpBase } from '#main/net/http/HttpBase';
import { HSkin } from '#main/player/hero/HSkin';
import type { SkinPart } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { startClient } from '#tests/net/client';
import { load } from '#tests/tables/load';

// The star of a skin picks the values: one star takes value1 and the first cd, two stars take
// value2 and the second cd.
load({
  PlayerSkin: [
    { _id: 'sk1', image: '', skill: '' },
    { _id: 'sk2', image: 'b', skill: '1001' },
    { _id: 'sk3', image: 'c', skill: '1003' },
    { _id: 'sk4', image: 'd', skill: '1002' },
  ],
  SkinSkill: [
    { _id: '1001', value1: '[30,8]', value2: '[36,9]', cd: '[60,50]' },
    { _id: '1002', value1: '[1,2]' },
    { _id: '1003', value1: '[200,5]', value2: '[240,6]', cd: '[20,10]' },
  ],
});

/**
 * Skills left out become 0, a free slot. So slots('1003', 0, '1001') leaves slot 2 free, and
 * slots() leaves all three.
 */
const slots = (...skills: (string | 0)[]) =>
  Object.fromEntries([1, 2, 3].map((slot, i) => [slot, { skillId: skills[i] ?? 0, isLock: 0 as const }]));
const skin = (skinId: string, star: number, isUsed = false) => ({
  skinId,
  isUsed,
  isEnable: true,
  star,
  planList: {},
});
/**
 * Plan 2 holds 1002 although its skin sk4 isn't in the list. Plan 1 has one free slot and plan 3
 * is empty.
 */
const part = (): SkinPart => ({
  useSkillPlan: 1,
  useSkill: { 1: slots('1003', 0, '1001'), 2: slots('1001', '1002', '1003'), 3: slots() },
  skinList: { sk1: skin('sk1', 0), sk2: skin('sk2', 2, true), sk3: skin('sk3', 0) },
});

let own: HSkin;
let posts: HttpBase[];
/**
 * Takes the request off the list, so `posts` afterwards holds just the unanswered ones. A reply
 * can override r.
 */
const answer = (reply: object) =>
  posts.shift()!.onResponse(null, { data: JSON.stringify({ r: 0, ...reply }) } as never);
const posted = () => posts.map((request) => [request.cmd, request.fillBodies()]);

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
  startClient();
  Core.storage.clear();
  posts = [];
  vi.spyOn(C2S, 'c2h').mockImplementation((request) => void posts.push(request as never));
  own = new HSkin(part());
  // The raid's plan 2 is set from the start but has no effect as long as inTeam is false.
  Object.assign(SPlayer.Inst, { hSkin: own, inTeam: false, hGlobal: { TeamRaid: { 3: { planId: 2 } } } });
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('placed skin skills', () => {
  const placed = (holder = own) => holder.skillUse.map(({ skillId }) => skillId);

  it('come in the order of their ids, with the skins that bring them', () => {
    // The slots hold 1003 before 1001, so this order comes from sorting and not from the slots.
    expect(own.skillUse).toEqual([
      { skillId: '1001', skinId: 'sk2' },
      { skillId: '1003', skinId: 'sk3' },
    ]);
  });

  it('go into the first free slot once the server agreed', () => {
    const done = vi.fn();
    const changed = vi.spyOn(Core.message, 'dispatchEvent');
    expect(own.useSkinSkill('1002', done)).toBe(true);
    expect(posted()).toEqual([['skin_useSkill', { planId: '1', slotId: '2', skillId: '1002' }]]);
    // The request alone changes nothing; the slots are replaced when the answer brings them.
    expect(placed()).toEqual(['1001', '1003']);
    answer({ useSkill: { 1: slots('1003', '1002', '1001') } });
    expect(placed()).toEqual(['1001', '1002', '1003']);
    expect(done).toHaveBeenCalledOnce();
    expect(changed).toHaveBeenCalledWith('UpdateSkinSkill');
    // Plan 1 is full by now, and the refused call sends no request.
    expect(own.useSkinSkill('1004')).toBe(false);
    expect(posts).toEqual([]);
  });

  it('are taken out by skill or by slot; what is not there asks nothing of the server', () => {
    expect(own.removeSkillSkill('1002')).toBe(false);
    expect(own.removeSkillSkillBySlotId(2)).toBe(false);
    // Ids may come as numbers or strings, but the request carries strings. Skill 1001 is looked up
    // in plan 1 and found in slot 3.
    own.removeSkillSkill(1001);
    own.removeSkillSkillBySlotId('1');
    expect(posted()).toEqual([
      ['skin_removalSkill', { planId: '1', slotId: '3' }],
      ['skin_removalSkill', { planId: '1', slotId: '1' }],
    ]);
  });

  it('follow the plan, which a team raid replaces for the player alone', () => {
    own.changePlan(3);
    expect([own.planId, posted()]).toEqual([1, [['skin_selUseSkillPlan', { planId: '3' }]]]);
    // The answer names no plan, so the 3 has to come from the request itself.
    answer({});
    expect([own.planId, placed()]).toEqual([3, []]);
    SPlayer.Inst.inTeam = true;
    expect([own.planId, placed()]).toEqual([2, ['1001', '1002', '1003']]);
    // An HSkin that isn't the one in SPlayer.Inst keeps its own plan, even while the player is in
    // a team.
    expect(new HSkin(part()).planId).toBe(1);
  });

  it('are missed when a skin with a star has its skill in no slot', () => {
    // Only sk2 has a star, and its skill 1001 is missing in plan 3 alone. With no star, sk3 isn't
    // missed there. Once sk4 has a star, its 1002 is missed in plans 1 and 3.
    expect([1, 2, 3].map((plan) => own.getItemRed(plan))).toEqual([false, false, true]);
    own.updateSkinList({ skinInfo: skin('sk4', 1) });
    expect([1, 2, 3].map((plan) => own.getItemRed(plan))).toEqual([true, false, true]);
  });
});

it('the worn skin is the one that the latest list marks', () => {
  // An update without a list keeps the skins, whereas a list replaces them all, so sk2 is gone
  // after the second one.
  own.updateSkinListData({});
  expect(own.getEquipFashionID()).toBe('sk2');
  own.updateSkinListData({ skinList: { sk3: skin('sk3', 1, true) } });
  expect([own.getEquipFashionID(), own.getSkinData('sk2')]).toEqual(['sk3', undefined]);
});

describe('skin skills in battle', () => {
  beforeEach(() => own.initSkill());

  it('take their numbers from the star of their skin, at least one', () => {
    // At two stars, sk2 gives 1001 its second values. sk3 has none and counts as one star, so 1003
    // gets cd 20 and [200, 5].
    expect(own.skillData).toMatchObject({
      1001: { cd: 50, value: [36, 9] },
      1003: { cd: 20, value: [200, 5] },
    });
  });

  it('work, cool down and stand still during pauses', () => {
    // Skill 1003 works for 5 seconds and cools down for 20, both counted from its use. The updates
    // add up to 4.9, 5.1, 19.9 and 20.1 seconds, just before and after each limit. The pauses of
    // 30 and 100 must add nothing, or the skill would end too early.
    own.pause(30);
    expect(own.useSkill('1003')).toBeDefined();
    expect(own.useSkill('1003')).toBeUndefined();
    own.update(4.9);
    own.pause(100);
    expect(own.inSkill('1003')).toBeDefined();
    own.update(0.2);
    expect(own.inSkill('1003')).toBeUndefined();
    own.update(14.8);
    expect(own.useSkill('1003')).toBeUndefined();
    own.update(0.2);
    expect(own.useSkill('1003')).toBeDefined();
    // 1002 isn't placed in plan 1, so it can't be used at all.
    expect(own.useSkill('1002')).toBeUndefined();
  });

  it('go on after an interruption where they were', () => {
    // The skill is used at 1,005,000 and cools down for 50 seconds. Saving at 1,054,000 leaves one
    // second, which the new holder still has to wait.
    own.update(5);
    own.useSkill('1001');
    own.update(49);
    own.save();
    // The clock jumps far ahead to show that the time away doesn't count: the new holder goes on
    // from the saved time.
    vi.setSystemTime(9_000_000);
    const later = new HSkin(part());
    later.initSkill();
    expect(later.nowTime).toBe(1_054_000);
    expect(later.useSkill('1001')).toBeUndefined();
    later.update(1.1);
    expect(later.useSkill('1001')).toBeDefined();
  });
});
