import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CombatSystem } from '#game/battle/CombatSystem';
import { CCardModel } from '#game/battle/cards/CCardModel';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CPlayerCtrl } from '#game/battle/hero/CPlayerCtrl';
import type { WallSkillRecord } from '#game/battle/wall/charges';
import { allSkills } from '#game/skills/allSkills';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { Drag } from '#game/skills/drag/Drag';
import type { DragType } from '#game/skills/drag/DragType';
import type { ISpecialSkill } from '#game/skills/ISpecialSkill';
import { type EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { ExplosiveBoomView } from '#game/skills/traps/ExplosiveBoomView';
import { ExplosiveDoorView } from '#game/skills/traps/ExplosiveDoorView';
import { ExplosiveFlagView } from '#game/skills/traps/ExplosiveFlagView';
import { ExplosiveGoblinView } from '#game/skills/traps/ExplosiveGoblinView';
import { ExplosiveIceView } from '#game/skills/traps/ExplosiveIceView';
import { ExplosiveView } from '#game/skills/traps/ExplosiveView';
import { type LineEnd, LineGoblin, type LineLayer } from '#game/skills/traps/LineGoblin';
import { layMines, placeTrap, type TrapPreview } from '#game/skills/traps/placeTraps';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import type { MSkillExcelData } from '#main/tables/skills/MSkillExcelData';

/** Wall-clock time that the projectiles may take in one update. */
const BULLET_BUDGET_MS = 20;

/** Runs the skills of one side in one battle. The own side's system also holds every projectile and trap. */
export class CSkillSystem {
  /** False once the battle is won or lost. */
  isRunning = true;
  /** The wall skill that is being aimed. */
  drag: Drag | undefined;
  /** The goblin bombs on the field, and some that have exploded since the last one was placed. */
  goblins: readonly ExplosiveGoblinView[] = [];

  private _player: CPlayerCtrl;
  private _combatSystem: CombatSystem | undefined;
  private readonly _skills: CSkillCtrl[] = [];
  private readonly _helperSkills: CSkillCtrl[] = [];
  private readonly _specialSkills: ISpecialSkill[] = [];
  private readonly _bullets: CBulletCtrl[] = [];
  /** Where the next update of the projectiles resumes. */
  private _bulletIdx = 0;
  private readonly _bullet2Show: (readonly CBulletCtrl[])[] = [];
  private readonly removeArr = new Set<CBulletCtrl>();

  /** `other` is true for the team partner's side. */
  constructor(readonly other = false) {
    if (other) Combat.skillSystemOther = this;
    else Combat.skillSystem = this;
  }

  setCombatSystem(combatSystem: CombatSystem): void {
    this._combatSystem = combatSystem;
  }

  /** Creates the starting skills, and those of a resumed battle. */
  setPlayerCtrl(player: CPlayerCtrl): void {
    this._player = player;
    if (DebugSwitch.isDebugSkill && DebugSwitch.debugSkillId > 0) this.createSkill(DebugSwitch.debugSkillId);
    if (Combat.model.isMorv) return;
    const replacing = Combat.triggerSystem.getReplaceSkills(this.other);
    const starting = [
      ...(replacing.length ? replacing : [EmSkillGroup.ArcaneMissiles]),
      ...Combat.triggerSystem.getInitialSkills(this.other),
    ];
    for (const id of starting) this.createSkill(id);
    // The stored picks are the player's own; the partner's arrive from the raid.
    if (Combat.model.reopen && !this.other) this.restorePicks(starting);
  }

  doUpdate(dt: number): void {
    for (const skill of this._skills) skill.doUpdate(dt);
    for (const skill of this._helperSkills) skill.doUpdate(dt);
    this.updateSpecialSkills(dt);
    this.updateBullets(dt);
    this.dropRemovedBullets();
    this.showNextBatch();
  }

  removeAllSkills(): void {
    this.isRunning = false;
    for (const skill of this._skills.splice(0)) skill.removeWithGameEnd();
    for (const bullet of this._bullets.splice(0)) bullet.removeWithGameEnd();
    for (const bullet of this._bullet2Show.splice(0).flat()) bullet.removeWithGameEnd();
    this._combatSystem = undefined;
  }

  // Skills

  /** Adds an active skill, or promotes the helper skill with this id. */
  createSkill(id: number): CSkillCtrl | undefined {
    const helperIndex = this._helperSkills.findIndex((helper) => helper.id === id);
    const skill = helperIndex >= 0 ? this._helperSkills.splice(helperIndex, 1)[0] : this.build(id);
    if (!skill) return undefined;
    skill.isHelper = false;
    this._skills.push(skill);
    if (!this.other) {
      Combat.cardSystem.setActivatedSkill(id);
      skill.setSkillShowCtrl(Combat.uiRightCtrl?.getOneUnusedSkillShowCtrl());
      Core.message.dispatchEvent('CreateNewSkill', skill);
    }
    return skill;
  }

  createHelperSkill(id: number): CSkillCtrl | undefined {
    const skill = this.build(id);
    if (!skill) return undefined;
    skill.isHelper = true;
    this._helperSkills.push(skill);
    return skill;
  }

  /** Returns a skill for display only; it never casts. */
  createAbyssSkill(id: number): CSkillCtrl | undefined {
    return this.build(id);
  }

  /** Stops an active skill from casting, for developers. Returns whether the side had it. */
  forgetSkill(id: number): boolean {
    const index = this._skills.findIndex((skill) => skill.id === id);
    if (index >= 0) this._skills.splice(index, 1);
    return index >= 0;
  }

  getAllSkills(): readonly CSkillCtrl[] {
    return this._skills;
  }

  /** Prefers an active skill to a helper skill. */
  getSkillById(id: number): CSkillCtrl | undefined {
    return this.activeSkill(id) ?? this._helperSkills.find((skill) => skill.id === id);
  }

  /** Returns the skill, and creates it as a helper skill if the side doesn't have it. */
  getSkillOrHelper(id: number): CSkillCtrl | undefined {
    return this.getSkillById(id) ?? this.createHelperSkill(id);
  }

  /** Returns an active skill's table row, whose `range` is its attack range before any modifier. */
  getSkillOriginalAttackDistance(id: number): MSkillExcelData | undefined {
    return this.activeSkill(id)?.model.skillUnlockData;
  }

  castSkillByDebuff(
    id: number,
    position: Readonly<Point>,
    target: CEnemyCtrl | undefined,
    type: EmBulletType,
  ): void {
    for (const skill of this._skills) if (skill.id === id) skill.castSkillByDebuff(position, target, type);
  }

  reduceAllSkillCD(perMille: number): void {
    for (const skill of this._skills) skill.reduceSkillCD(perMille);
  }

  isSkillUpgradeEffectUnlock(effectId: number): boolean {
    return this._skills.some((skill) => skill.model.checkSkillUpgradeEffect(effectId));
  }

  // Cards

  /** Gives a card to the active skills that it strengthens. */
  addCard(card: CCardModel): void {
    for (const id of card.cardInfo?.effectiveSkills ?? []) {
      for (const skill of this._skills) if (skill.id === id) skill.addCard(card);
    }
  }

  /** Returns the card ids of each active skill. */
  getAllUseSkillAndCard(): Map<number, number[]> {
    return new Map(this._skills.map(({ model }) => [model.id, model.getCardIds()]));
  }

  getUseSkillAndCardBySkillId(id: number): number[] {
    return this.activeSkill(id)?.model.getCardIds() ?? [];
  }

  // Projectiles and placed objects

  /** The live projectiles, in the order shown. */
  get bullets(): readonly CBulletCtrl[] {
    return this._bullets;
  }

  /** Queues a batch; each update shows one batch. */
  addBullet(batch: readonly CBulletCtrl[]): void {
    if (this.isRunning) this._bullet2Show.push(batch);
    else for (const bullet of batch) bullet.removeWithGameEnd();
  }

  removeBullet(bullet: CBulletCtrl): void {
    this.removeArr.add(bullet);
  }

  /** Returns a live projectile of the player's side, or of the team partner's. */
  getBulletByType(type: EmBulletType, other = false): CBulletCtrl | undefined {
    return this._bullets.find(
      (bullet) => bullet.bulletType === type && bullet.model.skill.other === other && !bullet.isDead(),
    );
  }

  addSpecialSkill(special: ISpecialSkill): void {
    this._specialSkills.push(special);
  }

  removeSpecialSkill(special: ISpecialSkill): void {
    const index = this._specialSkills.indexOf(special);
    if (index >= 0) this._specialSkills.splice(index, 1);
  }

  // Wall skills

  PutExplosive(position: Readonly<Point>, attack: number, preview?: TrapPreview): void {
    placeTrap(ExplosiveView, position, attack, preview);
  }

  PutExplosiveBoom(position: Readonly<Point>, attack: number, preview?: TrapPreview): void {
    placeTrap(ExplosiveBoomView, position, attack, preview);
  }

  PutExplosiveFlag(position: Readonly<Point>, attack: number, preview?: TrapPreview): void {
    placeTrap(ExplosiveFlagView, position, attack, preview);
  }

  PutExplosiveIce(position: Readonly<Point>, attack: number, preview?: TrapPreview): void {
    placeTrap(ExplosiveIceView, position, attack, preview);
  }

  PutExplosiveDoor(position: Readonly<Point>, attack: number, preview?: TrapPreview): void {
    placeTrap(ExplosiveDoorView, position, attack, preview);
  }

  PutExplosiveGoblin(position: Readonly<Point>, attack: number, preview?: TrapPreview): void {
    placeTrap(ExplosiveGoblinView, position, attack, preview);
  }

  placingLandmines(attack: number): void {
    layMines(attack, this._specialSkills);
  }

  PutLineGoblin(from: LineEnd, to: LineEnd, layer: LineLayer): void {
    LineGoblin.link(from, to, layer);
  }

  /** Begins to aim a wall skill. */
  createDrag(type: DragType, record: WallSkillRecord): Drag {
    const drag = new Drag(type, record);
    drag.open();
    return drag;
  }

  /** Ends the drag of a wall skill without placing it. */
  closeDrag(): void {
    this.drag?.close();
  }

  private activeSkill(id: number): CSkillCtrl | undefined {
    return this._skills.find((skill) => skill.id === id);
  }

  private build(id: number): CSkillCtrl | undefined {
    if (!this._combatSystem) return undefined;
    const definition = allSkills.get(id);
    if (!definition) {
      console.error(`There is no skill ${id}`);
      return undefined;
    }
    const { attack, attackOther, skills, skillsOther } = Combat.model;
    const level = (this.other && skillsOther.get(id)) || skills.get(id) || 0;
    const added = this._player?.model.getSkillAttackAdd(id) ?? 0;
    return definition.create(
      level,
      (this.other ? attackOther : attack) + added,
      this._player,
      this._combatSystem,
    );
  }

  private restorePicks(starting: readonly number[]): void {
    for (const id of new Set(storedIds('CombatSkills'))) {
      if (allSkills.has(id) && !starting.includes(id)) this.createSkill(id);
    }
    for (const id of storedIds('CombatCards')) {
      if (!ExcelMSkillStrengthen.Inst.getDataById(id)) continue;
      const card = new CCardModel(id);
      Combat.cardSystem.addActivatedCard(card);
      this.addCard(card);
    }
  }

  /** A special skill may remove itself in its update. */
  private updateSpecialSkills(dt: number): void {
    const specials = this._specialSkills;
    for (let i = 0; i < specials.length; ) {
      const special = specials[i];
      special.doUpdate(dt);
      if (specials[i] === special) i++;
    }
  }

  private updateBullets(dt: number): void {
    const bullets = this._bullets;
    const from = performance.now();
    while (this._bulletIdx < bullets.length) {
      bullets[this._bulletIdx++].doUpdate(dt);
      if (performance.now() - from > BULLET_BUDGET_MS) break;
    }
    if (this._bulletIdx >= bullets.length) this._bulletIdx = 0;
  }

  private dropRemovedBullets(): void {
    if (!this.removeArr.size) return;
    let kept = 0;
    for (const bullet of this._bullets) if (!this.removeArr.has(bullet)) this._bullets[kept++] = bullet;
    this._bullets.length = kept;
    this.removeArr.clear();
  }

  private showNextBatch(): void {
    const batch = this._bullet2Show.shift();
    if (!batch) return;
    for (const bullet of batch) {
      this._bullets.push(bullet);
      Combat.areaCtrl.addBullet(bullet, bullet.showLayer);
    }
  }
}

function storedIds(key: string): number[] {
  return Core.storage
    .get(key)
    .split(',')
    .map((part) => Number.parseInt(part, 10));
}
