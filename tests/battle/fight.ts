// A real battle without a screen: the game's own states, screens and server, on a fake clock.
import { seed } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import type { Cells } from '#main/tables/store/TableRow';
import type { World } from '#server/Call';
import { advancedPlayer } from '#server/player/advancedPlayer';
import { setCount } from '#server/player/items';
import { newPlayer } from '#server/player/newPlayer';
import type { PlayerState } from '#server/player/PlayerState';
import { passLevel } from '#server/player/progress';
import { type AutoPlay, AutoPlayer } from '#tools/battle/AutoPlayer';
import { HeadlessGame } from '#tools/battle/HeadlessGame';
import { Session } from '#tools/battle/Session';
import { disarm, hasBegun, holdWaves, type Mode, requestBattle, takeCards } from '#tools/battle/staging';

export interface FightOptions {
  /** The campaign by default. */
  mode?: Mode;
  /**
   * The campaign level that the player has reached, and fights in the campaign. By default 3, the first without
   * tutorial rules; for the other modes, one at which they are unlocked.
   */
  level?: number;
  seed?: number;
  /** A starter has the starting gear and has passed the levels before this one. */
  player?: 'starter' | 'advanced';
  /** How many of these items the player holds, by id. */
  items?: Record<string, number>;
  /** Edits the player's record on the server before the login: gems, wall skills, outfits, skill levels. */
  build?(player: PlayerState, world: World): void;
  /** Skills that the hero has from the start, besides arcane missiles. They are unlocked if necessary. */
  skills?: readonly number[];
  /** Cards taken at the start, after the skills. */
  cards?: readonly number[];
  /** False leaves the field to `spawn`: no waves, no level-ups, no victory. */
  waves?: boolean;
  /** False takes all skills from the hero, so that nothing hurts the enemies. */
  armed?: boolean;
  /** What the automatic player does on every frame; true for everything. Nothing by default. */
  auto?: boolean | AutoPlay;
  /** "late" delivers every pooled node three frames after it is requested. */
  pool?: 'atOnce' | 'late';
  /** Makes the server refuse results that came faster than a battle can be played. */
  strictServer?: boolean;
}

export interface Spawn {
  /** A list id of "MonsterList". */
  id?: number;
  hp?: number;
  attack?: number;
  /** In the space of the battlefield. Without `y` the enemy appears at a spawn point. */
  x?: number;
  y?: number;
  /** Affixes besides the monster's own, written as in the table: `{ id: 2003, value: 0.5 }`. */
  affixes?: readonly Cells[];
  isBox?: boolean;
}

const FIRST_PLAIN_LEVEL = 3;
const MODES_LEVEL = 14;
const LATE_MS = 45;
const PLAIN_MONSTER = 101;

let players = 0;

/** Logs a new player in and returns when their battle has begun. Any earlier fight is dropped. */
export async function startFight(options: FightOptions = {}): Promise<Fight> {
  const fight = await enterCity(options);
  await fight.begin();
  return fight;
}

/** Like `startFight`, but stops in the city. */
export async function enterCity(options: FightOptions = {}): Promise<Fight> {
  const fight = new Fight(await HeadlessGame.open(), options);
  await fight.reload();
  return fight;
}

export class Fight extends Session {
  constructor(
    game: HeadlessGame,
    private readonly options: FightOptions,
  ) {
    super(game, `fighter${++players}`);
    const { auto, strictServer } = options;
    if (auto) this.autoPlayer = new AutoPlayer(auto === true ? undefined : auto);
    Object.assign(game.world, { developer: !strictServer, chance: () => 0 });
    game.realm.transact(({ players }) => players.put(this.account, this.createPlayer()));
  }

  get enemies(): readonly CEnemyCtrl[] {
    return Combat.enemySystem.enemies;
  }

  get isOver(): boolean {
    return Combat.combatSystem.isGameEnd();
  }

  /** Adds an enemy and runs the few frames that it takes to arrive. */
  spawn({
    id = PLAIN_MONSTER,
    hp = 1e6,
    attack = 10,
    x = 0,
    y,
    affixes = [],
    isBox,
  }: Spawn = {}): CEnemyCtrl {
    const row = ExcelMMonster.Inst.getDataByListIdAndMap(id, 1);
    if (!row) throw new Error(`There is no monster ${id}`);
    const before = new Set(this.enemies);
    const arrived = () => this.enemies.find((enemy) => !before.has(enemy));
    Combat.enemySystem.addEnemyType02(hp, attack, row, MMonsterDebuffExcelData.parseList(affixes), isBox);
    this.until(arrived, 5);
    const enemy = arrived()!;
    if (y !== undefined) enemy.setSpawnPosition({ x, y });
    return enemy;
  }

  /** Takes skills or cards, as if they were picked. */
  take(...ids: number[]): void {
    takeCards(ids);
  }

  /** Starts the battle from the city. */
  async begin(): Promise<void> {
    const { mode = 'campaign', skills = [], cards = [], waves = true, armed = true } = this.options;
    seed(this.options.seed ?? 1);
    requestBattle(mode, this.level);
    await this.eventually(hasBegun);
    takeCards([...skills, ...cards]);
    if (!waves) holdWaves();
    if (!armed) disarm();
  }

  /** Closes the page and logs in again. Returns in the city, or when a resumed battle has begun. */
  async reload(): Promise<void> {
    this.logIn();
    setPoolDelay(PoolSystem.Inst, this.options.pool === 'late');
    await this.eventually(() => this.isInCity);
    this.frames(4);
    if (Combat.model) await this.eventually(hasBegun);
  }

  private get level(): number {
    const { level, mode = 'campaign' } = this.options;
    return level ?? (mode === 'campaign' ? FIRST_PLAIN_LEVEL : MODES_LEVEL);
  }

  private createPlayer(): PlayerState {
    const { player: kind = 'starter', skills = [], items = {}, build } = this.options;
    const { world } = this.game;
    const make = kind === 'advanced' ? advancedPlayer : newPlayer;
    const player = make({ id: players, account: this.account, platform: '' }, world);
    player.character.create -= 3600;
    for (let passed = 1; passed < this.level; passed++) passLevel(player, world, passed, false);
    for (const id of skills) player.character.skills.list[id] ??= { id: String(id), level: 1 };
    // A player with few coins would be offered some at every return to the city. `build` can allow that.
    player.character.global.AdStageCoin.cdTime = Number.MAX_SAFE_INTEGER;
    for (const [id, count] of Object.entries(items)) setCount(player, id, count);
    build?.(player, world);
    return player;
  }
}

function setPoolDelay(pool: PoolSystem, isLate: boolean): void {
  const getNode = PoolSystem.prototype.getNode.bind(pool);
  pool.getNode = isLate ? (...request) => void setTimeout(() => getNode(...request), LATE_MS) : getNode;
}
