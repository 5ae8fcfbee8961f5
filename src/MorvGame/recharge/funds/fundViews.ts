/** What the fund screen and the special offers' fund pages share. */
import type { Prefab } from '#engine/Asset';
import type { Node } from '#engine/Node';
import { gemModelOf } from '#game/city/rewards/rewardCells';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { FundMgr } from '#game/recharge/funds/FundMgr';
import { FundRowView } from '#game/recharge/funds/FundRowView';
import { addPieceCell, type GiftEntry, idOf } from '#game/recharge/gifts/giftCells';
import { priceText } from '#game/recharge/prices';
import { lang } from '#main/lang/Language';
import { foundationLevelConfig, foundationTypeConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';

export const isMageFund = (typeId: string): boolean =>
  !!foundationTypeConfig.GetConfig(typeId)?.type.startsWith('MageFoundation');

/** Returns the start of the paths of a fund's pictures. */
export const fundArt = (typeId: string): string =>
  `Activity/jijing/${isMageFund(typeId) ? '法师' : '守卫'}基金`;

export const fundHint = (typeId: string): string => lang.format(isMageFund(typeId) ? 'fundtip1' : 'fundtip2');

export function tierPrice(costId: string): string {
  if (FundMgr.Instance.isBuyFund(costId)) return lang.format('Purchased');
  return priceText(foundationLevelConfig.GetConfig(costId));
}

/** Replaces a list's rows. Returns the position of the last one with something to claim, or 0. */
export function buildFundRows(list: Node, rowPrefab: Prefab, typeId: string): number {
  const funds = FundMgr.Instance;
  const rows = funds.rowsOf(typeId);
  list.destroyAllChildren();
  for (const [index, conf] of rows.entries()) {
    const row = rowPrefab.create().getComponent(FundRowView)!;
    row.index = index;
    row.initParams({ typeId, conf, isFirst: index === 0, isLast: index === rows.length - 1 });
    list.addChild(row.node);
  }
  return Math.max(
    0,
    rows.findLastIndex(({ _id }) => funds.isCanReward(typeId, _id)),
  );
}

/** Opens the buy pop-up of a tier that isn't bought yet. */
export function offerTier(
  opener: unknown,
  typeId: string,
  costId: string | undefined,
  onBought?: () => void,
): void {
  if (costId && !FundMgr.Instance.isBuyFund(costId))
    openPanel(UIe.Prefab.fundBuy, { typeId, costId }, { onDone: onBought, owner: opener });
}

export function claimWholeFund(typeId: string, onClaimed: () => void): void {
  if (FundMgr.Instance.hasCanReceiveType(typeId)) FundMgr.Instance.oneClickClaim(typeId, onClaimed);
  else TipsMgr.show('zwklq');
}

export const isPiece = (entry: GiftEntry): boolean => !!entry.att1;
export const isGem = (entry: GiftEntry): boolean => !entry.att1 && !!entry.type;

/** Adds the cell of a piece of equipment or of a gem. */
export function addFindCell(slot: Node, entry: GiftEntry): void {
  if (isPiece(entry)) {
    addPieceCell(slot, entry, EShowEquipType.DisplayFund);
    return;
  }
  const id = idOf(entry);
  const gem = gemModelOf({
    id,
    uid: entry.uid ?? id,
    quality: Number(entry.quality),
    type: Number(entry.type),
    count: 1,
  });
  RES.getGemPrefab(gem, slot, -1, EViewType.Display, null, null, 1);
}
