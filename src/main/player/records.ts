/**
 * Wire format of the player data: keys are strings and counts are absolute. These record types are shared by
 * the server and the client.
 */
import type { CodeTextKey, TextKey } from '#main/lang/TextKey';
import type { AdRecord, CoinAdRecord, SaleRecord } from '#main/player/shopRecords';

/** A record keyed by an id or slot number, as a string. */
export type Keyed<T> = Record<string, T>;

export type Flag = 0 | 1;

export interface ItemRecord {
  id: string;
  /** The new total, not a delta. */
  count: number;
}

export type ItemList = Keyed<ItemRecord>;

export interface EquipAttributeRecord {
  /** Attribute type: a row of the attribute descriptions. */
  id: string;
  count: number;
  is_extra?: Flag;
}

export interface EquipSpecialAttributeRecord {
  id: string;
  count: number;
  isLock: Flag;
}

export interface EquipPlace {
  type: number;
  planId: number;
}

/** Identical pieces share one record with a count. */
export interface EquipmentRecord {
  id: string;
  uid: string;
  count: number;
  isLock: Flag;
  /** Where the piece is equipped, by plan and slot: "2_5". */
  planList: Keyed<EquipPlace>;
  /** By line number and attribute: "1_basic_atk". */
  attributes: Keyed<EquipAttributeRecord>;
  specialAttribute: EquipSpecialAttributeRecord | Record<string, never>;
}

export interface EquipSlotRecord {
  type: number;
  level: number;
}

export interface EquipmentPart {
  typeList: Keyed<EquipSlotRecord>;
  planNameList: Keyed<string>;
  equipmentPlan: Keyed<Keyed<EquipmentRecord | Record<string, never>>>;
  selectPlan: number;
}

/** The response to "equipment_list": every piece the player owns, by uid. */
export interface EquipmentListPart extends EquipmentPart {
  equipmentList: Keyed<EquipmentRecord>;
}

export interface GemPlace {
  planId: number;
  type: number;
  slotId: number;
}

export interface GemRecord {
  id: string;
  uid: string;
  count: number;
  isLock: Flag;
  /** The equipment slot that it fits. */
  type: number;
  quality: number;
  /** The sockets that it fills, by plan, slot and socket: "2_5_3". */
  planList: Keyed<GemPlace>;
}

export interface GemPart {
  gemSyntheticNum: number;
  gemPlan: Keyed<Keyed<Keyed<GemRecord>>>;
}

/** The response to "gem_list": every gem the player owns, by uid. */
export interface GemListPart extends GemPart {
  gemList: Keyed<GemRecord>;
}

export interface SkillRecord {
  id: string;
  /** 0 means unlocked but never upgraded. */
  level: number;
}

export interface SkillsPart {
  list: Keyed<SkillRecord>;
}

export interface SkinRecord {
  skinId: string;
  isUsed: boolean;
  isEnable: boolean;
  star: number;
  planList: Keyed<{ planId: number }>;
}

export interface SkinSkillSlot {
  /** 0 marks an empty slot. */
  skillId: string | 0;
  isLock: Flag;
}

export interface SkinPart {
  useSkillPlan: number;
  useSkill: Keyed<Keyed<SkinSkillSlot>>;
  skinList: Keyed<SkinRecord>;
}

export interface WallSkillSlot {
  skillId: string | 0;
}

export interface WallPart {
  level: number;
  useSkinId: string;
  isUnLock: boolean;
  skillList: Keyed<SkillRecord>;
  skinList: Keyed<{ id: string; level: number }>;
  useSkill: Keyed<Keyed<WallSkillSlot>>;
  selectSkillPlan: number;
}

export interface GlyphRecord {
  isUnLock: boolean;
  /** 0 while locked, then 1 to 15. */
  level: number;
}

export interface LineupSlot {
  /** Absent in an empty slot. */
  lineupId?: number | string;
}

/** The glyph in slot 1 replaces the starting skill; the other two are learned in addition. */
export interface LineupPlan {
  1?: LineupSlot;
  2?: LineupSlot;
  3?: LineupSlot;
  name?: string;
}

export interface LineupRecord {
  /** By glyph. One without an entry is locked. */
  lineupList: Keyed<GlyphRecord>;
  lineupPlan: Keyed<LineupPlan>;
  selectPlan: number;
}

export interface RuneSlot {
  /** "0" marks an empty slot. */
  runesId: string;
  /** Despite its name, true if the slot is open. */
  isLock: boolean;
}

export interface CircleRecord {
  /** `breakLevel` is the level of the last breakthrough. */
  circleInfo: { level: number; breakLevel: number };
  /** The activated runes. All of them act in battle, in a slot or not. */
  runesList: Keyed<{ star: number }>;
  selectPlan: number;
  /** The rune whose look each plan wears. */
  showRunes: Keyed<string>;
  /** By plan and slot: "2_3". */
  useRunes: Keyed<RuneSlot>;
}

