import type { RedPointName } from '#game/redpoint/RedPointConst';
import { Singleton } from '#main/core/Singleton';

/** Remembers for the session which features' badges have been checked since the features were unlocked. */
export class RedPointHelper extends Singleton<RedPointHelper>() {
  readonly redNameCheckedMap = new Map<RedPointName, boolean>();

  setCheckedRed(name: RedPointName, value = true): void {
    this.redNameCheckedMap.set(name, value);
  }

  getCheckedRed(name: RedPointName): boolean | undefined {
    return this.redNameCheckedMap.get(name);
  }
}
