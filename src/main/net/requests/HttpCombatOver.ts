/*
 * Reports a finished campaign battle and carries the reply into the player's record. The body
 * comes from the battle's `data` getter. The reply's `pveInfo` updates the level first, and the
 * level that results decides which limits rise. Tasks and screens learn of this through events on
 * `Core.message`, the settlement's own event last.
 */
import { Core } from '#main/core/Core';
import type { ReplyOf } from '#main/net/contract';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { CommandRequest } from '#main/net/http/CommandRequest';
import type { Fail, Success } from '#main/net/http/HttpBase';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { CombatData } from '#main/net/requests/CombatData';
import { player } from '#main/player/player';

type Settlement = ReplyOf<'pve_game_over'>;

/**
 * Settles a campaign battle. To retry a settlement, use the constructor directly so that it is counted only
 * once.
 */
export class HttpCombatOver extends CommandRequest<'pve_game_over'> {
  static f(combatData: CombatData, success?: Success<Settlement>, fail?: Fail<Settlement>): HttpCombatOver {
    // The leading 0 keeps an empty map from giving -Infinity; card counts of 2 and 3 give 3.
    const cards = Math.max(0, ...Array.from(combatData.skillDamage.values(), ({ cardCount }) => cardCount));
    if (cards >= 1) advance(MainTask.cardsOfOneSpell, cards);
    return new HttpCombatOver(combatData, success, fail);
  }

  constructor(
    private readonly combatData: CombatData,
    success?: Success<Settlement>,
    fail?: Fail<Settlement>,
  ) {
    super(ProtoCmd.CmdPVEGameOver, success, fail);
  }

  override fillBodies() {
    return this.combatData.data;
  }

  /** A listener that throws must not prevent the battle from ending. */
  override parsingData(): void {
    try {
      this.settle();
    } catch (error) {
      console.warn(this.cmd, error);
    }
  }

  private settle(): void {
    const { pveInfo } = this.jsonData;
    if (!pveInfo) {
      console.warn(`${this.cmd}: no pveInfo`);
      return;
    }
    const { hPve, hGlobal } = player();
    const level = hPve.updateOneLevel(pveInfo);
    if (!level) return;
    // Clears the flag for each updated level; only a new sweep limit sets it again below.
    Core.message.dispatchEvent('OnUIMgrCmptSetMaxPass', { maxPass: false });
    if (level.hasPass()) {
      // Full wall health is needed here: with both limits at 6, passing level 7 at 80 percent
      // raises `max_level` to 7 but leaves `max_sweep_level` at 6.
      if (level.hpRate >= 100 && level.levelId > hGlobal.max_sweep_level) {
        hGlobal.max_sweep_level = level.levelId;
        Core.message.dispatchEvent('OnUIMgrCmptSetMaxPass', { maxPass: true });
      }
      // Replaying an earlier level must not lower the limit.
      hGlobal.max_level = Math.max(hGlobal.max_level, level.levelId);
      advance(MainTask.passLevel);
    }
    Core.message.dispatchEvent('HttpCombatOverResponse', level);
  }
}

function advance(type: MainTaskType, count?: number): void {
  Core.message.dispatchEvent('OnTaskMgrSetMainTaskDate', count === undefined ? { type } : { type, count });
}
