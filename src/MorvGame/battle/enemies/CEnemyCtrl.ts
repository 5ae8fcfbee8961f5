import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import { EnemyState } from '#game/battle/CombatConst';
import { showDeadEffect } from '#game/battle/effects/DeadEffectView';
import { FloatColor } from '#game/battle/effects/FloatColor';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { affixCues } from '#game/battle/enemies/affixes/affixCues';
import {
  Moment,
  runAffix,
  runAffixes,
  runAttackEndAffixes,
  willRise,
} from '#game/battle/enemies/affixes/affixRules';
import * as attr from '#game/battle/enemies/affixes/CEnemyAttr';
import { type CEnemyModel, Generation } from '#game/battle/enemies/CEnemyModel';
import type { CEnemyView } from '#game/battle/enemies/CEnemyView';
import { createEnemyBullet } from '#game/battle/enemies/EnemyBulletFactory';
import { EnemyEffects } from '#game/battle/enemies/EnemyEffects';
import { EnemyStates, PREVENT_ATTACK, type StateBearer } from '#game/battle/enemies/EnemyStates';
import { backToSpawnLine, EnemyWalk, REPEL_STEPS, SIDE_LIMIT } from '#game/battle/enemies/EnemyWalk';
import { takeHit } from '#game/battle/enemies/enemyHits';
import { announceBoss, offerCardWheel } from '#game/battle/enemies/enemyScreens';
import { playDeathSound } from '#game/battle/enemies/enemySounds';
import { distanceToWall } from '#game/battle/enemies/targeting';
import { offerChest } from '#game/battle/owedPicks';
import { getBuffType } from '#game/battle/teamRaid';
import { type Debuff, isAffliction } from '#game/rules/debuffs/Debuff';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import { StateCondition } from '#game/rules/debuffs/StateCondition';
import { StateStruct } from '#game/rules/debuffs/StateStruct';
import type { CSkillModel } from '#game/skills/CSkillModel';
import { rolls } from '#game/skills/chance';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GM } from '#main/core/config/GM';
import { features } from '#main/core/features';
import { MathUtil } from '#main/core/util/MathUtil';
import { MathUtils } from '#main/core/util/MathUtils';
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { EmEnemyDebuff } from '#main/tables/monsters/EmEnemyDebuff';
import { MonsterType } from '#main/tables/monsters/MonsterType';

const RaidBuff = { Gravestones: 1010, Dodge: 1016 } as const;

/** Elites, bosses and the chest are drawn this much larger than their table says. */
export const LEADER_SCALE = 1.2;
const CHEST_SECONDS = 6;
const RESURRECTION_SECONDS = 1;
/** How often regeneration makes up for the full health. Without an end, who is held off the wall could stand for ever. */
const REGENERATIONS = 1;
const SPLIT_SECONDS = 0.3;
/** Where split-off enemies slide to, by serial number. */
const SPLIT_OFFSETS: readonly Point[] = [
  { x: 48, y: 64 },
  { x: -48, y: 64 },
  { x: -64, y: 0 },
  { x: 64, y: 0 },
];

const NEGATIVE_STATES = [
  State.ReduceSpeed,
  State.Frozen,
  State.Paralysis,
  State.Vertigo,
  State.Frostbite,
  State.Burning,
];
const DAMAGE_IMMUNITIES = [State.ImmunityToDamage, State.DeepFreeze];

/**
 * One enemy: its state machine, and everything that the rest of the battle asks of it or does to it.
 * The details are in `EnemyWalk`, `EnemyStates`, `enemyHits` and the tables in `affixes`.
 */
export class CEnemyCtrl implements StateBearer, attr.AffixBearer {
  readonly states = new EnemyStates(this);
  readonly walk = new EnemyWalk(this);
  readonly effects = new EnemyEffects(this);
  readonly uiTransformSize = { width: 0, height: 0 };
  /** Its kill has been counted, which a resurrection doesn't undo. */
  isAddDead = false;
  /** Its death has brought everything but the enemies that it splits into. */
  isRewarded = false;
  /** What it has regenerated, as a share of its full health. */
  regenerated = FRACTIONAL_ZERO;

