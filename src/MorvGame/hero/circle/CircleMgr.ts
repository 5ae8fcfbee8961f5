import { ModuleBase } from '#main/core/ModuleBase';
import type { CircleRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';

/** In a team raid the circle follows the plan chosen for skins. */
const TEAM_RAID_SKIN = 3;

/** Holds the player's rune circle, and that of the raid partner or of a player being viewed. */
export class CircleMgr extends ModuleBase {
  circle: CircleRecord | undefined;
  circleOther: CircleRecord | undefined;

  static get Instance(): CircleMgr {
    return ModuleBase.instanceOf(CircleMgr);
  }

  Init(): void {
    const { playerInfo, inTeam } = SPlayer.Inst;
    if (!playerInfo?.circle) return;
    this.circle = playerInfo.circle;
    // A new day can begin during a raid, which still needs the partner's circle.
    if (!inTeam) this.circleOther = playerInfo.circle;
  }

  get planId(): number {
    const { inTeam, hGlobal } = SPlayer.Inst;
    return Number(inTeam && hGlobal.TeamRaid?.[TEAM_RAID_SKIN]?.planId) || this.circle?.selectPlan || 1;
  }

  /** The look shown under the hero, or null while the circle is locked. */
  get use(): string | null {
    return SPlayer.Inst.hGlobal.max_level < systemConfigs.Circle_Open ? null : lookOf(this.circle);
  }

  get useOther(): string {
    return lookOf(this.circleOther);
  }
}

const lookOf = (circle: CircleRecord | undefined): string =>
  circle?.showRunes?.[circle.selectPlan] ?? systemConfigs.Circle_Default;
