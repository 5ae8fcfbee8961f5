import { Belongings } from '#game/battle/Belongings';
import { Combat } from '#game/battle/Combat';
import type { CombatModel, SettlementReply } from '#game/battle/CombatModel';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { lang } from '#main/lang/Language';
import type { Reply } from '#main/player/records';
import { clearCombatKeys } from '#main/ui/combatKeys';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

export interface RaidResult {
  pipeCount: number;
  /** The wall's remaining health in percent; 0 for a defeat. */
  hpRate: number;
  killNum: number;
}

const END_SCREEN_MS = 100;
/** The attempts span the time that the long connection takes to log in again. */
const RETRY_MS = 3000;
const ATTEMPTS = 5;

/**
 * Reports a raid's result and opens the end screen. If the server can't be reached the battle ends all the
 * same, and the manager delivers the result when the connection is back.
 */
export class RaidSettlement {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private isDone = false;
  private readonly before = new Belongings();

  constructor(
    private readonly model: CombatModel,
    private readonly result: RaidResult,
  ) {}

  send(attemptsLeft = ATTEMPTS): void {
    if (Combat.model !== this.model) return;
    if (attemptsLeft === 0) {
      this.postpone();
      return;
    }
    const { pipeCount, hpRate, killNum } = this.result;
    this.timer = setTimeout(() => this.send(attemptsLeft - 1), RETRY_MS);
    const onRefused = () => {
      TipsMgr.show('raid_resultRefused');
      this.showEnd({ r: 0 });
    };
    TeamRaidMgr.Instance.sendOver(pipeCount, hpRate, killNum, (reply) => this.onSettled(reply), onRefused);
    // The manager has stored the result, so there is no battle to resume.
    clearCombatKeys();
  }

  private onSettled(reply: Reply): void {
    clearTimeout(this.timer);
    if (reply.items) this.showEnd(reply);
    // A reply before this one was lost, so the rewards are only in the player's record.
    else this.before.refetchGains((gains) => this.showEnd(gains));
  }

  private postpone(): void {
    const raid = TeamRaidMgr.Instance;
    raid.clearRoom();
    this.showEnd({ r: 0 }, () =>
      TipsMgr.show4(lang.format('teamraid'), lang.format('raid_resultKept'), lang.format('raid_retry'), () =>
        raid.onConnect(),
      ),
    );
  }

  private showEnd(reply: SettlementReply, shown?: () => void): void {
    if (this.isDone) return;
    this.isDone = true;
    clearTimeout(this.timer);
    this.model.settle(reply);
    setTimeout(() => {
      if (Combat.model !== this.model) return;
      if (this.result.hpRate > 0) Combat.uiRootCtrl.showGameSuccessUI();
      else Combat.uiRootCtrl.showGameFailedUI();
      shown?.();
    }, END_SCREEN_MS);
  }
}
