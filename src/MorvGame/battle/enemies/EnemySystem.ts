import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { EnemyState } from '#game/battle/CombatConst';
import type { CombatModel } from '#game/battle/CombatModel';
import { takeNode } from '#game/battle/effects/pooledNodes';
import type { CEnemyBulletCtrl } from '#game/battle/enemies/CEnemyBulletCtrl';
import type { CEnemyBulletView } from '#game/battle/enemies/CEnemyBulletView';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CEnemyModel, Generation } from '#game/battle/enemies/CEnemyModel';
import { EnemyRoster } from '#game/battle/enemies/EnemyRoster';
import { continuePast, type EnemyRecord, recordOf } from '#game/battle/enemies/enemyRecord';
import { FootShadowView } from '#game/battle/enemies/shadow/FootShadowView';
import { CEnemySpineView } from '#game/battle/enemies/views/CEnemySpineView';
import { storeTally, type Tallied } from '#game/battle/tally';
import { BundleID } from '#main/core/assets/BundleID';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';
import { UniqueIDGenerator } from '#main/core/util/UniqueIDGenerator';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import type { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { MonsterType } from '#main/tables/monsters/MonsterType';

export const WAVE_HORN = 'S44';

export type Affixes = readonly MMonsterDebuffExcelData[];

export interface Soldier {
  monster: MMonsterExcelData;
  hp: number;
  attack: number;
}

/** An enemy that has been requested and isn't listed yet. */
interface Arrival {
  wave: number;
  /** Missing if the battlefield chooses the place. */
  position: Readonly<Point> | undefined;
  /** A restored enemy's, which holds until it has arrived. */
  record?: EnemyRecord;
}

/** Enemies that are about to come from another. */
interface Brood {
  readonly parent: CEnemyCtrl;
  readonly generation: number;
}

const STORAGE_KEY = 'CombatEnemies';
const FOOT_SHADOW = 'prefab/combat/FootShadow';
const GRAVESTONE = 'mubei';
const RECORD_SECONDS = 10;

// Real time, in milliseconds.
const PASS_BUDGET = 10;
const OFFSPRING_DELAY = 400;
const RESTORE_GAP = 20;

/**
 * Brings enemies onto the field and updates them and their projectiles. Each game mode subclasses it to decide
 * what to send and when.
 */
export class EnemySystem extends EnemyRoster implements Tallied {
  /** 0 while nothing is being sent; the other values and the three timers belong to the mode. */
  protected _sendingTroopsState = 0;
  protected _interval = FRACTIONAL_ZERO;
  protected _countdown = FRACTIONAL_ZERO;
  protected _waiting = FRACTIONAL_ZERO;
  protected _currWave = 1;
  protected _totalWave = 1;
  /** Enemies and bosses sent, by wave. */
  protected readonly _waveEnemies = new Map<number, number>();
  protected readonly _waveBoss = new Map<number, number>();

  /** Each queue delivers one enemy per update. */
  protected readonly _createFootShadow: CEnemyCtrl[] = [];
  protected readonly _addToView: CEnemyCtrl[] = [];
  protected readonly _enemySummon: CEnemyCtrl[] = [];
  /** Split-off and summoned enemies that haven't entered the list yet. */
  protected readonly _inSummon = new Set<CEnemyCtrl>();

  private readonly _bullets: CEnemyBulletCtrl[] = [];
  private readonly timers = new Set<ReturnType<typeof setTimeout>>();
  private readonly arrivals = new Map<CEnemyModel, Arrival>();
  /** Stored enemies that wait for their turn to be restored. */
  private readonly unrestored = new Set<EnemyRecord>();
  /** Splits and summonings that wait for their timer. */
  private readonly broods = new Set<Brood>();
  private hasEnded = false;
  private _recordInterval = RECORD_SECONDS;
  private _enemyIdx = 0;
  private _bulletIdx = 0;

  constructor(protected readonly _model: CombatModel) {
    super();
    Combat.enemySystem = this;
  }

  get currWave(): number {
    return this._currWave;
  }

  get totalWave(): number {
    return this._totalWave;
  }

  /** Whether no enemy is on the field or on its way there. */
  get isFieldEmpty(): boolean {
    return this.enemyCount === 0;
  }

  /** Counts a split or a summoning that waits for its timer as one. */
  protected get enemyCount(): number {
    return this._enemies.length + this.arrivals.size + this.unrestored.size + this.broods.size;
  }

  // Hooks of the modes

  isAllEnemyDead(): boolean {
    return false;
  }

  startSendingTroops(): void {}

  generateEnemySoldier(): void {}

  getNumberOfMonstersCurrentWave(_wave: number): number {
    return 0;
  }

  /** The list ids of the monsters that the current wave draws from. */
  get waveMonsters(): readonly number[] {
    return [];
  }

  /** Returns a monster as strong as the current wave makes it; without waves, as the table has it. */
  soldierOf(listId: number): Soldier | undefined {
    const monster = ExcelMMonster.Inst.getDataByListIdAndMap(listId, 1);
    const stats = ExcelMMonsterAttributes.Inst.getDataById(listId);
    return monster && stats && { monster, hp: stats.hp, attack: stats.attack };
  }

  /** Works out the stats of split-off or summoned enemies and passes them to `spawnOffspring`. */
  doSpawnSplitEnemy(_parent: CEnemyCtrl, _count: number, _monsterListId: number, _generation: number): void {}

  /** Team raid: an enemy has died where the raid's buff leaves gravestones. */
  addGravestone(_position: Point): void {}

  /** Phantom and Morv: the boss has died. */
  phantomBossDead(): void {}

  /** The affixes that restored enemies get besides their own. */
  get buffsData(): Affixes {
    return [];
  }

  // Frame

  doUpdate(dt: number): void {
    this._enemyIdx = updateWithinBudget(this._enemies, this._enemyIdx, dt);
    this._bulletIdx = updateWithinBudget(this._bullets, this._bulletIdx, dt);
    if (this._recordInterval > 0) this._recordInterval -= dt;
    else {
      this._recordInterval = RECORD_SECONDS;
      this.recordEnemies();
    }
    if (!GM.STOPCREATE) this.advanceQueues();
  }

  private advanceQueues(): void {
    const entering = this._addToView.shift();
    if (entering) {
      this.addEnemyToList(entering);
      if (this._enemies.length === 1) Core.guide.enemyAppearOnTheBattlefield();
      Combat.areaCtrl.addEnemy(entering);
    }
    const shadowless = this._createFootShadow.shift();
    if (shadowless) this.addEnemyFootShadow(shadowless);
    const offspring = this._enemySummon.shift();
    if (offspring) Combat.areaCtrl.addEnemy(offspring);
  }

  combatPause(): void {
    for (const enemy of this._enemies) enemy.combatPause();
  }

  combatResume(): void {
    for (const enemy of this._enemies) enemy.combatResume();
  }

  /** Runs an action after some real time, which passes during a pause too, unless the battle ends first. */
  later(milliseconds: number, action: () => void): void {
    if (this.hasEnded) return;
    const timer = setTimeout(() => {
      this.timers.delete(timer);
      if (Combat.enemySystem === this) action();
    }, milliseconds);
    this.timers.add(timer);
  }

  /** A resumed battle starts in the stored state. */
  protected setState(state: number): void {
    this._sendingTroopsState = state;
    Core.storage.setSoon('CombatSendingTroopsState', state);
  }

  // Spawning

  /** Requests an enemy of the current wave, which the battlefield places at a spawn point. */
  addEnemyType02(
    hp: number,
    attack: number,
    monster: MMonsterExcelData,
    buffs: Affixes = [],
    isBox = false,
    bossIndex = 0,
  ): void {
    const model = createModel(hp, attack, monster, buffs, isBox, bossIndex);
    this.spawn(model, monster.image, this._currWave, (enemy) => this._addToView.push(enemy));
  }

  /** Requests an enemy of the current wave at this position. */
  addEnemyType03(hp: number, attack: number, monster: MMonsterExcelData, position: Readonly<Point>): void {
    const model = createModel(hp, attack, monster);
    const enqueue = (enemy: CEnemyCtrl) => {
      model.isRecovered = true;
      this._addToView.push(enemy);
    };
    this.spawn(model, monster.image, this._currWave, enqueue, position);
  }

  /** Has the mode spawn an enemy's offspring after a moment, during which the field doesn't count as empty. */
  spawnOffspringSoon(parent: CEnemyCtrl, count: number, monsterListId: number, generation: number): void {
    const brood = { parent, generation };
    this.broods.add(brood);
    this.later(OFFSPRING_DELAY, () => {
      this.broods.delete(brood);
      this.doSpawnSplitEnemy(parent, count, monsterListId, generation);
    });
  }

  /** Requests split-off or summoned enemies at their parent's position. */
  protected spawnOffspring(
    parent: CEnemyCtrl,
    count: number,
    monster: MMonsterExcelData,
    hp: number,
    attack: number,
    generation: number,
    buffs: Affixes = [],
  ): void {
    for (let serial = 0; serial < count; serial++) {
      const model = createModel(hp, attack, monster, buffs);
      model.enemyGenerationType = generation;
      model.generationSerialNumber = serial;
      const enqueue = (enemy: CEnemyCtrl) => {
        this._inSummon.add(enemy);
        this._enemySummon.push(enemy);
      };
      this.spawn(model, monster.image, this._currWave, enqueue, parent.getPosition());
    }
  }

  /** Builds the enemy once its node has arrived. `enqueue` puts it into the entry or the summon queue. */
  protected spawn(
    model: CEnemyModel,
    image: string,
    wave: number,
    enqueue: (enemy: CEnemyCtrl) => void,
    position?: Readonly<Point>,
    record?: EnemyRecord,
  ): void {
    if (this.hasEnded) return;
    const path = `prefab/enemies/${image}`;
    this.arrivals.set(model, { wave, position, record });
    const onFailure = () => this.arrivals.delete(model);
    takeNode(
      BundleID.Creature,
      path,
      (node) => {
        if (this.hasEnded) {
          node.destroy();
          return;
        }
        const view = node.addComponent(CEnemySpineView);
        view.setPrefabKey(path);
        const { ctrl } = view;
        ctrl.setModel(model);
        ctrl.setNode(node);
        ctrl.setCombatWave(wave);
        if (position) ctrl.setSpawnPosition(position);
        this._createFootShadow.push(ctrl);
        enqueue(ctrl);
      },
      onFailure,
    );
  }

  addEnemyFootShadow(enemy: CEnemyCtrl): void {
    if (enemy.model.isGravestone) return;
    takeNode(BundleID.MorvBundle, FOOT_SHADOW, (node) => {
      const view = node.addComponent(FootShadowView);
      view.setPrefabKey(FOOT_SHADOW);
      view.ctrl.setTarget(enemy);
      if (this.hasEnded) view.doDestroy();
      else Combat.areaCtrl.addFootShadow(view);
    });
  }

  // Lists

  addEnemyToList(enemy: CEnemyCtrl): void {
    if (this._enemyMap.has(enemy.uniqueId)) return;
    this._enemies.push(enemy);
    this._enemyMap.set(enemy.uniqueId, enemy);
    this._inSummon.delete(enemy);
    this.arrivals.delete(enemy.model);
  }

  removeEnemy(enemy: CEnemyCtrl): void {
    remove(this._enemies, enemy);
    this._enemyMap.delete(enemy.uniqueId);
    this._inSummon.delete(enemy);
    this.arrivals.delete(enemy.model);
  }

  addBullet(view: CEnemyBulletView): void {
    this._bullets.push(view.ctrl);
    Combat.areaCtrl.addEnemyBullet(view.node);
  }

  removeBullet(bullet: CEnemyBulletCtrl): void {
    remove(this._bullets, bullet);
  }

  /** Removes every enemy and projectile, including those that haven't reached the field. */
  removeAllWithGameEnd(): void {
    this._sendingTroopsState = 0;
    this.hasEnded = true;
    for (const timer of this.timers) clearTimeout(timer);
    this.timers.clear();
    const queued = [...this._addToView.splice(0), ...this._enemySummon.splice(0), ...this._inSummon];
    for (const enemy of [...this._enemies.splice(0), ...queued]) enemy.removeWithGameEnd();
    for (const bullet of this._bullets.splice(0)) bullet.doDestroy();
    this._createFootShadow.length = 0;
    this._inSummon.clear();
    this.arrivals.clear();
    this._enemyMap.clear();
  }

  // Resuming

  /** How far the current wave is. */
  get tally() {
    const wave = this._currWave;
    return { wave, sent: this._waveEnemies.get(wave) ?? 0, countdown: this._countdown };
  }

  resumeTally({ wave, sent, countdown }: EnemySystem['tally']): void {
    if (wave !== this._currWave) return;
    this._waveEnemies.set(wave, sent);
    this._countdown = Math.max(this._countdown, countdown);
  }

  /**
   * Includes the enemies that are still on their way, so the record is complete at any moment. A body that is about
   * to split is recorded as dying, and an opened chest not at all: its cards are owed.
   */
  recordEnemies(): void {
    const splitting = [...this.broods].flatMap(({ parent, generation }) =>
      generation === Generation.Split ? parent : [],
    );
    const isOpened = ({ model, state }: CEnemyCtrl) => model.isBox && state === EnemyState.WaitingDestroy;
    const present = [...this._enemies, ...splitting].filter((enemy) => !isOpened(enemy));
    const records = [
      ...present.map((enemy) => recordOf(enemy.model, enemy.combatWave, enemy.getPosition(), enemy)),
      ...Array.from(
        this.arrivals,
        ([model, { wave, position, record }]) => record ?? recordOf(model, wave, position),
      ),
      ...this.unrestored,
    ];
    Core.storage.setSoon(STORAGE_KEY, records);
    storeTally();
  }

  /** Restores the recorded enemies, one shortly after another. */
  createEnemyInBattlefield(): void {
    const records = Core.storage.getJson<EnemyRecord[]>(STORAGE_KEY, []);
    for (const [index, record] of records.entries()) {
      const { i, m, c, a, px = 0, py, w, bi, mb, f = [] } = record;
      const monster = ExcelMMonster.Inst.getDataById(i);
      if (!monster) continue;
      const position = py === undefined ? undefined : { x: px, y: py };
      const own = ExcelMMonsterAttributes.Inst.getDataById(monster.listId)?.debuffs.length ?? 0;
      this.unrestored.add(record);
      this.later(RESTORE_GAP * index, () => {
        this.unrestored.delete(record);
        const buffs = f.length > own ? this.buffsData : [];
        this.recoveredEnemySoldiers(m, c, a, position, w, monster, buffs, bi, mb, record);
      });
    }
  }

  /** Without a position the enemy enters at a spawn point. */
  recoveredEnemySoldiers(
    maxHP: number,
    currHP: number,
    attack: number,
    position: Readonly<Point> | undefined,
    wave: number,
    monster: MMonsterExcelData,
    buffs: Affixes = [],
    bossIndex = 0,
    isGravestone = false,
    record?: EnemyRecord,
  ): void {
    const model = createModel(maxHP, attack, monster, buffs, monster.type === MonsterType.Chest, bossIndex);
    model.restoreHP(currHP);
    model.isGravestone = isGravestone;
    if (position) model.setPosition(position);
    const enqueue = (enemy: CEnemyCtrl) => {
      model.isRecovered = !!position;
      if (record) continuePast(enemy, record);
      this._addToView.push(enemy);
    };
    this.spawn(model, isGravestone ? GRAVESTONE : monster.image, wave, enqueue, position, record);
  }

  // Nothing calls the members below

  get bullets(): readonly CEnemyBulletCtrl[] {
    return this._bullets;
  }
}

function createModel(
  hp: number,
  attack: number,
  monster: MMonsterExcelData,
  buffs: Affixes = [],
  isBox = false,
  bossIndex = 0,
): CEnemyModel {
  const model = new CEnemyModel(UniqueIDGenerator.uniqueId);
  model.init(GM.monsterHP ?? hp, GM.monsterDamage ?? attack, monster, isBox, undefined, bossIndex);
  model.addBuffs(buffs);
  return model;
}

/** Updates the items from `start` on until the budget is spent. Returns where the next pass resumes. */
function updateWithinBudget(
  items: readonly { doUpdate(dt: number): void }[],
  start: number,
  dt: number,
): number {
  const began = performance.now();
  let next = start < items.length ? start : 0;
  while (next < items.length) {
    items[next++].doUpdate(dt);
    if (performance.now() - began > PASS_BUDGET) break;
  }
  return next < items.length ? next : 0;
}

function remove<T>(list: T[], item: T): void {
  const index = list.indexOf(item);
  if (index >= 0) list.splice(index, 1);
}
