/*
 * Fills a hero's head, name and description from the params when the view starts, and runs the
 * opener's callback when it is destroyed. showHero is separate from start so that a subclass with
 * params of another shape can pass in a hero it has put together.
 */
import type { Label } from '#engine/widgets/Label';
import type { HeroHeadCmpt, HeroHeadData } from '#game/hero/heroes/HeroHeadCmpt';
import { describeHero } from '#game/hero/heroes/HeroTipsInfoCmpt';
import { UICmpt } from '#main/ui/UICmpt';

/** Shows the hero that it is opened with. Calls back when it closes. */
export class HeroNoticeCmpt extends UICmpt {
  head: HeroHeadCmpt;
  nameLabel: Label;
  desc: Label;

  override start(): void {
    this.showHero(this._params);
  }

  override onDestroy(): void {
    this.fun?.call(this.target);
  }

  protected showHero(hero: HeroHeadData): void {
    const { name, desc } = describeHero(hero.id ?? '');
    this.head.selectArena = true;
    this.head.initParams(hero);
    this.head.show();
    this.nameLabel.string = name;
    this.desc.string = desc;
  }
}
