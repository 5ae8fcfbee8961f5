/*
 * Checks the stores of the game modes, from stages and arena to adventure and teams, with a fake
 * command socket in place of the server. The socket records each request with its answer callback,
 * so a test can look at the command and body, then reply at a moment of its choosing. Other stores
 * are filled directly with positional rows. Storage, listeners, mocks and the stubbed features are
 * put back after each test, because they outlive a single one.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Node } from '#engine/Node';
import { storage } from '#engine/system';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { UIFunctions } from '#main/core/older/UIFunctions';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { fillHub } from '#main/legacy/template/hub/fillHub';
import init2 from '#main/legacy/template/hub/init2';
import { SPlayer } from '#main/player/SPlayer';
import { stubFeatures } from '#tests/stubFeatures';

const hub = init2.getInstance();

let restore: () => void;
/**
 * Requests in the order they were made. It is replaced before each test, so index 0 is the first
 * request of the current one.
 */
let sent: { command: number; body: unknown; answer?: (body: unknown) => void }[];

beforeEach(() => {
  fillHub();
  sent = [];
  const send = (command: number, body: unknown, answer?: (body: unknown) => void) =>
    void sent.push({ command, body, answer });
  restore = stubFeatures({ commandSocket: { send } });
});

afterEach(() => {
  restore();
  storage.clear();
  EventDispatcher.offAll(true);
  vi.restoreAllMocks();
});

describe('the stages', () => {
  it('add the fights that were bought back, and announce each change once', () => {
    const heard = vi.fn();
    EventDispatcher.on('fight_times_changed', heard);
    // The number of fights left to use is ten times the type, so the sum shows which type a stage
    // asked for.
    vi.spyOn(hub.Base, 'getBuyBackInfoByType').mockImplementation((type) => ({
      m_iBackType: type,
      m_iUseBackCount: 0,
      m_iBuyBackCount: 0,
      m_iLeftUseCount: type * 10,
      m_iLeftBuyCount: 0,
    }));
    const row = [3, 1, 1, 500, 0, 4, 1, 6];
    hub.Stage.init([{ 1: row, 30001: row, 30002: row, 30007: row }, 1, '10', 11, 100]);
    const times = [1, 30001, 30002, 30007].map((id) => hub.Stage.getStage(id)?.getRestTimes());
    // Each stage has 1 fight of its own. Stage 30001 adds 30 and so reads type 3, 30002 adds 20
    // from type 2, and 30007 adds 50 from type 5. Stage 1 adds nothing.
    expect(times).toEqual([1, 31, 21, 51]);
    expect(heard.mock.calls).toEqual([[1], [30001], [30002], [30007]]);

    // Drops the four announcements of init, so that only the changes below are counted.
    heard.mockClear();
    const stage = hub.Stage.getStage(1)!;
    stage.setRealRestTimes(1);
    for (let i = 0; i < 4; i++) stage.changeTimes();
    expect(heard).toHaveBeenCalledTimes(4);
    // Four calls from 1 leave the count at -1, not at -3: it stops falling there, though listeners
    // are still told.
    expect(stage.getRestTimes()).toBe(-1);
    expect([stage.getScore(), stage.getRefFreshTimes(), stage.getMaxSubLevel()]).toEqual([500, 4, 6]);
    expect(stage.isHasGetBonus()).toBe(true);
  });

  it('open one after the other', () => {
    const isNext = () => [hub.Stage.getStage(1)?.isMaxLevel(), hub.Stage.getStage(5)?.isMaxLevel()];
    hub.Stage.init([{ 1: [], 5: [] }]);
    hub.Stage.getStage(5)?.setIsPassed(false);
    // Stage 5 is next as long as stage 1 isn't marked as unpassed. Once it is, stage 5 has to
    // wait.
    expect(isNext()).toEqual([false, true]);
    hub.Stage.getStage(1)?.setIsPassed(false);
    expect(isNext()).toEqual([false, false]);
  });

  it('share one text of three-star rewards outside kind 1', () => {
    hub.Stage.init([{}, 1, 10, 11, 100]);
    hub.Stage.setThreeStarInfo(2, 2, 101);
    const texts = [hub.Stage.getThreeStarInfo(1, 2), hub.Stage.getThreeStarInfo(5, 1)];
    // The text written under kind 2 is read back under kind 5. Numbers are taken as rows of binary
    // digits: 101 is padded to 64 places, not converted.
    expect(texts).toEqual(['10'.padStart(64, '0'), '101'.padStart(64, '0')]);
  });
});