  private _model: CEnemyModel;
  private _view: CEnemyView | undefined = undefined;
  private _node: Node;
  private _state = EnemyState.Idle;
  private _combatWave = 0;
  /** What it goes back to when a summoning ends. */
  private stateAfterSummon = EnemyState.Walking;
  /** Seconds to the next attack; the chest's countdown at the wall. */
  private _attackInterval = FRACTIONAL_ZERO;
  private _waitTime = 0;
  /** It was restored on its way or pulled off its place, so what happens when it sets off has happened. */
  private isOnItsWay = false;
  private readonly _spawnPosition: Point = { x: 0, y: 0 };
  private readonly _weaknessPointWorldPosition: Point = { x: 1080, y: 0 };
  private readonly _headEffectParentPosition: Point = { x: 1080, y: 0 };
  /** Where numbers float, in world space. */
  private readonly textAnchor: Point = { x: 0, y: 0 };

  constructor() {
    Core.message.on('DamagedCityWalls', this.onDamagedCityWallsEvent, this);
  }

  // Set-up

  /** Stays readable after the enemy has left the battle. */
  get model(): CEnemyModel {
    return this._model;
  }

  setModel(model: CEnemyModel): void {
    this._model = model;
    if (model.enemyGenerationType === Generation.Split) this._state = EnemyState.Invincible;
    announceBoss(model);
  }

  /** Missing until the enemy is on the field, and after its death. */
  get view(): CEnemyView | undefined {
    return this._view;
  }

  setView(view: CEnemyView): void {
    this._view = view;
    this.uiTransformSize.width = view.node.width * this._model.figureScale;
    this.uiTransformSize.height = view.node.height * this._model.figureScale;
  }

  /** A pooled node, which another enemy may use once this one is dead. */
  get node(): Node {
    return this._node;
  }

  setNode(node: Node): void {
    this._node = node;
  }

  get uniqueId(): number {
    return this._model?.uniqueId ?? 0;
  }

  get state(): EnemyState {
    return this._state;
  }

  get combatWave(): number {
    return this._combatWave;
  }

  setCombatWave(wave: number): void {
    this._combatWave = wave;
    this._model.waveId = String(wave);
  }

  setSpawnPosition({ x, y }: Readonly<Point>): void {
    if (this._model.isRecovered) return;
    const point = Object.assign(this._spawnPosition, { x, y });
    if (this._model.enemyGenerationType === Generation.Summoned) {
      const radius = randomInt(72, 160);
      const angle = (randomInt(0, 360) * Math.PI) / 180;
      point.x = MathUtil.clamp(x + radius * Math.sin(angle), -SIDE_LIMIT, SIDE_LIMIT);
      point.y += radius * Math.cos(angle);
    }
    Object.assign(this.walk.newPosition, point);
    this.setPosition(point);
  }

  viewOnLoaded(): void {
    const { type, figureScale: scale, position } = this._model;
    this._view!.node.setScale(type === MonsterType.Ordinary ? scale : LEADER_SCALE * scale);
    this._view!.updatePosition(position);
  }

  viewOnStart(): void {
    const { _model: model } = this;
    const view = this._view!;
    view.updatePosition(model.position);
    view.showHPBar(model.type !== MonsterType.Ordinary && !Combat.model.isPhantom);
    view.updateHPBar(model.currHP, model.maxHP);
    this.onStatesChanged();
    if (model.enemyGenerationType === Generation.Split && !model.isRecovered) this.slideOut();
    else this.enterFight();
  }

