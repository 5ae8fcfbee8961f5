// Two real clients and one server, from the invitation to the reward.
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { Item } from '#main/player/items/Item';
import { RaidTask } from '#main/tables/modes/raidTasks';
import { countOf, setCount } from '#server/player/items';
import { expectError, logged } from '#tests/log';
import { type Client, Party } from '#tests/net/clients';

/**
 * The party is given this loader instead of loaded modules, so that each client can have its own
 * `Combat` and managers; the tests compare one player's state with the other's.
 */
const modules = async () => ({
  ...(await import('#engine/widgets/Sprite')),
  ...(await import('#game/battle/Combat')),
  ...(await import('#game/modes/raid/TeamRaidMgr')),
  ...(await import('#game/social/chat/openChat')),
  ...(await import('#game/modes/raid/PvpEliteMgr')),
  ...(await import('#game/modes/raid/lobby/TeamraidmainCmpt')),
  ...(await import('#main/ui/layers/LayerType')),
  ...(await import('#main/player/items/ItemManager')),
  ...(await import('#tools/battle/AutoPlayer')),
});

/**
 * Derived from the loader, so a module added there is known on both players without a second list.
 */
type Modules = Awaited<ReturnType<typeof modules>>;
type Player = Client<Modules>;

/**
 * Milliseconds, so four minutes; a raid played to its end needs far more than the usual limit of a
 * test.
 */
const LONG = 240_000;
const FAST = 30;
/** A victory at difficulty 1 pays one for its waves and one for the win. */
const CHESTS_A_WIN = 2;

/**
 * The tests share the party and its two players, so each leaves both of them back in the city with
 * no room. A restart creates a new client, which has to be assigned to `ann` or `bob` again.
 */
let party: Party<Modules>;
let ann: Player;
let bob: Player;

const raidOf = (player: Player) => player.TeamRaidMgr.Instance;
/**
 * There is no combat system outside a battle, which counts as not fighting.
 */
const isFighting = (player: Player) => !!player.Combat.combatSystem?.isUnderway;
/**
 * Reads tickets and keys from the server's record, not from what the client shows.
 */
const stock = ({ account }: Player) =>
  [Item.raidTickets, Item.gemKeys].map((id) => countOf(party.record(account), id));

/**
 * Plays the battle for a client frame by frame. A restarted client has no such hook and must be
 * passed through here again; clearing `onFrame` stops the play.
 */
function withAutoPlayer(player: Player): Player {
  const auto = new player.AutoPlayer();
  player.onFrame = () => auto.play();
  return player;
}

/** Waits until a button shows and has stopped moving, and taps it. */
async function press(player: Player, path: string): Promise<void> {
  await party.until(() => player.shown(path));
  await party.run(0.6);
  player.tap(path);
}

async function openLobby(player: Player): Promise<void> {
  // The first argument picks difficulty 1, the one for which `CHESTS_A_WIN` holds.
  player.openLobby(1, player.LayerType.PopUp2);
  await party.until(() => player.shown('lowerPart/bottomNode'));
}

async function closeLobby(player: Player): Promise<void> {
  if (!player.shown('teamraidmain')) return;
  // Read before the tap, because these two values decide whether closing brings up a question.
  // Without a partner or an open invitation the lobby closes at once, and waiting for `btn2` would
  // never end.
  const { TeamRaidInfo, isInviting } = raidOf(player);
  await press(player, 'lowerPart/BtnClose');
  if (TeamRaidInfo?.beInviteName || isInviting) await press(player, 'btn2');
  await party.until(() => !player.shown('teamraidmain'));
}

/**
 * Ends with Ann's invitation window open and Bob's list of invitations showing. Bob has not
 * answered yet, so each caller chooses what he does.
 */
async function invite(): Promise<void> {
  // Skips the wait after an earlier test's invitation.
  ann.PvpEliteMgr.Instance.InviteArr.length = 0;
  await openLobby(ann);
  await press(ann, 'btnYQNode');
  await press(ann, 'friendNode/btnNode');
  await press(bob, 'BtnInvitations');
}

async function teamUp(): Promise<void> {
  await invite();
  await press(bob, 'onTapTY');
  // Both sides must show the partner, and Ann's invitation window must be gone, before the start
  // button can be tapped.
  await party.until(() => ann.shown('btnLKNode') && bob.shown('btnLKNode') && !ann.shown('pvpEliteMain'));
}

