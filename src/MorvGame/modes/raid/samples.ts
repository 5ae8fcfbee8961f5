/*
 * Opens the raid screens with made-up players and invitations, so that they can be seen without a
 * second player. The full lobby and the invite panel need a connection and a room of their own,
 * which they leave on closing. The invitation samples only fill the manager's list and empty it
 * again. Openers wait for a panel to reach a known state before they alter what it depends on.
 */
import { stage } from '#engine/Stage';
import { playUntil } from '#game/battle/sampleBattle';
import { PvpEliteMainCmpt } from '#game/modes/raid/invites/PvpEliteMainCmpt';
import { TeamraidmainCmpt } from '#game/modes/raid/lobby/TeamraidmainCmpt';
import { PvpEliteMgr } from '#game/modes/raid/PvpEliteMgr';
import { openLobby, TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { GameTime } from '#main/core/time/GameTime';
import type { RaiderRecord } from '#main/net/contracts/raid';
import { NetworkClient } from '#main/net/NetworkClient';
import { SPlayer } from '#main/player/SPlayer';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const raid = () => TeamRaidMgr.Instance;
/**
 * Finds nothing until the panel is in the tree, which is why the polls below use ?. on the result.
 */
const shown = <T extends PvpEliteMainCmpt | TeamraidmainCmpt>(type: new () => T) =>
  stage.root.getComponentInChildren(type);

/** They all have the player's own account, so that the server finds their heads. */
const raiders = (): RaiderRecord[] =>
  ['Sir Reginald III', '月下小法师', 'Mo'].map((name, index) => ({
    ...{ id: index + 1, account: SPlayer.Inst.account, sid: 1, name, level: 48 - 9 * index },
    ...{ avatar: '1000', frame: '2000', login: 0, atk: 128_400 - 41_000 * index },
  }));

async function openRoom(level: number): Promise<void> {
  await playUntil(() => NetworkClient.isConnected);
  await new Promise((done) => raid().sendCreateRoom(level, done));
}

const leaveRoom = () => new Promise((done) => raid().sendQuit(done));

/** The buffs are given, since the server has none in the first half hour of a day. */
async function lobbyAt(level: number): Promise<void> {
  // The key must match the difficulty, since the lobby looks up level5 for difficulty 5. With this
  // object set, it doesn't ask the server for the list.
  raid().TeamRaidBuff = { [`level${level}`]: '1008' };
  openLobby(level, LayerType.PopUp2);
  await playUntil(() => shown(TeamraidmainCmpt)?.title.string);
}

const fullLobby: ScreenSample = {
  async open() {
    await openRoom(3);
    const beInviteSkinId = String([...SPlayer.Inst.hSkin.getSkinMap().keys()].at(3));
    const member = { beInviteName: 'Sir Reginald III', beInviteSid: 1, beInviteAtk: 128_400, beInviteSkinId };
    // Done before the lobby opens, because it takes the room as full once beInviteName is set. It
    // counts on openRoom having left a room in TeamRaidInfo.
    Object.assign(raid().TeamRaidInfo!, member);
    await lobbyAt(3);
  },
  close: leaveRoom,
};

const lockedLobby: ScreenSample = {
  async open() {
    const { hGlobal } = SPlayer.Inst;
    const passed = hGlobal.max_level;
    // Lowered only while the lobby is drawn, so that difficulty 4 shows as locked. The real
    // progress returns once the title is there, and the drawn bottom stays until the lobby's next
    // show.
    hGlobal.max_level = 20;
    await lobbyAt(4);
    hGlobal.max_level = passed;
  },
};

/**
 * Takes a function and not a list, because the samples are declared as the module loads, while
 * raiders reads the player's account and should do so on opening.
 */
const invitePanel = (players: () => RaiderRecord[]): ScreenSample => ({
  async open() {
    await openRoom(3);
    openPanel(UIe.Prefab.pvpEliteMain, 3);
    await playUntil(() => shown(PvpEliteMainCmpt)?.emptyNode.active);
    const panel = shown(PvpEliteMainCmpt)!;
    panel.recommendList = players();
    panel.onTapChange(null, '1');
  },
  close: leaveRoom,
});

function receiveInvitations(): void {
  for (const raider of raiders()) {
    // Ids 1, 2 and 3 give difficulties 5, 3 and 1, so the invitations differ.
    const room = { uid: String(raider.id), levelId: 7 - 2 * raider.id };
    PvpEliteMgr.Instance.receive({ ...raider, ...room, endTime: GameTime.Now + 600, isTeam: true });
  }
}

function forgetInvitations(): void {
  PvpEliteMgr.Instance.applyList = [];
}

export const samples: ScreenSamples = {
  teamraidmain: [{ open: () => lobbyAt(5) }, fullLobby, lockedLobby],
  pvpEliteMain: [invitePanel(raiders), invitePanel(() => [])],
  pvpEliteApply: { params: receiveInvitations, close: forgetInvitations },
  pvpTip: {
    params: receiveInvitations,
    layer: LayerType.PopUp2,
    // The tip's own doClose merely hides its node, so the sample destroys it.
    close() {
      forgetInvitations();
      UIMgrCmpt.Instance.pvpTip?.destroy();
    },
  },
};
