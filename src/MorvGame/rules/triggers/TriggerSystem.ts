import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { Tallied } from '#game/battle/tally';
import { getBuffType, isHost, isTeam } from '#game/battle/teamRaid';
import { defendedWall } from '#game/battle/wall/defendedWall';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { Debuff } from '#game/rules/debuffs/Debuff';
import type { Hook } from '#game/rules/triggers/Hook';
import { addDebuff, debuffParam, directDebuffOn } from '#game/rules/triggers/hooks/actions';
import * as damage from '#game/rules/triggers/hooks/damage';
import * as mines from '#game/rules/triggers/hooks/mines';
import * as shape from '#game/rules/triggers/hooks/shape';
import * as events from '#game/rules/triggers/hooks/skillEvents';
import * as start from '#game/rules/triggers/hooks/start';
import * as wall from '#game/rules/triggers/hooks/wall';
import * as wallCasts from '#game/rules/triggers/hooks/wallCasts';
import { buildTriggers, perMilleTrigger } from '#game/rules/triggers/sources';
import type { Counters, Trigger } from '#game/rules/triggers/Trigger';
import { WallSkillCont } from '#game/rules/triggers/TriggerConfig';
import { TriggerList } from '#game/rules/triggers/TriggerList';
import { WALL_SKILL_TRIGGERS } from '#game/rules/triggers/wallSkillTriggers';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import type { CSkillModel } from '#game/skills/CSkillModel';
import type { EmBulletType } from '#game/skills/SkillConst';
import { features } from '#main/core/features';
import { teamRaidBuffConfigs } from '#main/tables/initConfig';

/** Whose triggers are meant. Outside a team raid, all of these mean the player's. */
export enum TriggerSide {
  Own = 1,
  Partner = 2,
  /** The host's build rules the wall on both clients. */
  Host = 3,
  Both = 5,
}

export enum WallImmunity {
  None,
  /** Absorbed, using up one of the wall's free attacks. */
  Blocked,
  /** Absorbed without being counted. */
  Dodged,
}

const RAID_PENETRATION = 1010;
const RAID_LONGER_DEBUFFS = 1020;
const CERTAIN = 1000;

/**
 * Brings everything that the players collected into one battle. The battle calls these hooks at fixed points;
 * the tables in `hooks/` define how each trigger id responds. Additions are per mille unless noted.
 */
export class TriggerSystem implements Tallied {
  private own: TriggerList;
  private partner: TriggerList;
  private both: TriggerList;
  /** The raid buff's damage addition, by series. */
  private readonly raidDamage = raidDamageBySeries();
  private wallWasAttacked = false;
  /** Stored counters whose triggers haven't been opened yet, by place among the player's. */
  private readonly unclaimed = new Map<number, Counters>();

  constructor() {
    Combat.triggerSystem = this;
    this.setTriggers(buildTriggers(false), this.inTeam ? buildTriggers(true) : []);
  }

  get inTeam(): boolean {
    return isTeam();
  }

  /** False only for the guest of a team raid. */
  get isMain(): boolean {
    return isHost();
  }

  // The triggers

  setTriggers(own: readonly Trigger[], partner: readonly Trigger[] = []): void {
    this.own = new TriggerList(own);
    this.partner = new TriggerList(partner);
    this.both = new TriggerList([...own, ...partner]);
  }

  /** Replaces the player's triggers and keeps the partner's. */
  setOwnTriggers(own: readonly Trigger[]): void {
    this.setTriggers(own, this.partner.triggers);
  }

  getTriggers(side: TriggerSide): readonly Trigger[] {
    if (side === TriggerSide.Both) return this.both.triggers;
    return (side === TriggerSide.Host ? this.host : this.side(side === TriggerSide.Partner)).triggers;
  }

  getTrigger(id: number, other = false): readonly Trigger[] {
    return this.side(other).withId(id);
  }

  getHas(id: number, other = false): boolean {
    return this.getTrigger(id, other).length > 0;
  }