  private slideOut(): void {
    const { x, y } = SPLIT_OFFSETS[this._model.generationSerialNumber] ?? { x: 0, y: 0 };
    const follow = (point: Point) => {
      if (this.isDead()) return;
      const { left, right, top, bottom } = Combat.model.wallRect;
      if (point.x >= left && point.x <= right && point.y >= bottom && point.y <= top) this.setPosition(point);
    };
    tween({ ...this._spawnPosition })
      .by(SPLIT_SECONDS, { x, y }, { onUpdate: follow })
      .call(() => this.enterFight())
      .start();
  }

  private enterFight(): void {
    if (!this._view) return;
    Combat.enemySystem.addEnemyToList(this);
    this._view.collisionEnabled(true);
    if (Combat.combatSystem.getPlayPause()) this.combatPause();
    if (!this.isDead()) this._state = EnemyState.StartMove;
  }

  // Position, in the space of the battlefield area. The getters return live points: copy one to keep it.

  getPosition(): Readonly<Point> {
    return this._model.position;
  }

  setPosition(point: Readonly<Point>): void {
    if (this._model.isGravestone) return;
    this._model.setPosition(point);
    this._view?.updatePosition(point);
  }

  /** Where skills aim. */
  getWeaknessPointPosition(): Readonly<Point> {
    return copy(this._view?.getWeaknessPointWorldPosition(), this._weaknessPointWorldPosition);
  }

  getHeadEffectParentPosition(): Readonly<Point> {
    return copy(this._view?.getHeadEffectParentPosition(), this._headEffectParentPosition);
  }

  sendBack(distance: number): void {
    const { x, y } = this.getPosition();
    this.relocate({ x, y: backToSpawnLine(y, y + distance) });
  }

  /** Moves the enemy to a random point of the field. */
  transmit(): void {
    this.relocate({ x: MathUtils.makeRandom100(420, -420), y: MathUtils.makeRandom100(840, -500) });
  }

  returnToSpawn(): void {
    this.setPosition(this._spawnPosition);
  }

  private relocate(point: Point): void {
    if (this.isDead()) return;
    this.setPosition(point);
    this.leaveWall();
    this._state = EnemyState.Walking;
    this._view?.startMove();
  }

  // State machine

  doUpdate(dt: number): void {
    this.states.doUpdate(dt);
    switch (this._state) {
      case EnemyState.Idle:
        if (this.isDead() || !this._node.active) this._state = EnemyState.Dead;
        break;
      case EnemyState.StartMove:
        this.startWalking();
        break;
      case EnemyState.Walking:
        this.walk.doWalking(dt, false);
        this.checkAttack();
        break;
      case EnemyState.Attacking:
        this.doAttacking(dt);
        break;
      case EnemyState.BoxTime:
        this.doBoxTime(dt);
        break;
      case EnemyState.Dead:
      case EnemyState.Dead2:
        this.doDying();
        break;
      case EnemyState.WaitingResurrection:
        if ((this._waitTime -= dt) <= 0) this.resurrect();
        break;
      case EnemyState.WaitingDestroy:
        this.doRemoval();
    }
  }

  combatPause(): void {
    this._view?.stopAnimation();
  }

  combatResume(): void {
    this._view?.startAnimation();
  }

  private startWalking(): void {
    this._state = EnemyState.Walking;
    if (!this.isOnItsWay) runAffixes(Moment.StartOfWalk, this);
    this.isOnItsWay = false;
    this.combatResume();
    this._view?.startMove();
  }

  /** Also true for one that set off before it was restored, and is about to walk on. */
  get hasSetOff(): boolean {
    return this.isOnItsWay || this._state > EnemyState.StartMove;
  }

  /** Gives a restored enemy its speed. If it had set off, it walks on instead of setting off anew. */
  continueWalk(speed: number, hadSetOff: boolean): void {
    this._model.setSpeed(speed);
    this.isOnItsWay = hadSetOff;
  }