describe('the arena', () => {
  it('announces only changes', () => {
    const times = vi.fn();
    const coolDown = vi.fn();
    EventDispatcher.on('pvp_times_changed', times);
    EventDispatcher.on('pvp_cd_changed', coolDown);
    // The listeners are already on, so the counts below also cover this first filling, which must
    // stay silent.
    hub.PVP.initBase([12, 340, 2, 5000, 9, 4]);
    expect(hub.PVP.m_pvp).toMatchObject({ m_myRank: 12, m_myScore: 340, m_yesterdayRank: 0, m_maxRank: 4 });
    for (const value of [2, 3, 3]) hub.PVP.setCurrentTimes(value);
    hub.PVP.setLastFightTimeStamp(5000);
    // Of 2, 3 and 3 only the first 3 differs from the stored value. The time stamp 5000 equals the
    // one sent, so the cool-down isn't announced.
    expect([times.mock.calls.length, coolDown.mock.calls.length]).toEqual([1, 0]);
  });

  it('fetches its team and sends it with its power', () => {
    const done = vi.fn();
    hub.PVP.initAttackTeam(done);
    expect(sent).toMatchObject([{ command: protocol_id.GET_PVP_ATTACK_TEAM, body: [] }]);
    sent[0].answer?.([5, 6, 0, 0, 0]);
    expect(done).toHaveBeenCalledOnce();

    const functions = UIFunctions.getInstance();
    // The original is kept and put back by hand, because restoreAllMocks knows nothing of a method
    // replaced with Object.assign. That happens before the assertions, so a failing one can't
    // leave the replacement behind.
    const { getMyTotalFightPower } = functions;
    Object.assign(functions, { getMyTotalFightPower: () => 70 });
    const info = hub.PVP.parsePVPTeamServerInfo();
    Object.assign(functions, { getMyTotalFightPower });
    // The power of 70 travels twice, once negated and once added to the player's id, so the last
    // two values add up to the id. The stored team must not grow by them, as the next line checks.
    expect(info).toEqual([5, 6, 0, 0, 0, -70, SPlayer.Inst.id + 70]);
    expect(hub.PVP.getAttackTeam()).toEqual([5, 6, 0, 0, 0]);
  });
});

it('leads through the row of challenges', () => {
  const { PassKill } = hub;
  PassKill.SetPassKillData([99, [[], [], []]]);
  // The arrow points one past the last challenge passed, 99 + 1, even though only three rows were
  // sent.
  expect(PassKill.GetArrowIndex()).toBe(100);
  PassKill.ResetPassKill();
  expect(PassKill.GetArrowIndex()).toBe(1);
  PassKill.UpdatePassKillData(1, true, [40, 0]);
  // There is no challenge 9, so this must change nothing: the arrow moves to 2, not to 10.
  PassKill.UpdatePassKillData(9, true, [40]);
  expect(PassKill.GetPassKillData(1)?.m_aEnemyInfo.team).toEqual([{ m_iCostHp: 40 }, { m_iCostHp: 0 }]);
  expect(PassKill.GetArrowIndex()).toBe(2);
  PassKill.UpdatePass(2);
  // A passed challenge has status 1, UpdatePass makes it 2, an untouched one is 0, and a missing
  // one gives null.
  expect([1, 2, 3, 9].map((number) => PassKill.GetBoxStatus(number))).toEqual([1, 2, 0, null]);
});

