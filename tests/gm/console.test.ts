/*
 * Tests the GM console, where a typed command and argument become requests to the server or
 * changes on the device. openConsole() reaches it through the wishtree screen, and enter() types
 * both boxes and taps the button. The first tests look at single commands, the later ones at the
 * long bianerge run. The last one replaces the network with serveAccounts() and moves time with
 * pass(), to follow a batch over several accounts.
 */
import { expect, it, vi } from 'vitest';
import { stage } from '#engine/Stage';
import { system } from '#engine/system';
import { EditBox } from '#engine/widgets/EditBox';
import { gemGrants } from '#game/gm/console/grants';
import { ShopManager } from '#game/shop/ShopManager';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GM } from '#main/core/config/GM';
import { LoginInfo } from '#main/net/LoginInfo';
import { SPlayer } from '#main/player/SPlayer';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { enterCity, type Fight, type FightOptions } from '#tests/battle/fight';
import { find, isOpen, tap } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { watchToasts } from '#tests/ui/toasts';
import '#tests/gm/tools';

/**
 * Picks out the console's own requests, so that other traffic of the game does not disturb the
 * counts.
 */
const COMMANDS =
  /^(global_(add_items|clear_data|add_wish_score|setStaminaSupply)|pve_quick_pass|(equipment|gem)_create|guild_charge_guild_exp)$/;

async function openConsole(options?: FightOptions): Promise<Fight> {
  DebugSwitch.isShowGM = true;
  const game = await enterCity(options);
  UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.wishtree);
  game.until(() => isOpen('openConsole'));
  tap('openConsole');
  game.frames(2);
  return game;
}

function enter(command: string, argument = ''): void {
  find('testItemEdit').getComponent(EditBox)!.type(command);
  find('testItemCountEdit').getComponent(EditBox)!.type(argument);
  tap('gmItem');
}

it('each command sends its request, and a malformed one sends nothing', async () => {
  const game = await openConsole();
  const toasts = watchToasts();
  // Replaced, so that the clear command does not restart the system in the middle of the test.
  const restart = vi.spyOn(system, 'restart').mockReturnValue();
  const sentBy = (command: string, argument?: string) => {
    // Empties the array in place, so each call returns only what its own command sent.
    game.line.posts.length = 0;
    enter(command, argument);
    game.run(0.1);
    return game.line.posts.filter(({ cmd }) => COMMANDS.test(cmd));
  };

  // Without an argument the count is 1.
  expect(sentBy('10001')).toEqual([{ cmd: 'global_add_items', data: { itemId: '10001', count: '1' } }]);
  // This command needs three parts. The trailing comma supplies an empty third one, and the same
  // text without it is among the malformed cases below.
  expect(sentBy('e', '301071,23,')).toEqual([
    { cmd: 'equipment_create', data: { equipmentId: '301071', att1: '23', att2: '' } },
  ]);
  expect(sentBy('GCoin')).toEqual([
    { cmd: 'guild_charge_guild_exp', data: { exp: 0, GCoin: 1, GActivity: 0 } },
  ]);
  expect(sentBy('pve')).toEqual([{ cmd: 'pve_quick_pass', data: { levelId: '3' } }]);
  for (const [command, argument] of [
    ['e', '301071,23'],
    ['g', '6005'],
    ['nothing', '1'],
    ['', '5'],
  ])
    expect(sentBy(command, argument)).toEqual([]);
  expect(toasts).toEqual(['You are in no guild', '没有该道具']);
  // Has to come before the clear command, to show that none of the earlier ones restarted the
  // game.
  expect(restart).not.toHaveBeenCalled();
  sentBy('g', 'clear');
  expect(restart).toHaveBeenCalledOnce();
});