/** Starts a raid, and returns a check that each of the given players was charged and rewarded once. */
async function begin() {
  // Taken before the raid charges anybody, and kept by account, since a restart in mid-battle
  // replaces the player object but not the account.
  const before = new Map([ann, bob].map((player) => [player.account, stock(player)]));
  await teamUp();
  await press(ann, 'bottomNode/btnNode');
  await party.until(() => isFighting(ann) && isFighting(bob), 30);
  return (player: Player) => {
    const [tickets, chests] = before.get(player.account)!;
    // The client's own view of the two items, which must agree with the server's record.
    const shown = [Item.raidTickets, Item.gemKeys].map((id) => player.ItemManager.Instance.GetItemCount(id));
    // For example, a player with [2, 0] must end with [1, 2] both on the server and on screen; a
    // second charge or reward would differ.
    expect([stock(player), shown]).toEqual(Array(2).fill([tickets - 1, chests + CHESTS_A_WIN]));
    // An empty id shows that the settled raid no longer holds the player.
    expect(party.record(player.account).character.tasks.TeamRaid.teamRaidUid).toBe('');
  };
}

/**
 * Follows Ann's battle only, so it cannot be used once she has quit or retreated.
 */
const untilWave = (wave: number) => party.until(() => ann.Combat.enemySystem.currWave >= wave, 60, FAST);

/** Loses the next answers about other players. */
function loseLookUps(player: Player, count: number): void {
  expectError(/network error/);
  const { http } = player.Core;
  // Keeps the real method before the spy replaces it; calling `http.post` inside the mock would
  // call the mock again.
  const post = http.post.bind(http);
  let left = count;
  vi.spyOn(http, 'post').mockImplementation((url, done, bodies, query, ...rest) => {
    // Other commands, and look-ups beyond the count, go through unchanged.
    if (query?.cmd !== 'global_rank_info' || left <= 0) return post(url, done, bodies, query, ...rest);
    left--;
    // Fails in a later task, as a real connection would, and not while the caller is still inside
    // `post`.
    setTimeout(() => done(new Error('network error')));
  });
}

/** Bob accepts an invitation. He hears nothing of what comes over his long connection until `listen`. */
async function acceptUnheard() {
  await invite();
  const line = bob.NetworkClient.Instance.sprotoClient;
  // Drops everything received, so whatever arrives meanwhile is lost for good and not merely
  // delayed.
  const ears = vi.spyOn(line, 'onRecvData').mockImplementation(() => {});
  await press(bob, 'onTapTY');
  // Waits for Ann alone, as Bob cannot know yet that he has been seated.
  await party.until(() => ann.shown('btnLKNode') && !ann.shown('pvpEliteMain'));
  // Closing the socket makes the client connect again. It should follow `listen`, or what the new
  // connection brings would be dropped as well.
  return { listen: () => ears.mockRestore(), reconnect: () => line.socket!.close() };
}

async function finish(...players: Player[]): Promise<void> {
  // The wheel has such a button too.
  const isDone = ({ Combat, shown }: Player) => Combat.combatSystem.isGameEnd() && shown('BtnSure');
  // Waits until all the given players have finished before any result is confirmed, so the order
  // of the taps cannot influence the battle.
  await party.until(() => players.every(isDone), 150, FAST);
  for (const player of players) await press(player, 'BtnSure');
  await party.until(() => players.every((player) => !player.Combat.model && player.atCity()));
  for (const player of players) await closeLobby(player);
}

beforeAll(async () => {
  party = await Party.open(modules);
  ann = withAutoPlayer(await party.join('ann'));
  party.register('bob', ({ character }) => {
    // The name holds an unclosed tag on purpose: texts and toasts must show it letter by letter
    // and not read it as markup. It is set before Bob's client first joins.
    character.name = '<b>Bob';
  });
  bob = withAutoPlayer(await party.join('bob'));
}, LONG);