it('keeps the war of all players', () => {
  const { EntireWar } = hub;
  // A purchase may be reported before the market is known; this call must get by without any data.
  EntireWar.setMarketDataBuy([1, 0]);
  EntireWar.init([[4, 100, 2, 1010, 0, 0, ['buff']]]);
  EntireWar.addActionPoint();
  expect(EntireWar.m_entireinfo).toMatchObject({
    m_iActionCoin: 5,
    m_iWarLevel: 2,
    m_strAwardBitmap: '1010',
    m_stBuffVec: ['buff'],
    entire_team: undefined,
  });

  EntireWar.setLevelData(3, [77, 2, 50]);
  EntireWar.setLevelAward(3, true);
  EntireWar.setLevelAward(4, true);
  // The id comes from the first argument, not from the 77 in the row. The total health was never
  // sent and is 0.
  expect(EntireWar.getLevelData(3)).toEqual({
    m_iWarID: 3,
    m_iWinCount: 2,
    m_ulBossHurtHp: 50,
    m_ulBossTotalHp: 0,
    m_bIsAward: true,
  });

  EntireWar.setMarketData([1, [['item', 'price', true, 8]]]);
  EntireWar.setMarketDataBuy([1, 0]);
  expect(EntireWar.getMarketData(1)).toEqual([
    { m_stItem: 'item', m_stConsume: 'price', m_bCanBuy: false, m_iDiscount: 8 },
  ]);

  // Array.fill puts the same row into all eight places. The boxes can still differ afterwards, so
  // each must have a record of its own.
  EntireWar.setTreasureData([2, Array(8).fill(['box', false])]);
  EntireWar.setTreasurePick([2, 0, 7]);
  EntireWar.setAllTreasurePick(2);
  const taken = EntireWar.getTreasureData(2)?.map(({ m_bAward }) => m_bAward);
  // Picking all takes the first six boxes. The last one is taken through its index 7, which leaves
  // index 6 closed.
  expect(taken).toEqual([true, true, true, true, true, true, false, true]);
});

it('hides the notice of the fair fights for all players of the device', () => {
  expect(hub.FairPVP.getFirstForver()).toBe(false);
  hub.FairPVP.setFirstForver();
  expect(hub.FairPVP.getFirstForver()).toBe(true);
  // The key holds no player id, which is why the choice applies to the whole device.
  expect(storage.getItem('fairpvp_selectnotice')).toBe('1');
});

it('reads the bits of scores, deposits, levels and challenges', () => {
  const { ScoreLevel } = hub;
  expect(ScoreLevel.getLevelIsFinish(1, 0)).toBe(false);
  ScoreLevel.init([9, 10, 0, 1, 300, '01', '10', '100', '1000']);
  const rewards = [0, 1, 5].flatMap((bit) => [
    ScoreLevel.getRewardHasGet(bit, false),
    ScoreLevel.getRewardHasGet(bit, true),
  ]);
  // The two texts have their single 1 in different places, so the flag turns the answers for bits
  // 0 and 1 around. A bit beyond the text, such as 5, counts as not taken.
  expect(rewards).toEqual([true, false, false, true, false, false]);
  expect([1, 2, 3].map((kind) => ScoreLevel.getLevelIsFinish(kind, 3))).toEqual([false, true, false]);
});

