/** Tuning values for equipment and gems. The settings override the two merge limits once at startup. */
export class Constants {
  /** Points that one inlaid gem adds to its equipment's gem score, by gem quality. */
  static readonly QualityMosaicValue: readonly number[] = [0, 1, 2, 3, 4, 5, 6, 7];
  /** Gem score ranges of equipment qualities 1 to 7. `min` is inclusive, `max` exclusive. */
  static readonly QualityIntervalValue: readonly { min: number; max: number }[] = [
    { min: 0, max: 6 },
    { min: 6, max: 11 },
    { min: 11, max: 16 },
    { min: 16, max: 21 },
    { min: 21, max: 26 },
    { min: 26, max: 31 },
    { min: 31, max: 36 },
  ];
  static MaxGemstoneQuality = 6;
  static readonly MaxEquipQuality = 7;
  /** Pieces of one quality that merge into one of the next. */
  static MinMergerNumber = 5;
  static readonly MinEquipMergerNumber = 5;
  static readonly InitialAttack = 0;
  static readonly MinExtraAttackGemstoneID = 50001;
  static readonly MaxExtraAttackGemstoneID = 50007;
  /** Multiplier for an attribute value, by calculation type. */
  static readonly AttrCalculateType: Readonly<Record<number, number>> = { 1: 1, 2: 0.1, 3: 0.001 };
}
