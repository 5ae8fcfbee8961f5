import type { Node } from '#engine/Node';
import { PlayerAssetView } from '#game/city/PlayerAssetView';
import { takesMoney } from '#game/recharge/prices';
import { Core } from '#main/core/Core';
import { Item } from '#main/player/items/Item';
import { MBaseView } from '#main/ui/MBaseView';
import { EUIName } from '#main/ui/UIConst';

const cells: readonly [node: string, item: string][] = [
  ['PropertyCell03', Item.stamina],
  ['PropertyCell01', Item.diamonds],
  ['PropertyCell02', Item.coins],
  ['PropertyCell04', Item.secretScrolls],
  ['PropertyCell05', Item.vouchers],
  ['PropertyCell06', Item.fineGearKeys],
  ['PropertyCell07', Item.gemKeys],
  ['PropertyCell08', Item.fineGemKeys],
];

const shownOn: Record<EUIName, readonly number[]> = {
  [EUIName.Shop]: [1, 6, 7],
  [EUIName.Equip]: [0, 1, 2],
  [EUIName.MainCity]: [0, 1, 2],
  [EUIName.Castle]: [1, 2],
  [EUIName.Challenge]: [0, 1, 2],
};

/** Platforms where the shop accepts gift cards besides money. */
const CREDIT_PLATFORMS = ['mirtano_test', 'mirtano_apk'];

const paysWithGiftCards = (): boolean =>
  !takesMoney() || CREDIT_PLATFORMS.includes(Core.config.game.operationPlatform);

/** Moves the counters to the middle when the gift cards take the place of the player's head. */
const MIDDLE = -108;

/** The currency bar. Shows the resources relevant to the current page. */
export class PlayerPropertyView extends MBaseView {
  private readonly cells: Node[] = [];

  override onLoad(): void {
    for (const [name, itemId] of cells) {
      const cell = this.node.getChildByName(name)!;
      cell.addComponent(PlayerAssetView).itemId = itemId;
      this.cells.push(cell);
    }
  }

  changeAssetsShowContent(name: EUIName): void {
    const withCredit = name === EUIName.Shop && paysWithGiftCards();
    Core.message.dispatchEvent('HideTopPlayerNode', !withCredit);
    this.node.x = withCredit ? MIDDLE : 0;
    const shown = withCredit ? [4, ...shownOn[name]] : shownOn[name];
    for (const [i, cell] of this.cells.entries()) cell.active = shown.includes(i);
  }

  /** Returns the counter of an item that the bar has, whether or not the current page shows it. */
  cellOf(itemId: string): Node | undefined {
    return this.cells[cells.findIndex(([, item]) => item === itemId)];
  }

  // Nothing calls the members below

  _updateSecretScrollActive(shown: boolean): void {
    this.cells[3].active = shown;
    this.cells[1].active = !shown;
  }
}