/** The result of one campaign level. */
export interface LevelRecord {
  levelId: number;
  time: number;
  hpRate: number;
  passCount: number;
  pipeCount: number;
  pickReward1: boolean;
  pickReward2: boolean;
  pickReward3: boolean;
}

export interface PhantomBuff {
  id: string;
  weight: number;
}

export interface PhantomMonster {
  id: string;
  maxHp: number;
  maxHarm: number;
  maxLevel: number;
  refreshCount: number;
  /** This boss's start time, in seconds. */
  time: number;
  buffList: (PhantomBuff | PhantomBuff[])[];
}

export interface PhantomPart {
  monsterId: string;
  /** Attempts left. */
  count: number;
  /** Id of the fight in progress, or "" for none. */
  uid: string;
  pickList: Keyed<boolean>;
  monsterList: Keyed<PhantomMonster>;
}

/** The team raid's tasks and chests. */
export interface RaidTasksRecord {
  /** The room that the player is in, or "". */
  teamRaidUid?: string;
  points?: number;
  /** When each chest was claimed. */
  pickAchievementList?: Keyed<number>;
  /** By task type. `isPicked` is the id of the task that was claimed last, or 0. */
  typeList?: Keyed<{ isPicked: number; list: Keyed<{ taskId: number; count: number; isClaimed?: boolean }> }>;
}

export interface TasksPart {
  /** The new player check-in event. */
  NewplayerCheckIn?: { startTime: number; endTime: number; cdTime: number; count: number; pickCount: number };
  TeamRaid: RaidTasksRecord;
  phatom: PhantomPart & { historyMaxLevel: number; boxPickList: Keyed<boolean> };
  /** By atlas task: how many rewards were claimed and how many cards picked. */
  SkillSyntheticAtlas: Keyed<{ pickNum: number; count: number }>;
}

export interface ArenaPart {
  currentRank: number;
  maxRank: number;
  resetMaxRank: number;
  arenaCount: number;
  buyCount: number;
  buy_challenge_num: number;
  heros: Keyed<unknown>;
  skills: Keyed<unknown>;
  wall: Keyed<unknown>;
}

export interface HeroRecord {
  uid: string;
  /** The hero's row. */
  id: string;
  type: number;
  /** A step of `HERO_QUALITIES`. */
  quality: string;
  level?: number;
}

export interface HeroSlotRecord {
  type: number;
  level: number;
  unlock: boolean;
  /** The fielded hero; empty if there is none. */
  heroInfo: Partial<HeroRecord>;
}

export interface HeroPart {
  typeList: Keyed<HeroSlotRecord>;
  /** The reserve, by uid. */
  heroList: Keyed<HeroRecord>;
}

export interface SkillAchievementRecord {
  isFinish: boolean;
  isPicked: boolean;
}

/** One building of the workshop. Times are server seconds. */
export interface StudioTableRecord {
  id: string;
  /** Its row of "StudioUpgrade"; absent while the building is locked. */
  upId?: string;
  /** When the running upgrade ends. */
  upgradeTime?: number;
  /** When the next unit is finished; absent while the store is full. */
  rewardTime?: number;
  rewardCount?: number;
}

export interface StudioPart {
  studioTables: Keyed<StudioTableRecord>;
  /** When the current patrol began; absent until the patrol is unlocked. */
  lastPatalTime?: number;
  todayQuickRewardPatralTime: number;
}

export interface HeadRecord {
  id: string;
  /** Seconds; 0 or -1 means no expiry. */
  endTime: number;
}

export interface HeadInfo {
  avatarList: Keyed<HeadRecord>;
  frameList: Keyed<HeadRecord>;
}

