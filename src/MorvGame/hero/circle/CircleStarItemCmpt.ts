/*
 * Draws one row of the star popup: the marks of its star and the rune's effect there, grayed while
 * the rune hasn't reached it.
 */
import type { Node } from '#engine/Node';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { effectOf, type Rune, starOf } from '#game/hero/circle/circleRules';
import { highlighted, lightMarks } from '#game/hero/circle/circleViews';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { UICmpt } from '#main/ui/UICmpt';

/** What a rune does at one star. */
export class CircleStarItemCmpt extends UICmpt {
  declare _params: { config: Rune; star: number };
  bg: Sprite;
  stars: Node[];
  lock: Node;
  desc: RichText;

  override start(): void {
    const { config, star } = this._params;
    lightMarks(this.stars, star);
    // With the rune at star 2, rows 1 and 2 are open and those from 3 on are locked.
    this.lock.active = starOf(config) < star;
    this.bg.grayscale = this.lock.active;
    this.desc.string = textByIndex(Caption.effect, effectOf(config, star, highlighted));
  }
}
