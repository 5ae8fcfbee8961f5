import type { Node } from '#engine/Node';
import { PlayerAssetView } from '#game/city/PlayerAssetView';
import { Core } from '#main/core/Core';
import { EMItemID } from '#main/player/items/EMItemID';
import { MBaseView } from '#main/ui/MBaseView';
import { EUIName } from '#main/ui/UIConst';

/** Item id of top-up credit, which can be spent on purchases. */
const RECHARGE_CREDIT = '666666';

const cells: readonly [node: string, item: string][] = [
  ['PropertyCell03', EMItemID.MBodyPower],
  ['PropertyCell01', EMItemID.MDiamond],
  ['PropertyCell02', EMItemID.MCoin],
  ['PropertyCell04', EMItemID.MSecretScroll],
  ['PropertyCell05', RECHARGE_CREDIT],
  ['PropertyCell06', EMItemID.Ebox2],
  ['PropertyCell07', EMItemID.Gbox1],
  ['PropertyCell08', EMItemID.Gbox2],
];

const shownOn: Record<EUIName, readonly number[]> = {
  [EUIName.Shop]: [1, 6, 7],
  [EUIName.Equip]: [0, 1, 2],
  [EUIName.MainCity]: [0, 1, 2],
  [EUIName.Castle]: [1, 2],
  [EUIName.Challenge]: [0, 1, 2],
};

/** Platforms where the shop accepts top-up credit. */
const CREDIT_PLATFORMS = ['mirtano_test', 'mirtano_apk'];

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
    const withCredit = name === EUIName.Shop && CREDIT_PLATFORMS.includes(Core.config.game.operationPlatform);
    Core.message.dispatchEvent('HideTopPlayerNode', !withCredit);
    const shown = withCredit ? [4, ...shownOn[name]] : shownOn[name];
    for (const [i, cell] of this.cells.entries()) cell.active = shown.includes(i);
  }

  _updateSecretScrollActive(shown: boolean): void {
    this.cells[3].active = shown;
    this.cells[1].active = !shown;
  }
}
