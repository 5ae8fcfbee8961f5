import { randomInt } from '#engine/random';
import { features } from '#main/core/features';
import { ChatChannel, ChatTag, ChatType } from '#main/net/contracts/chat';
import { Admission, type GuildRecord } from '#main/net/contracts/guild';
import type { RaidRoomRecord } from '#main/net/contracts/raid';
import { spc } from '#main/net/sproto/spc';
import type { HeadlessGame } from '../battle/HeadlessGame';
import { players, register } from './players';

const NAMES = ['ann', 'bob', 'eve'];
const LATENCY_MS = 20;
const CHARTER = {
  name: 'Owls',
  declaration: 'Hello',
  notice: 'Build!',
  flag: '2',
  publictype: Admission.reviewed,
};
const message = { tag: ChatTag.Chat, typ: ChatType.Text, levelId: 1, uid: '', content: '<b>hi</b> 🐒' };

type Post = (cmd: string, data: object) => object;

/** What a neighbour does to an account. The server refuses what doesn't fit in with what went before. */
const deeds: Record<string, (post: Post, account: string) => void> = {
  'asks for friendship': (post, account) =>
    post('friend_request_friend', { sidAccount: [{ sid: 1, account }] }),
  'accepts the friendship': (post, account) =>
    post('friend_permit_request', { sidAccount: [{ sid: 1, account }] }),
  'gives stamina': (post, account) => post('friend_sendPower', { sid: 1, account }),
  'ends the friendship': (post, account) => post('friend_remove_friend', { sid: 1, account }),
  'chats with all': (post) => post('global_chat', { ...message, channel: ChatChannel.World, toAccount: '' }),
  'chats with the player': (post, toAccount) =>
    post('global_chat', { ...message, channel: ChatChannel.Private, toAccount }),
  'admits the player to the guild': (post, id) => post('guild_permit_join', { id }),
  'removes the player from the guild': (post, id) => post('guild_kick', { id }),
  'invites the player to a raid': (post, account) => {
    const { TeamRaidInfo: room } = post('pvp_teamRaidCreateRoom', { levelId: 1 }) as {
      TeamRaidInfo?: RaidRoomRecord;
    };
    if (room) post('pvp_teamRaidSendInvite', { uid: room.uid, sidAccount: [{ sid: 1, account }] });
  },
};

/** Other players of the realm, and the pushes that tell the client of them. */
export class Neighbours {
  constructor(
    private readonly game: HeadlessGame,
    private readonly account: string,
  ) {
    const { realm } = game;
    for (const name of NAMES) {
      if (!realm.find(name)) register(game, name, players.advanced);
      realm.connect(name);
    }
    realm.onPush = (tag, body, to = [account]) => {
      if (!to.includes(account)) return;
      const news = JSON.stringify(body);
      setTimeout(() => spc.serverRequestHandlers.get(tag)?.(JSON.parse(news)), LATENCY_MS);
    };
    Object.defineProperty(spc, 'isOpen', { value: true });
  }

  /** Founds a guild that all neighbours want to join. One of them is admitted. */
  foundGuild(leader = NAMES[0]): void {
    const { realm } = this.game;
    const charter = { ...CHARTER, name: `of ${leader}` };
    const { guild } = realm.run(leader, 'guild_create_new_guild', charter) as { guild?: GuildRecord };
    // Another monkey of this process may have had the same neighbours.
    if (!guild) return;
    for (const name of NAMES) realm.run(name, 'guild_join', { id: guild.id });
    realm.run(leader, 'guild_permit_join', { id: NAMES[1] });
  }

  /** Call after each login. */
  connect(): void {
    this.game.realm.connect(this.account);
    features.online.onConnect();
  }

  /** One of them does something. Returns what. */
  act(): string {
    const name = NAMES[randomInt(0, NAMES.length)];
    const deed = Object.keys(deeds)[randomInt(0, Object.keys(deeds).length)];
    deeds[deed]((cmd, data) => this.game.realm.run(name, cmd, data), this.account);
    return `${name} ${deed}`;
  }
}