  /** Adds the triggers of the wall skills that the battle carries. */
  initWallSkill(): void {
    for (const type of Object.keys(WALL_SKILL_TRIGGERS).map(Number)) {
      const { cfg, level } = Combat.combatWall.skills[WallSkillCont[type]] ?? {};
      if (cfg && level) this.openTrigger(type, cfg.getValues(level), cfg.getCD(level));
    }
  }

  /** Adds the triggers of one wall skill. `values` are those of its level, indexed from 1. */
  openTrigger(type: number, values: readonly (number | undefined)[], cooldown: number): void {
    const opened = (WALL_SKILL_TRIGGERS[type] ?? []).flatMap(
      (source) => this.createGemTrigger(source.key, ...source.values(values), cooldown) ?? [],
    );
    if (!opened.length) return;
    this.setOwnTriggers([...this.own.triggers, ...opened]);
    this.claimCounters();
  }

  get tally() {
    const own = this.own.triggers.map(({ counters }, place) => [place, counters] as const);
    return {
      wallWasAttacked: this.wallWasAttacked,
      counters: [...this.unclaimed, ...own.filter(([, counters]) => counters.some(Boolean))],
    };
  }

  resumeTally({ wallWasAttacked, counters }: TriggerSystem['tally']): void {
    this.wallWasAttacked = wallWasAttacked;
    for (const [place, each] of counters) this.unclaimed.set(place, each);
    this.claimCounters();
  }

  /** Returns nothing if the source key leads to no record. */
  createGemTrigger(key: string, ...numbers: (number | undefined)[]): Trigger | undefined {
    return perMilleTrigger(key, numbers);
  }

  // Start of the battle, and cards

  doBeforeGameStarts(other = false): void {
    if (other && !this.inTeam) return;
    const hero = (other ? Combat.playerOther : Combat.player).model;
    hero.initSkillAttackAdd();
    this.side(other).run(start.startBonuses, undefined, hero);
    const defended = defendedWall();
    if (!other && defended.isUnLock) Combat.model.addDefensiveWallMaxHP(wall.upgradeHP(defended));
  }

  /** Returns the skills learned besides the starting skill. May hold duplicates. */
  getInitialSkills(other = false): number[] {
    return this.side(other).collect(start.initialSkills);
  }

  /** Returns the skills that replace the starting skill. May hold duplicates. */
  getReplaceSkills(other = false): number[] {
    return this.side(other).collect(start.replaceSkills);
  }

  cardSelectBeforeGameStarts(): number {
    return this.own.sum(start.cardPicks);
  }

  /** Whether new skills stay out of the card pool once four are learned. */
  cardSelectLimit(): boolean {
    return this.own.some(start.limitsNewSkills);
  }

  getSkillRefreshCount(): number {
    return this.own.sum(start.freeRefreshes);
  }

  // Damage

  /** Returns the addition to the chance of a critical hit. */
  checkCriticalStrike(enemy: CEnemyCtrl, other = false): number {
    const triggers = this.side(other);
    if (triggers.some(damage.certainCritical, undefined, enemy)) return CERTAIN;
    return triggers.last(damage.criticalChance, undefined, enemy) ?? 0;
  }

  getDamageAddition({ model }: CSkillCtrl, enemy: CEnemyCtrl, debuff?: CDebuffCtrl | null): number {
    const debuffType = debuff?.model.debuffType ?? Debuff.none;
    const addition = this.side(model.other).sum(damage.damageAddition, model, enemy, debuffType, model);
    return addition + (this.raidDamage.get(model.series) ?? 0);
  }

  /** Returns flat damage, to be dealt as a separate hit. */
  getAdditionalAdditionsDamage(
    { model }: CSkillCtrl,
    enemy: CEnemyCtrl,
    attack: number,
    critical: boolean,
  ): number {
    return this.side(model.other).sum(damage.extraDamage, model, enemy, attack, critical);
  }

