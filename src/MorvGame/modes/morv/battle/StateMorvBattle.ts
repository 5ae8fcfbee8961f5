import { BossBattleState } from '#game/modes/boss/BossBattleState';
import { MorvCombatModel } from '#game/modes/morv/battle/MorvCombatModel';
import { MorvCombatView } from '#game/modes/morv/battle/MorvCombatView';
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import { Morv } from '#main/player/Morv';

const ARENA_GROUND = 98;

/** A battle of the Morv challenge. Its screen has posted the start. It isn't resumed. */
export class StateMorvBattle extends BossBattleState<MorvCombatModel> {
  protected override readonly music = 'BGM12';
  protected readonly modelType = MorvCombatModel;
  protected readonly view = MorvCombatView;

  protected start(): void {
    const { limitRankingNow, uid } = MorvMgr.Instance;
    if (!limitRankingNow) {
      this.abandon();
      return;
    }
    this.model.enterSeason(limitRankingNow.typ, uid);
    this.started();
  }

  protected override showBackground(): void {
    Morv.bkgCtrl.showPhantomBackground(ARENA_GROUND);
  }
}
