import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { EEquipAttrType, EGemAttrType } from '#main/player/equipment/EquipConst';
import { RES } from '#main/ui/RES';

export const familySignPath = (family: number): string => `gemFamily/${family}`;

/** The gem families whose signs the families of the equipment filter borrow. */
const borrowed: Readonly<Record<number, EGemAttrType>> = {
  [EEquipAttrType.Shadow]: EGemAttrType.Shadow,
  [EEquipAttrType.Ice]: EGemAttrType.Ice,
  [EEquipAttrType.Fire]: EGemAttrType.Fire,
  [EEquipAttrType.Ray]: EGemAttrType.Electricity,
};

export const equipFamilySignPath = (family: number): string =>
  familySignPath(borrowed[family] ?? EGemAttrType.Other);

export const attributeSignPath = (type: number): string => `attribute/${type}`;

/** Shows the sign of a piece's description line in a row's child "sign". The special line has a star. */
export function showLineSign(row: Node, piece: EquipBackpack, line: number): void {
  const type = piece.getAttrType(line);
  const path = type === undefined ? familySignPath(0) : attributeSignPath(type);
  RES.loadImgAsyncIcon(path, row.getChildByName('sign')!.getComponent(Sprite));
}
