import { contract, reply } from '#main/net/contract';
import type { RequestNames } from '#main/net/RequestNames';
import { accountId, check, flag, id, ignored, listOf, optional, text, whole, wrong } from '#main/net/shape';
import type { GlobalPart, Keyed } from '#main/player/records';

/** A member's office. A lower value ranks higher. */
export const Authority = { president: 1, vice: 2, elite: 3, member: 4 } as const;
export type Authority = (typeof Authority)[keyof typeof Authority];

/** A guild's `publictype`. */
export const Admission = { open: 1, reviewed: 3 } as const;
export type Admission = (typeof Admission)[keyof typeof Admission];

export const GuildNews = { joined: 1, left: 2, appointed: 3, kicked: 4 } as const;

export const JoinRefusal = { full: 1, inGuild: 2, tooManyRequests: 3, closed: 4 } as const;
export const CharterRefusal = { nameTaken: 101, badWords: 502 } as const;
export const CutRefusal = { joinedToday: 1, done: 2 } as const;
export const BuyRefusal = { notCut: 1, diamonds: 2, done: 3 } as const;
/** Refuses a cut or a purchase while no bargain runs. */
export const BARGAIN_CLOSED = 4;

/** The bargain pauses from the first of these hours to the second, when the next one opens. */
export const BargainHour = { closes: 12, opens: 14 } as const;

export const GUILD_FLAGS = 6;
export const FIRST_GUILD_ID = 1_000_000;
export const LAST_GUILD_ID = 9_999_999;
/** The ad that pays for the day's free build. */
export const BUILD_AD = '23';

/** What anybody may see of a guild. */
export interface GuildSummary {
  id: number;
  name: string;
  level: number | string;
  /** Cumulative. */
  exp: number;
  memberNum: number;
  memberTotal: number;
  /** The president's name. */
  guildLeader: string;
  flag: string;
  publictype: Admission;
  declaration: string;
  /** Set by the client on the rows of the rank list. */
  rank?: number;
}

export interface GuildMember {
  /** The account. */
  id: string;
  role_id: number;
  name: string;
  avatar: string;
  authority: Authority;
  logintime: number;
  /** Contribution today and in total. */
  todayGCoin: number;
  contribute: number;
  /** The coins, claimed tasks and claimed boxes are sent for the player's own record only. */
  GCoin?: number;
  task?: Keyed<boolean>;
  GActivity?: Keyed<boolean>;
}

/** The player's own guild. */
export interface GuildRecord extends GuildSummary {
  notice: string;
  members: GuildMember[];
  /** Today's activity points. */
  GActivity: number;
  /** How many applications wait for an officer. */
  requestNum: number;
  /** Reported to a channel's SDK. The local server sends neither. */
  partyRoleId?: string;
  partyRoleName?: string;
}

export interface Applicant {
  account: string;
  id: number;
  name: string;
  avatar: string;
  level: number;
  max_level: number;
}

export interface JoinRequest {
  userdata?: Pick<Applicant, 'account'> & Partial<Applicant>;
}

export interface GuildLogEntry {
  type: number;
  time: number;
  opratorName: string;
  toName?: string;
  authority?: Authority;
}

export interface Bargain {
  /** A row of the table "GuildDuoDuo", or "" if the guild has no offer. */
  id: string;
  /** After all cuts. */
  price: number;
  /** When the next offer opens. */
  refreshTime: number;
}

export interface BargainCut {
  memberId: string;
  cutPrice: number;
  cutTime: number;
  isBuy: boolean;
}

export interface BargainState {
  DuoDuo: Bargain;
  cutList: BargainCut[];
}

const admission = check<Admission>(Admission.open, (value, name) =>
  value === Admission.open || value === Admission.reviewed ? value : wrong(name, '1 or 3'),
);
const guildId = whole(FIRST_GUILD_ID, LAST_GUILD_ID);
const charter = { publictype: admission, declaration: text(), notice: text(), flag: whole(1, GUILD_FLAGS) };

export const guildContracts = {
  /** `cd` is when the wait after leaving a guild ends. */
  guild_my_guild: contract({}, reply<{ guild?: GuildRecord; cd: number }>()),
  guild_tip_list: contract({}, reply<{ guilds: GuildSummary[] }>()),
  guild_my_request: contract({}, reply<{ guilds: { id: number }[] }>()),
  guild_find_id: contract({ id: guildId }, reply<{ guild?: GuildSummary }>()),
  guild_random_suggest: contract({}, reply<{ gid: number }>()),
  guild_rank: contract({}, reply<{ ranks: GuildSummary[] }>()),
  guild_get_dynamic: contract({}, reply<{ GuildDynamic: GuildLogEntry[] }>()),
  guild_create_new_guild: contract({ name: text(), ...charter }, reply<{ guild: GuildRecord }>()),
  guild_join: contract({ id: guildId }),
  guild_leave: contract({}),
};

export const guildOfficeContracts = {
  guild_modify_info: contract(charter),
  guild_requests: contract({}, reply<{ requests: JoinRequest[] }>()),
  guild_permit_join: contract({ id: accountId }),
  guild_deny_join: contract({ ids: listOf(accountId, 100) }),
  guild_kick: contract({ id: accountId }),
  guild_change_authority: contract({ id: accountId, authority: whole(Authority.vice, Authority.member) }),
  guild_transfer_leader: contract({ to: accountId }),
};

export const guildWorkContracts = {
  guild_build: contract(
    { id: ignored, isFree: flag },
    reply<Pick<GlobalPart, 'guildBuildNum' | 'guildFreeBuilds'>>(),
  ),
  guild_pick_task_reward: contract({ id }, reply<{ task: Keyed<boolean> }>()),
  guild_pick_active: contract({ id }, reply<{ GActivity: Keyed<boolean> }>()),
  guild_exchange_shop: contract({ id }, reply<{ GCoin: number }>()),
};

export const guildBargainContracts = {
  guild_duoduo_list: contract({}, reply<BargainState>()),
  guild_duoduo_cut: contract({}, reply<BargainState>()),
  guild_duoduo_buy: contract({}, reply<BargainState>()),
};

const gift = optional(whole(0, 1e9));

export const guildDeveloperContracts = {
  guild_charge_guild_exp: contract({ exp: gift, GCoin: gift, GActivity: gift }, reply<{ exp: number }>()),
};

declare module '#main/net/contract' {
  interface Commands
    extends Family<typeof guildContracts>,
      Family<typeof guildOfficeContracts>,
      Family<typeof guildWorkContracts>,
      Family<typeof guildBargainContracts>,
      Family<typeof guildDeveloperContracts> {}
  interface Pushes {
    /** Somebody else changed this guild, or the player's place in it. */
    [RequestNames.SYNC_GUILD]: Pick<GuildRecord, 'id' | 'requestNum'>;
  }
}

declare module '#main/player/records' {
  interface CharacterRecord {
    guild?: GuildRecord;
  }
  interface GlobalPart {
    /** Builds made today, and the free ones among them. Each of these needs an ad. */
    guildBuildNum: number;
    guildFreeBuilds: number;
    /** Purchases in the current day or week, by row of the table "GuildShop". */
    guildShop: Keyed<{ count: number }>;
  }
}
