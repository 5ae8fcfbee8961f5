/*
 * Checks the bars at the top of the battle screen: which one a mode shows, what its labels say and
 * what its buttons do to the battle. The tests for boss bars start from `phantomFight`, which
 * returns once an enemy is on the field, and then send the messages that the bars listen to. The
 * raid is simulated instead, with mocked getters and a stub put in place before the fight starts.
 * Spies are restored after each test.
 */
import { afterEach, expect, it, onTestFinished, vi } from 'vitest';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { CombatModel } from '#game/battle/CombatModel';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { lang } from '#main/lang/Language';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { UIID } from '#main/ui/UIID';
import { startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { stubRaid } from '#tests/battle/stubRaid';
import { find, isOpen, shows, textOf } from '#tests/engine/headless';
import { isFighting } from '#tests/modes/modes';

const BARS = ['CombatUITop', 'PhantomUITop', 'MorvUITop', 'GuildUITop', 'TeamraidUITop'];

async function phantomFight() {
  const fight = await startFight({ mode: 'phantom', auto: { cards: true }, armed: false });
  fight.until(() => isFighting() && fight.enemies.length);
  return fight;
}

afterEach(() => vi.restoreAllMocks());

it("the boss bars follow the boss's health, and each its own mode's level", async () => {
  const fight = await phantomFight();
  // With the battle paused, its own health changes do not get between the messages below and the
  // labels.
  Combat.combatSystem.playPause();
  // Reads the same label on the phantom, Morv and guild bars. Hidden bars are read too, which
  // shows that a message for one mode leaves the others alone.
  const each = (path: string) => BARS.slice(1, 4).map((bar) => textOf(`${bar}/${path}`));
  expect(BARS.filter(shows)).toEqual(['PhantomUITop']);
  Core.message.dispatchEvent('EnemyHPUpdate', { curr: 3, max: 8 });
  Core.message.dispatchEvent('PhantomBattleLevel', { currLevel: 12, totalLevel: 50 });
  Core.message.dispatchEvent('MorvBattleLevel', { currLevel: 3, totalLevel: 999 });
  fight.run(0.2);
  // 3 of 8 is 0.375, hence 37.50% on the phantom and Morv bars. The guild bar does not follow this
  // message and stays full.
  expect(each('ProgressBar/Percent')).toEqual(['37.50%', '37.50%', '100.00%']);
  expect(each('LevelShow/Label')).toEqual(['Lv.12/Lv.50', 'Lv.3/Lv.999', 'Lv.1/Lv.50']);
  expect(find('PhantomUITop/ProgressBar').getComponent(ProgressBar)!.progress).toBe(0.375);
});

it('a boss bar pauses, and cycles the speed up to the offer of the month card', async () => {
  const fight = await phantomFight();
  // The mock keeps the real offer from opening, so its calls can be counted.
  const showMonthcardSpecial = vi.spyOn(ShopManager.Instance, 'showMonthcardSpecial').mockReturnValue();
  const speed = () => [GameSpeed.Inst.timeScale, textOf('PhantomUITop/FastForward/Label')];
  const next = () => {
    press(fight, 'PhantomUITop/FastForward');
    return speed();
  };
  onTestFinished(() => showMonthcardSpecial.mockRestore());
  SPlayer.Inst.hGlobal.max_level = systemConfigs.Privileges_Unlocking;
  // The presses go from 1.5 to 2 and then to 1. Without a month card the third press does not
  // reach 1.5 again: the speed stays at 1, the offer is called once and the battle stops.
  expect([speed(), next(), next(), next()]).toEqual([
    [1.5, '×1.5'],
    [2, '×2.0'],
    [1, '×1.0'],
    [1, '×1.0'],
  ]);
  expect([showMonthcardSpecial.mock.calls.length, isFighting()]).toEqual([1, false]);
  // The offer left the battle stopped, so it is resumed before the next press. With the month card
  // set, that press completes the cycle from 1 to 1.5.
  Core.message.dispatchEvent('GameResume');
  SPlayer.Inst.hGlobal.monthcard = Number.MAX_SAFE_INTEGER;
  expect(next()).toEqual([1.5, '×1.5']);

  press(fight, 'PhantomUITop/BtnPause');
  expect([Core.gui.has(UIID.CombatPauseDialog), isFighting()]).toEqual([true, false]);
  expect(textOf('NoRewards')).toBe(lang.format('end_claimAtBoss'));
});

it('the raid bar shows both players and never pauses the battle', async () => {
  // The getters are replaced on the prototype before `startFight`, so the battle is a raid from
  // its first frame.
  vi.spyOn(CombatModel.prototype, 'isTeamraid', 'get').mockReturnValue(true);
  vi.spyOn(CombatModel.prototype, 'isPVE', 'get').mockReturnValue(false);
  const TeamRaidInfo = { inviteName: 'Ann', inviteAvatar: 1001, inviteFrame: 2003 };
  // What `stubRaid` returns is registered as the clean-up for the end of the test.
  onTestFinished(stubRaid({ TeamRaidInfo, sendData() {}, getEliteMonsterHp() {}, useSkill() {} }));
  const fight = await startFight({ waves: false });
  fight.run(1);
  const picture = (path: string) => find(`PlayersHead/${path}`).getComponent(Sprite)!.frame!.path;
  expect(BARS.filter(shows)).toEqual(['TeamraidUITop']);
  expect(GameSpeed.Inst.timeScale).toBe(1.5);
  // The invited player's avatar 1001 belongs on the left, and the player's own side on the right.
  expect(['playerHeadL/head', 'playerHeadR/head', 'playerHeadR/headK'].map(picture)).toEqual([
    'headIcon/head_1001',
    'headIcon/head_1000',
    'headBorder/headIcon_2000',
  ]);
  expect(textOf('playerHeadR/name')).toBe('我的分身');

  const count = 'TeamraidUITop/PlayerLevel/PlayerLevel';
  vi.spyOn(Combat.enemySystem, 'currWave', 'get').mockReturnValue(4);
  Core.message.dispatchEvent('CPlayerLevelUpTeamraid', { level: 4, maxLevel: 15, exp: 2, totalExp: 2 });
  expect([textOf(count), shows('TeamraidUITop/fx_jindutiao_002')]).toEqual(['第4/15波', true]);
  // A `maxLevel` of 0 must empty the label instead of printing a wave out of 0.
  Core.message.dispatchEvent('CPlayerLevelUpTeamraid', { level: 4, maxLevel: 0, exp: 0, totalExp: 2 });
  expect(textOf(count)).toBe('');

  // Unlike the phantom's pause button, which stops the battle, each of these opens its screen
  // while the fight goes on. The screen is removed before the next button is tried.
  for (const [button, screen] of [
    ['BtnPause', UIID.CombatPauseDialog],
    ['BtnLayout/BtnReward', UIID.CombatRewardDialog],
    ['BtnLayout/BtnDamage', UIID.SelectedSkillList],
  ] as const) {
    press(fight, `TeamraidUITop/${button}`);
    expect([Core.gui.has(screen), isFighting()]).toEqual([true, true]);
    Core.gui.remove(screen);
    fight.run(0.5);
  }

  fight.take(102);
  press(fight, find('SkillList', find('CombatUIRight')).children[0]);
  expect([isOpen('CombatSkillList'), isFighting()]).toEqual([true, true]);
});
