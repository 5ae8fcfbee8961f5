/*
 * Calls the hub's stores directly, without any protocol, and pins down the answers that the rest
 * of the game gets from them. The blocks passed in are arrays read by position, as they come from
 * the server. Many cases concern stores that have received nothing yet, or too little, and still
 * have to give a default instead of failing. fillHub sets up new stores before each test, so a
 * test may change them freely; listeners and mocks are removed afterwards.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { serverSeconds } from '#main/core/older/common/templateClock';
import { fillHub } from '#main/legacy/template/hub/fillHub';
import init2 from '#main/legacy/template/hub/init2';
import type { Block } from '#main/legacy/template/stores/blocks';
import { HeroInfo } from '#main/legacy/template/stores/player/HeroInfo';
import { stubFeatures } from '#tests/stubFeatures';

/**
 * Thirty days in seconds: 30 * 86,400.
 */
const MONTH = 2_592_000;
const hub = init2.getInstance();

beforeEach(fillHub);
afterEach(() => {
  EventDispatcher.offAll(true);
  vi.restoreAllMocks();
});

describe('the player store', () => {
  it('starts with the values that callers rely on', () => {
    const { Base } = hub;
    // Asked of a store that has just been created, before any data has come in. The values are
    // part of the contract: a guild name of '0', for example, is a text and not an empty one.
    const answers = [
      Base.getDailySignInPos(),
      Base.getGuildName(),
      Base.getAvatarIcon(),
      Base.getServiceqq(),
      Base.getPayType(),
      Base.getLevelMax(),
      Base.getSkillDataVec()[101],
    ];
    expect(answers).toEqual([1, '0', '-1', undefined, 1, 99, undefined]);
    // The getter would also give undefined for a field that is present but unset. This makes sure
    // that the field doesn't exist at all.
    expect('m_iServiceqq' in Base.m_base).toBe(false);
    Base.setPassKillResetNum(3);
    expect(Base.m_base).toMatchObject({ m_iPassKillResetNum: 0, m_iPassKillResetNums: 3 });
  });

  it('extends cards, and opens expired ones now', () => {
    const { Base } = hub;
    // The clock stands still, so the opening time can be compared with serverSeconds() exactly.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now());
    // The card has run out, so this sets its time to now and adds no month. The second call finds
    // it open and adds MONTH to the time it has.
    Base.addMonthCardOpenTime();
    const opened = Base.getMonthCardOpenTime();
    expect(opened).toBe(serverSeconds());
    Base.addMonthCardOpenTime();
    expect(Base.getMonthCardOpenTime()).toBe(opened + MONTH);
    Base.addSilverMonthCardOpenTime();
    Base.addGoldMonthCardOpenTime();
    // With the silver and the gold card added, only the gold one has a time left, the opened +
    // MONTH that the month card had reached. The other two are back at 0.
    expect([
      Base.getMonthCardOpenTime(),
      Base.getSilverMonthCardOpenTime(),
      Base.getGoldMonthCardOpenTime(),
    ]).toEqual([0, 0, opened + MONTH]);
  });

  it('counts bits from the end of a text', () => {
    const { Base } = hub;
    Base.setTalentScoreBoxReward('10');
    // Index 0 is the last character of '10', a 0, and index 1 the one before it, a 1. Index 2 lies
    // beyond the text and counts as 0.
    expect([0, 1, 2].map((i) => Base.getTalentScoreBoxStatusByIndex(i))).toEqual([0, 1, 0]);
    expect(Base.getActivityRevelryStatusByIndex(7, 0)).toBe(0);
    // The last bit is set in the complete bitmap but not in the active one, which is what calls
    // for the red mark. Once both have it, the mark goes.
    const activity = { m_iActiveID: 1, m_strCompleteBitmap: '01', m_strActiveBitmap: '00' };
    expect(Base.calHasRed(activity)).toBe(true);
    expect(Base.calHasRed({ ...activity, m_strActiveBitmap: '01' })).toBe(false);
    Base.setFightPowerRankStageBitmap(5);
    // The number is written in decimal and padded with zeros to 64 characters; it isn't turned
    // into bits, or 5 would end in 101.
    expect(Base.getFightPowerRankStageBitmap()).toBe(`${'0'.repeat(63)}5`);
    Base.setm_str7DayAwardBitmap('0011');
    // This bitmap is returned in reverse order, so callers may count its characters from the
    // front.
    expect(Base.getm_str7DayAwardBitmap()).toBe('1100');
  });

  it('replaces entries of the same kind and id only', () => {
    const { Base } = hub;
    Base.setActivityTasksData([
      [1, 0, 5, 10, 0],
      [2, 0, 5, 20, 0],
    ]);
    // Kind 2 with id 5 exists, so its progress of 20 becomes 21 in place. Kind 3 is new and goes
    // to the end, although it has the same id.
    Base.setActivityTasksDataSingle([2, 0, 5, 21, 1]);
    Base.setActivityTasksDataSingle([3, 0, 5, 30, 0]);
    const progress = Base.m_base.m_aActivityTasksData.map(({ m_iProgress }) => m_iProgress);
    expect(progress).toEqual([10, 21, 30]);
    // Kind 4 was never stored; the matching id 5 alone isn't enough.
    expect(Base.getActivityTasksDataByID(4, 5)).toBeNull();
    // The third entry has the first number of the first one, 7, so it takes over that place in the
    // list instead of being added at the end.
    for (const entry of [
      [7, 1],
      [8, 1],
      [7, 2],
    ])
      Base.setFashionInfoSingle(entry);
    expect(Base.getFashionInfo()).toEqual([
      [7, 2],
      [8, 1],
    ]);
  });

  it('finds only the borders that it stores itself', () => {
    const { Base } = hub;
    Base.syncAvatarInfo([[], [4]]);
    Base.addAvatarBorder(9);
    // Border 4 came with the synchronised lists and is answered with 0; border 9 was added singly
    // and is found.
    expect([4, 9].map((id) => Base.getAvatarBorderExist(id))).toEqual([0, 1]);
    expect(Base.getAvatarBorderIDList()).toHaveLength(3);
  });

  it('marks rewards and eggs before their lists have arrived', () => {
    const { Base } = hub;
    // No list of payments has arrived in this new store, so the setter has to cope with a missing
    // one before it can mark entry 3.
    Base.setSerialPayGetReward(3);
    expect(Base.getSerialPayStatus()?.[3]).toBe(2);
    Base.SetAEggInfo(2, 1, 10001, 5);
    expect(Base.getEggInfo()[2]).toEqual({ m_iType: 1, m_iID: 10001, m_iNum: 5 });
  });

  it('asks for the activities, and calls back once they are there', () => {
    // Answers at once with an empty body, if the sender wants an answer. So done has already been
    // called when refreshAllActivity returns.
    const send = vi.fn((_command: number, _body: unknown, answer?: (body: unknown) => void) => answer?.([]));
    const restore = stubFeatures({ commandSocket: { send } });
    const done = vi.fn();
    hub.Base.refreshAllActivity(done);
    // Put back before the check, so that a failure there can't leave the stub in place for other
    // tests.
    restore();
    expect(done).toHaveBeenCalledOnce();
  });
});

