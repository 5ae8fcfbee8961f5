import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { randomInt } from '#engine/random';
import { CEnemyBuff } from '#game/battle/enemies/CEnemyBuff';
import type { ExplosiveFlagView } from '#game/skills/traps/ExplosiveFlagView';
import type { ExplosiveIceView } from '#game/skills/traps/ExplosiveIceView';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GM } from '#main/core/config/GM';
import { EmEnemyDebuff } from '#main/tables/monsters/EmEnemyDebuff';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import type { MMonsterAttributesExcelData } from '#main/tables/monsters/MMonsterAttributesExcelData';
import type { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { MonsterType } from '#main/tables/monsters/MonsterType';

/** How an enemy came to be. */
export const Generation = { Wave: 0, Split: 1, Summoned: 2 } as const;

/** The attributes that an enemy reads while it fights. */
export type MonsterStats = Omit<MMonsterAttributesExcelData, 'name' | 'desc2' | 'parsingData01'>;

const FLYING = 1;
/** An enemy this close to a flag waits there. */
const FLAG_REACH = 100;
const DEFAULT_ICE_SLOW = 20;

/** The numbers of one enemy. Its controller does all the logic. */
export class CEnemyModel {
  /** The wave number as text. */
  waveId = '1';
  /** Non-zero for the bosses of a team raid. */
  bossIndex = 0;
  isGravestone = false;
  invincible = false;
  /** It was restored or sent to a certain position, and keeps that instead of a spawn point. */
  isRecovered = false;
  isBox = false;
  /** One of `Generation`. */
  enemyGenerationType: number = Generation.Wave;
  /** Its index among the enemies that were split off or summoned together. */
  generationSerialNumber = 0;
  /** The flag and the ice trap that it has touched. They act for as long as they exist. */
  flag: ExplosiveFlagView | undefined;
  slow: ExplosiveIceView | undefined;

  protected _monster: MMonsterExcelData;
  protected _monsterData: MonsterStats;
  protected _localPosition: Point = { x: 0, y: 1920 };
  protected _attack = FRACTIONAL_ZERO;
  protected _speed = 0;
  protected readonly _dir: Point = { x: 0, y: -1 };
  protected _maxHP = 0;
  protected _currHP = 0;
  protected readonly _buffs: CEnemyBuff[] = [];

  constructor(protected _uniqueId: number) {}

  init(
    hp: number,
    attack: number,
    monster: MMonsterExcelData,
    isBox = false,
    position?: Point,
    bossIndex = 0,
  ): void {
    this._monster = monster;
    this._monsterData = ExcelMMonsterAttributes.Inst.getDataById(monster.listId)!;
    this.bossIndex = bossIndex;
    this.isBox = isBox;
    this.addBuffs(this._monsterData.debuffs);
    this.invincible = this._buffs.some(({ data }) => data.id === EmEnemyDebuff.Debuff4001);
    this.initStats(hp, attack);
    if (position) this._localPosition = position;
  }

  addBuffs(affixes: readonly MMonsterDebuffExcelData[]): void {
    for (const affix of affixes) this._buffs.push(new CEnemyBuff(affix));
  }

  /** 0 once the enemy has left the battle. */
  get uniqueId(): number {
    return this._uniqueId;
  }

  /** The id in the attribute table. */
  get id(): number {
    return this._monsterData.id;
  }

  /** The key in the monster list, such as "101_1". */
  get idInLevel(): string {
    return this._monster.id;
  }

  /** One of `MonsterType`. */
  get type(): number {
    return this._monster.type;
  }

  get monstertype(): number {
    return this._monsterData.monstertype;
  }

  get deadAnim(): number {
    return this._monster.deadAnim;
  }

  get scale(): number {
    return this._monster.size;
  }

  /** The scale at which it stands on the field, before a leader's enlargement. */
  get figureScale(): number {
    return this.scale;
  }

  isOrdinary(): boolean {
    return this._monsterData.type === MonsterType.Ordinary;
  }

  isElite(): boolean {
    return this._monsterData.type === MonsterType.Elite;
  }

  isBoss(): boolean {
    return this._monsterData.type === MonsterType.Boss;
  }

  isFly(): boolean {
    return this.monstertype === FLYING;
  }

  /** Whether the enemy itself attacks from a distance. */
  canBeAttackedRemotely(): boolean {
    return this.attackRange > 0;
  }

  get attack(): number {
    return this._attack;
  }

  get defense(): number {
    return this._monsterData.defense;
  }

  get evasion(): number {
    return this._monsterData.evasion;
  }

  get attackRange(): number {
    return this._monsterData.attackDistance;
  }

  /** Seconds between attacks. */
  get attackInterval(): number {
    return this._monsterData.attackSpeed;
  }

  get exp(): number {
    return this.isBox ? 0 : this._monsterData.exp;
  }

  get buffs(): readonly CEnemyBuff[] {
    return this._buffs;
  }

  /** Points per second, after flags and ice traps. */
  get speed(): number {
    if (GM.monsterSpeed !== undefined) return GM.monsterSpeed;
    if (this.isFlag) {
      const { x, y } = this.flag!.node;
      if (Math.hypot(x - this._localPosition.x, y - this._localPosition.y) < FLAG_REACH) return 0;
    }
    if (!this.slow?.node?.isValid || this.type === MonsterType.Boss) return this._speed;
    return ((100 - (this.slow.values[5] || DEFAULT_ICE_SLOW)) / 100) * this._speed;
  }

  /** Before flags and ice traps. */
  get ownSpeed(): number {
    return this._speed;
  }

  setSpeed(speed: number): void {
    this._speed = speed;
  }

  /** The unit walking direction, which points at the flag while one lures the enemy. */
  get dir(): Readonly<Point> {
    if (!this.isFlag) return this._dir;
    const { x, y } = this.flag!.node;
    return normalize({ x: x - this._localPosition.x, y: y - this._localPosition.y });
  }

  setDir({ x, y }: Readonly<Point>): void {
    this._dir.x = x;
    this._dir.y = y;
    normalize(this._dir);
  }

  /** Reverses the sideways part of its own direction, also while a flag lures it. */
  bounce(): void {
    this._dir.x = -this._dir.x;
  }

  /** Whether a flag lures the enemy. Bosses ignore flags. */
  get isFlag(): boolean {
    return !!this.flag?.node?.isValid && this.type !== MonsterType.Boss;
  }

  get maxHP(): number {
    return this._maxHP;
  }

  get currHP(): number {
    return this._currHP;
  }

  get dead(): boolean {
    return this._currHP <= 0;
  }

  hurt(damage: number): void {
    if (DebugSwitch.isSkillOneShot) this._currHP = 0;
    else if (!DebugSwitch.isEnemyIgnoreDamage) this._currHP = Math.max(0, this._currHP - damage);
  }

  recovery(amount: number): void {
    this._currHP = Math.min(this._maxHP, this._currHP + amount);
  }

  restoreHP(value: number): void {
    this._currHP = value;
  }

  clearHP(): void {
    this._currHP = 0;
  }

  /** The current HP keeps its share of the maximum. */
  setMaxHP(value: number): void {
    this._currHP = (this._currHP / this._maxHP) * value;
    this._maxHP = value;
  }

  /** In the space of the battlefield area. This is the live point: copy it to keep it. */
  get position(): Readonly<Point> {
    return this._localPosition;
  }

  setPosition({ x, y }: Readonly<Point>): void {
    this._localPosition.x = x;
    this._localPosition.y = y;
  }

  /** The other values stay readable, for projectiles and debuffs that still hold the enemy. */
  doDestroy(): void {
    this._uniqueId = 0;
    this._speed = 0;
    this.flag = undefined;
    this.slow = undefined;
  }

  /** Sets health and attack, and rolls the walking direction. `moveSpeedX` only decides whether it drifts. */
  protected initStats(hp: number, attack: number): void {
    this._maxHP = hp;
    this._currHP = hp;
    this._attack = attack;
    const { moveSpeedX, moveSpeedY } = this._monsterData;
    const drift = moveSpeedX * randomInt(-1, 2) > 0 ? 1 : -1;
    this._speed = Math.hypot(1, moveSpeedY);
    this.setDir(moveSpeedX ? { x: drift, y: -Math.abs(moveSpeedY) } : { x: 0, y: -1 });
    if (DebugSwitch.isDebugging)
      console.log('[CEnemyModel]', this._uniqueId, hp, attack, this._speed, this._dir);
  }

  // Nothing calls the members below

  getPosition(): Readonly<Point> {
    return this._localPosition;
  }
}

function normalize(vector: Point): Point {
  const length = Math.hypot(vector.x, vector.y) || 1;
  vector.x /= length;
  vector.y /= length;
  return vector;
}
