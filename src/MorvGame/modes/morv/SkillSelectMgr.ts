import { SyntheticAtlas } from '#game/castle/book/atlas/SyntheticAtlas';

/** Keeps the player's progress in the atlas tasks. */
export class SkillSelectMgr extends SyntheticAtlas {
  private static instance: SkillSelectMgr | undefined;

  static get Instance(): SkillSelectMgr {
    SkillSelectMgr.instance ??= new SkillSelectMgr();
    return SkillSelectMgr.instance;
  }
}