describe('the other stores of the player', () => {
  it('takes bits of activities as binary numbers', () => {
    const { Activity, ActivityRankData } = hub;
    ActivityRankData.initActivityRankRewardData([]);
    ActivityRankData.setActivityRewardData(3);
    ActivityRankData.setActivityRewardData(0);
    // Bits 3 and 0 are set, 8 + 1 = 9, which is '1001' as a binary text with the highest bit
    // first.
    expect(ActivityRankData.handbookRankScoreBitmap).toBe('1001');
    Activity.setDepositInfo([0, 0, [0, '0', 6]]);
    // 6 is 110 in binary. Index i looks at bit i - 1: index 1 finds the 0 at the end, indexes 2
    // and 3 find the two ones, and index 0 has no bit and is false.
    expect([0, 1, 2, 3].map((i) => Activity.checkRecharged(i))).toEqual([false, false, true, true]);
    Activity.SetPassData(1, '11', true);
    Activity.SetPassData(3, '11', true);
    expect(Activity.ChapterPassData.PayBitmap).toBe('11');
  });

  it('keeps one record for each ad and amulet', () => {
    const changed = vi.fn();
    EventDispatcher.on('updateRechargeLimitGift', changed);
    const { AdDatas, Amulet } = hub;
    const [first, second] = [{ m_iAdId: 4 }, { m_iAdId: 4 }];
    AdDatas.setData(first);
    AdDatas.setData(second);
    // Both records have the ad id 4, so one of them has to remain and not two. The event is still
    // sent for each call.
    expect(AdDatas.arrayAdData).toEqual([second]);
    expect(changed).toHaveBeenCalledTimes(2);

    // Nothing has been stored yet; removing an unknown amulet must do no harm.
    Amulet.removeAmuletInfo(1);
    Amulet.init([
      [1, 50],
      [1, 51],
      [2, 52],
    ]);
    // Removes by the first number of an entry, here 2, and not by the amulet's id 52. Of the two
    // entries that start with 1, the later one with id 51 has replaced the other.
    Amulet.removeAmuletInfo(2);
    expect(Object.values(Amulet.getAllAmulets())).toEqual([expect.objectContaining({ m_iAmuletID: 51 })]);
  });

  it('answers for heroes, items, purchases and friends that stay empty', () => {
    const { Heros, Items, BuyResource, Friend, Chat } = hub;
    expect([Heros.getHero(), Heros.getLeadHero(), Heros.getAllRealHeroID()]).toEqual([
      null,
      [undefined, 0],
      [],
    ]);
    // A missing list and an empty one are both false; one element is enough for true.
    expect([undefined, [], [1]].map((list) => Heros.checkType(list))).toEqual([false, false, true]);
    const hero = new HeroInfo();
    hero.setLevel(5);
    hero.SetEquipStar(2, 4);
    // getLevel answers 1 even after setLevel(5). Equipment place 3 starts at level 0, and for 7
    // there is no value at all, so callers get undefined.
    expect([hero.getLevel(), hero.getEquipmentLevel(3), hero.getEquipmentLevel(7)]).toEqual([
      1,
      0,
      undefined,
    ]);
    expect(hero.m_iEquipmentStar2).toBe(4);
    Items.setGemstoneIsLock(1, true);
    expect([Items.getGemstoneIsLock(1), Items.isGemstone(1), Items.getCount(1)]).toEqual([false, true, 0]);
    BuyResource.setBuyGoldTimes(3);
    // Asked before init on purpose: the getters have to answer, not throw, while the store has no
    // data.
    expect([BuyResource.getBuyGoldTimes(), BuyResource.GetPvpTerritoryOrder()]).toEqual([0, undefined]);
    BuyResource.init();
    expect([BuyResource.GetTowerInfo(), BuyResource.GetPvpTerritoryOrder()]).toEqual([undefined, undefined]);
    Friend.m_dictFriendList.push({ m_iUin: 7 });
    // The friend was put straight into the field. GetFriend finds it there by its m_iUin, while
    // GetFriendList still answers with an empty list.
    expect([Friend.GetFriendList(), Friend.GetFriend(7)]).toEqual([[], { m_iUin: 7 }]);
    Chat.setAllQiPaoList([1]);
    expect([Chat.getQiPaoList(), Chat.getAllQiPaoList()]).toEqual([[], undefined]);
  });
});

