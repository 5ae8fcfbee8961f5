/*
 * Lists ways to open the dialogs and tips of this folder with plausible content, taken from the
 * game's texts, its rule table and the player's equipment. Everything is wrapped in functions, so
 * nothing is looked up before a sample is opened.
 */
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { CommonAttrTips } from '#game/city/tips/CommonAttrTips';
import { showCommonDescribe } from '#game/city/tips/CommonDescribeView';
import { CommonEquipTips } from '#game/city/tips/CommonEquipTips';
import { openTip } from '#game/city/tips/openTip';
import { lang } from '#main/lang/Language';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { ruleConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import type { ScreenSamples } from '#main/ui/ScreenSample';
import { UIID } from '#main/ui/UIID';

const title = () => lang.format('tip');
const question = () => lang.format('error409');
const allRules = () => ruleConfigs.GetArrConfig().map(({ text }) => text);

function showPiece(tip: Node): void {
  const pieces = [...Morv.hEquipSystem.getAllEquips()!.values()];
  // Without a start value `reduce` throws on an empty list, so there must be at least one piece.
  // Among equals the first one wins, because only a higher quality replaces it.
  const piece = pieces.reduce((best, each) => (each.quality > best.quality ? each : best));
  const [attack, first, second, third] = [0, 2, 3, 4].map((line) => piece.getDesc(line));
  tip.getComponent(CommonEquipTips)!.showEquipTips(piece.name, piece.quality, attack, first, second, third);
}

function showAttribute(): void {
  // The tip is opened for a node, so a bare one with a position serves as the attribute row.
  const row = new Node();
  row.setPosition(540, 1200);
  CommonAttrTips.open({ baseValue: 120, upgradeValue: 45, gemstoneValue: 18 }, row);
}

export const samples: ScreenSamples = {
  Tips4: [
    { open: () => TipsMgr.show6(title(), question(), '', 'sample') },
    { open: () => TipsMgr.show5(title(), question()) },
  ],
  TipsNoItem: [
    { open: () => TipsMgr.showNoItem(Item.diamonds) },
    { open: () => TipsMgr.showNoItem(Item.coins) },
  ],
  TipsCost: { open: () => TipsMgr.showCost(title(), question(), '', '', 20, 'item_10001') },
  CommonTips2: { params: () => ({ type: 2 }) },
  rule: [{ params: () => 'Patrol1' }, { params: () => 'AbyssRule1' }],
  CommonDescribe: { open: () => showCommonDescribe(title(), allRules().join('\n')) },
  CommonEquipTips: { open: () => openTip(UIID.CommonEquipTips, showPiece) },
  'Common/CommonAttrTips': { open: showAttribute, close: () => stage.root.find('CommonAttrTips')?.destroy() },
};