describe('the adventure', () => {
  const node = (id: number) => [id, 0, 0, 0, [1, 2], 'old'];
  // Event 1 occurs twice in each map, which tells changes to all events of an id from changes to
  // the first one. The fifth value is the lost health for each card.
  const map = (id: number, bitsId = 0) => [
    id,
    0,
    [node(1), node(2), node(1)],
    [[]],
    [10, 50],
    bitsId,
    'bits',
    1,
    2,
    3,
    4,
    5,
  ];
  const fill = (...maps: unknown[][]) => hub.QiYu.setQiYuData(maps as never);
  const nodesOf = (index: number) => hub.QiYu.getQiYuData(index)?.[2];

  it('changes all events of an id, or only the first one of each map', () => {
    fill(map(7), map(7), map(8));
    hub.QiYu.setEventState(7, 1, 3);
    // Both maps with id 7 change, and in each of them both events with id 1. Map 8 stays as it
    // was.
    expect([0, 1, 2].map((i) => nodesOf(i)?.map(([, state]) => state))).toEqual([
      [3, 0, 3],
      [3, 0, 3],
      [0, 0, 0],
    ]);
    hub.QiYu.refreshRongLianState(7, 1, 5);
    hub.QiYu.replaceEventState(7, 1, [0, 0, [9], 'new']);
    // The refresh adds 5 to the second value of the list, 2 + 5 = 7, and keeps state 3. The
    // replacement then overwrites the first event alone, with state 1, in this second map too.
    expect(nodesOf(1)).toEqual([
      [1, 1, 0, 0, [9], 'new'],
      [2, 0, 0, 0, [1, 2], 'old'],
      [1, 3, 0, 0, [1, 7], 'old'],
    ]);
    hub.QiYu.setSingleEventState(7, 2, 0, 6);
    expect([hub.QiYu.getNodeInfo(7, 2)[4], hub.QiYu.getNodeInfo(7, 4)]).toEqual([[6, 2], []]);
  });

  it('reads the lost health where it was written, and never below 0', () => {
    fill(map(7));
    hub.QiYu.setQiYuAllUseHp(0, -30);
    // 10 - 30 is held at 0, while 50 - 30 leaves 20.
    expect([0, 1].map((card) => hub.QiYu.getQiYuUseHp(0, card))).toEqual([0, 20]);
    hub.QiYu.setQiYuUseHp(0, 1, 44);
    hub.QiYu.setTeam(0, [9, 8, 7, 6, 5]);
    expect([hub.QiYu.getQiYuUseHp(0, 1), hub.QiYu.getTeam(0)]).toEqual([44, [9, 8, 7, 6, 5]]);
    // The setters write into existing places; a longer row would mean that values had been
    // appended.
    expect(hub.QiYu.getQiYuData(0)).toHaveLength(12);
  });

  it('adds up the buffs of a kind, except for those that are used at once', () => {
    fill(map(7));
    for (const type of [3, 7, 3, 0]) hub.QiYu.addBuff(0, [type, 5, 1]);
    // The two buffs of kind 3 merge into 5 + 5 = 10, and their last value isn't added up. Kinds 7
    // and 0 leave no entry, so their sum is 0.
    expect(hub.QiYu.getQiYuData(0)?.[3]).toEqual([[[3, 10, 1]]]);
    expect([3, 7].map((type) => hub.QiYu.getTargetAddBuff(0, type))).toEqual([10, 0]);
  });

  it('knows the treasure map once the server has sent one', () => {
    fill(map(7), map(8));
    expect(hub.QiYu.getTempBitMap()).toEqual([undefined, undefined]);
    fill(map(7), map(8, 5));
    hub.QiYu.setCangBaoInfo({ 5: 'more', 6: 'other' });
    // Map 8 refers to treasure map 5, so 'more' replaces its old text. Entry 6 belongs to no map
    // here.
    expect([hub.QiYu.getTempBitMap(), hub.QiYu.getCangBaoInfo(8)]).toEqual([
      [5, 'more'],
      [5, 'more'],
    ]);
    expect([1, 2].map((kind) => hub.QiYu.getCeShiMapId(kind))).toEqual([7, 8]);
  });

  it('closes its panel and forgets the event', () => {
    const layer = new Node();
    // The layer needs a parent, or its removal couldn't be seen.
    new Node().addChild(layer);
    hub.QiYu.setCurOpenPanel(layer, 'riddle', 2, 6);
    hub.QiYu.setCurEventId(0);
    hub.QiYu.setCurCangBaoTuId(4);
    hub.QiYu.closeCurOpenlayer();
    hub.QiYu.clearAllData();
    expect(layer.parent).toBeFalsy();
    // The layer and the last argument are gone, but the name and the 2 remain.
    expect(hub.QiYu.getCurPanelInfo()).toEqual([undefined, 'riddle', 2, undefined]);
    expect([hub.QiYu.getCurEventId(), hub.QiYu.getCurCangBaoTuId()]).toEqual([false, 0]);
  });
});

