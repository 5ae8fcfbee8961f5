/*
 * Takes the login states through their order, once by hand and then against ProtocolPeer, which
 * plays the older server. The game only moves when stateUpdate is called, so arrival steps it
 * again and again until the awaited command has reached the peer; the test then answers, and the
 * reply lets the next state follow. Each test has its own peer and machine, and the states it sets
 * are noted in states.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { CreateRoleUI } from '#game/legacy/login/CreateRoleUI';
import { roleNames } from '#game/legacy/login/roleNames';
import { StateCheckRoleExist } from '#game/legacy/login/StateCheckRoleExist';
import { StateConnectServer } from '#game/legacy/login/StateConnectServer';
import { GameStateCtrl } from '#game/states/GameStateCtrl';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { EventName } from '#main/core/events/EventName';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';
import { Morv } from '#main/player/Morv';
import type { PlayerCtrl } from '#main/player/PlayerCtrl';
import { SPlayer } from '#main/player/SPlayer';
import { ProtocolPeer } from '#tests/legacy/protocolPeer';
import { soon } from '#tests/soon';
// Imported up front, so that a test's time limit doesn't have to cover it.
import '#game/legacy/allModules';
import '#game/legacy/feature';

const { CHECK_ROLE_EXIST, CREATE_ROLE, GET_USER_INFO, CHANGE_NICK } = protocol_id;

/** The reply to the login: empty but for the player's name, and without a team and the role's extension. */
const userInfo = Object.assign(
  Array.from({ length: 38 }, (): unknown => []),
  { 0: [77, 4, true, 'Ann'], 2: null, 26: 0, 29: null, 35: {} },
);

let peer: ProtocolPeer;
let machine: GameStateCtrl;
let states: string[];

/** Steps the game until a command has arrived. */
const arrival = (command: protocol_id) =>
  soon(() => {
    machine.stateUpdate(0);
    // Gives the first frame with this command, however many there are.
    const frame = peer.frames.find(({ cmd }) => cmd === command);
    expect(frame).toBeDefined();
    return frame!;
  });

beforeEach(async () => {
  peer = await ProtocolPeer.start();
  machine = new GameStateCtrl();
  states = [];
  // Bound before the spy takes its place; otherwise the mock would call itself without end.
  const setState = machine.setState.bind(machine);
  vi.spyOn(machine, 'setState').mockImplementation((state) => {
    // Noted before the state is set, so that a state which sets the next one at once still comes
    // before it in the list.
    states.push(String(state));
    setState(state);
  });
});

afterEach(() => {
  peer.stop();
  EventDispatcher.offAll(true);
});

it('goes on with the login of the game', () => {
  const setProgress = vi.spyOn(LoadingCtrl.Inst, 'setProgress');
  machine.setState(new StateConnectServer(machine));
  machine.stateUpdate(0);
  machine.stateUpdate(0);
  expect(states).toEqual(['StateConnectServer', 'StateCheckRoleExist', 'StateGetUserInfoA']);
  expect(setProgress.mock.calls).toEqual([
    [0.05, true],
    [0.05, true],
  ]);
});

it.each([
  [0, ['StateCreateRole', 'StateGetUserInfo', 'StateRedPointBuild']],
  [1, ['StateGetUserInfo', 'StateRedPointBuild']],
])('an account with %s roles logs in to the older server', async (roles, story) => {
  const initInGameStart = vi.fn();
  // The ids are texts here but arrive as numbers: '77' as uin 77, and '4x' as group 4, without the
  // letter.
  const account = { roleUid: '77', serverId: '4x', channelId: 9, skey: btoa('key') };
  Morv.myself = { account, initInGameStart } as unknown as PlayerCtrl;
  Game_AccountDataMgr.getInstance().setUserAccount('ann');

  new StateCheckRoleExist(machine).checkRoleExist();
  expect(await arrival(CHECK_ROLE_EXIST)).toMatchObject({
    uin: 77,
    group: 4,
    body: ['ann', '', '', 'h5', '', '', '', '', '', 255, 9999],
  });
  peer.answer(CHECK_ROLE_EXIST, [roles]);
  // Only an account without roles creates one first. With a role, the login asks for the user's
  // data right after the check.
  if (!roles) {
    expect((await arrival(CREATE_ROLE)).body).toEqual(['', 1, 'ann']);
    peer.answer(CREATE_ROLE);
  }
  await arrival(GET_USER_INFO);
  peer.answer(GET_USER_INFO, userInfo);
  await soon(() => {
    // Stops stepping as soon as the expected number of states is reached, so that the game doesn't
    // run on into states that this test hasn't prepared.
    if (states.length < story.length) machine.stateUpdate(0);
    expect(states).toEqual(story);
  });
  expect(SPlayer.Inst.base.nick).toBe('Ann');
  // The login must start the player's game exactly once, whether or not a role was created on the
  // way.
  expect(initInGameStart).toHaveBeenCalledOnce();
});

it('names a new role', async () => {
  const { base } = SPlayer.Inst;
  base.changeNickCount = 0;
  const changed = vi.fn();
  EventDispatcher.on(EventName.ChangeNickName, changed);
  // Creating the object is enough: it picks a name and sends it without any input.
  new CreateRoleUI();
  const [name] = (await arrival(CHANGE_NICK)).body as [string];
  expect(name).toMatch(/[A-Z]{2}$/);
  // The name is one from the list plus two capital letters, which are cut off before the
  // comparison.
  expect(roleNames).toContain(name.slice(0, -2));
  // Counts different names, so a duplicate in the list would show here.
  expect(new Set(roleNames).size).toBe(120);
  peer.answer(CHANGE_NICK, ['Bea']);
  await soon(() => expect(changed).toHaveBeenCalledExactlyOnceWith());
  // The name in the server's reply counts, not the one that was sent.
  expect([base.nick, base.changeNickCount]).toEqual(['Bea', 2]);
});
