/*
 * Sends commands to a headless game server for freshly made players and checks the reply codes,
 * the replies and the stored state. One realm and one world serve all tests: players are kept
 * apart by accounts of their own, but the world's clock is shared and runs on from test to test. A
 * test gets its player from createPlayer, which can edit the state before storing it, and then
 * acts through realm.run or a transaction. The large table covers refusals, and the tests after it
 * follow gains and the passing of days.
 */
import { expect, it } from 'vitest';
import { advancedPlayer } from '#server/player/advancedPlayer';
import { gainHero } from '#server/player/heroes';
import { grant, setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { ReplyCode } from '#server/Refusal';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

const { NotEnough, NotOwned, Locked, AtHighest, InUse, NotPossible } = ReplyCode;
const { realm, world } = await HeadlessGame.open();

/**
 * Edits a player in place. The result is ignored, which lets short arrow functions end in an
 * assignment or a delete.
 */
type Change = (character: PlayerState['character'], player: PlayerState) => unknown;

/**
 * Incremented before use, so the first account is player1 with id 1 and no two tests share one.
 */
let players = 0;

/** An advanced player, with glyphs 1, 2 and 4 in plan 1, and the heroes "hero1" to "hero4" in reserve. */
function createPlayer(change?: Change): string {
  const account = `player${++players}`;
  const player = advancedPlayer({ id: players, account, platform: '' }, world);
  // Order matters: the gains become hero1 to hero4, so hero1 and hero2 share the id 71001, while
  // hero3 is 71002 and hero4 is 72001. The hero_break_quality rows rely on this.
  for (const id of ['71001', '71001', '71002', '72001']) gainHero(player, world, id);
  // Comes after the setup and before the player is stored, so a change can override the defaults
  // and the server starts from the edited state.
  change?.(player.character, player);
  realm.transact((call) => call.players.put(account, player));
  realm.enter(account, '');
  return account;
}

const reached =
  (level: number): Change =>
  ({ global }) =>
    (global.max_level = level);
const holding =
  (id: string, count: number): Change =>
  (_, player) =>
    setCount(player, id, count);
const circleAt =
  (level: number, breakLevel: number): Change =>
  ({ circle }) =>
    (circle.circleInfo = { level, breakLevel });
const glyphAt =
  (level: number): Change =>
  ({ lineup }) =>
    (lineup.lineupList[2] = { isUnLock: level > 0, level });
const skillless: Change = ({ skills }) => delete skills.list[105];
/**
 * Lowers the title but opens plan 1, slot 3 by hand, so that the Locked reply to circle_runesUsed
 * does not come from the slot's own flag.
 */
const untitled: Change = ({ circle, global }) => {
  global.PlayerTitle = 28;
  circle.useRunes['1_3'].isLock = false;
};
/**
 * Sets title 34 first, because the unchanged player is already refused as AtHighest. The wrapped
 * change then spoils one condition for the next title, and the reply becomes Locked.
 */
const belowLastTitle =
  (change: Change): Change =>
  (character, player) => {
    character.global.PlayerTitle = 34;
    change(character, player);
  };

// Rows without a change use the player as created. Merging takes five glyphs of one level: 4 are
// NotPossible, as are 4 glyph101 with 1 glyph102, while 5 glyph104 are AtHighest and 5 glyph101
// with only 4 held are NotEnough. For hero1, hero2 alone is NotEnough as material, but naming
// hero2 twice, hero1 itself or the unlike hero3 is NotPossible.
it.each<[command: string, data: object, code: number, change?: Change]>([
  ['lineup_levelUp', { lineupId: 2 }, Locked, reached(13)],
  ['lineup_levelUp', { lineupId: 2 }, Locked, skillless],
  ['lineup_levelUp', { lineupId: 2 }, NotEnough, holding('glyph202', 1)],
  ['lineup_levelUp', { lineupId: 2 }, AtHighest, glyphAt(15)],
  ['lineup_levelUp', { lineupId: 2 }, NotOwned, glyphAt(0)],
  ['lineup_unLock', { lineupId: 2 }, NotPossible],
  ['lineup_unLock', { lineupId: '02' }, NotPossible],
  ['lineup_useLineup', { planId: 2, slotId: 1, lineupId: 2 }, NotOwned, glyphAt(0)],
  ['lineup_useLineup', { planId: 1, slotId: 1, lineupId: 2 }, InUse],
  ['lineup_useLineup', { planId: 3, slotId: 1, lineupId: 2 }, Locked, reached(19)],
  ['lineup_selectPlan', { planId: 2 }, Locked, reached(16)],
  ['lineup_setPlanName', { planId: 1, name: '<b>' }, 502],
  ['lineup_coreSynthetic', { coreIds: { glyph101: 4 } }, NotPossible],
  ['lineup_coreSynthetic', { coreIds: { glyph101: 4, glyph102: 1 } }, NotPossible],
  ['lineup_coreSynthetic', { coreIds: { FZSP1: 5 } }, NotPossible],
  ['lineup_coreSynthetic', { coreIds: { glyph104: 5 } }, AtHighest],
  ['lineup_coreSynthetic', { coreIds: { glyph101: 5 } }, NotEnough, holding('glyph101', 4)],

  ['circle_upgrade', {}, Locked, reached(7)],
  ['circle_upgrade', {}, Locked, circleAt(40, 30)],
  ['circle_upgrade', {}, AtHighest, circleAt(100, 90)],
  ['circle_breakLevel', {}, NotPossible],
  ['circle_breakLevel', {}, NotPossible, circleAt(40, 40)],
  ['circle_runesUpStar', { circleId: 'FW1003' }, NotEnough, holding('FW1003', 59)],
  ['circle_runesUpStar', { circleId: '10001' }, NotPossible],
  [
    'circle_runesUpStar',
    { circleId: 'FW1001' },
    AtHighest,
    ({ circle }) => (circle.runesList.FW1001.star = 5),
  ],
  ['circle_runesUsed', { planId: 1, slotId: 1, runesId: 'FW1003' }, NotOwned],
  ['circle_runesUsed', { planId: 1, slotId: 3, runesId: 'FW1001' }, Locked, untitled],
  ['circle_runesShow', { planId: 1, runesId: 'FW1003', isCancel: false }, NotOwned],

  ['hero_played', { type: 2, uid: 'hero4' }, Locked, reached(19)],
  ['hero_played', { type: 2, uid: 'hero1' }, NotOwned],
  ['hero_upgrade', { type: 1, isQuick: false }, NotOwned],
  ['hero_break_quality', { uid: 'hero1', materials: ['hero2'] }, NotEnough],
  ['hero_break_quality', { uid: 'hero1', materials: ['hero2', 'hero2'] }, NotPossible],
  ['hero_break_quality', { uid: 'hero1', materials: ['hero2', 'hero1'] }, NotPossible],
  ['hero_break_quality', { uid: 'hero1', materials: ['hero2', 'hero3'] }, NotPossible],
  ['hero_reset_quality', { uid: 'hero1' }, NotPossible],

  ['skin_upStar', { skinId: 'sk1001' }, NotEnough, holding('sk1001', 59)],
  ['skin_upStar', { skinId: 'sk1001' }, AtHighest, ({ skin }) => (skin.skinList.sk1001.star = 5)],
  ['skin_upStar', { skinId: 'sk1000' }, NotPossible],
  ['skin_enable', { skinId: 'sk1001' }, NotPossible],
  ['skin_used', { planId: 1, skinId: 'sk1001' }, NotOwned, ({ skin }) => delete skin.skinList.sk1001],
  ['global_set_character', { name: '  ' }, NotPossible],
  ['global_upgradePlayerTitle', {}, AtHighest],
  ['global_upgradePlayerTitle', {}, Locked, belowLastTitle((character) => (character.level = 69))],
  ['global_upgradePlayerTitle', {}, Locked, belowLastTitle(reached(68))],
  ['global_upgradePlayerTitle', {}, Locked, belowLastTitle(({ skills }) => (skills.list = {}))],
  ['global_pickCornucopiaReward', {}, 1, ({ global }) => (global.CornucopiaActive = 99)],
])('refuses %s %j with %i', (command, data, code, change) => {
  expect(realm.run(createPlayer(change), command, data).r).toBe(code);
});

// Five glyphs give one whose last digit is one higher: five 303 make a 304, and four 301 with one
// 501 make a 102. The first digits may differ as long as the last ones agree.
it.each([
  [{ glyph303: 5 }, 'glyph304'],
  [{ glyph301: 4, glyph501: 1 }, 'glyph102'],
])('synthesises %j into %s', (coreIds, result) => {
  const account = createPlayer(holding(result, 0));
  expect(realm.run(account, 'lineup_coreSynthetic', { coreIds })).toMatchObject({
    items: { [result]: { count: 1 } },
  });
});

it('grants heroes into the reserve, and lists them in the reply', () => {
  const account = createPlayer();
  const reply = realm.transact((transaction) => {
    const call = transaction.callOf(account)!;
    grant(call, [{ id: '74101', count: 2, rtype: 3 }]);
    return call.ledger.complete({});
  });
  // A count of 2 makes two separate heroes, numbered on from the four that createPlayer gave.
  const hero = { id: '74101', type: 4, quality: '5' };
  expect(reply).toMatchObject({ heroList: { hero5: hero, hero6: hero } });
  expect(realm.find(account)!.character.hero.heroList).toMatchObject({ hero5: hero, hero6: hero });
});

it('an outfit brings its avatar, and a rank its frame', () => {
  const account = createPlayer(({ skin, global }) => {
    delete skin.skinList.sk1002;
    // Both lists start empty, so the avatar and the frame accepted at the end must stem from the
    // two commands.
    Object.assign(global, { PlayerTitle: 5, headerInfo: { avatarList: {}, frameList: {} } });
  });
  realm.run(account, 'skin_enable', { skinId: 'sk1002' });
  expect(realm.run(account, 'global_upgradePlayerTitle', {})).toMatchObject({ frameList: ['2001'] });
  expect(realm.run(account, 'global_set_character', { avatar: '1002', frame: '2001' }).r).toBe(0);
});

it('a frame that was lent for a week goes, and is taken off the next day', () => {
  const endTime = world.clock.now + 3600;
  const account = createPlayer(({ global }) => {
    const frameList = { 2001: { id: '2001', endTime: -1 }, 2005: { id: '2005', endTime } };
    Object.assign(global, { frame: '2005', headerInfo: { avatarList: {}, frameList } });
  });
  // Sends a request first, so that the server can drop expired frames before the stored list is
  // read.
  const owned = () => {
    realm.run(account, 'global_get_headInfo', {});
    return Object.keys(realm.find(account)!.character.global.headerInfo.frameList);
  };
  expect(owned()).toEqual(['2001', '2005']);
  // The time now equals endTime, and the frame is already gone: its last moment no longer counts
  // as owned.
  world.clock.advance(3600);
  expect(owned()).toEqual(['2001']);
  world.clock.advance(86_400);
  realm.run(account, 'global_get_character', {});
  expect(realm.find(account)!.character.global.frame).toBe('2000');
});

it('daily tasks fill the cornucopia, which pays once a day and is empty the next', () => {
  const account = createPlayer();
  const claim = () => realm.run(account, 'global_pickCornucopiaReward', {}).r;
  const finishTasks = () =>
    realm.transact((transaction) => transaction.callOf(account)!.did('dailyTaskClaimed', 10));
  finishTasks();
  // Code 0 pays and 2 refuses a second claim on the same day. Code 1 means not full, as in the
  // table's row with 99. The next day starts with 1, so yesterday's progress does not carry over.
  expect([claim(), claim()]).toEqual([0, 2]);
  world.clock.advance(86_400);
  expect(claim()).toBe(1);
  finishTasks();
  expect(claim()).toBe(0);
});
