/*
 * Fills one wardrobe card from an outfit's table row and keeps its marks in line with what the
 * player holds. The constructor sets what stays the same, such as the name, the pictures and the
 * badge in the current language. The refresh step redraws the rest from the player's skin record
 * and can be repeated after a change, while the chosen mark is set separately from outside. The
 * node must already contain the named children, because the lookups assume that they exist.
 */
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { lightMarks } from '#game/hero/circle/circleViews';
import { canAdvance, copiesOf, type Fashion } from '#game/hero/fashion/fashionRules';
import { figureTint, showPicture } from '#game/hero/fashion/fashionViews';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { SKIN_COPIES } from '#main/player/hero/skinConst';
import { SPlayer } from '#main/player/SPlayer';
import { RES } from '#main/ui/RES';

/** An outfit's card in the wardrobe. */
export class FashionCard {
  constructor(
    readonly node: Node,
    readonly fashion: Fashion,
    /** The outfit's index in the table. */
    readonly cellIndex: number,
  ) {
    node.name = fashion.id;
    this.part('Name').getComponent(Label)!.string = fashion.name;
    showPicture(this.part('DressSD'), `skin/${fashion.image}`);
    RES.loadImgUiAsync(`Dress/card${fashion.quality}`, this.part('quality').getComponent(Sprite));
    RES.loadImgUiAsync(`Text/已穿戴1_${lang.currentLanguage}`, this.part('equip').getComponent(Sprite));
  }

  set isChosen(chosen: boolean) {
    this.part('SelectedIcon').active = chosen;
  }

  /** Shows what the player holds of the outfit. */
  refresh(): void {
    const { id, skillId } = this.fashion;
    const record = SPlayer.Inst.hSkin.getSkinData(id);
    this.part('DressSD').getComponent(Sprite)!.color = figureTint(this.fashion, !!record);
    // Without a record the mask, the lock and the copy count are shown; with one all three
    // disappear.
    for (const name of ['Mask', 'lock', 'copies']) this.part(name).active = !record;
    this.part('copies').getComponent(ProgressBar)!.progress = copiesOf(id) / SKIN_COPIES;
    this.part('copies/count').getComponent(Label)!.string =
      `${Utils.propertyNumberToString(copiesOf(id))}/${SKIN_COPIES}`;
    this.part('stars').active = !!record && !!skillId;
    // The first child of each star is the part that is switched. A record with 2 stars shows two
    // of them, and a missing record shows none.
    lightMarks(
      this.part('stars').children.map((star) => star.children[0]),
      record?.star ?? 0,
    );
    this.part('redPoint').active = canAdvance(id);
    this.part('equip').active = !!record?.isUsed;
  }

  private part(path: string): Node {
    return this.node.getChildByPath(path)!;
  }
}
