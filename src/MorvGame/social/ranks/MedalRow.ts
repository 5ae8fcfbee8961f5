import type { SpriteFrame } from '#engine/assets';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { ShopCell } from '#game/shop/ShopCell';
import { lang } from '#main/lang/Language';

/** Base of the rows of rank lists: the first three places get a medal and a gleam. `medalRow` lays it out. */
export abstract class MedalRow extends ShopCell {
  num: Label;
  numIcon: Sprite;
  numIcon1: SpriteFrame;
  numIcon2: SpriteFrame;
  numIcon3: SpriteFrame;
  /** The band behind the head and name, in the colour of the medal. */
  headBg: Sprite;
  headBg1: SpriteFrame;
  headBg2: SpriteFrame;
  headBg3: SpriteFrame;
  animationSG: FrameAnimation;
  protected gleamSeconds = 4;
  private place = 0;

  /** A rank of 0 or less is unranked. Returns whether the place has a medal. */
  protected showPlace(rank: number): boolean {
    const medal = [this.numIcon1, this.numIcon2, this.numIcon3][rank - 1];
    this.place = rank;
    this.num.string = rank > 0 ? String(rank) : lang.format('notRank');
    this.numIcon.node.active = !!medal;
    this.headBg.node.active = !!medal;
    this.unschedule(this.gleam);
    if (!medal) return false;
    this.numIcon.frame = medal;
    this.headBg.frame = [this.headBg1, this.headBg2, this.headBg3][rank - 1];
    this.gleam();
    this.schedule(this.gleam, this.gleamSeconds);
    return true;
  }

  private gleam(): void {
    this.animationSG.play(`rankSG${this.place}`);
  }
}