  /** Switches a walking enemy to attacking once it stands at the wall or has the wall in range. */
  checkAttack(): void {
    if (this._state !== EnemyState.Walking) return;
    if (this._view?.standsAtWall) {
      this.reachWall();
      return;
    }
    if (!this._model.canBeAttackedRemotely()) return;
    const isInRange = distanceToWall(this) + randomInt(-64, 32) <= this._model.attackRange;
    if (isInRange && this.canAttack()) this._state = EnemyState.Attacking;
  }

  canAttack(): boolean {
    return !this.states.hasAny(PREVENT_ATTACK);
  }

  private doAttacking(dt: number): void {
    const { _model: model, _view: view } = this;
    const displaced = this.walk.doWalking(dt, true);
    if (this._state !== EnemyState.Attacking) return;
    if (displaced && !view?.collided) {
      this.isOnItsWay = true;
      this._state = EnemyState.StartMove;
      return;
    }
    if (displaced) view?.resetCollision();

    if (this.walk.isShortOfLine) view?.startMove(dt);
    else if (this._attackInterval > 0) this._attackInterval -= dt;
    else if (!this.hasDebuff(State.Frozen)) {
      this._attackInterval = model.attackInterval;
      view?.startAttack();
      if (model.canBeAttackedRemotely())
        createEnemyBullet(model.id, model.position, model.attack, model.uniqueId);
    }
  }

  private doBoxTime(dt: number): void {
    this._attackInterval = Math.max(0, this._attackInterval - dt);
    this._view?.showCountdown(this._attackInterval);
    if (this._attackInterval <= 0) this._state = EnemyState.Dead2;
  }

  // The wall

  /** Called by the view, with the name of the collider that it touched. */
  collideWithWall(shapeName: string): void {
    if (shapeName.startsWith('DefensiveWall<')) this.reachWall();
    else if (shapeName.startsWith('WallLeft<') || shapeName.startsWith('WallRight<')) this._model.bounce();
  }

  private reachWall(): void {
    if (this.isDead() || this._state === EnemyState.BoxTime || this._state === EnemyState.Dead2) return;
    this._view?.holdAtWall();
    this.walk.collidedY ||= this.getPosition().y;
    if (this._model.isBox) this._attackInterval = CHEST_SECONDS;
    this.switchTo(this._model.isBox ? EnemyState.BoxTime : EnemyState.Attacking);
  }

  private leaveWall(): void {
    this._view?.resetCollision();
    this._view?.resetCollision2();
    this.walk.collidedY = 0;
  }

  /** The wall has lost its outermost shape, so its attackers walk on to the next. */
  onDamagedCityWallsEvent(): void {
    const state = this._state === EnemyState.Summon ? this.stateAfterSummon : this._state;
    this.leaveWall();
    if (state === EnemyState.Attacking) this.switchTo(EnemyState.StartMove);
  }

  /** Changes the state, but lets a summoning finish first. */
  private switchTo(state: EnemyState): void {
    if (this._state === EnemyState.Summon) this.stateAfterSummon = state;
    else this._state = state;
  }

  /** Called by the view at the strike moment of the attack animation. */
  attackTarget(): void {
    if (DebugSwitch.isEnemyAttackIneffective || this._state === EnemyState.Summon) return;
    if (this._model.canBeAttackedRemotely() || this.isDead()) return;
    const damage = this._model.attack * this.getWeakRate();
    let isReplaced = false;
    for (const affix of this._model.buffs) {
      runAffix(Moment.Strike, this, affix, damage);
      if (runAffix(Moment.InsteadOfStrike, this, affix, damage)) isReplaced = true;
    }
    if (!isReplaced) this.hitWall(damage);
  }

  /** Called by the view when the attack animation ends. */
  attackFinish(): void {
    if (this.isDead()) return;
    this._view?.stopAttack();
    if (this._state !== EnemyState.Summon) {
      runAttackEndAffixes(this);
      return;
    }
    this._state = this.stateAfterSummon;
    if (this._state === EnemyState.Walking) this._view?.startMove();
  }

