import { BossBattleState } from '#game/modes/boss/BossBattleState';
import { openBossInfo } from '#game/modes/phantom/BossInfoView';
import { PhantomCombatModel } from '#game/modes/phantom/PhantomCombatModel';
import { PhantomCombatView } from '#game/modes/phantom/PhantomCombatView';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { NO_REPLY } from '#main/net/http/noReply';
import { HttpCombatPhantomGetInfo, HttpCombatPhantomStart } from '#main/net/requests/phantomRequests';
import type { PhantomPart, Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { EUIName } from '#main/ui/UIConst';

type Answer = { jsonData: Reply & { phatom: PhantomPart } };

/** A battle against the phantom boss. It isn't resumed: every kill is recorded as it happens. */
export class StatePhantomBattle extends BossBattleState<PhantomCombatModel> {
  protected readonly modelType = PhantomCombatModel;
  protected readonly view = PhantomCombatView;
  protected override readonly page = EUIName.Challenge;

  /** After a lost reply the server may hold a fight open, which is paid for. */
  protected start(): void {
    const confirm = () => C2S.c2h(HttpCombatPhantomGetInfo.f(this.onAnswer, this.giveUp));
    C2S.c2h(
      HttpCombatPhantomStart.f(this.onAnswer, (code) => (code === NO_REPLY ? confirm() : this.giveUp())),
    );
  }

  /** The rewards for new levels are claimed there. */
  protected override openEntrance(): void {
    openBossInfo();
  }

  private readonly onAnswer = ({ jsonData: { r, phatom } }: Answer): void => {
    if (r !== 0 || !phatom.uid) {
      this.giveUp();
      return;
    }
    const { hPhantom } = SPlayer.Inst;
    hPhantom.uid = phatom.uid;
    Object.assign(this.model.phantomCombatData, { monsterId: hPhantom.monsterId, uid: hPhantom.uid });
    this.started();
  };

  private readonly giveUp = (): void => {
    Core.gui.toast(textByKey('phantom_start_error'));
    this.abandon();
  };
}
