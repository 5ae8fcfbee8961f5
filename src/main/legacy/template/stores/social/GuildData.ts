/*
 * Turns a guild's positional server blocks into named records and gives them out through getters
 * and setters. The constant records at the top supply the field names, and their key order has to
 * match the order of elements in a block. Each init method replaces its part of the store whole,
 * so the parts can be loaded in any order and a reference taken earlier goes stale. The
 * index-based methods then work on the lists that were loaded last.
 */
import { type Block, recordOf, recordWithDefaults } from '#main/legacy/template/stores/blocks';
import { withAccessors } from '#main/legacy/template/stores/methods';

const GUILD = {
  m_iGuildID: 0,
  m_strGuildName: '',
  m_iChiefUid: -1,
  m_iChiefGroupID: -1,
  m_strChiefNick: '',
  m_iGuildExp: 0,
  m_iGuildLevel: 0,
  m_strBulletin: '',
  m_iJoinType: 0,
  m_iMemberCount: 0,
  m_iGuildRank: 0,
  m_bIsApply: false,
  m_iAvatarID: 0,
  m_iAvatarBorder: 0,
  m_iGuildZhaoMuTime: 0,
};

/** Its values are the player's own record, which nothing fills. */
const MEMBER = {
  m_iUid: -1,
  m_iGroupID: -1,
  m_strNick: '',
  m_iLevel: 0,
  m_iVipLevel: -1,
  m_iAvatarID: 0,
  m_iAvatarBorder: 0,
  m_iPost: 0,
  m_iLastOnlineTime: 0,
  m_iContributionToday: -1,
  m_iContributionTotal: -1,
  m_iJoinTime: 0,
  m_bIsOnline: false,
  m_iBossDamage: 0,
};

/** From position 15 of a member. */
const MEMBER_AT_WAR = {
  m_iStatFightAreaNum: 0,
  m_iStatRepairAreaNum: 0,
  m_iStatCostArmyPoint: 0,
  m_bCanGuildWar: false,
};

const APPLICATION = {
  m_iUid: 0,
  m_iGroupID: 0,
  m_strNick: '',
  m_iLevel: 0,
  m_iVipLevel: 0,
  m_iAvatarID: 0,
  m_iAvatarBorder: 0,
  m_iFightPower: 0,
  m_bIsOnline: false,
};

/**
 * `m_stWish` is listed although it has no default, because leaving it out would shift the fields
 * after it.
 */
const WISH = {
  m_iUid: 0,
  m_iGroupID: 0,
  m_strNick: '',
  m_iAvatarID: 0,
  m_iAvatarBorder: 0,
  m_iPost: 0,
  m_stWish: undefined as unknown,
  m_iGiftCount: 0,
  m_bIsGifted: false,
};

/**
 * Five fields, elements 0 to 4, which is why initTaskInfo finds the task list at element 5.
 */
const TASKS = {
  m_iGuildSubjectID: 0,
  m_iCompleteCount: 0,
  m_iCompleteTaskAwardStatus: 0,
  m_iAcceptTaskCount: 0,
  m_iLastRefreshTime: 0,
};

const TASK = { m_iTaskLine: 0, m_iTaskID: 0, m_iTaskColor: 0, m_iTaskStatus: 0, m_iCompleteTime: 0 };

const BOSS = { m_iCopyOrder: 0, m_iCostHp: 0, m_bIsPassed: false, m_iMaxHp: 0 };

type Member = typeof MEMBER & typeof MEMBER_AT_WAR;
type Application = typeof APPLICATION;
type Wish = typeof WISH;

class Fields {
  m_guildinfo: Partial<typeof GUILD> = {};
  m_guildmembers: Member[] = [];
  m_guildapplys: Application[] = [];
  m_guildwishlist: Wish[] = [];
  m_guildtaskinfo: Partial<typeof TASKS> & { m_astGuildTaskInfo?: (typeof TASK)[] } = {};
  m_guildbossinfo: {
    m_iGuildCopyCount?: number;
    m_iGuildCopyBonus?: number;
    m_astGuildCopyInfo?: (typeof BOSS)[];
    m_iGuildCopyBox?: number;
  } = {};
  /**
   * A copy, so a change to one store's record does not alter MEMBER.
   */
  readonly m_memberinfo = { ...MEMBER };
}

