import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';

/** A skill as stored in the data file. */
export interface SkillPrefabRecord {
  id: string;
  muzzle: string;
  collision: string;
  disappear: string;
  bullet: { bundle: string; prefab: string };
}

/** The projectile of one skill and the names of its effects. */
export class SkillPrefabData {
  readonly id: number;
  /** Bundle and path of the projectile's prefab. */
  readonly bundle: string;
  readonly prefab: string;
  /** Shown when the skill fires. */
  readonly muzzle: string;
  readonly collision: string;
  readonly disappear: string;

  constructor(record: SkillPrefabRecord) {
    this.id = NumberUtil.stringToInt(record.id);
    this.bundle = StringUtil.stringConvert(record.bullet.bundle);
    this.prefab = StringUtil.stringConvert(record.bullet.prefab);
    this.muzzle = StringUtil.stringConvert(record.muzzle);
    this.collision = StringUtil.stringConvert(record.collision);
    this.disappear = StringUtil.stringConvert(record.disappear);
  }
}
