import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Combat } from '#game/battle/Combat';
import { Core } from '#main/core/Core';
import { UIConfigData } from '#main/ui/UIConfigData';
import type { UIID } from '#main/ui/UIID';
import type { World } from '#server/Call';
import type { PlayerState } from '#server/player/PlayerState';
import type { AutoPlayer } from './AutoPlayer';
import type { HeadlessGame } from './HeadlessGame';

/** One account at the headless game. A login creates the account if it is new. */
export class Session {
  /** Replace it to change what is played automatically. */
  autoPlayer: AutoPlayer | undefined;

  constructor(
    protected readonly game: HeadlessGame,
    readonly account: string,
  ) {}

  /** The connection to the server: what was posted, and which posts get lost. */
  get line() {
    return this.game.line;
  }

  /** The server's tables, clock and dice. Its rolls are all 0 at the start of a fight. */
  get world(): World {
    return this.game.world;
  }

  /** The player's record as the server has it. */
  get record(): PlayerState {
    return this.game.realm.find(this.account)!;
  }

  get isInCity(): boolean {
    return !Combat.model && !!stage.root.find('ToggleShop')?.isLive && !stage.root.find('Loading')?.isLive;
  }

  /** Returns the node of a screen, if it is open. */
  screen(id: UIID): Node | undefined {
    const { popup, ui, dialog, system } = Core.gui;
    return [popup, ui, dialog, system].flatMap((layer) => layer.get(UIConfigData[id].prefab))[0];
  }

  /** Runs frames. Skills and enemies each get every second one. */
  frames(count = 1): void {
    for (let i = 0; i < count; i++) {
      this.game.step();
      this.autoPlayer?.play(this.game.frame);
    }
  }

  /** Lets time pass without a frame, as it does in a hidden page. */
  hide(seconds: number): void {
    this.game.clock.advance(seconds);
  }

  /** Runs for `seconds` of real time. */
  run(seconds: number): void {
    this.frames(Math.round(seconds / this.game.frame));
  }

  /** Runs until `done` is true and returns the seconds that took. Throws after `limit` seconds. */
  until(done: () => unknown, limit = 60): number {
    let passed = 0;
    for (; !done(); passed += this.game.frame) {
      if (passed > limit) throw new Error(`Still not true after ${limit} s: ${done}`);
      this.frames();
    }
    return passed;
  }

  /** Like `until`, but lets promises settle between frames. Entering a battle needs that. */
  async eventually(done: () => unknown, limit = 20): Promise<void> {
    for (let passed = 0; !done(); passed += this.game.frame) {
      if (passed > limit) throw new Error(`Still not true after ${limit} s: ${done}`);
      this.frames();
      await new Promise(setImmediate);
    }
  }

  /** Closes the page and opens it again. Returns while the game is loading. */
  logIn(): void {
    this.game.logIn(this.account);
  }
}
