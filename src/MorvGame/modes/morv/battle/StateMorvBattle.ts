import { isLessonDue } from '#game/guide/lessons';
import { BossBattleState } from '#game/modes/boss/BossBattleState';
import { MorvCombatModel } from '#game/modes/morv/battle/MorvCombatModel';
import { MorvCombatView } from '#game/modes/morv/battle/MorvCombatView';
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** A battle of the Morv challenge. Its screen has posted the start. It isn't resumed. */
export class StateMorvBattle extends BossBattleState<MorvCombatModel> {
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

  /** The rewards for new levels are claimed there. A lesson needs the city uncovered. */
  protected override openEntrance(): void {
    if (!isLessonDue()) openPanel(UIe.Prefab.morvmain, null, LayerType.UI);
  }
}