  hitWall(damage: number, enemy = this.uniqueId): void {
    Core.message.dispatchEvent('AttackDefensiveWall', { damage, enemy, closeCombat: true });
  }

  /** Skips the pause before the next attack. */
  attackAgain(): void {
    this._attackInterval = 0;
  }

  /** Stands still until the attack animation ends. */
  startSummon(): void {
    if (!this._view) return;
    if (this._state !== EnemyState.Summon) this.stateAfterSummon = this._state;
    this._state = EnemyState.Summon;
    this._view.startAttack();
  }

  // Death

  /** Also moves an enemy whose health has run out into its dead state. */
  isDead(): boolean {
    if (GM.REMOVE && this._state < EnemyState.Dead) this._model.clearHP();
    else if (GM.OPENDEBUFF) this.addTestDebuffs();
    switch (this._state) {
      case EnemyState.Dead:
      case EnemyState.WaitingDestroy:
      case EnemyState.Destroied:
      case EnemyState.WaitingResurrection:
      case EnemyState.FrozenWaitingDead:
        return true;
    }
    if (this._model.dead) this._state = EnemyState.Dead;
    return this._model.dead;
  }

  /** Whether it is dead for good, even if its frozen body still stands. */
  get hasFallen(): boolean {
    return this.isDead() && this._state !== EnemyState.WaitingResurrection && !willRise(this);
  }

  /** Adding a debuff asks `isDead` again, so the flag is off meanwhile. */
  private addTestDebuffs(): void {
    GM.OPENDEBUFF = false;
    GM.tools?.createDebuff(this);
    GM.OPENDEBUFF = true;
  }

  /** A frozen body stays where it died until the ice is gone. */
  private doDying(): void {
    if (PoolSystem.Inst.FreezeBug && this.hasDebuff(State.Frozen)) return;
    const wasKilled = this._state === EnemyState.Dead;
    if (!this.isRewarded) this.actOnDeath();
    if (this._state === EnemyState.WaitingResurrection) return;

    this.dropView()?.collapse();
    this._state = EnemyState.WaitingDestroy;
    if (this._model.isBox && wasKilled) offerChest();
    this.playDeadEffect();
  }

  private actOnDeath(): void {
    const { bossIndex, isGravestone, position } = this._model;
    if (Combat.model.isTeamraid && !isGravestone && getBuffType(RaidBuff.Gravestones, 2)) {
      Combat.enemySystem.addGravestone({ ...position });
    }
    if (bossIndex) features.teamRaid.killBoss(bossIndex);
    runAffixes(Moment.Death, this);
  }

  awaitResurrection(): void {
    this._waitTime = RESURRECTION_SECONDS;
    this._state = EnemyState.WaitingResurrection;
    this._view?.waitResurrection();
    this.createDeadEffect();
    Combat.model.addCombatExp(this._model.exp);
  }

  /** The health with which it rises again, before what reduces healing. */
  get healthAfterRising(): number {
    const affix = this._model.buffs.find(({ data }) => data.id === EmEnemyDebuff.Debuff3002);
    return this._model.maxHP * (affix?.data.hp ?? 0);
  }

  private resurrect(): void {
    const { _model: model } = this;
    model.clearHP();
    this.recovery(this.healthAfterRising);
    for (const affix of model.buffs) affix.trigger = false;
    this._state = EnemyState.Walking;
    this._view?.resurrected();
    this.affixActed(EmEnemyDebuff.Debuff3002);
  }

  private doRemoval(): void {
    const { enemySystem, model: battle } = Combat;
    runAffixes(Moment.Removal, this);
    this.createDeadEffect();
    enemySystem.removeEnemy(this);
    if (!this.isRewarded) this.reward();
    if (battle.isPhantom || battle.isMorv) enemySystem.phantomBossDead();
    this.doDestroy();
  }

  private reward(): void {
    this.isRewarded = true;
    Combat.model.addCombatExp(this._model.exp);
    offerCardWheel(this._model);
  }