  /** Returns the random change to a critical hit's damage. */
  getDamageAdditionFD(skill: CSkillCtrl): number {
    return this.sum(damage.criticalSpread, skill.model);
  }

  calcDebuffDamageAddition(skill: CSkillModel, debuff: Debuff): number {
    return this.sum(damage.debuffDamage, skill, debuff);
  }

  /** Returns how much of the enemy's damage reduction is cancelled. */
  neglectingDamageReduction(skill: { readonly other: boolean }, _enemy?: CEnemyCtrl): number {
    return this.side(skill.other).last(damage.reductionPierced) ?? 0;
  }

  /** Returns the value that replaces the damage change of an enemy that doesn't resist; 0 for none. */
  neglectingDamageReduction2(skill: { readonly other: boolean }, _enemy?: CEnemyCtrl): number {
    return this.side(skill.other).last(damage.affixOverride) ?? 0;
  }

  /** Returns the chance, in percent, to pierce an enemy's immunity to a debuff. */
  neglectingDamageReduction3(): number {
    return this.own.last(damage.immunityPierced) ?? 0;
  }

  teleportBackToBirthPoint(_enemy?: CEnemyCtrl): boolean {
    return this.own.some(damage.sendsBack);
  }

  // The shape of skills

  /** A negative result shortens the cooldown. */
  getSkillCD(skill: CSkillModel): number {
    return this.sum(shape.cooldown, skill);
  }

  getMoveSpeed(skill: CSkillModel): number {
    return this.sum(shape.moveSpeed, skill);
  }

  getPenetrationCount(skill: CSkillModel): number {
    return this.sum(shape.penetration, skill) + (this.raidBuff(RAID_PENETRATION) ? 1 : 0);
  }

  /** Returns extra bounces. */
  getSkillCatapult(skill: CSkillModel): number {
    return this.sum(shape.bounces, skill);
  }

  getBulletCountAddUp(skill: CSkillModel, _type?: EmBulletType): number {
    return this.sum(shape.projectiles, skill);
  }

  getDamageCount(skill: CSkillModel, type?: EmBulletType): number {
    return this.sum(shape.damageTicks, skill, type);
  }

  /** In the units of the skill's range. */
  getDamageRangeRadius(skill: CSkillModel): number {
    return this.sum(shape.damageRadius, skill);
  }

  /** In the units of the skill's range. */
  getSkillAttackRange(skill: CSkillModel): number {
    return this.sum(shape.attackRange, skill);
  }

  getDurationAddition(skill: CSkillCtrl, _type?: EmBulletType): number {
    return this.sum(shape.duration, skill.model);
  }

  skillSizeChange({ model }: CSkillCtrl): number {
    return this.sum(shape.size, model);
  }

  /** Returns the factor on the base damage of a projectile type. */
  getDamageRate(skill: CSkillModel, type: EmBulletType): number {
    const triggers = this.side(skill.other);
    const ofCast = triggers.highest(wallCasts.castRate, skill, type);
    return ofCast || triggers.highest(damage.projectileShare, skill, type) || 1;
  }

  /** Whether a skill that can't reach flying enemies may strike this one. */
  canAttackTheEnemy({ model }: CSkillCtrl, enemy: CEnemyCtrl): boolean {
    return this.side(model.other).some(shape.reachesFlyer, model, enemy);
  }

  /** Whether a rolling log goes on through an enemy that intercepts it. */
  canIgnoreInterception({ model }: CSkillCtrl, interceptions: number): boolean {
    return this.side(model.other).some(shape.ignoresInterception, model, interceptions);
  }

  /** Returns the number of extra casts that follow this one. */
  extraReleaseOnce(skill: CSkillCtrl): number {
    return this.sum(shape.extraCasts, skill.model);
  }

  /** Returns seconds. */
  getDebuffTimeAddUp(skill: CSkillModel, type: EmBulletType, debuff: Debuff): number {
    return this.side(skill.other).sum(shape.debuffSeconds, skill, debuff, type);
  }

