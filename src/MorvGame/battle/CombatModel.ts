import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import { FloatColor, FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import type { BattleProgress } from '#game/battle/events';
import type { Tallied } from '#game/battle/tally';
import { isTeam } from '#game/battle/teamRaid';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { StateStruct } from '#game/rules/debuffs/StateStruct';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';
import { MathUtil } from '#main/core/util/MathUtil';
import { CombatData } from '#main/net/requests/CombatData';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import type { GemstoneData } from '#main/player/gems/GemstoneData';
import { gainsOf, type RewardReply } from '#main/player/RewardReply';
import type { LevelRecord, Reply } from '#main/player/records';
import { ValueEx, type ValueListener } from '#main/player/ValueEx';
import type { MLevelExcelData } from '#main/tables/campaign/MLevelExcelData';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

export type CombatMode = 'pve' | 'abyss' | 'phantom' | 'morv' | 'teamraid' | 'guild';

/** The server's reply to a settlement. */
export type SettlementReply = Reply & Pick<RewardReply, 'gains'> & { pveInfo?: LevelRecord };

/** The playfield inside the parapet, in the space of the battlefield area. */
export interface WallRect {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** Bits that stay set once the wall's health has been below a threshold. */
export enum WallHPFlag {
  Below60 = 1,
  Below25 = 2,
}

const DEFAULT_PARTNER_ATTACK = 60;

/** Where the wall's healing floats, in world space. The wall's bar shows its losses itself. */
const HEAL_NUMBER: Readonly<Point> = { x: 780, y: 200 };

/** The numbers of one battle. Changes of the wall are stored immediately, so that the battle can resume. */
export class CombatModel implements Tallied {
  combatMode: CombatMode = 'pve';
  readonly attackOther: number;
  readonly combatData = new CombatData();
  serverResponse: SettlementReply | undefined;

  protected readonly _battleDuration = new ValueEx(0);
  protected _combatExp = 0;
  protected _combatMaxExp = 0;
  protected _combatLevel = 1;
  protected _combatMaxLevel = 20;

  private _defensiveWallMaxHP = 0;
  private _defensiveWallRemainingHP = 0;
  private _shieldMax = 0;
  private _shieldNow = 0;
  private _defensiveWallRemainingHPFlag = 0;
  private _defensiveWallNumberOfAttacks = 0;
  private _saveMax: number | undefined;
  private _wallRect: Readonly<WallRect> = { left: 0, right: 0, top: 0, bottom: 0 };
  private readonly _states: StateStruct[] = [];
  private _skills: ReadonlyMap<number, number> = new Map();
  private _skillsOther: ReadonlyMap<number, number> = new Map();
  private _gemstones: readonly GemstoneData[] = [];
  private _gemstonesOther: readonly GemstoneData[] | undefined;
  private _reopen = false;
  private _newSkill = false;

  constructor(readonly attack: number) {
    this.attackOther = isTeam() ? LogicFormula.totalAttackOther || DEFAULT_PARTNER_ATTACK : 0;
    Core.message.on('SelectOneCard', this.onSelectOneCardEvent, this);
  }

  init(): void {
    this.combatData.sData.d = this.attack;
  }

  /** Called once the battle's systems exist. */
  initAfterSystemRun(): void {}

  doDestroy(): void {
    this._battleDuration.removeAllListener();
    Core.message.off('SelectOneCard', this.onSelectOneCardEvent, this);
  }

  onSelectOneCardEvent(_event: string, _card: CCardModel): void {}

  doUpdate(dt: number): void {
    for (let i = this._states.length - 1; i >= 0; i--) {
      this._states[i].doUpdate(dt);
      if (this._states[i].duration <= 0) this._states.splice(i, 1);
    }
  }

  // Mode

  get isPVE(): boolean {
    return this.combatMode === 'pve';
  }
  get isAbyss(): boolean {
    return this.combatMode === 'abyss';
  }
  get isPhantom(): boolean {
    return this.combatMode === 'phantom';
  }
  get isMorv(): boolean {
    return this.combatMode === 'morv';
  }
  get isTeamraid(): boolean {
    return this.combatMode === 'teamraid';
  }
  get isGuild(): boolean {
    return this.combatMode === 'guild';
  }

  /** The level's id, or 0 in a mode without levels. */
  get level(): number {
    return 0;
  }

  get levelExcelData(): MLevelExcelData | undefined {
    return undefined;
  }

  /** Whether this battle resumes an interrupted one. */
  get reopen(): boolean {
    return this._reopen;
  }

  setReopen(reopen: boolean): void {
    this._reopen = reopen;
    if (reopen) Combat.adWatchCount = Core.storage.getNumber('CombatAdWatchCount');
  }

  /** What it has counted. The wall's health is stored with each of its changes. */
  get tally() {
    return {
      level: this._combatLevel,
      exp: this._combatExp,
      newSkill: this._newSkill,
      wallWas: this._defensiveWallRemainingHPFlag,
      unwornMax: this._saveMax,
      immuneFor: this._states.map(({ duration }) => duration),
      result: this.combatData.tally,
    };
  }

  resumeTally(tally: CombatModel['tally']): void {
    const { level, exp, newSkill, wallWas, unwornMax, immuneFor, result } = tally;
    // The record may be older than the last level-up.
    if (level === this._combatLevel) this._combatExp = exp;
    this._newSkill = newSkill;
    this._defensiveWallRemainingHPFlag = wallWas;
    this._saveMax = unwornMax;
    for (const seconds of immuneFor) this.makeWallImmune(seconds);
    this.combatData.resumeTally(result);
  }

  // The player's build

  /** Whether the first cards should include the skill that the player has just unlocked. */
  get newSkill(): boolean {
    return this._newSkill;
  }

  setNewSkill(isNew: boolean): void {
    this._newSkill = isNew;
  }

  /** The levels of the unlocked skills, by skill id. */
  get skills(): ReadonlyMap<number, number> {
    return this._skills;
  }

  setSkills(skills: ReadonlyMap<number, number>): void {
    this._skills = skills;
  }

  get skillsOther(): ReadonlyMap<number, number> {
    return this._skillsOther;
  }

  setSkillsOther(skills: ReadonlyMap<number, number>): void {
    this._skillsOther = skills;
  }

  get gemstones(): readonly GemstoneData[] {
    return this._gemstones;
  }

  setGemstones(gems: readonly GemstoneData[]): void {
    this._gemstones = gems;
  }

  /** Falls back to the player's own gems. */
  get gemstonesOther(): readonly GemstoneData[] {
    return this._gemstonesOther ?? this._gemstones;
  }

  setGemstonesOther(gems: readonly GemstoneData[]): void {
    this._gemstonesOther = gems;
  }

  // The wall

  get defensiveWallMaxHP(): number {
    return this._defensiveWallMaxHP;
  }

  get defensiveWallRemainingHP(): number {
    return this._defensiveWallRemainingHP;
  }

  /** The maximum health before any of it was worn down. */
  get saveMax(): number {
    return this._saveMax ?? this._defensiveWallMaxHP;
  }

  get shieldNow(): number {
    return this._shieldNow;
  }

  get defensiveWallNumberOfAttacks(): number {
    return this._defensiveWallNumberOfAttacks;
  }

  get wallRect(): Readonly<WallRect> {
    return this._wallRect;
  }

  setWallRect(rect: Readonly<WallRect>): void {
    this._wallRect = rect;
  }

  getRemainHPercentage(): number {
    return Math.ceil((this._defensiveWallRemainingHP * 100) / this._defensiveWallMaxHP);
  }

  isDefensiveWallRemainingHPFlag(bit: WallHPFlag): boolean {
    return (this._defensiveWallRemainingHPFlag & bit) !== 0;
  }

  /** Also fills the wall. In a resumed battle the stored numbers take precedence. */
  setDefensiveWallMaxHP(hp: number): void {
    this._defensiveWallMaxHP = hp;
    this._defensiveWallRemainingHP = hp;
    if (this._reopen) this.restoreWall();
    else this._defensiveWallNumberOfAttacks = 0;
    this.combatData.hpRate = this.getRemainHPercentage();
  }

  addDefensiveWallMaxHP(amount: number): void {
    this.setDefensiveWallMaxHP(this._defensiveWallMaxHP + amount);
    Core.message.dispatchEvent('DefensiveWallMaxHP', this._defensiveWallMaxHP);
  }

  /** Also fills the shield, unless the battle is resumed. */
  addShieldMax(amount: number): void {
    this._shieldMax += amount;
    if (this._reopen) return;
    this._shieldNow = this._shieldMax;
    Core.storage.setSoon('CombatShield', this._shieldNow);
    Core.message.dispatchEvent('initShield');
  }

  addDefensiveWallNumberOfAttacks(count = 1): void {
    this._defensiveWallNumberOfAttacks += count;
    Core.storage.setSoon('CombatDefensiveWallNumberOfAttacks', this._defensiveWallNumberOfAttacks);
  }

  /** Applies a hit, given as a negative change. The shield absorbs it first. */
  setDefensiveWallRemainingHP(change: number): void {
    if (GM.invincible || this._states.some(({ type }) => type === EmStateType.ImmunityToDamage)) return;
    const loss = -change;
    this.addDefensiveWallNumberOfAttacks();
    Combat.triggerSystem.defensiveWallLossHP(loss, this._defensiveWallMaxHP);
    const absorbed = Math.min(this._shieldNow, loss);
    this._shieldNow -= absorbed;
    this._defensiveWallRemainingHP = Math.max(0, this._defensiveWallRemainingHP - (loss - absorbed));
    this.storeHPAndShield();
    this.combatData.hpRate = this.getRemainHPercentage();
    this.checkLowHP(this.combatData.hpRate);
  }

  /** Heals a share of the maximum health, in per mille. */
  defensiveWallRestoreHP(perMille: number): void {
    this.defensiveWallRestoreHP01((this._defensiveWallMaxHP * perMille) / 1000);
  }

  defensiveWallRestoreHP01(amount: number): void {
    if (GM.invincible) return;
    const healed = this._defensiveWallRemainingHP + amount;
    this._defensiveWallRemainingHP = Math.min(healed, this._defensiveWallMaxHP);
    if (healed <= this._defensiveWallMaxHP) {
      const text = `+${Math.round(amount)}`;
      FloatingDigitalSystem.Inst.floatingDigitalForDefensiveWall(HEAL_NUMBER, text, false, FloatColor.green);
    }
    this.publishHP();
  }

  /** The battle is lost when no maximum health is left. */
  decreaseDefensiveWallMaxHP(amount: number): void {
    if (GM.invincible) return;
    this._saveMax ??= this._defensiveWallMaxHP;
    const left = this._defensiveWallMaxHP - amount;
    this._defensiveWallMaxHP = left > 0 ? left : 1;
    this._defensiveWallRemainingHP = MathUtil.clamp(left, 0, this._defensiveWallRemainingHP);
    Core.storage.setSoon('CombatHPMax', this._defensiveWallMaxHP);
    this.publishHP();
    if (left <= 0) Core.message.dispatchEvent('GameFailed');
  }

  /** Changes health and shield by these amounts, without side effects. For the developer keys. */
  gSetWallHPShield(hp: number, shield: number): void {
    const max = this._defensiveWallMaxHP;
    this._shieldNow = MathUtil.clamp(this._shieldNow + shield, 0, this._shieldMax);
    this._defensiveWallRemainingHP = MathUtil.clamp(this._defensiveWallRemainingHP + hp, 0, max);
    this.storeHPAndShield();
  }

  // The clock

  /** Seconds. */
  get battleDuration(): number {
    return this._battleDuration.value;
  }

  /** The same whichever way the mode's clock runs. */
  get secondsFought(): number {
    return this.combatData.time;
  }

  updateBattleDuration(dt: number): void {
    this._battleDuration.setNewData(this.battleDuration + dt);
    this.combatData.time = Math.ceil(this.battleDuration);
  }

  resetBattleDuration(): void {
    this._battleDuration.setNewData(0);
  }

  addBattleDurationListener(listener: ValueListener<number>, target: unknown): void {
    this._battleDuration.addListener(listener, target);
  }

  removeBattleDurationListener(listener: ValueListener<number>, target: unknown): void {
    this._battleDuration.removeListener(listener, target);
  }

  // Progress and rewards, filled in by the modes

  /** The in-battle level. */
  get waveNow(): number {
    return this._combatLevel;
  }

  get progress(): BattleProgress {
    return {
      level: this._combatLevel,
      maxLevel: this._combatMaxLevel,
      exp: this._combatExp,
      totalExp: this._combatMaxExp,
    };
  }

  addCombatExp(_exp: number): void {}

  combatLevelUp(): void {}

  get rewardsInNextLevel(): ItemNumStruct[] {
    return [];
  }

  getAllReward(): ItemNumStruct[] {
    return [];
  }

  /** Returns the keys of the monsters that the pause screen lists. */
  getMonsters(): readonly string[] {
    return [];
  }

  getCurrentLevelString(): string {
    return '';
  }

  /** Call this as soon as the reply arrives: the next one replaces the gains in the player's record. */
  settle(reply: SettlementReply): void {
    this.serverResponse = { ...reply, gains: gainsOf(reply) };
  }

  getCombatRewards(): SettlementReply | undefined {
    return this.serverResponse;
  }

  /** The one boss of the battle, in the modes that have one. */
  getBoss(): { readonly name: string; readonly image: string } | undefined {
    return undefined;
  }

  /** Counts damage dealt to a boss or an elite, in the modes that report it. */
  addBossHarm(_damage: number): void {}

  /** The best result against the boss, in the modes that have one. */
  getBossRecord(): { maxLevel?: number; maxHp?: number } | undefined {
    return undefined;
  }

  /** A stored health of 0 is kept: that battle was lost before it could be settled. */
  private restoreWall(): void {
    const { storage } = Core;
    this._defensiveWallMaxHP = storage.getNumber('CombatHPMax') || this._defensiveWallMaxHP;
    this._defensiveWallRemainingHP = Math.max(0, storage.getNumber('CombatHP', this._defensiveWallMaxHP));
    this._shieldNow = storage.getNumber('CombatShield');
    this._defensiveWallNumberOfAttacks = storage.getNumber('CombatDefensiveWallNumberOfAttacks');
  }

  private checkLowHP(percent: number): void {
    if (percent < 60) this._defensiveWallRemainingHPFlag |= WallHPFlag.Below60;
    if (percent >= 25 || this.isDefensiveWallRemainingHPFlag(WallHPFlag.Below25)) return;
    this._defensiveWallRemainingHPFlag |= WallHPFlag.Below25;
    const [isImmune, seconds] = Combat.triggerSystem.defensiveWallHPChange(percent);
    if (isImmune) this.makeWallImmune(seconds);
  }

  private makeWallImmune(seconds: number): void {
    this._states.push(new StateStruct(EmStateType.ImmunityToDamage, seconds));
  }

  private storeHPAndShield(): void {
    Core.storage.setSoon('CombatHP', this._defensiveWallRemainingHP);
    Core.storage.setSoon('CombatShield', this._shieldNow);
  }

  private publishHP(): void {
    Core.storage.setSoon('CombatHP', this._defensiveWallRemainingHP);
    this.combatData.hpRate = this.getRemainHPercentage();
    Core.message.dispatchEvent('DefensiveWallRestoreHP', this._defensiveWallRemainingHP);
  }
}