describe('in the lobby', () => {
  it('an invitation waits a minute in its row, and its sender hears of a refusal', async () => {
    await invite();
    // While the invitation waits, the row shows two digits of seconds in place of its button.
    expect([ann.textOf('friendNode'), !!ann.shown('friendNode/btnNode')]).toEqual([
      expect.stringMatching(/^\d\ds$/),
      false,
    ]);
    expect(bob.textOf('BtnInvitations')).toBe('副本邀请 (1)');
    await press(bob, 'onTapJJ');
    await party.until(() => ann.toasts.includes('<b>Bob拒绝了您的邀请') && !bob.shown('BtnInvitations'));
    await press(bob, 'pvpEliteApply/bg/BtnClose');
  });

  it('a post in the chat can be joined; the member sees no start, and can be removed', async () => {
    await press(ann, 'ZMBtn');
    // Either number is accepted, since a second may have passed before the text is read.
    expect(ann.textOf('ZMBtn')).toMatch(/^(30|29)s\n发布招募$/);
    bob.openChat('2');
    await press(bob, 'onTapPvp');
    await party.until(() => ann.shown('btnLKNode') && bob.shown('btnLKNode') && !ann.shown('pvpEliteMain'));
    const lobbies = [ann, bob].map(
      (player) => player.stage.root.getComponentInChildren(player.TeamraidmainCmpt)!,
    );
    // The second name is the member's in both lobbies, so Bob sees himself there too, with the
    // power that Ann sees.
    expect(lobbies.map(({ name2 }) => name2.plainText)).toEqual(['<b>Bob[S1]', '<b>Bob[S1]']);
    expect(lobbies[0].power2.string).toBe(lobbies[1].power2.string);
    // Only the owner has the start button. The same node offers her to remove the partner, and
    // offers him to leave.
    expect(
      [ann, bob].map((player) => [!!player.shown('bottomNode/btnNode'), player.textOf('btnLKNode')]),
    ).toEqual([
      [true, '请离'],
      [false, '离队'],
    ]);

    await press(ann, 'btnLKNode');
    await party.until(() => !bob.shown('teamraidmain') && ann.shown('btnYQNode'));
    expect([ann.toasts.at(-1), bob.toasts.at(-1)]).toEqual(['已移除玩家', 'ann将你移出队伍']);
    await closeLobby(ann);
  });

  it('closes at once while the connection is down, and the server hears later that the room is left', async () => {
    expectError('send msg error, not connect server');
    await teamUp();
    const line = ann.NetworkClient.Instance.sprotoClient;
    const { context } = line;
    // The question is opened while the line still works, so that the loss falls exactly between
    // asking and confirming.
    await press(ann, 'lowerPart/BtnClose');
    await party.until(() => ann.shown('btn2'));
    await party.run(0.6);
    // The context is taken away before the socket closes and is put back only further down, which
    // keeps the client offline in between.
    line.context = undefined;
    line.socket!.close();
    ann.tap('btn2');
    await party.run(0.5);
    // Ann's side is finished without the server, while Bob still sees the room because nobody has
    // told him.
    expect([!!ann.shown('teamraidmain'), raidOf(ann).isTeam, !!bob.shown('teamraidmain')]).toEqual([
      false,
      false,
      true,
    ]);
    line.context = context;
    await party.until(() => !bob.shown('teamraidmain'));
    expect(party.record('ann').character.tasks.TeamRaid.teamRaidUid).toBe('');
    // The restored line must not bring Ann back into the room she gave up.
    expect(ann.shown('teamraidmain')).toBeFalsy();
  });

  it(
    'a member who restarts is back in the room, until its owner disbands it',
    async () => {
      await teamUp();
      bob = withAutoPlayer(await party.restart(bob));
      // The node for waiting members shows that the new client found its seat again without any
      // tap.
      await party.until(() => bob.shown('waitNode'));
      await closeLobby(ann);
      await party.until(() => !bob.shown('teamraidmain'));
      // The restarted client begins with no toasts, so these two are all that it was told.
      expect(bob.toasts).toEqual(['ann退出队伍', 'ann解散队伍']);
    },
    LONG,
  );

  it('an invitation to a player without energy is refused, and its sender hears of it', async () => {
    // Remembers the stamina so that it can be given back; later tests need Bob to be able to
    // fight.
    const held = countOf(party.record('bob'), Item.stamina);
    const setStamina = (count: number) =>
      party.realm.transact(({ call }) => {
        const player = call.other('bob')!;
        setCount(player, Item.stamina, count);
        player.character.global.recovery_time = call.clock.now;
      });
    setStamina(0);
    // An earlier test left the very same refusal among Ann's toasts, which would end the wait
    // below before anything had happened.
    ann.toasts.length = 0;
    await invite();
    // Bob taps to accept, but without stamina this must count as a refusal and free Ann from
    // waiting.
    await press(bob, 'onTapTY');
    await party.until(() => ann.toasts.includes('<b>Bob拒绝了您的邀请') && !bob.shown('BtnInvitations'));
    expect(bob.toasts.at(-1)).toBe('体力不足');
    setStamina(held);
    await press(bob, 'pvpEliteApply/bg/BtnClose');
    await press(ann, 'pvpEliteMain/bg/BtnClose');
    await closeLobby(ann);
  });

  it('a member whose answer was lost finds the room as soon as the line is back', async () => {
    const { listen, reconnect } = await acceptUnheard();
    expect(bob.shown('teamraidmain')).toBeFalsy();
    // The order matters: Bob has to listen again before the new connection delivers the news of
    // his room.
    listen();
    reconnect();
    await party.until(() => bob.shown('waitNode'), 15);
    await closeLobby(ann);
    await party.until(() => !bob.shown('teamraidmain'));
  });

  it('a member who was asking for an earlier room meanwhile finds the new one', async () => {
    const { listen } = await acceptUnheard();
    listen();
    // Pretends that Bob is still asking for another room, whose id must not keep him from the one
    // in his record.
    raidOf(bob).uid = 'earlier';
    bob.UIMgrCmpt.Instance.followNews();
    // The fresh record has to be there before `onConnect`, which is expected to find the new room
    // in it.
    await party.until(() => !bob.UIMgrCmpt.Instance.isRecordStale);
    raidOf(bob).onConnect();
    await party.until(() => bob.shown('waitNode'), 5);
    await closeLobby(ann);
    await party.until(() => !bob.shown('teamraidmain'));
  });

  it('the question whether to fight alone goes when a partner comes', async () => {
    await invite();
    await press(ann, 'pvpEliteMain/bg/BtnClose');
    await press(ann, 'bottomNode/btnNode');
    await party.until(() => ann.shown('Tips4'));
    await press(bob, 'onTapTY');
    // The question must vanish by itself, or Ann could still confirm a raid alone with Bob already
    // in the room.
    await party.until(() => ann.shown('btnLKNode') && !ann.shown('Tips4'));
    await closeLobby(ann);
  });

  it('is closed only after a question while an invitation waits for its answer', async () => {
    await invite();
    await press(ann, 'pvpEliteMain/bg/BtnClose');
    await press(ann, 'lowerPart/BtnClose');
    // Answers the question with the button that keeps the lobby open, so that Bob's refusal can
    // still reach it.
    await press(ann, 'Tips4/bg/footer/btn1');
    ann.toasts.length = 0;
    await press(bob, 'onTapJJ');
    await party.until(() => ann.toasts.length);
    await press(bob, 'pvpEliteApply/bg/BtnClose');
    await press(ann, 'lowerPart/BtnClose');
    // Nobody is awaited after the refusal, so this time the lobby closes without `btn2`.
    await party.until(() => !ann.shown('teamraidmain'));
  });
});

