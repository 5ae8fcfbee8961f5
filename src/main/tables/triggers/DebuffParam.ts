/*
 * Converts the untyped cells of one debuff into numbers. A new instance starts with defaults, and
 * `parsingData01` then fills it from a single object.
 */
import { NumberUtil } from '#main/core/util/NumberUtil';

/** One debuff as a skill, a card, an upgrade effect or a trigger applies it. */
export class DebuffParam {
  /**
   * Undefined until `parsingData01` runs; the other fields start with a number.
   */
  id: number;
  range = 0;
  /** Chance in thousandths. */
  probability = 0;
  /** Strength in thousandths. */
  percentage = 1000;
  distance = 0;
  traction = 0;
  tractionForce = 0;
  /** Seconds. */
  time = 0;
  /** Seconds between two pulses. */
  interval = 0;
  count = 0;
  magnification = 0;
  damagePercentage = 0;
  lifePercentage = 0;

  parsingData01(obj: Readonly<Record<string, unknown>>): void {
    this.id = NumberUtil.stringToInt(obj.id);
    this.range = NumberUtil.stringToFloat(obj.range);
    this.probability = NumberUtil.stringToFloat(obj.probability);
    this.percentage = NumberUtil.stringToFloat(obj.percentage, 1000);
    this.distance = NumberUtil.stringToFloat(obj.distance);
    this.traction = NumberUtil.stringToFloat(obj.traction);
    // `amplitude` takes precedence over `tractionForce`. A missing, empty or numeric zero
    // amplitude falls through, but the string "0" counts as set.
    this.tractionForce = NumberUtil.stringToFloat(obj.amplitude || obj.tractionForce);
    this.time = NumberUtil.stringToFloat(obj.time);
    this.interval = NumberUtil.stringToFloat(obj.interval);
    this.count = NumberUtil.stringToFloat(obj.count);
    // Must come after `percentage` is parsed, because a magnification replaces it: 1.5 gives 1500
    // thousandths, whatever the percentage cell held.
    if (obj.magnification) {
      this.magnification = NumberUtil.stringToFloat(obj.magnification);
      this.percentage = 1000 * this.magnification;
    }
    this.damagePercentage = NumberUtil.stringToFloat(obj.damagePercentage);
    this.lifePercentage = NumberUtil.stringToFloat(obj.lifePercentage);
  }
}
