import { random, randomInt, seed } from '#engine/random';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { BuildSwitches } from '#main/core/config/BuildSwitches';
import { Heartbeat } from '#main/net/http/Heartbeat';
import { reach } from '../battle/fingers';
import { HeadlessGame } from '../battle/HeadlessGame';
import { Session } from '../battle/Session';
import { Neighbours } from './Neighbours';
import { type PlayerKind, players } from './players';

const ACCOUNT = 'monkey';
/** After a hidden page returns, the client needs this long to notice a new day and to fetch it. */
const CATCH_UP_FRAMES = 400;

/** The running game of one player, without the developers' tools. */
export class Phone extends Session {
  private told = 0;
  readonly neighbours = new Neighbours(this.game, this.account);

  /** Registers the player and logs in. */
  static async open(kind: PlayerKind, luck: number): Promise<Phone> {
    const game = await HeadlessGame.open();
    const { realm, world } = game;
    seed(luck);
    GuideSwitch.guidesEnabled = kind === 'new';
    BuildSwitches.IS_DEBUG_DIALOG = false;
    Object.assign(world, { developer: false, chance: (count: number) => randomInt(0, count) });
    realm.transact(({ players: all }) => {
      all.put(ACCOUNT, players[kind]({ id: 1e9 + all.nextId(), account: ACCOUNT, platform: '' }, world));
    });
    const phone = new Phone(game, ACCOUNT);
    await phone.reload();
    return phone;
  }

  /** The city's bottom bar takes taps. */
  get isHome(): boolean {
    const bar = stage.root.find('ToggleShop');
    return !!bar?.isLive && !!reach(bar);
  }

  async wait(frames: number): Promise<void> {
    for (let i = 0; i < frames; i++) {
      this.frames();
      await new Promise(setImmediate);
    }
  }

  async reload(): Promise<void> {
    this.logIn();
    await this.eventually(() => !stage.root.find('Loading')?.isLive, 60);
    Heartbeat.Inst.init();
    this.neighbours.connect();
  }

  /** Leaves the page in the background for some seconds. */
  async putAside(seconds: number): Promise<void> {
    screen.setShown(false);
    this.hide(seconds);
    screen.setShown(true);
    await this.wait(CATCH_UP_FRAMES);
  }

  /** Asks the server without the client's knowledge. */
  readonly read = async <R>(cmd: string, data = {}): Promise<R> =>
    this.game.realm.run(this.account, cmd, data) as R;

  /** Returns the commands that were posted since the last call. */
  newPosts(): string[] {
    const { posts } = this.line;
    // A login empties the list.
    const from = Math.min(this.told, posts.length);
    this.told = posts.length;
    return posts.slice(from).map(({ cmd, data }) => `${cmd} ${JSON.stringify(data).slice(0, 80)}`);
  }

  /** Loses the next post of a command that this session has sent before. Returns the command. */
  loseSomething(): string {
    const { posts } = this.line;
    const cmd = posts[randomInt(0, posts.length)]?.cmd ?? 'global_heartbeat';
    this.line.lose(cmd, random() < 0.5 ? 'reply' : 'request');
    return cmd;
  }
}
