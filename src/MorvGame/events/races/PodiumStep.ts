import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { showIcon } from '#game/city/cells/cellParts';
import { nameMarkup } from '#game/events/races/raceLooks';
import { lang } from '#main/lang/Language';
import type { PortraitRecord } from '#main/net/contracts/friend';
import type { RacerRecord } from '#main/net/contracts/races';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';

/** One of the three places on a race's podium. */
export class PodiumStep extends Component {
  topRankNot: Node;
  topRankSkin: Sprite;
  topRankName: RichText;
  topRankValueBox: Node;
  topRankValue: Label;

  show(racer: RacerRecord | undefined, measure: string, showsServer: boolean): void {
    this.topRankNot.active = !racer;
    for (const node of [this.topRankSkin.node, this.topRankName.node, this.topRankValueBox])
      node.active = !!racer;
    if (!racer) return;
    const { name, account, sid, score } = racer;
    this.topRankValue.string = `${measure}${lang.colon}${score}`;
    this.topRankName.string = nameMarkup(name || account || '?', '#ffffff', showsServer ? sid : undefined);
  }

  /** Without an outfit in use the figure stays. */
  showOutfit({ skin }: PortraitRecord): void {
    const worn = Object.values(skin?.skinList ?? {}).find(({ isUsed }) => isUsed);
    const image = worn && ExcelMPlayerSkin.Inst.getDataById(worn.skinId)?.image;
    if (image && this.isValid) showIcon(this.topRankSkin, `skin/${image}`);
  }
}
