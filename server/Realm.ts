import type { Reply, ServerListRecord } from '#main/player/records';
import type { Call, World } from '#server/commands/command';
import { commands } from '#server/commands/index';
import { advancedPlayer } from '#server/player/advancedPlayer';
import { blankPlayer, newPlayer } from '#server/player/newPlayer';
import type { PlayerState } from '#server/player/PlayerState';
import { startDay } from '#server/player/progress';
import type { RecordStore } from '#server/RecordStore';
import { Refusal, ReplyCode } from '#server/Refusal';
import { isRecord, Malformed } from '#server/shape';

/** In developer mode this account starts as a player who has come a long way. */
const ADVANCED_ACCOUNT = 'advanced';

/** Clients read a player's server off the player's number. */
const IDS_A_SERVER = 1_000_000_000;

export type Push = Call['push'];

/** One game server of the list: its players, and the commands at work on their records. */
export class Realm {
  /** Where pushes go; nowhere until the long connection listens. */
  onPush: Push = () => {};

  private readonly blank = blankPlayer({ id: 0, account: '', platform: '' }, 0);

  constructor(
    readonly listing: ServerListRecord,
    private readonly world: World,
    private readonly store: RecordStore,
    private readonly developer: boolean,
  ) {}

  find(account: string): PlayerState | undefined {
    const text = this.store.get(account);
    return text === undefined ? undefined : complete(JSON.parse(text), this.blank);
  }

  /** Notes a login; a newcomer's record begins here. */
  enter(account: string, platform: string): void {
    const player = this.find(account) ?? this.begin(account, platform);
    player.character.login = this.world.clock.now;
    this.store.put(account, JSON.stringify(player));
  }

  /** Runs one command of a logged-in player. The reply goes out after all that it tells is on the disk. */
  run(account: string, name: string, data: unknown): Reply {
    const command = commands.get(name);
    if (!command || (command.developerOnly && !this.developer)) {
      return { r: ReplyCode.UnknownCommand, msg: `There is no command ${name}` };
    }
    const drafts = new Map<string, PlayerState>();
    const pushes: Parameters<Push>[] = [];
    const look = (key: string) => drafts.get(key) ?? this.find(key);
    const draft = (key: string): PlayerState | undefined => {
      const player = look(key);
      if (player && !drafts.has(key)) {
        drafts.set(key, player);
        startDay(player, this.world);
      }
      return player;
    };
    try {
      const player = draft(account);
      if (!player) return { r: ReplyCode.LoggedInElsewhere, msg: 'Log in first' };
      const push: Push = (...message) => pushes.push(message);
      const answer = command.run(data, {
        ...this.world,
        player,
        other: draft,
        look,
        accounts: () => this.store.keys,
        push,
      });
      const reply: Reply = { r: ReplyCode.Good, ...answer };
      this.keep(drafts);
      for (const message of pushes) this.onPush(...message);
      return reply;
    } catch (error) {
      if (error instanceof Refusal) return { r: error.code, msg: error.message };
      if (error instanceof Malformed) return { r: ReplyCode.Malformed, msg: error.message };
      console.error(`Command ${name} failed:`, error);
      return { r: ReplyCode.Broken, msg: 'The server could not do this' };
    }
  }

  private begin(account: string, platform: string): PlayerState {
    const newcomer = { id: this.listing.id * IDS_A_SERVER + this.store.size + 1, account, platform };
    const isAdvanced = this.developer && account === ADVANCED_ACCOUNT;
    return isAdvanced ? advancedPlayer(newcomer, this.world) : newPlayer(newcomer, this.world);
  }

  private keep(drafts: ReadonlyMap<string, PlayerState>): void {
    const changed = new Map<string, string>();
    for (const [account, player] of drafts) {
      const text = JSON.stringify(player);
      if (text !== this.store.get(account)) changed.set(account, text);
    }
    this.store.putTogether(changed);
  }
}

/** Gives a record that an older version wrote the parts that came later. */
function complete<T extends object>(record: T, blank: T): T {
  for (const key of Object.keys(blank) as (keyof T)[]) {
    const [value, fallback] = [record[key], blank[key]];
    if (value === undefined) record[key] = structuredClone(fallback);
    else if (isRecord(value) && isRecord(fallback)) complete(value, fallback);
  }
  return record;
}
