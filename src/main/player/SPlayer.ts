import { Core } from '#main/core/Core';
import { provide } from '#main/core/features';
import { Singleton } from '#main/core/Singleton';
import { GameTime } from '#main/core/time/GameTime';
import { MathUtils } from '#main/core/util/MathUtils';
import { lang } from '#main/lang/Language';
import { C2S } from '#main/net/C2S';
import { LoginInfo } from '#main/net/LoginInfo';
import { HttpSetCharacter } from '#main/net/requests/HttpSetCharacter';
import { HEquipments } from '#main/player/equipment/HEquipments';
import { HGemstones } from '#main/player/gems/HGemstones';
import { DEFAULT_AVATAR, DEFAULT_FRAME } from '#main/player/hero/HHeaderInfo';
import { HHeroes } from '#main/player/hero/HHeroes';
import { HSkin } from '#main/player/hero/HSkin';
import { HItems } from '#main/player/items/HItems';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { HMails } from '#main/player/mail/HMails';
import { HCurrency } from '#main/player/older/HCurrency';
import { MailDataMgr } from '#main/player/older/MailDataMgr';
import { SAdDataVec } from '#main/player/older/records/SAdDataVec';
import { SApprentices } from '#main/player/older/records/SApprentices';
import { SBackpack } from '#main/player/older/records/SBackpack';
import { SCurrency } from '#main/player/older/records/SCurrency';
import { SFashions } from '#main/player/older/records/SFashions';
import { SHeroes } from '#main/player/older/records/SHeroes';
import { SLevels } from '#main/player/older/records/SLevels';
import { SPlayerBaseInfo } from '#main/player/older/records/SPlayerBaseInfo';
import { SRoleExtendData } from '#main/player/older/records/SRoleExtendData';
import { SSkills } from '#main/player/older/records/SSkills';
import { SWorkshops } from '#main/player/older/records/SWorkshops';
import { HStudio } from '#main/player/progress/emptyHolders';
import { HArena } from '#main/player/progress/HArena';
import { HGlobal } from '#main/player/progress/HGlobal';
import { HPhantom } from '#main/player/progress/HPhantom';
import { HPVE } from '#main/player/progress/HPVE';
import { HTasks } from '#main/player/progress/HTasks';
import { HWall } from '#main/player/progress/HWall';
import type { CharacterRecord, CharacterReply, RewardFields } from '#main/player/records';
import { HAchievement } from '#main/player/skills/HAchievement';
import { HSkills } from '#main/player/skills/HSkills';
import { ValueEx } from '#main/player/ValueEx';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import { RoleInfoKind } from '#main/sdk/ISDK';
import { reportRole } from '#main/sdk/reportRole';
import { ExcelMPlayerLevel } from '#main/tables/hero/ExcelMPlayerLevel';

type Pieces = Pick<RewardFields, 'gemList' | 'gems' | 'equipmentList' | 'equipments'>;

/** A character counts as new if it logs in within this many seconds of its creation. */
const NEW_SECONDS = 10;
/** Wave count at which a legacy level record counts as won. */
const WON_WAVES = 20;

/**
 * The logged-in player. Built from the full record at login, refreshed on each new day, and patched by every
 * response in between. Observable values keep their identity throughout.
 */
export class SPlayer extends Singleton<SPlayer>() {
  /** Combat power as last computed. */
  static roleCE = 1;

  /** The last full character record received from the server. */
  playerInfo: CharacterRecord;
  /** True during a team raid, when the raid's plans apply. */
  inTeam = false;

  id = 0;
  account = '';
  readonly name = new ValueEx('');
  readonly avatarId = new ValueEx(DEFAULT_AVATAR);
  readonly frameId = new ValueEx(DEFAULT_FRAME);
  /** Seconds. */
  create = 0;
  login = 0;
  /** The character was created at this login. */
  firstLogin = false;
  readonly level = new ValueEx(0);
  levelOther = new ValueEx(0);
  /** The level last reported to the channel SDK. */
  lastLevel = 0;
  /** Experience within the level. */
  readonly curExp = new ValueEx(0);
  platform = '';
  readonly recharge = new ValueEx(0);

  // Holders ending in "Other" contain the data of another player being viewed.
  hSkin: HSkin;
  hSkinOther: HSkin;
  hArena: HArena;
  hEquipments: HEquipments;
  hEquipmentsOther: HEquipments;
  hTasks: HTasks;
  hPve: HPVE;
  hGemstones: HGemstones;
  hGemstonesOther: HGemstones;
  hHeroes: HHeroes;
  readonly hStudio = new HStudio();
  hGlobal: HGlobal;
  hSkills: HSkills;
  hSkillsOther: HSkills;
  hAchievement: HAchievement;
  hItems: HItems;
  hWall: HWall;
  hWallOther: HWall;
  hPhantom = new HPhantom();
  readonly hCurrency = new HCurrency();
  readonly hMails = new HMails();
  lineup: CharacterRecord['lineup'];
  lineupOther: CharacterRecord['lineup'] | undefined;

