/*
 * Provides sample data for showing the guild screens without a real guild. The builders make
 * guilds and members, and the stage functions write them straight into the shared GuildMgr,
 * replacing what it held. The exported table ties each screen to the stage it needs. The hub also
 * needs openHub, because a tab can be chosen only after the panel exists.
 */
import { Toggle } from '#engine/widgets/Toggle';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { GuildmainCmpt } from '#game/social/guild/hub/GuildmainCmpt';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { DAY, HOUR } from '#main/core/time/seconds';
import {
  Admission,
  Authority,
  type GuildMember,
  GuildNews,
  type GuildRecord,
  type GuildSummary,
} from '#main/net/contracts/guild';
import { SPlayer } from '#main/player/SPlayer';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/**
 * Mixes scripts, lengths and a name with markup in it, so that labels meet more than plain short
 * names.
 */
const NAMES = ['Morgana', '星辰之子', 'Sir Reginald', 'Pip', '<b>Bold</b>', '一只路过的小法师'];
/**
 * Offices for the first three sample members. The later ones find no entry and become ordinary
 * members.
 */
const OFFICES = [Authority.vice, Authority.elite, Authority.elite];
/**
 * Seconds since the last login, from this moment to four days ago, one for each name. The guild
 * news reuses them from the third entry on.
 */
const AWAY = [0, 90, 1500, 5 * HOUR, 30 * HOUR, 4 * DAY];

/**
 * Builds new objects on each call, so a screen that changes a guild doesn't affect the next
 * sample. Values fall with the index: the first guild has level 7 and 27 of 32 members, the fourth
 * level 4 and 15 of 26. Admission alternates between open and reviewed.
 */
const summaries = (): GuildSummary[] =>
  ['Dawn Wardens', '烈焰骑士团', 'Owl & Acorn', '十二个字的协会名字就这样', 'Night Shift', 'Bone Club'].map(
    (name, i) => ({
      id: 1_000_001 + i,
      name,
      level: 7 - i,
      exp: [10_400, 7300, 5100, 3000, 1500, 420][i],
      memberNum: 27 - 4 * i,
      memberTotal: 32 - 2 * i,
      guildLeader: NAMES[i],
      flag: String(i + 1),
      publictype: i % 2 ? Admission.reviewed : Admission.open,
      declaration: 'We hold the wall together. 每天上线，一起砍价！',
    }),
  );

/**
 * Contribution drops quickly, from 12400 to 6200, 2480 and 1240, so members on both sides of a
 * requirement can appear. Today's coins fall by 70 each and stop at 0, where the fifth member
 * would otherwise have -40.
 */
const others = (): GuildMember[] =>
  NAMES.map((name, i) => ({
    id: `member${i}`,
    role_id: 1_000_000_100 + i,
    name,
    avatar: String(1001 + i),
    authority: OFFICES[i] ?? Authority.member,
    logintime: GameTime.Now - AWAY[i],
    todayGCoin: Math.max(0, 240 - 70 * i),
    contribute: Math.round(12_400 / (1 + i * i)),
  }));

/** Gives the player a lively guild, until the next fetch of each part. */
function stageGuild(): GuildRecord {
  const { id, account, name, avatar } = SPlayer.Inst.playerInfo;
  const claims = { GCoin: 860, task: { 1: true }, GActivity: { 100: true } };
  // Starts from the first sample member to get the remaining fields, such as the login time, and
  // then puts the player's identity over them. The order matters: spread last, the sample would
  // win.
  const self = {
    ...others()[0],
    id: account,
    role_id: id,
    name,
    avatar,
    authority: Authority.president,
    ...claims,
  };
  // Builds on the fourth summary, so level 4 and 3000 experience carry over. memberNum is 7, the
  // six samples and the player, to agree with the members array.
  const guildData: GuildRecord = {
    ...summaries()[3],
    name: 'Ember Watch',
    flag: '5',
    memberNum: NAMES.length + 1,
    notice: 'Bargain before noon, and build every day! 新成员请先完成每日任务。',
    GActivity: 640,
    requestNum: 2,
    members: [self, ...others()],
  };
  const soon = GameTime.Now + 30;
  // The same guildData object also takes the fourth place in rankList, so the own guild appears in
  // the ranking and a change to it shows in both. The satisfies check makes the compiler reject a
  // field that GuildMgr doesn't have.
  Object.assign(GuildMgr.Instance, {
    guildData,
    rankList: summaries().with(3, guildData),
    rankCD: soon,
    pddData: { id: '1', price: 377, refreshTime: GameTime.Now + 9 * HOUR },
    pddCD: soon,
    cutList: [96, 72, 55].map((cutPrice, i) => ({
      memberId: `member${i}`,
      cutPrice,
      cutTime: 1,
      isBuy: i === 1,
    })),
    playerReqList: others().map(({ id, role_id, name, avatar }, i) => ({
      userdata: { account: id, id: role_id, name, avatar, level: 40 - 3 * i, max_level: 31 - 2 * i },
    })),
    GuildDynamic: Object.values(GuildNews).map((type, i) => ({
      type,
      time: GameTime.Now - AWAY[i + 2],
      opratorName: NAMES[i],
      toName: NAMES[i + 2],
      authority: Authority.elite,
    })),
  } satisfies Partial<GuildMgr>);
  return guildData;
}

function stageSuggestions(guildReqList: GuildSummary[]): void {
  const guildReqCD = GameTime.Now + 30;
  // Clears the guild as well, because GuildNotCmpt moves on to the hub as soon as GuildMgr holds a
  // guild with an id.
  Object.assign(GuildMgr.Instance, {
    guildData: undefined,
    guildReqList,
    guildReqCD,
  } satisfies Partial<GuildMgr>);
}

async function openHub(tab: number): Promise<void> {
  stageGuild();
  openPanel(UIe.Prefab.guildmain, null, LayerType.UI);
  const find = () => Core.gui.ui.getComponentInChildren(GuildmainCmpt);
  // The hub isn't there yet when openPanel returns, so this looks again after each turn of the
  // event loop until the component is found.
  while (!find()) await new Promise((resolve) => setTimeout(resolve));
  const hub = find()!;
  // The hub starts on its first tab.
  hub.scheduleOnce(() => {
    // Checking the toggle takes the same way as a player's tap, so the tab bar and the page change
    // together.
    hub.node.find(`tab${tab}`)!.getComponent(Toggle)!.isChecked = true;
  }, 0.05);
}

/**
 * stageGuild is passed uncalled, so the guild is staged when a screen is opened and its times
 * count from that moment.
 */
const inGuild = { params: stageGuild };

/**
 * The hub has five samples, one for each tab, and the list of guilds has two, filled and empty.
 * For guildAppoint, members[3] is the third sample member, an elite, because the player comes
 * first in the array.
 */
export const samples: ScreenSamples = {
  guildmain: [1, 2, 3, 4, 5].map((tab) => ({ open: () => openHub(tab) })),
  guildNot: [summaries, () => []].map((list) => ({
    params: () => stageSuggestions(list()),
    layer: LayerType.UI,
  })),
  guildReqInfo: {
    params() {
      // Staged with no suggestions, merely to clear the player's guild. The guild shown is the
      // second summary: reviewed admission, level 6, 23 of 30 members.
      stageSuggestions([]);
      return summaries()[1];
    },
  },
  guildAppoint: { params: () => stageGuild().members[3] },
  guildChange: inGuild,
  guildReqList: inGuild,
  guildDT: inGuild,
  guildLevelInfo: inGuild,
  guildShop: inGuild,
  guildTask: inGuild,
  guildPDD: inGuild,
  guildPDDNot: inGuild,
};
