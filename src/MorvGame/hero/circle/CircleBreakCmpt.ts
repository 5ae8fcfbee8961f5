/*
 * Runs the panel that raises the circle's level cap for a price. `show` derives everything on
 * display from the current progress and the level table, and runs on start, on a new day and after
 * a breakthrough. A tap checks the step and the payment first, then leaves the breakthrough to
 * `CircleMgr` and refreshes in its callback.
 */
import { gameEvents } from '#engine/EventBus';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Particles } from '#engine/motion/Particles';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { demandPayment } from '#game/city/items/purse';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { nextStep, progress } from '#game/hero/circle/circleRules';
import { lightMarks, priceText } from '#game/hero/circle/circleViews';
import { playLook } from '#game/hero/circle/playLook';
import { celebrate, showItemIcon } from '#game/hero/growthViews';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { NO_RUNE } from '#main/net/contracts/circle';
import { CirclePart, ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** Lifts the circle's level cap. Calls back when it closes. */
export class CircleBreakCmpt extends UICmpt {
  look: FrameAnimation;
  sparks: Particles;
  stars: Node[];
  starLabel: Label;
  /** The level cap, critical chance and critical damage of this tier and of the next. */
  tierNow: Label[];
  tierNext: Label[];
  price: Node;
  priceIcon: Sprite;
  priceLabel: RichText;
  button: Node;

  override start(): void {
    const { circle } = CircleMgr.Instance;
    // Runes are keyed by plan and slot, so plan 2 reads `2_1`. A missing circle, plan entry or
    // rune ends up as `NO_RUNE` and gets the default look.
    const runeId = circle?.useRunes?.[`${circle.selectPlan}_1`]?.runesId ?? NO_RUNE;
    playLook(this.look, runeId === NO_RUNE ? systemConfigs.Circle_Default : runeId);
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  onTapUpgrade(): void {
    const { isCap, price } = nextStep();
    // The order matters: `demandPayment` comes last, so the player isn't asked to pay for a step
    // that isn't a breakthrough or has no price.
    if (!isCap || !price || !demandPayment(price)) return;
    CircleMgr.Instance.onBreak(() => {
      // The panel may have closed before this callback. Its labels must not be touched then, but
      // the opener is called once more, because its first call came before the breakthrough was
      // done.
      if (!this.isValid) return this.fun?.call(this.target);
      this.show();
      celebrate(this.sparks, this.starLabel.node);
    });
  }

  override doClose(): void {
    // A second close stops here, so it doesn't call the opener again.
    if (!this.isValid) return;
    super.doClose();
    this.fun?.call(this.target);
  }

  private show(): void {
    const { level, breakLevel } = progress();
    const table = ExcelMCircleLevel.Inst;
    const { cfg, cfgNext, breakCount } = table.getBreakCfg(level, breakLevel, true);
    // Without a row or a price, the price display is hidden and its old content left alone.
    const price = cfg?.breakThroughConsumption?.[0];
    this.price.active = !!price;
    if (price) {
      showItemIcon(this.priceIcon, price.id);
      this.priceLabel.string = priceText(price);
    }
    this.button.active = nextStep().isCap;
    // The row's id serves as the level cap. When there is no further row, the table's highest
    // level stands in for it, so both columns can show the same tier.
    showTier(this.tierNow, Number(cfg?._id ?? table.maxLevel));
    showTier(this.tierNext, Number(cfgNext?._id ?? table.maxLevel));
    // Clamped to the star nodes available, and the label uses the same number: with 5 nodes, a
    // count of 7 lights 5 and reads 5.
    const stars = Math.min(breakCount, this.stars.length);
    lightMarks(this.stars, stars);
    this.starLabel.string = textByIndex(Caption.stars, stars);
  }
}

/**
 * The bonuses are summed for the level just below the cap, so a cap of 20 asks for 19. They are
 * stored per mille, and dividing by 10 gives percent: 125 becomes 12.5.
 */
function showTier([capLabel, chance, damage]: Label[], cap: number): void {
  const perMille = ExcelMCircleLevel.Inst.getDataSum(cap - 1, 0, CirclePart.Breakthroughs);
  capLabel.string = textByIndex(Caption.levelCap, cap);
  chance.string = textByIndex(Caption.critRate, perMille.burstRateBonus / 10);
  damage.string = textByIndex(Caption.critDamage, perMille.blastBonus / 10);
}
