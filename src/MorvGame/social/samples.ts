/*
 * Supplies ready-made openings of the social screens with invented people and messages. Samples in
 * company write friends, requests and chat into the shared `FriendMgr` before opening a panel, and
 * empty them on closing. Some then press a button to reach an inner page. Messages and the
 * player's own record are built at each opening, so they carry the current identity from
 * `SPlayer`.
 */
import { Button } from '#engine/widgets/Button';
import { openChat } from '#game/social/chat/openChat';
import { type Friend, FriendMgr } from '#game/social/friends/FriendMgr';
import { openPlayer } from '#game/social/players/openPlayer';
import { Core } from '#main/core/Core';
import { ChatChannel, type ChatMessage, ChatTag, ChatType } from '#main/net/contracts/chat';
import type { PersonRecord } from '#main/net/contracts/friend';
import { SPlayer } from '#main/player/SPlayer';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/**
 * The names include Chinese characters, markup and a long text to try the labels with. Levels fall
 * from 34 to 14 in steps of 5, and avatars run from 1001 to 1009 in steps of 2.
 */
const people = ['Rowan', '月下独酌', '<b>Bold</b> Bertram the Unbroken', 'Mira', 'Tobias'].map(
  (name, i): PersonRecord => ({
    id: 1_000_000_101 + i,
    account: `guest${i}`,
    sid: 1,
    name,
    level: 34 - 5 * i,
    avatar: String(1001 + 2 * i),
    frame: '',
    login: 0,
  }),
);

/**
 * The id has to be the live player's, because `isSelf` compares it. Level, server and frame remain
 * those of the first person.
 */
function self(): PersonRecord {
  const { id, account, name, avatarId } = SPlayer.Inst;
  return { ...people[0], id, account, name: name.value, avatar: avatarId.value };
}

/**
 * `more` is spread last so that it can override any default, as an emoji does with `typ`.
 */
const said = (by: PersonRecord, content: string, more: Partial<ChatMessage> = {}): ChatMessage => ({
  tag: ChatTag.Chat,
  typ: ChatType.Text,
  content,
  levelId: 1,
  uid: '',
  channel: ChatChannel.World,
  chatCharacter: by,
  crossGroup: 'G1',
  sendAccount: by.account,
  sendSid: by.sid,
  sendToAccount: '',
  time: 0,
  ...more,
});

function messages(): ChatMessage[] {
  // Whispers are addressed to the player's own account, while `said` still takes the sender from
  // the person given.
  const whisper = { channel: ChatChannel.Private, sendToAccount: self().account };
  const invitation = { tag: ChatTag.Invitation, typ: ChatType.RaidRoom, levelId: 3 };
  return [
    said(people[0], 'Has anybody beaten the hydra?'),
    said(self(), 'Frost Nova first, then everything you have into the middle head.'),
    said(people[1], '多谢指点！'),
    said(people[2], '12', { typ: ChatType.Emoji }),
    said(self(), '4', { typ: ChatType.Emoji }),
    said(people[3], '', invitation),
    said(self(), '', invitation),
    said(
      people[0],
      'Thanks for the energy! Shall we try a raid after dinner, or are you busy tonight?',
      whisper,
    ),
    said(people[1], '24', { ...whisper, typ: ChatType.Emoji }),
  ];
}

/** A screen for a player who has friends, requests and messages. */
const inCompany = (open: () => unknown): ScreenSample => ({
  open() {
    // The first three people become friends and the last two requests, so nobody is both. Only the
    // second friend has `isSend` set.
    const friends = people
      .slice(0, 3)
      .map((person, i): Friend => ({ ...person, isSend: i === 1 ? 1 : 0, isGet: 1, isPick: 0 }));
    Object.assign(FriendMgr.Instance, { friends, requests: people.slice(3), chatList: messages() });
    return open();
  },
  close() {
    // The blacklist is emptied too, because one sample fills it on top of the usual company.
    Object.assign(FriendMgr.Instance, { friends: [], requests: [], chatList: [], blacklist: [] });
    Core.message.dispatchEvent('CLOSEPREFAB');
  },
});

/** Presses a button of the pop-up that has just been opened. */
function press(path: string): void {
  // The path is looked up when the delay ends, not when the press is scheduled. If the node or its
  // button isn't there, nothing happens.
  const click = () => Core.gui.popup.getChildByPath(path)?.getComponent(Button)?.click();
  UIMgrCmpt.Instance.scheduleOnce(click, 0.4);
}

/**
 * The path starts at the chat panel's own node, so `button` is given relative to its `bg`.
 */
const inChat = (tab: '1' | '4', button: string) =>
  inCompany(() => {
    openChat(tab);
    press(`chatExternalMain/bg/${button}`);
  });

const ownPanel = (tab: number): ScreenSample => ({
  open() {
    openPlayer(self());
    press(`playerOtherInfo/bg/gear/tab${tab}`);
  },
});

export const samples: ScreenSamples = {
  chatExternalMain: [
    ...(['1', '2', '3', '4', '5'] as const).map((tab) => inCompany(() => openChat(tab))),
    inChat('4', 'friendPages/pages/onTapChangeFriend2'),
    inChat('1', 'world/input/onTapShowEmoji1'),
    { params: () => '4' },
    inCompany(() => {
      // `inCompany` sets no blacklist when opening, so it is filled here, before the panel opens.
      // These three are also the friends.
      FriendMgr.Instance.blacklist = people.slice(0, 3);
      openChat('4');
    }),
  ],
  friendReceive: inCompany(() => openPanel(UIe.Prefab.friendReceive)),
  playerOtherInfo: [...[2, 1, 3].map(ownPanel), { params: () => ({ account: 'robot:7', sid: 1 }) }],
  rankMain: [{}, { params: () => ({ type: 2, activity: ['1-2', '2-2'] }) }],
};