  createDeadEffect(): void {
    const { deadAnim, position } = this._model;
    showDeadEffect(deadAnim, position, this.getWeaknessPointPosition(), this.uiTransformSize.height);
  }

  playDeadEffect(): void {
    playDeathSound(this._model.id);
  }

  /** Removes the enemy without any of the consequences of a death. */
  removeWithGameEnd(): void {
    if (this._state === EnemyState.Destroied) return;
    this.dropView()?.doDestroy();
    this.doDestroy();
  }

  doDestroy(): void {
    if (this._state === EnemyState.Destroied) return;
    this._state = EnemyState.Destroied;
    this.dropView();
    this.states.clear();
    this._model.doDestroy();
    Core.message.off('DamagedCityWalls', this.onDamagedCityWallsEvent, this);
  }

  /** Takes the effects off the node and remembers its anchors, since the node goes back to the pool. */
  private dropView(): CEnemyView | undefined {
    const { _view: view } = this;
    this.getWeaknessPointPosition();
    this.getHeadEffectParentPosition();
    this.getTextAnchor();
    view?.showStates([]);
    this._view = undefined;
    this.effects.sync();
    return view;
  }

  // Queries of the damage formulas; amounts are per mille

  getResistance(_skill?: CSkillModel): number {
    return this.isDead() ? 0 : -10 * this._model.defense;
  }

  getIncreasedDamage(skill: CSkillModel): number {
    let sum = this.states.sum(State.IncreasedDamage);
    if (!this.states.has(State.IncreasedDamageByCondition)) return sum;
    for (const { type, value, condition } of this.states.all) {
      if (type !== State.IncreasedDamageByCondition || condition?.skillId !== skill.id) continue;
      if (this.hasDebuff(condition.type)) sum += value;
    }
    return sum;
  }

  /** The affixes' change of the skill's damage, after the player's rules that pierce resistances. */
  getAttrDamage(skill: CSkillModel): number {
    if (this._state === EnemyState.Destroied) return 0;
    const change = attr.enemyBuffDamage(this._model.buffs, skill, this);
    if (change < 0) return Math.min(0, change + Combat.triggerSystem.neglectingDamageReduction(skill, this));
    return Combat.triggerSystem.neglectingDamageReduction2(skill, this) || change;
  }

  immuneInjury(skill: CSkillModel): boolean {
    if (this._state === EnemyState.Destroied) return false;
    return attr.enemyBuffImmuneInjury(this._model.buffs, skill, this.states.hasAny(DAMAGE_IMMUNITIES), this);
  }

  canBeIntercepted(skill: CSkillModel): boolean {
    return !this.isDead() && attr.enemyBuffSkillCanBeIntercepted(this._model.buffs, skill, this);
  }

  canBeAbsorbed(skill: CSkillModel): boolean {
    return !this.isDead() && attr.enemyBuffSkillCanBeAbsorbed(this._model.buffs, skill, this);
  }

  /** Rolls a dodge and shows it. A dead enemy avoids everything. */
  canAvoidanceSkills(skill: CSkillModel): boolean {
    if (this.isDead()) return true;
    const { buffs } = this._model;
    let evasion = 10 * this._model.evasion + attr.enemyBuffEvasion(buffs, this);
    const raidPercent = getBuffType(RaidBuff.Dodge, 2);
    if (raidPercent && rolls(10 * raidPercent)) evasion += 1000;
    const dodges = attr.enemyBuffCanAvoidanceSkills(buffs, evasion, skill, this);
    if (dodges) this.floatWord('combat_floating_dodge');
    return dodges;
  }

  immuneDebuff(debuff: Debuff): boolean {
    if (this.isDead() && isAffliction(debuff)) return true;
    if (this._state === EnemyState.Destroied) return false;
    return attr.enemyBuffImmuneDebuff(
      this._model.buffs,
      debuff,
      this.states.all.findLast(({ type }) => type === State.Shield)?.value ?? 0,
      this.hasDebuff(State.ImmuneToNegativeStates),
      this,
      Combat.triggerSystem.neglectingDamageReduction3(),
    );
  }

