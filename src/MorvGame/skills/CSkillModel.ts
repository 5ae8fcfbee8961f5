import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import { Combat } from '#game/battle/Combat';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import { mostCopies } from '#game/battle/cards/cardRules';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { getBuffType } from '#game/battle/teamRaid';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmDebuffType } from '#game/rules/debuffs/EmDebuffType';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { rolls } from '#game/skills/chance';
import {
  cardDrawbackCancelledBy,
  EmSkillUpgradeEffect as Effect,
  EmBulletType,
  EmSkillCard,
  type EmSkillSeries,
} from '#game/skills/SkillConst';
import { SkillUpgradeEffectModel } from '#game/skills/SkillUpgradeEffectModel';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { MathUtils } from '#main/core/util/MathUtils';
import type { SkillFigures } from '#main/net/requests/CombatData';
import { systemConfigs } from '#main/tables/settings/SystemConfigs';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import { ExcelMSyntheticAtlas } from '#main/tables/skills/ExcelMSyntheticAtlas';
import { ExcelSkillPrefabs } from '#main/tables/skills/ExcelSkillPrefabs';
import type { MSkillExcelData } from '#main/tables/skills/MSkillExcelData';
import type { MSkillUpgradeExcelData } from '#main/tables/skills/MSkillUpgradeExcelData';
import type { SkillPrefabData } from '#main/tables/skills/SkillPrefabData';
import type { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** Which of a card's or an upgrade effect's three parameters. */
export type Attribute = 1 | 2 | 3;

const LOWEST_DAMAGE_FACTOR = 0.2;

/** Team buffs that change a skill's numbers, in percent. */
const TeamBuff = { Speed: 1010, Cooldown: 1014, ShorterRange: 1023 } as const;

type DamageAddition = (effect: SkillUpgradeEffectModel, enemy: CEnemyCtrl) => number;

const always: DamageAddition = (effect) => effect.attr1;
const byChance: DamageAddition = (effect) => (rolls(effect.attr1) ? effect.attr2 : 0);
const against =
  (state: EmStateType): DamageAddition =>
  (effect, enemy) =>
    enemy.hasDebuff(state) ? effect.attr1 : 0;

/** Upgrade effects that add to the damage of every hit of their skill. */
const upgradeDamageAdditions: Readonly<Partial<Record<number, DamageAddition>>> = {
  [Effect.Effect10107]: always,
  [Effect.Effect11005]: against(EmStateType.Paralysis),
  [Effect.Effect13703]: against(EmStateType.Frozen),
  [Effect.Effect13705]: always,
  [Effect.Effect14606]: against(EmStateType.Frozen),
  [Effect.Effect14607]: byChance,
  [Effect.Effect14907]: always,
  [Effect.Effect15401]: byChance,
  [Effect.Effect15406]: against(EmStateType.Frozen),
  [Effect.Effect15707]: always,
};

const hundredths = (value: number): number => Math.round(value * 100) / 100;

/**
 * The numbers of one skill in one battle. An "addition" is in thousandths and scales the base value; an
 * "add-up" and the level's bonus are flat and come after the scaling. Skills override the card hooks.
 */
export class CSkillModel {
  /** Whether it belongs to the team partner. */
  other = false;
  /** Forces the cooldown, for developers. */
  gmCD: number | undefined;
  /** Written by wall and skin skills that cast through this model; the values stay afterwards. */
  readonly wallParams = { range: 0, time: 0, debuffDamage: 0, radius: 0 };
  /** Used up by the next hit. */
  temporaryDamageAddition = 0;
  /** Used up by the next `getDamageRangeRadius`. */
  temporaryRadiusAddition = 0;

  readonly skillUnlockData: MSkillExcelData;
  /** What its hits inflict, whatever cards it has. */
  debuffs: readonly DebuffParam[];
  readonly skillPrefabData: SkillPrefabData | undefined;
  readonly attackRangeType: number;
  /** In the order taken; an id may repeat. */
  readonly cards: CCardModel[] = [];
  readonly upgradeEffects: SkillUpgradeEffectModel[];

  /** The rows of level 0 and of the skill's level. */
  protected readonly _skillExcelData00: MSkillUpgradeExcelData;
  protected readonly _skillExcelData: MSkillUpgradeExcelData;
  protected _baseAttack: number;
  protected _moveSpeed: number;
  protected _attackRange: number;
  protected _damage = 0;
  protected _continuousDamage = 0;
  protected _rangeDamageValue = 0;
  protected _penetrationCount = 0;
  protected _damageRangeRadius = 0;
  protected _damageCount = 0;
  protected _damageInterval = 0;
  protected _catapult = 0;
  protected _bulletCount = 1;
  /** Shared by all models of this skill in the battle. */
  protected _skillData2Sever: SkillFigures;

  /** Shared too, so that a wall or skin cast adds to the hero's skill. The partner's damage isn't counted. */
  private _skillDamage: { total: number; cardCount: number };
  private _curCD = FRACTIONAL_ZERO;
  private _seriesChange: EmSkillSeries | undefined;

  constructor(
    readonly id: number,
    readonly level: number,
    protected readonly _systemAttack: number,
  ) {
    const skill = ExcelMSkills.Inst.getSkillById(id);
    const baseRow = ExcelMSkillUpgrade.Inst.getDataById(id, 0);
    const levelRow = ExcelMSkillUpgrade.Inst.getDataById(id, level);
    if (!skill || !baseRow || !levelRow) throw new Error(`There is no skill ${id} of level ${level}`);
    this.skillUnlockData = skill;
    this.debuffs = skill.debuffs;
    this._skillExcelData00 = baseRow;
    this._skillExcelData = levelRow;
    this.skillPrefabData = ExcelSkillPrefabs.Inst.getDataById(id);
    this.upgradeEffects = ExcelMSkillUpgrade.Inst.getUpgradeEffectIds(id, level).map(
      (effectId) => new SkillUpgradeEffectModel(effectId),
    );
    this._moveSpeed = skill.speed;
    this._attackRange = skill.range;
    this.attackRangeType = skill.rangeType;
    this._baseAttack = _systemAttack * levelRow.injuryCoefficient;
    this.calcOriginalValue();
    this.fillSkillData();
  }

  /**
   * Sets the skill's starting values that aren't 0; `_baseAttack` is already set. It runs in the constructor,
   * before a subclass's own fields are initialised.
   */
  protected calcOriginalValue(): void {}

  doDestroy(): void {
    this.cards.length = 0;
    this.upgradeEffects.length = 0;
  }

  get series(): EmSkillSeries {
    return this._seriesChange ?? this.skillUnlockData.series;
  }
  set series(series: EmSkillSeries) {
    this._seriesChange = series;
  }

  get ballisticType(): number {
    return this.skillUnlockData.ballisticType;
  }

  get rangeDamageValue(): number {
    return this._rangeDamageValue;
  }

  // Cards and upgrade effects

  get cardCount(): number {
    return this.cards.length;
  }

  /** Returns false if the skill already holds as many copies as the card allows. */
  addCard(card: CCardModel): boolean {
    const most = card.cardInfo ? mostCopies(card.cardInfo, Combat.getSkillSystem(this.other)) : 1;
    if (this.getCardsById(card.id).length >= most) return false;
    this.cards.push(card);
    if (!this.other) this._skillDamage.cardCount++;
    const { skillStat, sData } = Combat.model.combatData;
    skillStat[this.id] ??= { killNum: 0, upNum: 0 };
    skillStat[this.id].upNum++;
    for (const { id, skillID } of ExcelMSyntheticAtlas.Inst.getDataByInitialSkills(this.id)) {
      if (this.hasCard(skillID)) sData.skill_achievement[id] = String(skillID);
    }
    return true;
  }

  getCardById(id: number): CCardModel | undefined {
    for (const card of this.cards) if (card.id === id) return card;
    return undefined;
  }

  getCardsById(id: number): CCardModel[] {
    return this.cards.filter((card) => card.id === id);
  }

  getCardIds(): number[] {
    return this.cards.map((card) => card.id);
  }

  hasCard(id: EmSkillCard): boolean {
    return this.getCardById(id) !== undefined;
  }

  /** Sums an attribute over every held copy of the given cards. */
  cardSum(attribute: Attribute, ...ids: EmSkillCard[]): number {
    let sum = 0;
    for (const card of this.cards) if (ids.includes(card.id)) sum += card.getAttrValue(attribute);
    return sum;
  }

  /** Turns a card's share of the damage, in thousandths, into an addition; 0 without the card. */
  protected cardShareAddition(attribute: Attribute, id: EmSkillCard): number {
    return (this.getCardById(id)?.getAttrValue(attribute) ?? 1000) - 1000;
  }

  /** Sums attribute 2 of a card's copies, unless the upgrade effect that cancels it is unlocked. */
  cardDrawback(id: EmSkillCard): number {
    const cancelledBy = cardDrawbackCancelledBy.get(id) ?? Effect.Invalid;
    return this.checkSkillUpgradeEffect(cancelledBy) ? 0 : this.cardSum(2, id);
  }

  checkSkillUpgradeEffect(id: number): boolean {
    return this.getSkillUpgradeEffect(id) !== undefined;
  }

  getSkillUpgradeEffect(id: number): SkillUpgradeEffectModel | undefined {
    for (const effect of this.upgradeEffects) if (effect.id === id) return effect;
    return undefined;
  }

  // Cooldown

  /** Seconds left. */
  get cd(): number {
    return this._curCD;
  }

  /** The full cooldown; computed on every read, so that cards and buffs act at once. */
  get maxCD(): number {
    if (this.gmCD) return this.gmCD;
    const haste =
      10 * getBuffType(TeamBuff.Cooldown) - this.getCardCDAddition() - Combat.triggerSystem.getSkillCD(this);
    const base = this._skillExcelData00.burial;
    const cooldown = base / (1 + haste / 1000) + this.levelBonus('burial');
    this._skillData2Sever.c = hundredths(cooldown);
    const floor = base * (1 - systemConfigs.CDMax / 1000);
    return cooldown < floor ? hundredths(floor) : cooldown;
  }

  canCast(): boolean {
    return this._curCD <= 0;
  }

  updateCD(dt: number): void {
    this._curCD = Math.max(0, this._curCD - dt);
  }

  setCurrCD(seconds: number): void {
    this._curCD = seconds;
  }

  resetCD(): void {
    this._curCD = this.maxCD;
    this._skillData2Sever.t++;
  }

  /** Shortens the remaining cooldown by a share, whatever its sign. */
  reduceCD(perMille: number): void {
    this.updateCD(Math.abs((this._curCD * perMille) / 1000));
  }

  // Projectiles

  getAttackRange(_type?: EmBulletType): number {
    return this._attackRange * (1 - getBuffType(TeamBuff.ShorterRange, 2) / 100);
  }

  getBulletCount(type: EmBulletType): number {
    const count = (type === EmBulletType.SmallBorneol ? 0 : this._bulletCount) + this.addedBullets(type);
    this._skillData2Sever.n = Math.max(this._skillData2Sever.n, count);
    return count;
  }

  /** Overrides pass their result through `recordExtraCasting`. */
  getExtraCasting(_type: EmBulletType): number {
    this._skillData2Sever.w = 0;
    return 0;
  }

  getCatapult(type: EmBulletType): number {
    const added = this.getCardCatapultAddition(type) + Combat.triggerSystem.getSkillCatapult(this);
    return this._catapult + this.levelBonus('catapult') + added;
  }

  getDamageRangeRadius(type: EmBulletType): number {
    const { radius, range } = this.wallParams;
    const byTriggers = (Combat.triggerSystem.getDamageRangeRadius(this) / this.skillUnlockData.range) * 1000;
    const addition =
      this.getCardDamageRangeRadiusAddition(type) + range + this.temporaryRadiusAddition + byTriggers;
    this.temporaryRadiusAddition = 0;
    return scaled(radius || this._damageRangeRadius, addition) + this.levelBonus('range');
  }

  getPenetrationCount(type: EmBulletType, card = EmSkillCard.Invalid): number {
    const added =
      this.getCardPenetrationCountAddition(type, card) + Combat.triggerSystem.getPenetrationCount(this);
    return this._penetrationCount + this.levelBonus('penetrate') + added;
  }

  getDuration(type: EmBulletType): number {
    const seconds = this.getDamageCount(type) * this.getDamageInterval(type);
    return scaled(seconds, this.getCardDurationAddition(type));
  }

  getDamageInterval(_type?: EmBulletType): number {
    return this._damageInterval + this.levelBonus('damageInterval');
  }

  getDamageCount(_type?: EmBulletType): number {
    const added = this.getCardDamageCountAddition() + Combat.triggerSystem.getDamageCount(this);
    return this._damageCount + this.levelBonus('damageCount') + added;
  }

  /** Twice the table's speed, before additions. */
  getMoveSpeed(_type?: EmBulletType): number {
    const addition =
      this.getCardMoveSpeedAddition() +
      Combat.triggerSystem.getMoveSpeed(this) +
      10 * getBuffType(TeamBuff.Speed);
    return scaled(this._moveSpeed, 1000 + addition);
  }

  // Debuffs

  calcDebuffDamageRange(type: EmBulletType, debuff: Debuff, base: number): number {
    const triggers = Combat.triggerSystem;
    const flat =
      this.getCardDebuffRangeAddUp(type, debuff) + triggers.getDebuffRangeAddUp(this, type, debuff);
    const addition =
      this.getCardDebuffRangeAddition(type, debuff) + triggers.getDebuffRangeAddition(this, type, debuff);
    return scaled(base, addition) + flat;
  }

  calcDebuffDistance(type: EmBulletType, debuff: Debuff, base: number): number {
    const triggers = Combat.triggerSystem;
    const flat =
      this.getCardDebuffDistanceAddUp(type, debuff) + triggers.getDebuffDistanceAddUp(this, type, debuff);
    const addition =
      this.getCardDebuffDistanceAddition(type, debuff) +
      triggers.getDebuffDistanceAddition(this, type, debuff);
    return scaled(base, addition) + flat;
  }

  calcDebuffTime(type: EmBulletType, debuff: Debuff, base: number): number {
    const triggers = Combat.triggerSystem;
    const flat = this.getCardDebuffTimeAddUp(type, debuff) + triggers.getDebuffTimeAddUp(this, type, debuff);
    const addition =
      this.getCardDebuffTimeAddition(type, debuff) + triggers.getDebuffTimeAddition(this, type, debuff);
    return scaled(base, addition) + flat;
  }

  calcTractionForce(type: EmBulletType, debuff: Debuff, base: number): number {
    const triggers = Combat.triggerSystem;
    const flat =
      this.getCardDebuffTractionForceAddUp(type, debuff) +
      triggers.getDebuffTractionForceAddUp(this, type, debuff);
    const addition =
      this.getCardDebuffTractionForceAddition(type, debuff) +
      triggers.getDebuffTractionForceAddition(this, type, debuff);
    return scaled(base, addition) + flat;
  }

  // Damage

  getBaseDamage(_type: EmBulletType, _card = EmSkillCard.Invalid): number {
    return this.ownDamage;
  }

  getDebuffBaseDamage(_debuff: CDebuffCtrl): number {
    return this.ownDamage;
  }

  /** A factor for a projectile type's damage; 0 or less leaves it unscaled. */
  getSpecialSkillDamageRate(type: EmBulletType): number {
    return Combat.triggerSystem.getDamageRate(this, type);
  }

  getSkillUpgradeAddition(_type: EmBulletType, enemy: CEnemyCtrl): number {
    let sum = 0;
    for (const effect of this.upgradeEffects) sum += upgradeDamageAdditions[effect.id]?.(effect, enemy) ?? 0;
    return sum;
  }

  getSkillUpgradeDebuffAddition(type: EmBulletType, debuff: Debuff): number {
    const isTank = type === EmBulletType.RollingWood || type === EmBulletType.FlameThrowingTank;
    if (!isTank || debuff !== Debuff.explosion) return 0;
    const debuffs = this.getSkillUpgradeEffect(Effect.Effect12107)?.excelData.debuffs;
    return debuffs?.find(({ id }) => id === debuff)?.damagePercentage ?? 0;
  }

  /** `critValue` is the whole critical multiplier, in thousandths. */
  calcSkillDamage(
    bullet: CBulletCtrl,
    enemy: CEnemyCtrl,
    addition: number,
    crit: boolean,
    critValue: number,
  ): number {
    const type = bullet.bulletType;
    const rate = this.getSpecialSkillDamageRate(type);
    const base = (this.getBaseDamage(type, bullet.model.card) + this.levelDamage) * (rate > 0 ? rate : 1);
    const own =
      this.getCardDamageAddition(type, bullet.model.card) +
      this.getSkillUpgradeAddition(type, enemy) +
      this.temporaryDamageAddition;
    this.temporaryDamageAddition = 0;
    const factor = this.damageFactor(addition + own, enemy);
    this._skillData2Sever.d = Math.max(this._skillData2Sever.d, hundredths(base * factor));
    const damage = this.spread(base * factor * (crit ? critValue / 1000 : 1), enemy);
    if (DebugSwitch.isDebugging)
      this.trace(EmBulletType[type], { base, addition, own, factor, crit, critValue, damage });
    return damage;
  }

  calcDebuffDamage(
    debuff: CDebuffCtrl,
    enemy: CEnemyCtrl,
    addition: number,
    crit: boolean,
    critValue: number,
  ): number {
    const { model } = debuff;
    const { bulletType, debuffType } = model;
    const fromTable = model.getDebuffBaseDamage();
    const full = (fromTable > 0 ? fromTable : this.getDebuffBaseDamage(debuff)) + this.levelDamage;
    const base =
      this.wallParams.debuffDamage || full * model.getDebuffDamageCoefficient() * model.getDebuffPercentage();
    const own =
      this.calcCardDamageAdditionForDebuff(bulletType, debuffType) +
      Combat.triggerSystem.calcDebuffDamageAddition(this, debuffType) +
      this.getSkillUpgradeDebuffAddition(bulletType, debuffType);
    const factor = this.damageFactor(addition + own, enemy);
    const damage = this.spread(base * factor * (crit ? critValue / 1000 : 1), enemy);
    if (DebugSwitch.isDebugging)
      this.trace(EmDebuffType[debuffType], { base, addition, own, factor, crit, critValue, damage });
    return damage;
  }

  /** Hurts an enemy in the skill's name. The statistics count the whole damage, whatever health was left. */
  hurt(enemy: CEnemyCtrl, damage: number, crit: boolean | null = false): void {
    if (!this.other) this._skillDamage.total += damage;
    enemy.beingHit(damage, crit, this.id);
  }

  // Card hooks

  /** Negative values shorten the cooldown. */
  getCardCDAddition(): number {
    return 0;
  }

  getCardBulletCountAddition(_type: EmBulletType): number {
    return 0;
  }

  getCardCatapultAddition(_type: EmBulletType): number {
    return 0;
  }

  getCardDamageRangeRadiusAddition(_type: EmBulletType): number {
    return 0;
  }

  getCardPenetrationCountAddition(_type: EmBulletType, _card = EmSkillCard.Invalid): number {
    return 0;
  }

  getCardDurationAddition(_type: EmBulletType): number {
    return 0;
  }

  getCardDamageCountAddition(): number {
    return 0;
  }

  getCardMoveSpeedAddition(): number {
    return 0;
  }

  getCardDamageAddition(_type: EmBulletType, _card = EmSkillCard.Invalid): number {
    return 0;
  }

  calcCardDamageAdditionForDebuff(_type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  getCardDebuffRangeAddition(_type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  getCardDebuffRangeAddUp(_type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  getCardDebuffDistanceAddition(_type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  getCardDebuffDistanceAddUp(_type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  getCardDebuffTimeAddition(_type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  getCardDebuffTimeAddUp(_type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  getCardDebuffTractionForceAddition(_type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  getCardDebuffTractionForceAddUp(_type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  /** Projectiles that cards and triggers add to a cast. */
  protected addedBullets(type: EmBulletType): number {
    return this.getCardBulletCountAddition(type) + Combat.triggerSystem.getBulletCountAddUp(this, type);
  }

  /** Keeps the highest count in the battle's statistics and returns `count`. */
  protected recordExtraCasting(count: number): number {
    this._skillData2Sever.w = Math.max(this._skillData2Sever.w, count);
    return count;
  }

  protected levelBonus(
    column: 'burial' | 'range' | 'catapult' | 'penetrate' | 'damageCount' | 'damageInterval',
  ): number {
    return this._skillExcelData[column] - this._skillExcelData00[column];
  }

  /** Whichever kind of damage the skill deals. */
  private get ownDamage(): number {
    return this._damage || this._rangeDamageValue || this._continuousDamage;
  }

  private get levelDamage(): number {
    return this._baseAttack * this._skillExcelData.damageCalculation;
  }

  private damageFactor(addition: number, enemy: CEnemyCtrl): number {
    const exposure = enemy.getResistance(this) + enemy.getIncreasedDamage(this) + enemy.getAttrDamage(this);
    return Math.max(LOWEST_DAMAGE_FACTOR, scaled(scaled(1, addition), exposure));
  }

  /** Applies immunity and the random spread. */
  private spread(damage: number, enemy: CEnemyCtrl): number {
    const spread = systemConfigs.Level_Monster_Demage_Float || 0;
    return scaled(enemy.immuneInjury(this) ? 0 : damage, MathUtils.makeRandomByRange(0, spread));
  }

  /** Counts the damage from now on as that of the wall device which borrows the skill. */
  countFor(deviceId: number): void {
    this._skillDamage = Combat.model.combatData.damageOf(deviceId);
  }

  /** A further model of a skill restarts the skill's figures, but continues its damage record. */
  private fillSkillData(): void {
    const { combatData } = Combat.model;
    const { sData } = combatData;
    sData.s[this.id] = Object.assign(sData.s[this.id] ?? {}, { c: 0, d: 0, t: 0, n: 0, w: 0 });
    this._skillData2Sever = sData.s[this.id];
    this._skillDamage = combatData.damageOf(this.id);
  }

  private trace(source: string, parts: object): void {
    console.log(`[CSkillModel] skill ${this.id}, ${source}: ${JSON.stringify(parts)}`);
  }

  // Nothing calls the members below

  get group(): number {
    return this.skillUnlockData.group;
  }
}

/** Applies an addition in thousandths. */
export function scaled(value: number, addition: number): number {
  return (value * (1000 + addition)) / 1000;
}
