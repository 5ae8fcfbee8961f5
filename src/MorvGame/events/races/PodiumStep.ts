import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { showIcon } from '#game/city/cells/cellParts';
import { nameMarkup } from '#game/events/races/raceLooks';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { lang } from '#main/lang/Language';
import type { PortraitRecord } from '#main/net/contracts/friend';
import type { RacerRecord } from '#main/net/contracts/races';
import { DEFAULT_SKIN } from '#main/player/hero/skinConst';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';

/** One of the three places on a race's podium. */
export class PodiumStep extends Component {
  topRankNot: Node;
  topRankSkin: Sprite;
  topRankName: RichText;
  topRankValueBox: Node;
  topRankValue: Label;
  /** The account whose outfit was fetched for the figure. */
  private dressedAs: string | undefined;

  show(racer: RacerRecord | undefined, measure: string, showsServer: boolean): void {
    this.topRankNot.active = !racer;
    for (const node of [this.topRankSkin.node, this.topRankName.node, this.topRankValueBox])
      node.active = !!racer;
    if (!racer) return;
    const { name, account, sid, score } = racer;
    if (this.dressedAs && this.dressedAs !== account) {
      this.dressedAs = undefined;
      this.showSkin(DEFAULT_SKIN);
    }
    this.topRankValue.string = `${measure}${lang.colon}${score}`;
    this.topRankName.string = nameMarkup(name || account || '?', '#ffffff', showsServer ? sid : undefined);
  }

  /** Dresses the figure like the racer. Returns whether that takes a request: an outfit is fetched once. */
  fetchOutfit({ account, sid }: RacerRecord): boolean {
    if (!account || !sid || this.dressedAs === account) return false;
    this.dressedAs = account;
    TimeLimitActivityMgr.Instance.getRankInfo(account, sid, ({ userdata }) => {
      // Another racer may have taken the place meanwhile.
      if (this.isValid && this.dressedAs === account) this.showOutfit(userdata);
    });
    return true;
  }

  /** Without an outfit in use the figure stays. */
  private showOutfit({ skin }: PortraitRecord): void {
    const worn = Object.values(skin?.skinList ?? {}).find(({ isUsed }) => isUsed);
    if (worn) this.showSkin(worn.skinId);
  }

  private showSkin(skinId: string): void {
    const image = ExcelMPlayerSkin.Inst.getDataById(skinId)?.image;
    if (image) showIcon(this.topRankSkin, `skin/${image}`);
  }
}