it('what the server grants is the player’s at once', async () => {
  const game = await openConsole();
  // Keeps the scores from before the grants. The checks that add 7 hold only if the record gets a
  // new global object, not if this one is changed.
  const { global } = game.record.character;
  const gems = () =>
    [...SPlayer.Inst.hGemstones.gemList.values()].map(({ id, quality, count }) => [id, quality, count.value]);
  // Full-width commas separate the parts just as plain ones do. The last part, 7, is the quality.
  enter('g', '6005，1，7');
  game.run(0.1);
  expect(gems()).toContainEqual(['6005', 7, 1]);
  enter('xypbox1', '7');
  enter('addtl1', '4');
  enter('addtl2', '5');
  game.run(0.2);
  expect(ShopManager.Instance.getWishCount('box1')).toBe(global.box1_wish_score + 7);
  expect(game.record.character.global.box1_wish_score).toBe(global.box1_wish_score + 7);
  expect(ShopManager.Instance.StaminaSupply).toMatchObject({ amassCount: 4, recoveryCount: 5 });
});

it('sets the wall skills and the next abyss run on the device', async () => {
  await openConsole();
  // Pairs of skill and level, put into the slots in order: 1301 at level 2 goes to slot 1, and
  // 1601 at level 3 to slot 2.
  enter('w', '1301,2,1601,3');
  const { useSkill, skillList, planId } = SPlayer.Inst.hWall;
  expect(useSkill[planId]).toMatchObject({
    1: { skillId: 'wallskill1301' },
    2: { skillId: 'wallskill1601' },
  });
  expect(skillList.wallskill1601.level).toBe(3);
  enter('abyss', '1,2');
  enter('abyss', '3,1,2');
  expect([GM.AbyssBuffArr, GM.AbyssMonsterArr]).toEqual([[3, 1, 2], undefined]);
  // Three zeros leave the buffs chosen before as they are, while the next three numbers set the
  // monsters.
  enter('abyss', '0,0,0,7,8,9');
  expect([GM.AbyssBuffArr, GM.AbyssMonsterArr]).toEqual([
    [3, 1, 2],
    [7, 8, 9],
  ]);
});

it('grants everything in turn, past refusals and lost replies', async () => {
  const game = await openConsole();
  const toasts = watchToasts();
  game.line.posts.length = 0;
  // Loses one reply, so the client sees a network error for a request that it did send.
  game.line.lose('global_add_items', 'reply');
  expectError('global_add_items network error');
  enter('bianerge');
  // Entered again while the first run is going: it gets a toast and starts no second run, as the
  // counts below show.
  enter('bianerge');
  await game.eventually(() => toasts.at(-1) === '完毕', 60);
  expect(toasts).toEqual([
    '稍安勿躁...',
    '批量bianerge执行中',
    '网络异常，请稍后重试',
    'GM完毕，请等待5秒再下线或重登',
    '完毕',
  ]);
  // The lost reply neither stops the run nor adds a repeat, since an undisturbed run in the batch
  // test sends the same numbers.
  expect(game.line.posts.map(({ cmd }) => cmd).filter((cmd) => COMMANDS.test(cmd))).toEqual([
    ...Array(132).fill('global_add_items'),
    ...Array(70).fill('pve_quick_pass'),
    ...Array(12).fill('equipment_create'),
    ...Array(70).fill('gem_create'),
  ]);
  expect(game.record.character.global.max_level).toBe(70);
  // Looks each gem up in the server's record by id, type and quality, so any that was not granted
  // is left in this list.
  const refused = gemGrants.filter(
    ({ gemId, type, quality }) => !game.record.gems[`${gemId}_${type}_${quality}`],
  );
  expect(refused).toEqual([]);
});

it('a run ends with the screen', async () => {
  const game = await openConsole();
  enter('bianerge');
  await game.eventually(() => game.line.sent('global_add_items').length === 3);
  // Destroyed in the middle of the run. The 60 frames after it give a fourth request time to show
  // up, and none may.
  find('wishtree').destroy();
  const soon = stage.frame + 60;
  await game.eventually(() => stage.frame > soon);
  expect(game.line.sent('global_add_items')).toHaveLength(3);
});