describe('the teams', () => {
  const hero = (id: number, quality: number, star: number, power = 0) => ({
    m_iHeroCardID: id,
    getQuality: () => quality,
    getStar: () => star,
    getFight: () => power,
  });

  it('take the home team as sent, unless it has no hero', () => {
    hub.Teams.initOtherTeam([[1], [2], [3], [4], [0, 7, 0, 0, 0], [5]]);
    expect([hub.Teams.getDefTeam(), hub.PVP.getAttackTeam()]).toEqual([[2], [4]]);
    // The lead team is filled up to five places with zeros; the two teams above stay as short as
    // they were sent.
    expect(hub.Teams.getLeadTeam()).toEqual([5, 0, 0, 0, 0]);
    expect(hub.Teams.getHomeTeam()).toEqual([0, 7, 0, 0, 0]);
    hub.Teams.initHomeTeam([0, 0]);
    expect(hub.Teams.getHomeTeam()).toEqual([0, 0, 0, 0, 0]);
    expect(sent).toEqual([]);
  });

  it('choose the best heroes for home, with the best one last, once the server agrees', () => {
    storage.setItem('homeVisitCheck', '10');
    const heroes = [hero(1, 3, 1), hero(2, 5, 2), hero(3, 5, 1, 8), hero(4, 5, 1, 9)];
    vi.spyOn(hub.Heros, 'getAllRealHeroList').mockReturnValue(heroes as never);
    hub.Teams.initHomeTeam([0, 7, 0, 0, 0]);
    // Heroes are ordered by quality, then star, then power. Hero 1 has the lowest quality, 3 and 4
    // differ only in power, and 2 comes last for its star although its power is 0. The unused
    // place goes to the front.
    const team = [0, 1, 3, 4, 2];
    expect(sent).toMatchObject([{ command: protocol_id.SET_HOME_TEAM_MEMBER, body: team }]);
    // Until the server answers, the home team is empty; neither the new team nor the one passed in
    // is shown.
    expect(hub.Teams.getHomeTeam()).toEqual([0, 0, 0, 0, 0]);
    sent[0].answer?.([]);
    expect(hub.Teams.getHomeTeam()).toEqual(team);
  });

  it('clear the chat when they go to war with another one', () => {
    const clear = vi.spyOn(hub.Chat, 'clearTeamData');
    for (const id of [6, 6, 7]) {
      hub.TeamWar.init();
      hub.TeamWar.setTeamData([1, 2, id, 0, 55, true]);
    }
    // The first team and the change from 6 to 7 each clear the chat. The id has to survive init,
    // or the repeated 6 would clear it as well.
    expect(clear).toHaveBeenCalledTimes(2);
    expect([hub.TeamWar.getTeamLotteryLucky(), hub.TeamWar.getTeamAutoReady()]).toEqual([55, true]);

    expect(hub.TeamWar.getMyTeamTotalPower()).toBe(0);
    // A member's power is the fifth value of its inner row.
    const members = [1200, 800].map((power) => [0, [0, 0, 0, 0, power]]);
    hub.TeamWar.setTeamInfo([[0, 0, 0, 0, members]] as never);
    expect(hub.TeamWar.getMyTeamTotalPower()).toBe(2000);
  });
});