  /** A new level unlocked a skill that the castle doesn't show yet. */
  newUnlockSkill = false;
  /** True once a new character's first battle has been reported to the channel SDK. */
  isReport = false;
  isShowMagicBookRed = false;
  /** Pages the player has seen this session. */
  readonly memoryRedpointData = {
    WallUpgrade: false,
    WallSKillUpgrade: false,
    WallSkinSKillUpgradeStar: false,
    WallSkinActive: false,
  };

  // The legacy protocol's role data, which the current game leaves empty.
  readonly base = new SPlayerBaseInfo();
  readonly currency = new SCurrency();
  readonly levels = new SLevels();
  readonly apprentices = new SApprentices();
  readonly skills = new SSkills();
  readonly fashions = new SFashions();
  readonly extendData = new SRoleExtendData();
  readonly heroes = new SHeroes();
  readonly backpack = new SBackpack();
  readonly adVec = new SAdDataVec();
  readonly workshop = new SWorkshops();
  readonly mailData = new MailDataMgr();
  /** Seconds by which the server's clock is ahead of the device's. */
  serverTime = 0;

  // Full record

  parsingJsonData({ character }: CharacterReply): void {
    const isRenewal = !!this.hItems && this.id === character.id;
    if (isRenewal) this.renewHolders(character);
    else this.buildHolders(character);
    this.readRole(character);
    Core.message.dispatchEvent('OnMorvSkillSystemInitSkillData');
    this.followExperience();
    if (!isRenewal) this.noteLogin();
    const { name, avatar, global } = character;
    if (!name || !avatar || !global.frame) this.storeDefaults(character);
    if (isRenewal) Morv.myself?.initInGameStart();
  }

  /** Levels gained from now on are reported and celebrated, even if the record is fetched again first. */
  private noteLogin(): void {
    this.lastLevel = this.level.value;
    if (this.login - this.create >= NEW_SECONDS || this.lastLevel > 1) return;
    this.firstLogin = true;
    TDTrackMgr.onCreateCharacter(this.id);
  }

  private buildHolders(character: CharacterRecord): void {
    this.level.setNewData(character.level);
    this.hSkin = new HSkin(character.skin);
    this.hArena = new HArena(character.arena);
    this.hEquipments = new HEquipments(character.equipment);
    this.hPve = new HPVE(character.pve);
    this.hGemstones = new HGemstones(character.gem);
    this.hHeroes = new HHeroes(character.hero);
    this.hSkills = new HSkills(character.skills);
    this.hItems = new HItems(character.items);
    this.hPhantom = new HPhantom();
    this.hPhantom.uid = character.tasks?.phatom?.uid ?? '';
  }

  /**
   * Called on a new day and after a lost reply. Updates in place, so references, listeners and any battle in
   * progress are preserved.
   */
  private renewHolders(character: CharacterRecord): void {
    this.hSkin.updateData(character.skin);
    this.hArena.updateData(character.arena);
    this.hEquipments.readRecord(character.equipment);
    this.hPve.updateData(character.pve);
    this.hGemstones.readRecord(character.gem);
    this.hHeroes.updateData(character.hero?.typeList);
    this.hSkills.updateData(character.skills);
    // The level is updated last, once everything that depends on it is ready.
    this.experience.removeListener(this.onRecalculationLevelExp, this);
    this.hItems.readRecord(character.items);
  }

  private readRole(character: CharacterRecord): void {
    const { global } = character;
    this.id = character.id;
    LoginInfo.roleId = character.id;
    this.account = character.account;
    this.avatarId.setNewData(String(global.avatar || character.avatar || DEFAULT_AVATAR));
    this.name.setNewData(String(character.name || generatedName()));
    this.frameId.setNewData(String(global.frame || DEFAULT_FRAME));
    this.create = character.create;
    this.login = character.login;
    this.platform = character.platFrom;
    this.recharge.setNewData(character.recharge);
    this.base.uin = character.id;
    this.base.createRoleTime = character.create;
    this.serverTime = GameTime.Now - Math.round(Date.now() / 1000);

    this.hTasks = new HTasks(character.tasks);
    this.hGlobal = new HGlobal(global);
    this.hAchievement = new HAchievement(character.achievement);
    this.hWall = new HWall(character.wall);
    this.hPhantom.count = character.tasks?.phatom?.count;
    this.lineup = character.lineup;
    if (!this.inTeam) this.showSelf(character);
  }

