import type { Point } from '#engine/Matrix';
import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CombatSystem } from '#game/battle/CombatSystem';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { EnemySystem } from '#game/battle/enemies/EnemySystem';
import type { CPlayerCtrl } from '#game/battle/hero/CPlayerCtrl';
import type { Tallied } from '#game/battle/tally';
import { getBuffType } from '#game/battle/teamRaid';
import type { SkillShowCtrl } from '#game/battle_ui/skills/SkillShowCtrl';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import { Debuff } from '#game/rules/debuffs/Debuff';
import type { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { Trigger } from '#game/rules/triggers/Trigger';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import { CBulletModel } from '#game/skills/CBulletModel';
import type { CSkillModel } from '#game/skills/CSkillModel';
import type { CSkillSystem } from '#game/skills/CSkillSystem';
import { rolls } from '#game/skills/chance';
import { type CElectricShockCtrl, electricShock } from '#game/skills/electricShock/CElectricShockCtrl';
import { showCollision, showMuzzle } from '#game/skills/flashes/showFlash';
import { EmBulletType, EmSkillCard, EmSkillSeries } from '#game/skills/SkillConst';
import { launch } from '#game/skills/volley';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { DebuffParam } from '#main/tables/triggers/DebuffParam';

export enum SkillState {
  Idle,
  WaitingResource,
  /** The cast is over; the next update starts the cooldown. */
  Cast,
  ExtraCast,
  /** Waits for a lasting projectile to end. */
  WaitingCastFinish,
  Release,
}

/** Where a projectile starts and what it is aimed at. */
export interface Aim {
  from: Readonly<Point>;
  /** Aims at its feet, unless `weakPoint` or `to` is given. */
  target?: CEnemyCtrl;
  weakPoint?: boolean;
  to?: Readonly<Point>;
  /** Degrees, counter-clockwise. */
  angle?: number;
  delay?: number;
  /** Unique ids of the enemies to pass through. */
  exclude?: readonly number[];
  card?: EmSkillCard;
  sequenceNumber?: number;
  damageRatio?: number;
}

export interface TargetSearch {
  /** The hero's position by default. */
  from?: Readonly<Point>;
  /** The attack range of the projectile type by default. */
  range?: number;
  exclude?: CEnemyCtrl[];
  random?: boolean;
  /** Measures only the distance along the field. */
  vertical?: boolean;
}

interface Shocks {
  /** Returns where a shock starts. By default that is the centre itself. */
  startAt?(centre: Readonly<Point>): Readonly<Point>;
  weakPoint?: boolean;
  built?(shock: CElectricShockCtrl): void;
}

/** A trigger's value: a count, a ratio in thousandths or a number of rows; for grenades, a point. */
export type TriggerValue = number | Readonly<Point>;

const EXTRA_CAST_INTERVAL = 0.06;
const RE_RELEASE_COOLDOWN = 0.1;
const WAVE_INTERVAL = 0.8;
const GROUND_ONLY = 3;

const TeamBuff = { ReRelease: 1016, IceFrostbite: 1018, SlowOnHit: 1022 } as const;

/** The types whose victims `isFirstHit` considers. */
const mainBulletTypes: ReadonlySet<EmBulletType> = new Set([
  EmBulletType.ArcaneMissiles,
  EmBulletType.FlameArcaneMissile,
  EmBulletType.FireBall,
  EmBulletType.FlameExplosion,
  EmBulletType.IceConeTechnique,
  EmBulletType.LightningStroke,
  EmBulletType.RollingWood,
  EmBulletType.PulsedLaser,
  EmBulletType.ScanningRay,
  EmBulletType.RayShock,
  EmBulletType.FocusingLaser,
  EmBulletType.FrostNova,
  EmBulletType.LightningChain,
  EmBulletType.Meteor,
  EmBulletType.BigMeteor,
  EmBulletType.BurnMeteor,
  EmBulletType.SkinMeteor,
  EmBulletType.Tornado,
  EmBulletType.BigTornado,
  EmBulletType.ElectromagneticNetwork,
  EmBulletType.Grenade,
  EmBulletType.HurricaneTechnique,
  EmBulletType.SphericalLightning,
]);

/** Returns a changed copy of a debuff's parameters, which belong to a shared table row. */
export function copyDebuff(param: DebuffParam, changes: Partial<DebuffParam>): DebuffParam {
  return Object.assign(new DebuffParam(), param, changes);
}

/**
 * Drives one skill in one battle: its cooldown, its casts and its reactions to hits. A helper skill never
 * casts by itself; it only serves triggers, wall skills and other skills.
 */
export abstract class CSkillCtrl<Model extends CSkillModel = CSkillModel> implements Tallied {
  isHelper = false;
  /** Its slot in the battle screen's skill list. */
  skillShowCtrl: SkillShowCtrl | undefined;

  protected _state = SkillState.Idle;
  /** Extra casts still to come in this cast cycle, and how many it began with. */
  protected _extraCasting = 0;
  protected _maxExtraCasting = 0;
  protected _extraCastingInterval = EXTRA_CAST_INTERVAL;
  /** Hits by projectile type in this cast cycle. */
  protected readonly _firstHitTarget = new Map<EmBulletType, number>();
  /** All hits and casts of the battle. Triggers act on every so many. */
  protected _hitTimes = 0;
  protected _castTimes = 0;

  /** Immediate re-releases still due; undefined until they are rolled. The first cast never rolls. */
  private _extraReleaseOnce: number | undefined = 0;
  /** The enemies that `nextTargets` has returned in this cast cycle. */
  private readonly cycleTargets: CEnemyCtrl[] = [];
  private readonly _hitEnemies = new Set<number>();
  private readonly waves: (() => void)[] = [];
  private waveCountdown = WAVE_INTERVAL;

  constructor(
    readonly model: Model,
    protected readonly _player: CPlayerCtrl,
    protected readonly _combatSystem: CombatSystem,
  ) {
    model.other = _player.other;
  }

  get id(): number {
    return this.model.id;
  }

  /** Whether it belongs to the team partner. */
  get other(): boolean {
    return this._player.other;
  }

  getPosition(): Readonly<Point> {
    return this._player.getPosition();
  }

  removeWithGameEnd(): void {
    this.model.doDestroy();
    this._firstHitTarget.clear();
    this._hitTimes = 0;
  }

  get tally() {
    return { cd: this.model.cd, hits: this._hitTimes, casts: this._castTimes };
  }

  resumeTally({ cd, hits, casts }: CSkillCtrl['tally']): void {
    this.model.setCurrCD(cd);
    this._hitTimes = hits;
    this._castTimes = casts;
  }

  setSkillShowCtrl(slot: SkillShowCtrl | undefined): void {
    this.skillShowCtrl = slot;
    slot?.activeShow();
    slot?.setSkillIcon(this.model.id);
  }

  addCard(card: CCardModel): void {
    if (!this.model.addCard(card)) return;
    this.skillShowCtrl?.showCardCount(this.model.cardCount);
    this.skillShowCtrl?.updateSkillIcon(this.model.cards);
  }

  // Casting

  doUpdate(dt: number): void {
    if (this.isHelper) return;
    const { model } = this;
    model.updateCD(dt);
    this.skillShowCtrl?.updateCD(model.cd, model.maxCD);
    this.checkSpecialCard();
    this.castSkillByTriggerWaveDo(dt);
    switch (this._state) {
      case SkillState.Idle:
        if (!model.canCast()) break;
        this._firstHitTarget.clear();
        this._hitEnemies.clear();
        this.castOnceSkill();
        break;
      case SkillState.Cast:
        Combat.triggerSystem.checkCastTimes(this, ++this._castTimes);
        this.resetCD();
        this._state = SkillState.Idle;
        break;
      case SkillState.ExtraCast:
        if (this._extraCastingInterval <= 0) {
          this._state = SkillState.Idle;
          break;
        }
        this._extraCastingInterval -= dt;
        if (this._extraCastingInterval < 0) this.castOnceSkill();
        break;
    }
  }

  /** Casts once, or returns without a change of state if there is no target. */
  abstract castOnceSkill(): void;

  /** Ends a cast: the next of the cycle follows after `interval`, or the skill enters `finalState`. */
  protected checkExtraCasting(type: EmBulletType, finalState: SkillState, interval: number): void {
    if (this._extraCasting > 0) this._extraCasting--;
    else {
      this._extraCasting = this.model.getExtraCasting(type);
      this._maxExtraCasting = this._extraCasting;
    }
    this._state = this._extraCasting > 0 ? SkillState.ExtraCast : finalState;
    this._extraCastingInterval = interval;
  }

  /** Swings the hero's staff, and holds the skill until `checkExtraCasting` or `endWaiting`. */
  protected beginCast(): void {
    this._state = SkillState.WaitingResource;
    this._player.doAttack();
  }

  /** Leaves `WaitingResource` only, so a late node can't restart a cooldown that is already running. */
  protected endWaiting(state = SkillState.Cast): void {
    if (this._state === SkillState.WaitingResource) this._state = state;
  }

  /** Takes back a cast whose target died while its node loaded: it costs no cooldown. */
  protected dropCast(): void {
    this._state = SkillState.Idle;
    this.model.setCurrCD(0);
  }

  resetCD(): void {
    this._extraCasting = 0;
    this._maxExtraCasting = 0;
    this._extraCastingInterval = EXTRA_CAST_INTERVAL;
    this._extraReleaseOnce ??=
      Combat.triggerSystem.extraReleaseOnce(this) +
      (getBuffType(TeamBuff.ReRelease) >= randomInt(1, 101) ? 1 : 0);
    if (this._extraReleaseOnce > 0) {
      this._extraReleaseOnce--;
      this.model.setCurrCD(RE_RELEASE_COOLDOWN);
    } else {
      this._extraReleaseOnce = undefined;
      this.model.resetCD();
    }
  }

  reduceSkillCD(perMille: number): void {
    this.model.reduceCD(perMille);
  }

  /** Queues waves for `castWave`. */
  castSkillByTriggerWave(
    type: EmBulletType,
    count: number,
    skip?: CEnemyCtrl,
    _number?: number,
    _extra?: CBulletCtrl,
    waves = 1,
  ): void {
    for (let i = 0; i < waves; i++) this.waves.push(() => this.castWave(type, count, skip));
  }

  castSkillByTriggerWaveDo(dt: number): void {
    if (this.waves.length === 0) return;
    this.waveCountdown -= dt;
    if (this.waveCountdown >= 0) return;
    this.waveCountdown = WAVE_INTERVAL;
    this.waves.shift()!();
  }

  /** Returns a projectile's model with this skill's numbers for the type. */
  createBullet(type: EmBulletType, aim: Aim): CBulletModel {
    const bullet = new CBulletModel(type);
    bullet.skill = this;
    bullet.setTarget(aim.target, aim.weakPoint);
    if (aim.to) bullet.setTargetPosition(aim.to);
    bullet.setPosition(aim.from);
    if (aim.exclude) bullet.excludeEnemies = aim.exclude;
    bullet.card = aim.card ?? EmSkillCard.Invalid;
    bullet.sequenceNumber = aim.sequenceNumber;
    bullet.damageRatio = aim.damageRatio ?? 0;
    bullet.initProperty();
    bullet.setAngle(aim.angle ?? 0);
    bullet.delay = aim.delay ?? 0;
    return bullet;
  }

  /** Shocks up to `count` different enemies around the centre of a search. */
  protected launchShocks(
    count: number,
    search: TargetSearch & { from: Readonly<Point> },
    { startAt = (centre) => centre, weakPoint = false, built }: Shocks = {},
  ): void {
    const type = EmBulletType.ElectricShock;
    const around = { exclude: [], ...search, from: { ...search.from } };
    const aim = () => {
      const [target] = this.findTargets(type, 1, around);
      return target && this.createBullet(type, { from: startAt(around.from), target, weakPoint });
    };
    launch(electricShock, count, aim, { built });
  }

  /** The system of this skill's side, through which it reaches other skills. */
  get ownSkillSystem(): CSkillSystem {
    return Combat.getSkillSystem(this.other);
  }

  /** Returns the first trigger with this id on this skill's side. */
  getTrigger(id: number): Trigger | undefined {
    return Combat.triggerSystem.getTrigger(id, this.other)[0];
  }

  /** Returns launch point 1, 2 or 3 of this side's hero. */
  protected shootPosition(index = 1): Readonly<Point> {
    return Combat.getShootPosition(index, this.other);
  }

  // Targets

  protected get _enemySystem(): EnemySystem {
    return Combat.enemySystem;
  }

  canAttackTheEnemy(enemy: CEnemyCtrl): boolean {
    // A frozen body stays on the field, and every explosion would kill it again.
    if (enemy.isDead()) return false;
    if (this.model.ballisticType !== GROUND_ONLY || !enemy.model.isFly()) return true;
    return Combat.triggerSystem.canAttackTheEnemy(this, enemy);
  }

  findTarget(type: EmBulletType | undefined, search: TargetSearch = {}): CEnemyCtrl | undefined {
    const { from = this.getPosition(), range = this.model.getAttackRange(type), random, vertical } = search;
    // The query's own exclusion list never skips the newest enemy.
    const seeker = {
      id: this.id,
      canAttackTheEnemy: (enemy: CEnemyCtrl) =>
        !search.exclude?.includes(enemy) && this.canAttackTheEnemy(enemy),
    };
    return this._enemySystem.getEnemiesWithinAttackRange01(from, seeker, range, undefined, random, vertical);
  }

  /** Returns up to `count` different enemies, and appends them to `search.exclude` if it is given. */
  protected findTargets(type: EmBulletType, count: number, search: TargetSearch = {}): CEnemyCtrl[] {
    const exclude = search.exclude ?? [];
    return distinctTargets(count, exclude, () => this.findTarget(type, { ...search, exclude }));
  }

  /** Like `findTarget`, but a boss in range comes first. Always measures the full distance. */
  protected findBossFirst(type: EmBulletType, search: TargetSearch = {}): CEnemyCtrl | undefined {
    const { from = this.getPosition(), range = this.model.getAttackRange(type), exclude, random } = search;
    return this._enemySystem.getEnemiesWithinAttackRange02(from, this, range, exclude, random);
  }

  /** Like `findTargets`, with `findBossFirst`. */
  protected findBossesFirst(type: EmBulletType, count: number, search: TargetSearch = {}): CEnemyCtrl[] {
    const exclude = search.exclude ?? [];
    return distinctTargets(count, exclude, () => this.findBossFirst(type, { ...search, exclude }));
  }

  /**
   * Returns up to `count` enemies that this cast cycle hasn't aimed at yet. An extra cast that finds nobody new
   * starts over, or a lone boss would stall the cycle.
   */
  protected nextTargets(
    count: number,
    find: (exclude: CEnemyCtrl[]) => CEnemyCtrl | undefined,
  ): CEnemyCtrl[] {
    const { cycleTargets } = this;
    const next = () => distinctTargets(count, cycleTargets, () => find(cycleTargets));
    const fresh = this._extraCasting > 0 ? next() : [];
    if (fresh.length) return fresh;
    cycleTargets.length = 0;
    return next();
  }

  // Hits

  /** Overrides call this first, then apply their cards. */
  hitTheTarget(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    this.applyTeamDebuffs(bullet, enemy);
    this._firstHitTarget.set(bullet.bulletType, this.hitsInCycle(bullet.bulletType) + 1);
    this.checkSkillUpgradeEffectInInjured(bullet, enemy);
  }

  debuffHitTarget(debuff: CDebuffCtrl, type: EmBulletType, enemy: CEnemyCtrl): void {
    this.checkSkillUpgradeEffectInDebuffInjured(debuff, type, enemy);
  }

  bulletCompleted(bullet: CBulletCtrl): void {
    this.showDisappearEffect(bullet.getPosition());
  }

  calcSkillDamage(
    bullet: CBulletCtrl,
    enemy: CEnemyCtrl,
    addition: number,
    crit: boolean,
    critValue: number,
  ): number {
    return this.model.calcSkillDamage(bullet, enemy, addition, crit, critValue);
  }

  calcDebuffDamage(
    debuff: CDebuffCtrl,
    enemy: CEnemyCtrl,
    addition: number,
    crit: boolean,
    critValue: number,
  ): number {
    return this.model.calcDebuffDamage(debuff, enemy, addition, crit, critValue);
  }

  addHitEnemy(type: EmBulletType, enemy: CEnemyCtrl): void {
    if (mainBulletTypes.has(type)) this._hitEnemies.add(enemy.uniqueId);
  }

  /** Whether this is the only enemy that the skill's main projectiles have hit in this cast cycle. */
  isFirstHit(enemyUniqueId: number): boolean {
    return this._hitEnemies.size === 1 && this._hitEnemies.has(enemyUniqueId);
  }

  /** Includes the current hit once the base `hitTheTarget` has run. */
  protected hitsInCycle(type: EmBulletType): number {
    return this._firstHitTarget.get(type) ?? 0;
  }

  /** Counts a hit and runs the hit-count triggers. */
  protected countHit(enemy: CEnemyCtrl): void {
    Combat.triggerSystem.checkHitTimes(this, ++this._hitTimes, enemy);
  }

  // Debuffs

  createDebuff(card: CCardModel, type: EmBulletType, position: Readonly<Point>, target?: CEnemyCtrl): void {
    this.createDebuffs(card.id, card.cardInfo?.debuffs ?? [], type, position, target);
  }

  /** Applies a card's debuffs if the skill holds the card. */
  protected createCardDebuffs(
    cardId: EmSkillCard,
    type: EmBulletType,
    position: Readonly<Point>,
    target?: CEnemyCtrl,
  ): void {
    const card = this.model.getCardById(cardId);
    if (card) this.createDebuff(card, type, position, target);
  }

  /** Applies what the skill inflicts without any card. */
  protected createOwnDebuffs(type: EmBulletType, position: Readonly<Point>, target?: CEnemyCtrl): void {
    for (const param of this.model.debuffs) this.createOneDebuff(param, type, position, target);
  }

  /** Applies the pulls among the debuffs to every enemy within their traction, or within `reach`. */
  protected pullEnemies(
    debuffs: readonly DebuffParam[] | undefined,
    type: EmBulletType,
    position: Readonly<Point>,
    reach?: number,
  ): void {
    if (!debuffs) return;
    for (const param of debuffs) {
      if (param.id !== Debuff.pull) continue;
      for (const enemy of this._enemySystem.getEnemiesWithinRange(position, reach ?? param.traction))
        this.createOneDebuff(param, type, position, enemy);
    }
  }

  /** Applies a debuff with the modifiers of the skill's cards and triggers. */
  createOneDebuff(
    param: DebuffParam,
    type: EmBulletType,
    position: Readonly<Point>,
    target?: CEnemyCtrl,
    cardId: number = EmSkillCard.Invalid,
  ): void {
    const ignoresImmunity = param.id === Debuff.sureFreeze;
    const debuff = new CDebuffModel(ignoresImmunity ? Debuff.freeze : param.id);
    debuff.setSkill(this);
    debuff.setTarget(target);
    debuff.setBulletType(type);
    debuff.setDebuffParam(param);
    debuff.setBulletPosition(position);
    debuff.initProperty();
    debuff.ignore = ignoresImmunity;
    if (cardId === EmSkillCard.Card123) debuff.setSuperposition(true);
    if (cardId === EmSkillCard.Card129) debuff.setSuperposition(false);
    Combat.debuffSystem.addDebuff(debuff.debuffType, debuff);
  }

  /** Applies a debuff that no table describes to a projectile's victim, with the skill's modifiers. */
  protected afflict(
    values: Partial<DebuffParam> & { id: number },
    bullet: CBulletCtrl,
    enemy: CEnemyCtrl,
  ): void {
    this.createOneDebuff(
      copyDebuff(new DebuffParam(), values),
      bullet.bulletType,
      bullet.getPosition(),
      enemy,
    );
  }

  /** Applies a debuff with exactly these values, at the target's weak point unless a position is given. */
  protected createExactDebuff(
    values: Partial<DebuffParam> & { id: number },
    target: CEnemyCtrl | undefined,
    position: Readonly<Point> | undefined = target?.getWeaknessPointPosition(),
    type?: EmBulletType,
  ): void {
    const debuff = new CDebuffModel(values.id);
    debuff.setSkill(this);
    debuff.setTarget(target);
    if (position) debuff.setPosition(position);
    if (type) debuff.setBulletType(type);
    debuff.setDebuffParam(copyDebuff(new DebuffParam(), values), true);
    Combat.debuffSystem.addDebuff(debuff.debuffType, debuff);
  }

  /** Applies an upgrade effect's timed debuff by the effect's chance, unless the enemy is in that state. */
  protected rollUpgradeDebuff(effectId: number, enemy: CEnemyCtrl, state: EmStateType): void {
    const effect = this.model.getSkillUpgradeEffect(effectId);
    if (!effect || enemy.hasDebuff(state) || !rolls(effect.attr1)) return;
    this.createExactDebuff({ id: effect.debuff.id, time: effect.debuff.time }, enemy);
  }

  // Flashes

  showMuzzleEffect(position: Readonly<Point> | undefined, delay: number): void {
    const row = this.model.skillPrefabData;
    if (position && row) showMuzzle(this.flashName(row.muzzle), position, delay);
  }

  showCollisionEffect(position: Readonly<Point>): void {
    const row = this.model.skillPrefabData;
    if (row) showCollision(this.flashName(row.collision), position);
  }

  showDisappearEffect(_position: Readonly<Point>): void {}

  /** Skills whose cards change their look return another child of the flash prefabs. */
  protected flashName(name: string): string {
    return name;
  }

  // Hooks that single skills override

  /** Runs on every update of an active skill. */
  checkSpecialCard(): void {}
  checkSkillUpgradeEffectInInjured(_bullet: CBulletCtrl, _enemy: CEnemyCtrl): void {}
  checkSkillUpgradeEffectInDebuffInjured(
    _debuff: CDebuffCtrl,
    _type: EmBulletType,
    _enemy: CEnemyCtrl,
  ): void {}
  targetDead(_bullet: CBulletCtrl, _enemy: CEnemyCtrl): void {}
  /** Runs after each step of a wandering projectile. */
  skillBulletMove(_position: Readonly<Point>, _type: EmBulletType): void {}
  /** Runs when an explosion of this skill goes off. */
  debuffCompleted(_debuff: CDebuffCtrl, _type: EmBulletType, _position: Readonly<Point>): void {}
  debuffKillTarget(_debuff: CDebuffCtrl, _type: EmBulletType, _enemy: CEnemyCtrl): void {}

  /** Each skill narrows the parameters to what its triggers pass. */
  castSkillByTrigger(
    _type: EmBulletType,
    _value: TriggerValue,
    _target?: CEnemyCtrl | Readonly<Point>,
    _number?: number,
    _extra?: CBulletCtrl,
  ): void {}
  protected castWave(_type: EmBulletType, _count: number, _skip?: CEnemyCtrl): void {}
  castSkillByDebuff(_position: Readonly<Point>, _target: CEnemyCtrl | undefined, _type: EmBulletType): void {}
  castSkillByCard(_card: CCardModel, _position: Readonly<Point>, _type: EmBulletType): void {}
  castSkillByEnemyInjured(_enemy: CEnemyCtrl): void {}
  castUnreinforcedFireballByTrigger(
    _type: EmBulletType,
    _count: number,
    _enemy: CEnemyCtrl,
    _damageAdd?: number,
  ): void {}
  castLaserRefractionByTrigger(_type: EmBulletType, _count: number, _enemy: CEnemyCtrl): void {}
  castUnreinforcedIceConeBySkillUpgradeEffect(
    _type: EmBulletType,
    _count: number,
    _target: CEnemyCtrl,
  ): void {}
  castUnreinforcedFrostNovaBySkillUpgradeEffect(_type: EmBulletType, _target: CEnemyCtrl): void {}
  AdditionalRangeDamage(_value: number, _enemy: CEnemyCtrl): void {}
  littleTornadoCompleted(_bullet: CBulletCtrl): void {}

  /** Whether the enemy stands in the middle of this skill's frost nova. */
  isCenterAreaEnemy(_enemy: CEnemyCtrl): boolean {
    return false;
  }

  private createDebuffs(
    cardId: number,
    params: readonly DebuffParam[],
    type: EmBulletType,
    position: Readonly<Point>,
    target: CEnemyCtrl | undefined,
  ): void {
    for (const param of params) {
      if (param.id === Debuff.pull) continue;
      if (param.id === Debuff.knockBack && cardId === EmSkillCard.Card122) continue;
      const applied =
        param.id === Debuff.steadyPull ? copyDebuff(param, { time: 6, probability: 1000 }) : param;
      this.createOneDebuff(applied, type, position, target, cardId);
    }
  }

  private applyTeamDebuffs(bullet: CBulletCtrl, enemy: CEnemyCtrl): void {
    const frostSeconds = getBuffType(TeamBuff.IceFrostbite);
    const slowPercent = getBuffType(TeamBuff.SlowOnHit);
    if (frostSeconds && bullet.model.skill.model.series === EmSkillSeries.IceSeries) {
      this.borrowCard(EmSkillCard.Card113, { time: frostSeconds, count: 999 }, bullet, enemy);
    } else if (slowPercent) {
      const changes = { time: getBuffType(TeamBuff.SlowOnHit, 2), percentage: 10 * slowPercent };
      this.borrowCard(EmSkillCard.Card158, changes, bullet, enemy);
    }
  }

  /** Applies the debuffs of a card that the skill needn't hold, with changes to the first one. */
  private borrowCard(
    cardId: EmSkillCard,
    changes: Partial<DebuffParam>,
    bullet: CBulletCtrl,
    enemy: CEnemyCtrl,
  ): void {
    const debuffs = ExcelMSkillStrengthen.Inst.getDataById(cardId)?.debuffs ?? [];
    const params = debuffs.map((param, index) => (index ? param : copyDebuff(param, changes)));
    this.createDebuffs(cardId, params, bullet.bulletType, bullet.getPosition(), enemy);
  }

  // Nothing calls the members below

  resetHitTimes(): void {
    this._hitTimes = 0;
  }

  resetCastTimes(): void {
    this._castTimes = 0;
  }
}

function distinctTargets(
  count: number,
  exclude: CEnemyCtrl[],
  find: () => CEnemyCtrl | undefined,
): CEnemyCtrl[] {
  const targets: CEnemyCtrl[] = [];
  while (targets.length < count) {
    const enemy = find();
    if (!enemy) break;
    targets.push(enemy);
    exclude.push(enemy);
  }
  return targets;
}
