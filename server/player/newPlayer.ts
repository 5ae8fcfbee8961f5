import { EQUIP_SLOTS, PLANS } from '#main/player/equipment/EquipConst';
import type { MailContent } from '#main/player/records';
import type { World } from '#server/commands/command';
import { Item } from '#server/player/Item';
import { fullStamina, setCount } from '#server/player/items';
import { sendMail } from '#server/player/mail';
import type { PlayerState } from '#server/player/PlayerState';
import { drawEquipment, holdEquipment } from '#server/player/pieces';
import { followLevel, startDay, unlockWallSkill } from '#server/player/progress';

export interface Newcomer {
  id: number;
  account: string;
  /** The login's channel. */
  platform: string;
}

const START_ITEMS = { [Item.diamond]: 300, [Item.coin]: 5000, [Item.exp]: 0 };

const WELCOME: MailContent = {
  items: [
    { id: Item.diamond, count: 200 },
    { id: Item.coin, count: 5000 },
  ],
};

const keyed = <T>(keys: readonly number[], value: (key: number) => T): Record<string, T> =>
  Object.fromEntries(keys.map((key) => [key, value(key)]));

/** A player who has nothing yet. Stored records that lack a part take it from here. */
export function blankPlayer({ id, account, platform }: Newcomer, now: number): PlayerState {
  return {
    account,
    character: {
      id,
      account,
      name: '',
      avatar: '1000',
      create: now,
      login: now,
      level: 1,
      platFrom: platform,
      recharge: 0,
      global: {
        frame: '2000',
        avatar: '1000',
        max_level: 0,
        max_sweep_level: 0,
        sweepCount: 0,
        abysmCount: 0,
        abysmHistoryMax: 0,
        abysmTodayStart: 1,
        fightLevel: 0,
        recovery_time: now,
        watchAdCount: 0,
        recharge_gift_total: 0,
        monthcard: 0,
        monthcard_special: 0,
        monthcardpick: 0,
        PlayerTitle: 1,
        CornucopiaActive: 0,
        CornucopiaPicked: 0,
        friendSendCount: 0,
        friendPickCount: 0,
        EliteAssistType: 0,
        EliteAssistTimes: 0,
        TeamRaid: keyed([1, 2, 3], () => ({ planId: 1 })),
        shopNewExchange: {},
        AdStageCoin: {},
        headerInfo: { avatarList: {}, frameList: {} },
        adList: {},
      },
      items: {},
      equipment: {
        typeList: keyed(EQUIP_SLOTS, (type) => ({ type, level: 0 })),
        planNameList: keyed(PLANS, () => ''),
        selectPlan: 1,
      },
      gem: { gemSyntheticNum: 0 },
      skills: { list: {} },
      skin: {
        useSkillPlan: 1,
        useSkill: keyed(PLANS, () => keyed([1, 2, 3], () => ({ skillId: 0 as const, isLock: 0 as const }))),
        skinList: {},
      },
      wall: {
        level: 1,
        useSkinId: '',
        isUnLock: true,
        skillList: {},
        skinList: {},
        useSkill: { 1: keyed([1, 2, 3, 4, 5, 6], () => ({ skillId: 0 as const })) },
        selectSkillPlan: 1,
      },
      pve: {},
      tasks: {
        TeamRaid: {},
        phatom: {
          monsterId: '',
          count: 0,
          uid: '',
          historyMaxLevel: 0,
          pickList: {},
          boxPickList: {},
          monsterList: {},
        },
        SkillSyntheticAtlas: {},
      },
      arena: {
        currentRank: 0,
        maxRank: 0,
        resetMaxRank: 0,
        arenaCount: 0,
        buyCount: 0,
        buy_challenge_num: 0,
        heros: {},
        skills: {},
        wall: {},
      },
      hero: { typeList: {} },
      achievement: { SkillAchieve: {} },
      studio: {},
      lineup: {},
      guild: {},
    },
    equipments: {},
    gems: {},
    pieceNumber: 0,
    mails: [],
    social: { friends: {}, requests: [], blocked: [], talks: {} },
    day: 0,
    abyssFrom: 0,
    doubleable: [],
    usedCodes: [],
  };
}

/** A player as the game begins: no name yet, a plain piece in every slot of every plan. */
export function newPlayer(newcomer: Newcomer, world: World): PlayerState {
  const player = blankPlayer(newcomer, world.clock.now);
  for (const [item, count] of Object.entries(START_ITEMS)) setCount(player, item, count);
  setCount(player, Item.stamina, fullStamina(world));
  wearPlainPieces(player, world);
  wearPlainSkin(player, world);
  unlockWallSkill(player, world.tables);
  sendMail(player, world, 'OPEN_SERVER_WEAL_MAIL', WELCOME);
  followLevel(player, world.tables);
  startDay(player, world);
  return player;
}

function wearPlainSkin({ character }: PlayerState, { tables }: World): void {
  const skinId = 'sk1000';
  if (!tables.row('PlayerSkin', skinId)) return;
  const planList = keyed(PLANS, (planId) => ({ planId }));
  character.skin.skinList[skinId] = { skinId, isUsed: true, isEnable: true, star: 0, planList };
}

function wearPlainPieces(player: PlayerState, world: World): void {
  const plainestFirst = [...world.tables.rows('Equipment')].sort(
    (a, b) => Number(a.quality) - Number(b.quality) || Number(a.grade) - Number(b.grade),
  );
  for (const type of EQUIP_SLOTS) {
    const row = plainestFirst.find((equipment) => Number(equipment.type) === type);
    if (!row) continue;
    const piece = holdEquipment(player, drawEquipment(world, String(row._id)));
    for (const planId of PLANS) piece.planList[`${planId}_${type}`] = { type, planId };
  }
}