  /** The "Other" holders contain this player's data until another player is viewed. */
  private showSelf(character: CharacterRecord): void {
    this.levelOther = new ValueEx(character.level);
    this.hSkinOther = new HSkin(character.skin);
    this.hEquipmentsOther = new HEquipments(character.equipment);
    this.hGemstonesOther = new HGemstones(character.gem);
    this.hSkillsOther = new HSkills(character.skills);
    this.hWallOther = new HWall(character.wall);
  }

  private followExperience(): void {
    this.experience.addListener(this.onRecalculationLevelExp, this);
    this.onRecalculationLevelExp(0, this.experience.value);
  }

  private get experience(): ValueEx<number> {
    return this.hItems.getItemById(Item.exp, true).count;
  }

  /** Sends the server the defaults that a new character is still missing. */
  private storeDefaults(character: CharacterRecord): void {
    const avatar = character.avatar || DEFAULT_AVATAR;
    const frame = character.global.frame || DEFAULT_FRAME;
    C2S.c2h(HttpSetCharacter.f(this.name.value, avatar, frame));
    reportRole(RoleInfoKind.Created);
  }

  onRecalculationLevelExp(_before: number, experience: number): void {
    const [level, rest] = ExcelMPlayerLevel.Inst.calculateLevelExp(experience);
    this.level.setNewData(level);
    this.curExp.setNewData(rest);
  }

  /** The highest level the records show as won. */
  get maxCombatLevel(): number {
    const { max_level, max_sweep_level } = this.hGlobal;
    if (max_sweep_level === 0 || (max_sweep_level > 0 && max_level > 0)) return max_level;
    const won = Array.from(this.hPve.levels.values()).filter(
      ({ pipeCount, hpRate }) => pipeCount >= WON_WAVES && hpRate > 0,
    );
    return won.at(-1)?.levelId ?? 0;
  }

  // Responses

  /**
   * Applies a response's rewards: items and slot levels as new totals, gems and equipment as additions.
   * Returns true if it included items.
   */
  updateProps(reply: RewardFields, onlyItems = false): boolean {
    const hasItems = !!reply.items;
    if (reply.items) {
      this.hItems?.updateData(reply.items, reply.gained);
      Core.message.dispatchEvent('EquipCastleBtn');
    }
    // Before the first full record there is nothing to update, and that record will include these rewards.
    if (onlyItems || !this.hItems) return hasItems;

    let hasEquipment = false;
    for (const part of [...Object.values(reply.res ?? []), reply]) {
      this.addGems(part);
      if (this.addEquipment(part)) hasEquipment = true;
    }
    if (reply.frameList) this.hGlobal.headerInfo.addFrameList(reply.frameList);
    if (hasItems || hasEquipment) Core.message.dispatchEvent('EquipRootBtn');
    if (reply.heroList) this.hHeroes.updateData(reply.heroList);
    if (reply.typeList) this.setSlotLevels(reply.typeList);
    return hasItems;
  }

  private addGems({ gemList, gems }: Pieces): void {
    for (const list of [gemList, gems]) if (list) this.hGemstones.updateGemsList(list, true);
  }

  private addEquipment({ equipmentList, equipments }: Pieces): boolean {
    for (const list of [equipmentList, equipments]) if (list) this.hEquipments.updateEquipmentData(list);
    return !!equipmentList || !!equipments;
  }

  private setSlotLevels(slots: NonNullable<RewardFields['typeList']>): void {
    for (const slot of Object.values(slots)) {
      // Hero slots arrive under the same name and have the same type numbers.
      if (!slot || 'heroInfo' in slot) continue;
      this.hEquipments.equipments.get(Number(slot.type))?.level.setNewData(slot.level);
    }
  }

  // Legacy protocol

  /** Parses the role from a positional array. */
  parsingData(role: readonly unknown[]): void {
    const parts = [
      [0, this.base],
      [1, this.currency],
      [3, this.backpack],
      [4, this.heroes],
      [20, this.fashions],
      [29, this.extendData],
      [33, this.levels],
      [34, this.skills],
      [35, this.workshop],
      [37, this.apprentices],
    ] as const;
    for (const [position, part] of parts) part.parsingData(role[position] as never);
    this.serverTime = Number(role[6]) - Math.round(Date.now() / 1000);
  }

  /** No-op: legacy responses pass tasks and activities here, but their own managers store them. */
  updateJsonData(_reply: unknown): void {}
}

function generatedName(): string {
  return `${lang.format('mrfs')}${MathUtils.makeRandom1000()}${MathUtils.makeRandom1000()}`;
}

provide('player', SPlayer);