const withLists = withAccessors(Fields, (store) => store, {
  m_guildmembers: 'getGuildMemberList setGuildMemberList',
  m_guildapplys: 'getGuildApplyList setGuildApplyList',
  m_guildwishlist: 'getGuildWishList setGuildWishList',
  m_guildtaskinfo: 'getGuildTaskInfo',
});

const withGuild = withAccessors(withLists, (store) => store.m_guildinfo, {
  m_iJoinType: 'getJoinType setJoinType',
  m_iGuildZhaoMuTime: 'getGuildZhaoMuTime setGuildZhaoMuTime',
  m_strBulletin: 'getGuildNotice setGuildNotice',
});

/** The older template's guild, read from the server's blocks. */
export default class GuildData extends withAccessors(withGuild, (store) => store.m_guildbossinfo, {
  m_iGuildCopyCount: 'getGuildBossCount',
  m_iGuildCopyBonus: 'getGuildBossBonus setGuildBossBonus',
  m_iGuildCopyBox: 'getGuildBossBoxType setGuildBossBoxType',
  m_astGuildCopyInfo: 'getGuildBossInfo',
}) {
  /**
   * Called without arguments, it resets the guild to its defaults and empties the member list.
   * Members sent without a guild are dropped as well.
   */
  init([guild, members = []]: readonly [guild?: Block, members?: readonly Block[]] = []): void {
    this.m_guildinfo = recordWithDefaults(GUILD, guild);
    // MEMBER names 14 fields, elements 0 to 13. Element 14 is skipped, and the slice makes element
    // 15 the first of MEMBER_AT_WAR.
    this.m_guildmembers = guild
      ? members.map((entry) => ({
          ...recordOf(MEMBER, entry),
          ...recordOf(MEMBER_AT_WAR, entry.slice(15)),
        }))
      : [];
  }

  /**
   * The applications are element 3 of the block; a missing element gives an empty list.
   */
  initApplys(block: Block): void {
    this.m_guildapplys = entriesOf(block[3]).map((entry) => recordOf(APPLICATION, entry));
  }

  initWishList(block: Block): void {
    this.m_guildwishlist = entriesOf(block[0]).map((entry) => recordOf(WISH, entry));
  }

  initTaskInfo(block: Block): void {
    this.m_guildtaskinfo = {
      ...recordOf(TASKS, block),
      m_astGuildTaskInfo: entriesOf(block[5]).map((entry) => recordOf(TASK, entry)),
    };
  }

  /**
   * Takes the bonus and box type as sent; both can be changed later through their setters, unlike
   * the count.
   */
  initBossInfo([count, bonus, bosses, box]: readonly [number, number, readonly Block[], number]): void {
    this.m_guildbossinfo = {
      m_iGuildCopyCount: count,
      m_iGuildCopyBonus: bonus,
      m_astGuildCopyInfo: entriesOf(bosses).map((entry) => recordOf(BOSS, entry)),
      m_iGuildCopyBox: box,
    };
  }

  /**
   * Takes a position in the list, not a member's uid, and gives undefined past the end.
   */
  getGuildMember(index: number): Member | undefined {
    return this.m_guildmembers[index];
  }

  getGuildApply(index: number): Application | undefined {
    return this.m_guildapplys[index];
  }

  getGuildWish(index: number): Wish | undefined {
    return this.m_guildwishlist[index];
  }

  /**
   * Later applications move down by one, so positions noted before the call are out of date. An
   * index past the end removes nothing, and a negative one counts from the end.
   */
  removeGuildApply(index: number): void {
    this.m_guildapplys.splice(index, 1);
  }
}

/**
 * Turns null or undefined into an empty list, so callers can map over an absent element.
 */
function entriesOf(element: unknown): readonly Block[] {
  return (element ?? []) as readonly Block[];
}
