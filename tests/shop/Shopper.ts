import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { ShopUICmpt } from '#game/shop/page/ShopUICmpt';
import type { RowCell } from '#game/shop/RowCell';
import type { GlobalPart } from '#main/player/records';
import { enterCity } from '#tests/battle/fight';
import { find } from '#tests/engine/headless';
import { TappingPlayer } from '#tests/ui/TappingPlayer';

export interface Setup {
  /** The highest passed level. */
  level?: number;
  items?: Record<string, number>;
  edit?(global: GlobalPart, now: number): void;
}

type AnyCell = RowCell<{ _id: string }>;

/** A player who goes shopping, in the whole game on a fake clock. */
export class Shopper extends TappingPlayer {
  static async inCity({ level = 20, items, edit }: Setup = {}): Promise<Shopper> {
    const game = await enterCity({
      level: level + 1,
      items,
      build: ({ character }, { clock }) => edit?.(character.global, clock.now),
    });
    return new Shopper(game);
  }

  static async inShop(setup?: Setup): Promise<Shopper> {
    const shopper = await Shopper.inCity(setup);
    await shopper.tap('ToggleShop');
    return shopper;
  }

  get page(): ShopUICmpt {
    return find('shopUI').getComponent(ShopUICmpt)!;
  }

  /** The visible cells of a kind. */
  cells<Cell extends Component>(type: new () => Cell, below = stage.root): Cell[] {
    return below.getComponentsInChildren(type).filter(({ node }) => node.isLive);
  }

  /** Returns the cell of a row, scrolled into view if it is on the shop page. */
  cell<Cell extends AnyCell>(type: new () => Cell, id: string): Cell {
    const cell = this.cells(type).find(({ data }) => data._id === id)!;
    if (stage.root.find('shopUI')?.isLive) this.scrollTo(cell.node);
    return cell;
  }

  scrollTo(node: Node): void {
    const { sorBox } = this.page;
    stage.settle();
    sorBox.scrollToOffset({
      y: sorBox.getScrollOffset().y + sorBox.node.worldPosition.y - node.worldPosition.y,
    });
  }

  /** Taps, and closes the reward dialog that must follow. */
  async collect(...targets: (string | Node)[]): Promise<void> {
    await this.tap(...targets);
    await this.closeRewards();
  }

  async skip(seconds: number): Promise<void> {
    this.game.hide(seconds);
    await this.wait(7);
  }
}
