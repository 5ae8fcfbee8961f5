/*
 * Pairs one test server with one logged-in player and offers the deeds that tasks count as methods
 * to call at will. start fixes the dice and the clock; after that the deeds send commands and read
 * the realm's current record to choose their target. Where a deed needs time to pass it moves the
 * server's clock itself, but supplies and passed levels are up to the caller, through getRich,
 * passLevels or winNextLevel.
 */
import { staticData } from '#bundles/excel/staticData';
import { DAY, HOUR } from '#main/core/time/seconds';
import { Item } from '#main/player/items/Item';
import type { EquipmentRecord, GemRecord, TasksPart } from '#main/player/records';
import type { GameServer } from '#server/GameServer';
import type { ServerSettings } from '#server/ServerSettings';
import { startServer, TestPlayer } from '#tests/server/play';

const SUPPLIES = 1_000_000;

/** A player on a server with the game's real tables, who does what tasks ask for by the real commands. */
export class Doer {
  /**
   * Number of gems inlaid so far, from which inlayGem picks the next type.
   */
  private gems = 0;

  /**
   * Private because logging in is asynchronous: start has to finish that before there is a player
   * to hold.
   */
  private constructor(
    readonly server: GameServer,
    readonly player: TestPlayer,
  ) {}

  /** Starts at noon on a Monday. */
  static async start(tables: ServerSettings['tables'] = staticData()): Promise<Doer> {
    // Stands in for chance with a repeatable, evenly spread sequence. For a count of 10 the first
    // roll is 0.618, giving 6, and the second 1.236 % 1, giving 2; the result stays below count.
    let roll = 0;
    const server = await startServer({
      tables,
      chance: (count) => Math.floor(((roll += 0.618034) % 1) * count),
    });
    // The clock is moved before the log-in, so the player first appears at this moment and not at
    // the server's starting time.
    server.clock.set(server.clock.week + 7 * DAY + 12 * HOUR);
    return new Doer(server, await TestPlayer.logIn(server));
  }

  get realm() {
    return this.server.realms.get(1)!;
  }

  /**
   * Looked up at each access, so a deed sees what the previous command left behind.
   */
  get record() {
    return this.realm.find('ann')!;
  }

  async tasks(): Promise<TasksPart> {
    return (await this.player.character()).tasks;
  }

  /**
   * Sends nothing if the level is already reached. The loop relies on each quick pass raising
   * max_level.
   */
  async passLevels(last: number): Promise<void> {
    while (this.record.character.global.max_level < last) await this.player.do('pve_quick_pass');
  }

  /** Gives plenty of everything but experience. */
  getRich(): void {
    this.realm.transact(({ call }) => {
      // Entries are replaced, not added to, so a further call refills what was spent to the same
      // amount.
      const { items } = call.other('ann')!.character;
      for (const { _id: id } of call.tables.rows('Item'))
        if (id !== '20001') items[id] = { id, count: SUPPLIES };
    });
  }

  wait(seconds: number): void {
    this.server.clock.advance(seconds);
  }

  /**
   * The deeds are arrow functions so that they can be put in a table and called without the
   * object, still bound to this player.
   */
  winNextLevel = () => this.player.win(this.record.character.global.max_level + 1);

  /** Wins the last experience that the player's next level needs. */
  rise = () => {
    this.realm.transact(({ call }) => {
      const { level, items } = call.other('ann')!.character;
      // One point short of the next level's total, so whatever experience the win brings is
      // enough: for a total of 500 this sets 499. It must come before the win.
      items[Item.exp].count = call.tables.number('PlayerLevel', level + 1, 'expSum') - 1;
    });
    return this.winNextLevel();
  };

  replayLevel = () => this.player.win(1);

  stackCards = async () => {
    await this.player.do('pve_game_start', { levelId: 1 });
    const skillStat = { 101: { killNum: 9, upNum: 3 } };
    const result = { levelId: 1, pipeCount: 5, hpRate: 100, time: 60, killNum: 9, skillStat };
    // The seal is taken only now, after the start command has been answered.
    await this.player.do('pve_game_over', { ...result, ...this.player.seal() });
  };

  openLevelChests = () => {
    // Picks the first level whose chest is unopened. With none left, the command goes out without
    // a level id.
    const level = Object.values(this.record.character.pve).find(({ pickReward1 }) => !pickReward1);
    return this.player.do('global_quickPicked', { type: 1, levelId: level?.levelId });
  };

  sweep = () => this.player.do('pve_sweep', { count: 1 });

  lookUpMonster = () => this.player.do('task_watchPveMonsterDetail');

  redrawCards = () => this.player.do('global_watch_ad', { id: '12', isFinish: true });

