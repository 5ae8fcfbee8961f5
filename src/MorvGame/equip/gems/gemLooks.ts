import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { qualityName } from '#game/equip/upgrade/qualityTexts';
import { ViewUtil } from '#main/core/view/ViewUtil';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { EEquipQualityColor, EEquipQualityLineColor } from '#main/player/items/quality';
import { RES } from '#main/ui/RES';

/** The backgrounds that take the colour of a quality. */
export enum EPlate {
  Gem = 1,
  Piece = 2,
  Socket = 3,
}

export function showPlate(node: Node | null, plate: EPlate, quality: number): void {
  RES.loadImgUiAsync(`Equip/GemstonrPopup${quality}${plate}`, node?.getComponent(Sprite));
}

export function writeInQuality(node: Node | null, text: string, quality: number): void {
  const label = node?.getComponent(Label);
  if (!label) return;
  label.string = text;
  label.color = EEquipQualityColor[quality] ?? label.color;
  label.outlineColor = EEquipQualityLineColor[quality] ?? label.outlineColor;
}

/** Fills the card "bg/left" with a gem's icon, quality, name and effect. */
export function showGemCard(card: Node, gem: NewGemstoneModel): void {
  const part = (path: string) => card.getChildByPath(`layout2/${path}`)!;
  showPlate(card, EPlate.Gem, gem.quality);
  writeInQuality(part('Sprite/Label'), qualityName(gem.quality), gem.quality);
  writeInQuality(part('gemName'), gem.name, gem.quality);
  ViewUtil.setLabelStr(part('bg/content'), gem.desc);
  showGem(part('GemstoneItem'), gem, EViewType.Two);
}

/** Shows a gem in a cell, which may be a recycled one. `count` replaces the stack's own. */
export function showGem(cell: Node, gem: NewGemstoneModel, mode: EViewType, count?: number): void {
  const { ctrl } = cell.getComponent(GemstoneIconView) ?? cell.addComponent(GemstoneIconView);
  ctrl.setViewType(mode);
  ctrl.setModel(gem, count);
}