  getDebuffTimeAddition(skill: CSkillModel, _type: EmBulletType, debuff: Debuff): number {
    const byRaid = shape.NEGATIVE.includes(debuff) ? 10 * this.raidBuff(RAID_LONGER_DEBUFFS) : 0;
    return this.sum(shape.debuffTime, skill, debuff) + byRaid;
  }

  getDebuffRangeAddition(skill: CSkillModel, _type: EmBulletType, debuff: Debuff): number {
    return this.sum(shape.debuffRange, skill, debuff);
  }

  getDebuffDistanceAddition(skill: CSkillModel, _type: EmBulletType, debuff: Debuff): number {
    return this.sum(shape.debuffDistance, skill, debuff);
  }

  getDebuffTractionForceAddition(skill: CSkillModel, _type: EmBulletType, _debuff: Debuff): number {
    return this.sum(shape.debuffPull, skill);
  }

  // Hooks that no trigger responds to

  getDebuffRangeAddUp(_skill: CSkillModel, _type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  getDebuffDistanceAddUp(_skill: CSkillModel, _type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  getDebuffTractionForceAddUp(_skill: CSkillModel, _type: EmBulletType, _debuff: Debuff): number {
    return 0;
  }

  // Events of skills

  checkHitTimes(skill: CSkillCtrl, hits: number, enemy: CEnemyCtrl): void {
    const { model } = skill;
    const triggers = this.side(model.other);
    triggers.run(events.hit, model, skill, enemy, hits);
    if (triggers.responders(events.stackedOnHit, model).length === 0 || enemy.isDead()) return;
    const times = new Map<number, number>();
    triggers.run(events.stackedOnHit, model, times);
    for (const [id, time] of times) addDebuff(directDebuffOn(skill, debuffParam(id, time), enemy));
  }

  /** Called when a projectile of a wall skill strikes. */
  skillHitTarget(skill: CSkillCtrl, type: EmBulletType, enemy: CEnemyCtrl): void {
    this.run(wallCasts.castHit, skill, type, enemy);
  }

  skillKillEnemy(skill: CSkillCtrl, enemy: CEnemyCtrl): void {
    this.run(events.kill, skill, enemy, undefined);
  }

  skillCompleted(skill: CSkillCtrl, enemyIds: readonly number[], hits: number): void {
    this.run(events.castEnded, skill, enemyIds, hits);
  }

  /** Called when the focusing laser begins a cast. */
  skillStartCast(skill: CSkillCtrl): void {
    this.run(events.castStarted, skill, undefined, undefined);
  }

  checkCastTimes(skill: CSkillCtrl, casts: number): void {
    this.run(events.cast, skill, casts, undefined);
  }

  /**
   * Called every frame by an active projectile, with half of the seconds that it lasts. All projectiles of a
   * skill advance the same timers.
   */
  skillWorking(dt: number, bullet: CBulletCtrl, skill: CSkillCtrl, halfTime: number, position: Point): void {
    const triggers = this.side(skill.model.other);
    for (const { trigger, act } of triggers.responders(events.projectilePeriod, skill.model))
      if (trigger.isDue(dt, trigger.value() / 1000)) act(trigger, skill, bullet, position);
    for (const { trigger, act } of triggers.responders(events.projectileHalfTime, skill.model))
      if (trigger.isDue(dt, halfTime)) act(trigger, skill, bullet);
  }

  /** Called when a fireball's explosion ends. */
  skillDebuffCompleted(skill: CSkillCtrl, _debuff: unknown, position: Point): void {
    this.run(events.explosionEnded, skill, position, undefined);
  }

  // The wall

  /** Lays mines, and from the first attack on the wall counts down what the wall casts. */
  doUpdate(dt: number): void {
    this.layMines(dt);
    if (!this.wallWasAttacked) return;
    for (const { trigger, act } of this.host.responders(wallCasts.timedCast)) {
      trigger.addAccumulatedDuration(-dt);
      if (trigger.accumulatedDuration <= 0) trigger.accumulatedDuration = act(trigger);
    }
  }

  enemyWalkIntoWall(attacked: boolean): void {
    this.wallWasAttacked = attacked;
  }

  /** Decides whether an attack is absorbed, and strikes back. `attacks` are those counted before this one. */
  defensiveWallInjuryImmunity(attacks: number, attackerId: number): WallImmunity {
    const { host } = this;
    const attack = this.isMain ? Combat.model.attack : Combat.model.attackOther;
    const blocks = host.sum(wall.block, undefined, attacks, attackerId, attack);
    if (host.some(wall.dodges)) return WallImmunity.Dodged;
    return blocks > 0 || host.sum(wall.pooledBlocks) > attacks ? WallImmunity.Blocked : WallImmunity.None;
  }

  /** Returns how many attacks the wall blocks in a battle. */
  getDefensiveWallInjuryImmunity(): number {
    return this.host.sum(wall.allBlocks);
  }

  /** Returns the damage that gets through, which may be 0 or less. */
  defensiveWallReduceInjury(amount: number): number {
    const defended = defendedWall();
    const softened = defended.isUnLock ? wall.afterDefence(defended, amount) : amount;
    return softened - this.host.sum(wall.flatReduction);
  }

  defensiveWallSkill(amount: number, attackerId: number, melee: boolean): void {
    if (melee) this.both.run(wall.meleeCounter, undefined, amount, attackerId);
  }

  /** Returns the damage factor of a projectile that is thrown back, or 0 if it isn't. */
  defensiveWallDamageRebound(_attackerId: number, melee: boolean): number {
    return melee ? 0 : (this.both.last(wall.rebound) ?? 0);
  }

  defensiveWallLossHP(loss: number, maxHP: number): void {
    this.both.run(wall.lostHP, undefined, loss, maxHP);
  }

  /** Returns whether the wall becomes immune to damage, and for how many seconds. */
  defensiveWallHPChange(percent: number): [immune: boolean, seconds: number] {
    const seconds = this.both.last(wall.lastStand, undefined, percent);
    return [seconds !== undefined, seconds ?? 0];
  }

  oneEnemyDead(enemy: CEnemyCtrl): void {
    this.both.run(wall.enemyDied, undefined, enemy);
  }

  oneWaveFinished(): void {
    this.both.run(wall.waveFinished);
  }

  /** Called each time a card pick opens. */
  getSkillCard(): void {
    this.both.run(wall.cardsOffered);
  }

  private claimCounters(): void {
    for (const [place, trigger] of this.own.triggers.entries()) {
      const counters = this.unclaimed.get(place);
      if (counters) trigger.counters = counters;
      this.unclaimed.delete(place);
    }
  }

  private layMines(dt: number): void {
    for (const { trigger, act } of this.host.responders(mines.mineRow))
      if (trigger.isDue(dt, trigger.value())) act(trigger, this.host.sum(mines.mineBonus));
  }

  private side(other: boolean): TriggerList {
    return other && this.inTeam ? this.partner : this.own;
  }

  private get host(): TriggerList {
    return this.side(!this.isMain);
  }

  private raidBuff(buffId: number): number {
    return this.inTeam ? getBuffType(buffId) : 0;
  }

  private sum<A>(hook: Hook<number, A>, skill: CSkillModel, argument?: A): number {
    return this.side(skill.other).sum(hook, skill, argument);
  }

  private run<B, C>(hook: Hook<void, CSkillCtrl, B, C>, skill: CSkillCtrl, b: B, c: C): void {
    this.side(skill.model.other).run(hook, skill.model, skill, b, c);
  }
}

function raidDamageBySeries(): ReadonlyMap<number, number> {
  const buffId = isTeam() ? Number(features.teamRaid.buffId) : 0;
  const series = damage.RAID_SERIES[buffId];
  const row = series && teamRaidBuffConfigs.GetConfig(buffId);
  if (!series || !row) return new Map();
  return new Map([row.val1, -row.val2, -row.val3].map((addition, i) => [series[i], addition]));
}