describe('the guild', () => {
  it('reads its blocks, with defaults for what is missing', () => {
    const { Guild } = hub;
    // Only four of the nineteen positions are filled. Each value has to arrive in the field that
    // belongs to its position, for instance 500 at position 13 as the boss damage.
    const member = Object.assign(Array(19), { 0: 8, 13: 500, 15: 2, 18: true });
    // The guild's block ends after three elements, so the chief falls back to -1 and the bulletin
    // to an empty text.
    Guild.init([[31, 'Owls', 0], [member]]);
    expect(Guild.m_guildinfo).toMatchObject({ m_iGuildID: 31, m_iChiefUid: -1, m_strBulletin: '' });
    expect(Guild.getGuildMember(0)).toMatchObject({
      m_iUid: 8,
      m_iBossDamage: 500,
      m_iStatFightAreaNum: 2,
      m_bCanGuildWar: true,
    });
    // Without any blocks, init clears what was there: the chief is -1 again and the member list is
    // empty.
    Guild.init();
    expect([Guild.m_guildinfo.m_iChiefUid, Guild.getGuildMemberList()]).toEqual([-1, []]);

    Guild.initApplys([0, 0, 0, [[1], [2], [3]]]);
    // The argument is a position in the list and not a player's id: 0 removes the applicant 1, who
    // is first.
    Guild.removeGuildApply(0);
    expect(Guild.getGuildApplyList().map(({ m_iUid }) => m_iUid)).toEqual([2, 3]);
    // Position 0 holds the subject, 9, and position 5 the list of tasks.
    Guild.initTaskInfo([9, 0, 0, 0, 0, [[1, 70]]]);
    expect(Guild.getGuildTaskInfo()).toMatchObject({
      m_iGuildSubjectID: 9,
      m_astGuildTaskInfo: [{ m_iTaskID: 70 }],
    });
    Guild.initBossInfo([3, 1, [[1, 250]], 2]);
    expect([Guild.getGuildBossCount(), Guild.getGuildBossInfo()?.[0].m_iCostHp]).toEqual([3, 250]);
  });

  it('ranks the areas of a war, and copes with a war without any', () => {
    const { GVG } = hub;
    // Builds an area as it comes from the server: id, bits and details. In the details, 4 is the
    // value by which areas are ranked, 15 the group's name and 16 its id.
    const area = (id: number, value: number): [number, string, Block] => {
      const details = Object.assign(Array(17).fill(0), { 0: id, 1: 1, 4: value, 15: 'North', 16: 6 });
      return [id, '0', details];
    };
    const ids = () => GVG.getMyGuildRanks().map(([id]) => id);
    // A war without data gives an empty ranking and a group with the id 0 and the name '0'.
    GVG.initBase();
    expect([ids(), GVG.getGroupInfo()]).toEqual([
      [],
      expect.objectContaining({ myGroupID: 0, myGuildName: '0' }),
    ]);

    GVG.initBase([5, 0, 0, 0, [area(1, 3), area(2, 7), area(3, 7), area(4, 1)]]);
    GVG.addArmyPoint();
    GVG.setMyGuildBitMap(2, 1, '1');
    // There is no area 9, so this call must change nothing and must not fail.
    GVG.setMyGuildBitMap(9, 1, '1');
    // Ranked by value from high to low: 7, 7, 3, 1. Areas 2 and 3 are equal and keep the order in
    // which they came.
    expect(ids()).toEqual([2, 3, 1, 4]);
    // Still in the order received, so the ranking must not sort this list itself.
    expect(GVG.getSelfAreaVec()?.map(([id, bits]) => [id, bits])).toEqual([
      [1, '0'],
      [2, '1'],
      [3, '0'],
      [4, '0'],
    ]);
    // The 5 at the start of the block, plus the one point added.
    expect(GVG.getArmyPoint()).toBe(6);
    expect(GVG.getGroupInfo()).toMatchObject({ myGroupID: 6, myGroupName: 'North', enemyGuildName: '' });
  });
});