  /** Returns how many seconds a debuff lasts on this enemy. */
  stackingDuration(debuff: Debuff, duration: number): number {
    return this.isDead() ? duration : attr.enemyBuffExtendTime(this._model.buffs, debuff, duration, this);
  }

  isHPFull(): boolean {
    return !this.isDead() && this._model.currHP >= this._model.maxHP;
  }

  getHpRate(): number {
    return this.isDead() ? 0 : (this._model.currHP / this._model.maxHP) * 1000;
  }

  /** Whether it stands in a ground field. */
  inField(): boolean {
    const { x, y } = this.getPosition();
    return Combat.debuffSystem.getDebuffField().some((field) => {
      const centre = field.getPosition();
      return field.duration > 0 && Math.hypot(centre.x - x, centre.y - y) < field.model.range;
    });
  }

  // Damage and healing

  /**
   * Applies one hit. `crit` is left out for a hit that was judged a dodge, and `skillId` for one that no
   * skill is credited with.
   */
  beingHit(damage: number, crit: boolean | null = null, skillId = 0): void {
    if (this._state !== EnemyState.Destroied) takeHit(this, damage, crit, skillId);
  }

  /** Heals, less what `ReducedHealingAmount` takes. */
  recovery(amount: number): void {
    this.heal((amount * Math.max(0, 1000 - this.states.sum(State.ReducedHealingAmount))) / 1000);
  }

  heal(amount: number): void {
    this._model.recovery(amount);
    this._view?.updateHPBar(this._model.currHP, this._model.maxHP);
    this.floatNumber(amount, FloatColor.green, false, '+');
  }

  // Timed states

  hasDebuff(type: State): boolean {
    return this.states.first(type) !== undefined;
  }

  getDebuff(type: State): StateStruct | undefined {
    return this.states.first(type);
  }

  getDebuffCountByStateType(type: State): number {
    return this.states.first(type)?.value ?? 0;
  }

  hasNegativeEffects(): boolean {
    return this.states.hasAny(NEGATIVE_STATES);
  }

  /** The factor on its own strikes and projectiles. */
  getWeakRate(): number {
    return 1 - this.getDebuffCountByStateType(State.Weak);
  }

  doRepel(distance: number): void {
    if (!this.isDead()) this.states.replace(State.Repel, REPEL_STEPS, distance);
  }

  reduceTheSpeed(duration: number, fraction: number): void {
    if (!this.isDead()) this.states.replace(State.ReduceSpeed, duration, fraction);
  }

  doParalysis(duration: number, skillId = 0, other = false): void {
    if (this.isDead()) return;
    const state = new StateStruct(State.Paralysis, duration, skillId);
    state.other = other;
    this.states.add(state);
  }

  doVertigo(duration: number): void {
    this.states.add(new StateStruct(State.Vertigo, duration));
  }

  doFrostbite(duration: number, maxStacks: number): void {
    if (this.isDead()) return;
    const frostbite = this.states.renew(State.Frostbite, duration, 0);
    if (frostbite.value < Math.max(1, maxStacks)) frostbite.value++;
  }

  /** A second burn of the same type only renews the duration. */
  doBurning(duration: number, type: State, value: number, value2 = 0): void {
    if (this.isDead()) return;
    const isNew = !this.hasDebuff(type);
    const burn = this.states.renew(type, duration, value);
    if (isNew) burn.value2 = value2;
  }

  doWeak(duration: number, fraction: number): void {
    if (!this.isDead()) this.states.renew(State.Weak, duration, fraction);
  }

  doReducedHealingAmount(duration: number, perMille: number): void {
    if (!this.isDead()) this.states.replace(State.ReducedHealingAmount, duration, perMille);
  }