  enterAbyss = async () => {
    // A new day first, so that repeated runs don't use up one day's visits.
    this.wait(DAY);
    await this.player.do('pve_abysm_start');
    // Three layers beyond the best so far, so each run also sets a record: after 6 it reports 9.
    const abysmNum = this.record.character.global.abysmHistoryMax + 3;
    await this.player.do('pve_abysm_over', { abysmNum, isPass: false, killNum: 7, ...this.player.seal() });
  };

  fightPhantom = () => this.player.do('task_phatom_start');

  /** Alone, since a task must not depend on finding a partner. */
  raid = async () => {
    // These commands run straight on the realm and not through the player, so a refusal has to be
    // turned into an error here.
    const send = (command: string, data: object) => {
      const reply = this.realm.run('ann', command, data) as {
        r: number;
        msg?: string;
        TeamRaidInfo?: { uid: string };
      };
      if (reply.r !== 0) throw new Error(`${command}: ${reply.r} ${reply.msg}`);
      return reply;
    };
    this.realm.connect('ann');
    const uid = send('pvp_teamRaidCreateRoom', { levelId: 1 }).TeamRaidInfo?.uid;
    send('pvp_teamRaidStart', { uid });
    // Five minutes of server time lie between the start and the reported end.
    this.wait(300);
    send('pvp_teamRaidOver', {
      uid,
      fight: JSON.stringify({ hpRate: 80, pipeCount: 15, boss1: 1, boss2: 1, boss3: 1, killNum: 400 }),
    });
  };

  raiseSkill = () => {
    // Taking the lowest spreads the upgrades over all skills. Object.values makes a new array, so
    // sorting leaves the record alone.
    const [lowest] = Object.values(this.record.character.skills.list).sort((a, b) => a.level - b.level);
    return this.player.do('skill_upgrade', { skillId: lowest.id });
  };

  raiseGear = () => {
    const [lowest] = Object.values(this.record.character.equipment.typeList).sort(
      (a, b) => a.level - b.level,
    );
    return this.player.do('equipment_upgrade', { type: lowest.type });
  };

  raiseWall = () => this.player.do('wall_upgradeBreak');

  raiseCircle = async () => {
    // The upgrade may be refused when a breakthrough is due, so it is posted for its reply code
    // and the breakthrough is tried instead.
    if ((await this.player.post('circle_upgrade')).r !== 0) await this.player.do('circle_breakLevel');
  };

  washGear = async () => this.player.do('equipment_beforehandCleaning', { uid: await this.piece(301031) });

  dismantleGear = async () =>
    this.player.do('equipment_disassemble', { uidArray: [await this.piece(301021)] });

  mergeGear = async () => {
    const pieces = [];
    // Each piece is created anew and listed by its own uid, so the merge doesn't touch gear that
    // is worn.
    for (let i = 0; i < 5; i++) pieces.push({ id: await this.piece(301021), count: 1 });
    await this.player.do('equipment_synthetic', { equipmentIds: { '1_2': pieces } });
  };

  inlayGem = async () =>
    this.player.do('gem_wear', { planId: 1, uid: await this.gem(1 + (this.gems++ % 6), 2) });

  mergeGems = async () => {
    let id = '';
    // Only the last id is kept: sent with a count of 5 it stands for all five equal gems, unlike
    // gear, which is listed piece by piece.
    for (let i = 0; i < 5; i++) id = await this.gem(1, 1);
    await this.player.do('gem_synthetic', { gemIds: { '1_1': [{ id, count: 5 }] } });
  };

  openShopChests = () => this.player.do('global_open_shop_box', { itemId: 'box1', count: 10 });

  /**
   * Returns the deed instead of doing it, so the shop id can be bound while a table of deeds is
   * built.
   */
  buy = (shopId: string) => () => this.player.do('global_exchange', { shopId, count: 1 });

  openWorkshop = (id: number) => () => this.player.do('studio_unlock', { id });

  /**
   * Eight hours pass before the collection. The workshop must have been opened beforehand, as this
   * doesn't do it.
   */
  collectWorkshop = (id: number) => () => {
    this.wait(8 * HOUR);
    return this.player.do('studio_reward_studio', { id });
  };

  collectPatrol = async () => {
    // Both patrol deeds unlock first, so neither relies on the other having run.
    await this.player.do('studio_unlock_patral');
    this.wait(HOUR);
    await this.player.do('studio_reward_patrol');
  };

  sendQuickPatrol = async () => {
    await this.player.do('studio_unlock_patral');
    await this.player.do('studio_quick_reward_patrol');
  };

  claimDailyTask = async () => {
    for (let i = 0; i < 3; i++) await this.replayLevel();
    await this.player.do('task_pick_daily_task', { taskId: 1 });
  };

  private async piece(equipmentId: number): Promise<string> {
    return ((await this.player.do('equipment_create', { equipmentId })).equipmentInfo as EquipmentRecord).uid;
  }

  private async gem(type: number, quality: number): Promise<string> {
    return ((await this.player.do('gem_create', { gemId: '6005', type, quality })).gemInfo as GemRecord).uid;
  }
}