export interface GlobalPart {
  /** The invitation code that the player has bound. */
  inviteAccept?: { acceptTime: number; inviteCode: string };
  frame: string;
  avatar: string;
  max_level: number;
  max_sweep_level: number;
  sweepCount: number;
  /** Abyss attempts left today. */
  abysmCount: number;
  abysmHistoryMax: number;
  abysmTodayStart: number;
  /** The layer at which the abyss run in progress began, or 0 for none. */
  abysmRunStart: number;
  /** The campaign level in progress, or 0 for none. */
  fightLevel: number;
  /** When the next stamina point started regenerating, in seconds. */
  recovery_time: number;
  watchAdCount: number;
  recharge_gift_total: number;
  /** Expiry and claim times, in seconds. */
  monthcard: number;
  monthcard_special: number;
  monthcardpick: number;
  /** Whether the player owns the lifetime card. */
  monthcard_lifelong?: boolean;
  monthcard_sub?: boolean;
  monthcard_special_sub?: boolean;
  PlayerTitle: number;
  PlayerTitlePrivilege?: unknown;
  CornucopiaActive: number;
  CornucopiaPicked: number;
  friendSendCount: number;
  friendPickCount: number;
  EliteAssistType: number;
  EliteAssistTimes: number;
  /** The plan chosen for team raids: 1 equipment, 2 lineup, 3 skin. Without one, the own plan is used. */
  TeamRaid: Keyed<{ planId?: number }>;
  shopNewExchange: Keyed<SaleRecord & { time?: number }>;
  AdStageCoin: CoinAdRecord;
  resetArena20240227?: unknown;
  compensate20240117?: unknown;
  headerInfo: HeadInfo;
  /** Today's view count and cooldown end, by ad. */
  adList: Keyed<AdRecord>;
}

/** The full player record, as returned by "global_get_character". */
export interface CharacterRecord {
  id: number;
  account: string;
  /** Empty until the client has chosen a name. */
  name: string;
  avatar: string;
  /** Seconds. */
  create: number;
  login: number;
  level: number;
  platFrom: string;
  recharge: number;
  global: GlobalPart;
  items: ItemList;
  equipment: EquipmentPart;
  gem: GemPart;
  skills: SkillsPart;
  skin: SkinPart;
  wall: WallPart;
  pve: Keyed<LevelRecord>;
  tasks: TasksPart;
  arena: ArenaPart;
  hero: HeroPart;
  achievement: { SkillAchieve: Keyed<SkillAchievementRecord> };
  studio: StudioPart;
  lineup: LineupRecord;
  circle: CircleRecord;
}

export interface MailRecord {
  id: string;
  isRead: boolean;
  /** Seconds; 0 means no expiry. */
  expire: number;
  type: string;
  owner: number;
  time: number;
  /** A `MailContent` as JSON text. */
  content: string;
}

export interface MailContent {
  title?: string;
  text?: string;
  count?: number;
  hour?: number;
  cd_key?: string;
  rank?: number;
  rankKey?: string;
  /** The text key of the name of the event that the mail is about. */
  event?: TextKey | CodeTextKey;
  /** The name of the guild that the mail is about. */
  guild?: string;
  frame?: number;
  /** An entry with a `type` other than 0 is not shown. */
  items?: { id: string; count: number; type?: number | string }[];
}

export interface NoticeRecord {
  playerName: string;
  source: number;
  category: number;
  itemId?: string;
  quality: number;
}

/** Rewards a reply may grant: items and slot levels as new totals, gems and equipment as additions. */
export interface RewardFields {
  items?: ItemList;
  /** How much of them the player was given, without what regenerates by itself. */
  gained?: ItemList;
  gemList?: GemRecord[] | Keyed<GemRecord>;
  gems?: GemRecord[] | Keyed<GemRecord>;
  equipmentList?: EquipmentRecord[] | Keyed<EquipmentRecord>;
  equipments?: EquipmentRecord[] | Keyed<EquipmentRecord>;
  /** New heroes by uid, or hero slots by type. */
  heroList?: Keyed<HeroRecord | HeroSlotRecord>;
  frameList?: string[];
  typeList?: Keyed<EquipSlotRecord>;
  res?: Pick<RewardFields, 'gemList' | 'gems' | 'equipmentList' | 'equipments'>[];
}

/** Base of every game server response. `r` is 0 on success. */
export interface Reply extends RewardFields {
  r: number;
  msg?: string;
}

export interface CharacterReply extends Reply {
  character: CharacterRecord;
}

/** A game server entry in the pre-login server list. */
export interface ServerListRecord {
  id: number;
  name: string;
  /** 3 is listed first. */
  status: number;
  /** Opening time in ISO format. */
  createTime: string;
}

export interface ServerListReply {
  serverList: ServerListRecord[];
  userData: {
    lastServer?: number;
    /** By server id. */
    characters: Keyed<{ name: string; level: number; maxLevel: number }>;
  };
}

export interface LoginServerRecord extends ServerListRecord {
  host: string;
  port: number;
  interfacePort: number;
  gmPort: number;
  dlogPort: number;
  gid: string;
  gmHost: string;
  intranetHost: string;
  statusDetail: string;
  testFlag: number;
  /** Empty if the server has no socket connection. */
  longHost: string;
  longPort: number;
}

export interface LoginReply {
  token: string;
  /** Hours from UTC. */
  timezone: number;
  serverTime: number;
  accountId: string;
  registerId: number;
  isFirst: boolean;
  /** The key appended to every battle result before it is hashed. */
  integrityKey: string;
  server: LoginServerRecord;
}