  doIncreasedDamage(duration: number, perMille: number, stacks = false): void {
    if (this.isDead()) return;
    if (!stacks) {
      this.states.renew(State.IncreasedDamage, duration, perMille);
      return;
    }
    this.states.renewEqual(State.IncreasedDamage, duration, perMille);
    this.states.add(new StateStruct(State.IncreasedDamage, duration, perMille));
  }

  /** The skill's hits do more damage while the enemy is in the `required` state. */
  doIncreasedDamageByCondition(
    duration: number,
    perMille: number,
    stacks: boolean,
    skillId: number,
    required: State,
  ): void {
    if (this.isDead()) return;
    const state = new StateStruct(State.IncreasedDamageByCondition, duration, perMille);
    state.setCondition(new StateCondition(required, skillId));
    const isRenewed = this.states.renewEqual(state.type, duration, perMille, state.condition);
    if (stacks || !isRenewed) this.states.add(state);
  }

  /** Freezes don't renew each other: the ice stays until the last one ends. */
  doFrozen(duration: number): void {
    if (this.isDead()) return;
    this.states.add(new StateStruct(State.Frozen, duration));
    runAffixes(Moment.Frozen, this);
  }

  /** Pulls the enemy towards the point during its next step, at `force` points per second. */
  beingPulledByTractionForce({ x, y }: Readonly<Point>, force: number): void {
    if (!this._model.invincible) this.states.pulls.add(x, y, force);
  }

  /** Renews a shield that has fewer charges, or adds one. */
  addShield(charges: number): void {
    const shield = this.states.renew(State.Shield, 0, charges);
    shield.value = Math.max(shield.value, charges);
  }

  onStatesChanged(): void {
    this._view?.showStates(this.states.all);
    this.effects.sync();
  }

  onStateEnded({ buffIndex }: StateStruct): void {
    const maker = this._model.buffs.find(({ idx }) => idx === buffIndex);
    if (!maker) return;
    maker.trigger = false;
    maker.waitAnew(this.walk);
  }

  onRecoveryTick(share: number): void {
    if (this.isHPFull() || this.regenerated >= REGENERATIONS) return;
    this.regenerated += share;
    this.heal(this._model.maxHP * share);
  }

  // What the player is shown

  floatNumber(amount: number, color: string, crit = false, sign = ''): void {
    const numbers = FloatingDigitalSystem.Inst;
    if (!numbers.hasRoom(crit)) return;
    numbers.floatingDigital(this.getTextAnchor(), sign + Math.round(amount), crit, color);
  }

  floatWord(key: CodeTextKey): void {
    FloatingDigitalSystem.Inst.floatingDigital(
      this.getTextAnchor(),
      textByKey(key),
      false,
      FloatColor.white,
      false,
    );
  }

  showAffix(affixId: EmEnemyDebuff): void {
    const cue = affixCues[affixId];
    if (cue) FloatingDigitalSystem.Inst.floatingCue(this.getTextAnchor(), textByKey(cue.key), cue.color);
  }

  affixActed(affixId: EmEnemyDebuff): void {
    this.showAffix(affixId);
    this.checkDebuffNote(affixId, this._model.idInLevel);
  }

  checkDebuffNote(affixId: EmEnemyDebuff, monsterKey: string): void {
    attr.checkDebuffNote(affixId, monsterKey);
  }

  /** In world space. A boss's texts float at its feet: its head is often under the top bars, which push them down. */
  private getTextAnchor(): Readonly<Point> {
    const { _view: view } = this;
    const anchor = this._model.isBoss() ? view?.node.worldPosition : view?.getHeadEffectWorldPosition();
    return copy(anchor, this.textAnchor);
  }
}

/** Updates a remembered point if there is a fresh one. */
function copy(fresh: Readonly<Point> | undefined, remembered: Point): Point {
  if (fresh) {
    remembered.x = fresh.x;
    remembered.y = fresh.y;
  }
  return remembered;
}