describe('a raid', { timeout: LONG }, () => {
  it("shows each player the other's hero, skills and cards, and pays both once", async () => {
    const expectPaidOnce = await begin();
    expect(ann.Combat.model.attackOther).toBeGreaterThan(1000);
    // The hero that Bob shows for his partner must stand where Ann's own hero stands.
    expect(ann.Combat.player.getPosition()).toEqual(bob.Combat.playerOther.getPosition());
    await untilWave(6);
    // Stops both automatic players, so that no new skill or card is chosen while the two sides are
    // compared.
    for (const player of [ann, bob]) player.onFrame = undefined;
    // Turned into text, the lists also compare the order of the picks, not just their content.
    const picks = (side: Player['Combat']['skillSystem']) =>
      JSON.stringify([...side.getAllUseSkillAndCard()]);
    const mirrors = (one: Player, other: Player) =>
      picks(one.Combat.skillSystemOther) === picks(other.Combat.skillSystem);
    await party.until(() => mirrors(ann, bob) && mirrors(bob, ann));
    expect(ann.Combat.skillSystemOther.getAllSkills().length).toBeGreaterThan(2);

    await finish(withAutoPlayer(ann), withAutoPlayer(bob));
    for (const player of [ann, bob]) {
      expectPaidOnce(player);
      const { typeList } = party.record(player.account).character.tasks.TeamRaid;
      // Wants exactly one team victory, so it relies on no earlier test having won a raid with
      // these accounts.
      expect(Object.values(typeList![RaidTask.ClearAsTeam].list)[0].count).toBe(1);
    }
  });

  it.each([
    ['the seat', true],
    ['the seat and the start', false],
  ])('is played by a member who did not hear of %s, beside the real partner', async (_, hearsStart) => {
    const [tickets] = stock(bob);
    const { listen, reconnect } = await acceptUnheard();
    // In the first case Bob hears again before the start and misses only his seat. In the second
    // he stays deaf until Ann is fighting, and two look-ups of other players fail as well.
    if (hearsStart) listen();
    else loseLookUps(bob, 2);
    await press(ann, 'bottomNode/btnNode');
    await party.until(() => isFighting(ann), 30);
    if (!hearsStart) {
      listen();
      reconnect();
    }
    await party.until(() => isFighting(bob), 30);
    expect(bob.Combat.model.attackOther).toBeGreaterThan(1000);
    await party.until(() => bob.ItemManager.Instance.GetItemCount(Item.raidTickets) === tickets - 1);
    for (const player of [ann, bob]) player.Core.message.dispatchEvent('Retreat');
    // A retreat is confirmed with `BtnSureF`, whereas a finished raid shows `BtnSure`; this is why
    // `finish` is not used here.
    for (const player of [ann, bob]) await press(player, 'BtnSureF');
    await party.until(() => [ann, bob].every((player) => !player.Combat.model && player.atCity()));
    for (const player of [ann, bob]) await closeLobby(player);
  });

  it('goes on for a player who restarts in mid-battle, beside the same partner', async () => {
    const expectPaidOnce = await begin();
    await untilWave(4);
    const { attackOther } = bob.Combat.model;
    bob = withAutoPlayer(await party.restart(bob));
    await party.until(() => isFighting(bob) && bob.Combat.skillSystemOther.getAllSkills().length > 2, 30);
    // Ann had reached wave 4, so Bob may lose one wave at most and must not begin again. His
    // partner keeps the same attack.
    expect([bob.Combat.enemySystem.currWave >= 3, bob.Combat.model.attackOther]).toEqual([true, attackOther]);
    // Uses the new `bob`; the check from `begin` still fits him, because it looks up his stock by
    // account.
    await finish(ann, bob);
    for (const player of [ann, bob]) expectPaidOnce(player);
  });

  it('outlasts a restart of the server, and its sync is taken up again', async () => {
    const expectPaidOnce = await begin();
    await untilWave(3);
    await party.stopServer();
    expectError(/network error|send msg error/);
    // Waits until a client has noticed the loss. If the server came back sooner, the test might
    // not cover an interruption at all.
    await party.until(() => logged('error').length, 60, FAST);
    await party.startServer();
    // Spied only after the server is back, so that any call seen here belongs to the time after
    // the restart.
    const syncs = vi.spyOn(raidOf(bob), 'call2');
    await party.until(() => syncs.mock.calls.length, 30);
    await finish(ann, bob);
    for (const player of [ann, bob]) expectPaidOnce(player);
  });

  it('is finished alone, also after a restart, when the partner has retreated', async () => {
    const expectPaidOnce = await begin();
    await untilWave(3);
    const portraitOf = (player: Player) => player.shown('playerHeadL/head')!.getComponent(player.Sprite)!;
    // Checks the normal portrait first, so that the grey one below is known to come from the
    // retreat.
    expect(portraitOf(bob).grayscale).toBe(false);
    ann.Core.message.dispatchEvent('Retreat');
    await party.until(() => bob.toasts.includes('ann退出队伍') && portraitOf(bob).grayscale);
    await press(ann, 'BtnSureF');
    await party.until(() => !ann.Combat.model && ann.atCity());
    await closeLobby(ann);
    // Restarts Bob when Ann is already in the city, so he must resume a raid that has no partner
    // left in it.
    bob = withAutoPlayer(await party.restart(bob));
    await party.until(() => isFighting(bob), 30);
    await finish(bob);
    // Ann retreated before the win, so the check for a full reward is made for Bob alone.
    expectPaidOnce(bob);
  });

  it('is finished alone when the owner is gone for good', async () => {
    const expectPaidOnce = await begin();
    await untilWave(3);
    // Ann vanishes without a retreat or a report, and nothing brings her back; a test added after
    // this one would have to restart her first.
    party.quit(ann);
    await finish(bob);
    expectPaidOnce(bob);
  });
});
