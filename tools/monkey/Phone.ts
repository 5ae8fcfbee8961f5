import { random, randomInt, seed } from '#engine/random';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { BuildSwitches } from '#main/core/config/BuildSwitches';
import { Heartbeat } from '#main/net/http/Heartbeat';
import { PostQueue } from '#main/net/http/PostQueue';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { reach } from '../battle/fingers';
import { HeadlessGame } from '../battle/HeadlessGame';
import { Session } from '../battle/Session';
import { Neighbours } from './Neighbours';
import { type PlayerKind, players, register } from './players';

const USUAL_LATENCY = 20;
const AUTOMATIC = ['ddreport', 'global_heartbeat'];
/** After a hidden page returns, the client needs this long to notice a new day and to fetch it. */
const CATCH_UP_FRAMES = 400;

/** The running game of one player, without the developers' tools. */
export class Phone extends Session {
  private told = 0;
  readonly neighbours = new Neighbours(this.game, this.account);

  /** Registers the player and logs in. */
  static async open(kind: PlayerKind, luck: number): Promise<Phone> {
    const game = await HeadlessGame.open();
    const { world } = game;
    seed(luck);
    GuideSwitch.guidesEnabled = kind === 'new';
    BuildSwitches.IS_DEBUG_DIALOG = false;
    Object.assign(world, { developer: false, chance: (count: number) => randomInt(0, count) });
    // The login registers a new player.
    const account = `${kind}${luck}`;
    if (kind !== 'new') register(game, account, players[kind]);
    const phone = new Phone(game, account);
    phone.neighbours.foundGuild(kind === 'advanced' ? account : undefined);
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

  /** Waits until a lost reply's effects, regenerated stamina and new mail have arrived. */
  async catchUp(): Promise<void> {
    const beats = () => this.line.sent('global_heartbeat').length;
    this.mendConnection();
    await this.eventually(() => !UIMgrCmpt.Instance.isRecordStale);
    const before = beats();
    await this.eventually(() => beats() > before, 120);
    await this.wait(10);
    await this.eventually(() => !PostQueue.postQueue.length);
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

  /** Returns what the player's taps have posted since the last call. */
  newPosts(): string[] {
    const { posts } = this.line;
    // A login empties the list.
    const from = Math.min(this.told, posts.length);
    this.told = posts.length;
    return posts
      .slice(from)
      .filter(({ cmd }) => !AUTOMATIC.includes(cmd))
      .map(({ cmd, data }) => `${cmd} ${JSON.stringify(data).slice(0, 80)}`);
  }

  mendConnection(): void {
    this.line.latency = USUAL_LATENCY;
    this.line.loseNext();
  }

  /** From now on replies take some time. */
  slowDown(): void {
    this.line.latency = random() < 0.5 ? USUAL_LATENCY : randomInt(100, 5000);
  }

  /** Loses the next posts: what a tap sends next, mostly. */
  loseConnection(): void {
    const losses = Array.from({ length: randomInt(1, 5) }, () => (random() < 0.5 ? 'reply' : 'request'));
    this.line.loseNext(...losses);
  }
}