/** Serves any account. A reply takes `delay` seconds, 0.02 by default. */
function serveAccounts(game: Fight, delay: (account: string, cmd: string) => number | undefined) {
  const requests: { account: string; cmd: string; token: string; sid: number; loggedIn: string }[] = [];
  // Stands in for the network: it notes the request, then answers through the callback after the
  // account's delay.
  vi.spyOn(game.line, 'post').mockImplementation((url, callback, body, params) => {
    const isLogin = url.endsWith('/login');
    const cmd = isLogin ? 'login' : String(params?.cmd);
    const account = String(isLogin ? body?.uid : body?.open_id);
    if (isLogin || COMMANDS.test(cmd))
      requests.push({
        account,
        cmd,
        token: String(body?.token),
        sid: Number(body?.sid),
        loggedIn: LoginInfo.open_id,
      });
    // The account stuck is sent to server 2, which must not carry over to the logins of those
    // after it.
    const login = {
      token: `key of ${account}`,
      accountId: account,
      serverTime: Math.floor(Date.now() / 1000),
      timezone: 8,
      server: { id: account === 'stuck' ? 2 : 1 },
    };
    const reply = account === 'banned' ? { error_code: 'server stop' } : login;
    const data = JSON.stringify(isLogin ? reply : { r: 0 });
    // Delays are given in seconds and the timer takes milliseconds, so 0.02 becomes 20.
    setTimeout(() => callback(null, { type: 'text', data }), 1000 * (delay(account, cmd) ?? 0.02));
  });
  return requests;
}

/** Runs in steps of half a second. */
async function pass(game: Fight, done: () => unknown): Promise<void> {
  for (let steps = 0; !done(); steps++) {
    // Gives up after about 2500 simulated seconds, and the error prints the condition that never
    // came true.
    if (steps > 5000) throw new Error(`Still not true: ${done}`);
    game.hide(0.5);
    stage.step(0.5);
    // Gives the event loop a turn between steps, so that waiting promises can go on.
    await new Promise(setImmediate);
  }
}

it('a batch grants to one account after another, and drops one that takes too long', async () => {
  const game = await openConsole();
  const toasts = watchToasts();
  const before = LoginInfo.open_id;
  // One account is slow at the login itself. The other logs in quickly but takes 7 seconds for
  // each grant, so its run is what times out.
  const requests = serveAccounts(game, (account, cmd) => {
    if (account === 'slow') return 18;
    return account === 'stuck' && cmd !== 'login' ? 7 : undefined;
  });
  // Mixes comma, full-width semicolon, spaces and a line break as separators. The repeated name
  // counts once, which makes four accounts.
  enter('bianergeBatch', 'slow, stuck；slow  banned\nfine');
  await pass(game, () => toasts.at(-1)?.includes('完成'));

  expect(toasts.at(-1)).toBe(
    '批量bianerge完成：成功1/4，失败：slow:login timeout,stuck:run timeout,banned:server stop',
  );
  // Keeps the first request of each stretch with the same account, which gives one entry per
  // account in order.
  const runs = requests.filter(({ account }, i) => account !== requests[i - 1]?.account);
  // An account becomes the logged-in one only when its login succeeds. The slow one never does, so
  // the next still sees the old id, and a banned login leaves stuck in place.
  expect(runs.map(({ account, loggedIn }) => [account, loggedIn])).toEqual([
    ['slow', before],
    ['stuck', before],
    ['banned', 'stuck'],
    ['fine', 'stuck'],
  ]);
  expect(runs.map(({ sid }) => sid)).toEqual([1, 1, 1, 1]);
  const grants = requests.filter(({ cmd }) => cmd !== 'login');
  // A grant sent with another account's key would give the goods to the wrong player.
  expect(grants.filter(({ account, token }) => token !== `key of ${account}`)).toEqual([]);
  expect(grants.filter(({ account }) => account === 'fine')).toHaveLength(132 + 70 + 12 + 70);
  expect(LoginInfo.open_id).toBe('fine');
});
