/*
 * Draws the guild's bargain from the records in `GuildMgr` and keeps no copy of its own. Three
 * events request fresh data, and the callback of each request runs `show` again; a cut or a
 * purchase redraws in the same way. The player's own entry in `cutList` decides what the button
 * does: without a cut time it cuts, with one it buys, and once the entry is marked as bought the
 * button is hidden.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import { skipDoubleTap } from '#game/shop/holdButton';
import { askToBuy } from '#game/shop/payInstead';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { BARGAIN_LEVEL, memberCap } from '#game/social/guild/guildRules';
import { fillList, fillRewards } from '#game/social/guild/guildViews';
import { lang } from '#main/lang/Language';
import type { BargainCut } from '#main/net/contracts/guild';
import { NetworkClient } from '#main/net/NetworkClient';
import { guildDuoDuoConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

const ownCut = (): BargainCut | undefined =>
  GuildMgr.Instance.cutList.find(({ memberId }) => memberId === NetworkClient.Instance.open_id);

/** The guild's bargain: one button first cuts the price, then buys. */
export class GuildPDDCmpt extends UICmpt {
  priceOld: Label;
  priceNow: Label;
  /** The number of cuts, and their sum. */
  kjLabel: Label;
  kjLabel2: Label;
  btnNode: Node;
  btnLabel: Label;
  /** The purchased mark. */
  ygm: Node;
  rewardList: Node;
  list: Node;
  itemPrefab: Prefab;
  emptyNode: Node;

  override start(): void {
    this.listen(gameEvents, 'guildOutdated', this.refetch);
    this.listen(gameEvents, 'newDay', this.refetch);
    this.listen(gameEvents, 'updateRed', this.refetch);
    this.show();
  }

  show(): void {
    // Requests redraw through callbacks, which may run after the panel has closed.
    if (!this.isValid) return;
    const { guildData, pddData, cutList, level } = GuildMgr.Instance;
    const row = guildDuoDuoConfig.GetConfig(pddData?.id ?? '');
    if (!guildData || !pddData || !row) {
      this.doClose();
      // Without guild data the panel closes silently. The tip is for a guild that has no bargain
      // or no table row for it.
      if (guildData) TipsMgr.show(level === BARGAIN_LEVEL ? 'notopen' : lang.format('ghjs', BARGAIN_LEVEL));
      return;
    }
    const own = ownCut();
    this.priceOld.string = String(row.price);
    this.priceNow.string = String(pddData.price);
    this.kjLabel.string = lang.format('kjrs', `${cutList.length}/${memberCap(guildData)}`);
    // The sum of the cuts is derived from the prices instead of added up: 1000 in the table and
    // 940 now give 60.
    this.kjLabel2.string = lang.format('ljkj', row.price - pddData.price);
    this.ygm.active = !!own?.isBuy;
    this.btnNode.active = !own?.isBuy;
    this.btnLabel.string = lang.format(own?.cutTime ? 'buy' : 'kj');
    this.emptyNode.active = cutList.length === 0;
    fillRewards(this.rewardList, row.items);
    // `toSorted` returns a new array, so the shared `cutList` keeps its order.
    const largestFirst = cutList.toSorted((a, b) => b.cutPrice - a.cutPrice);
    fillList(this.list, this.itemPrefab, largestFirst);
  }

  onTap(): void {
    const own = ownCut();
    // No entry at all and an entry without a cut time both count as not yet cut.
    if (!own?.cutTime) GuildMgr.Instance.sendCutPDD(() => this.onCut());
    else if (!own.isBuy) this.askToBuy();
  }

  onTapNot(): void {
    openPanel(UIe.Prefab.guildPDDNot);
  }

  private askToBuy(): void {
    const { pddData } = GuildMgr.Instance;
    askToBuy('', pddData?.price ?? 0, 'guildBargain', () => GuildMgr.Instance.sendBuyPDD(() => this.show()));
  }

  private onCut(): void {
    this.show();
    const own = ownCut();
    if (!own) return;
    TipsMgr.show(lang.format('pddnkl', own.cutPrice));
    // From now on the same button buys, so a quick second tap would already ask for the purchase.
    // The check is needed because `show` may just have closed the panel.
    if (this.isValid) skipDoubleTap(this.btnNode.getComponent(Button)!);
  }

  private refetch(): void {
    GuildMgr.Instance.sendGetPDD(() => this.show());
  }
}
