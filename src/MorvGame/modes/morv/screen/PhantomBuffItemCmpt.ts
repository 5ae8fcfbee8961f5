/*
 * Shows one buff as a badge with an icon and an arrow, and hands its row to the explaining panel
 * on a tap. `showIcon` finds the row and stores it in `data`, which `onTap` reuses.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { BuffTipParams } from '#game/modes/morv/screen/PhantomTipsCmpt';
import { lang } from '#main/lang/Language';
import { limitRankBuffConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';

/** The `type` of a buff that helps the player. */
const HELPFUL = 3;

/** The badge of one of the season's buffs. A tap explains it. */
export class PhantomBuffItemCmpt extends UICell {
  declare _params: [buffId: string, index: number, isRanked: number, extra: number];
  iconSprite: Sprite;
  activationLabel: Label;
  /** The red and the green arrow. */
  arrowNode_1: Node;
  arrowNode_2: Node;
  kuangNode: Node;
  data: ConfigRow<'LimitRankingBuff'> | undefined;

  override start(): void {
    this.showIcon();
  }

  showIcon(): void {
    const [id, index, isRanked] = this._params;
    // For other values of `isRanked` nothing is looked up, and the badge uses whatever `data`
    // already holds. With no row it shows `arrowNode_1` and loads no icon.
    if (isRanked === 1) this.data = limitRankBuffConfig.GetConfig(id);
    this.arrowNode_2.active = this.data?.type === HELPFUL;
    this.arrowNode_1.active = !this.arrowNode_2.active;
    this.activationLabel.string = index === 0 ? lang.format('jrjc') : '';
    if (this.data) RES.loadImgAsyncIcon(`abyss/buff/${this.data.icon}`, this.iconSprite);
  }

  onTap(): void {
    const [, index, isRanked, extra] = this._params;
    // The panel shows its caption just for place 0. The factor leaves the first badge at 0 and
    // turns the others into 10, 20 and so on.
    const params: BuffTipParams = [this.data, 10 * index, isRanked, extra];
    openPanel(UIe.Prefab.phantomTips, params);
  }
}
