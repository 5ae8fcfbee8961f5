import { input } from '#engine/input';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardBoxView } from '#game/battle/cards/chest/CCardBoxView';
import { CCardSelectView } from '#game/battle/cards/select/CCardSelectView';
import { CardWheelView } from '#game/battle/cards/wheel/CardWheelView';
import { readyCharges } from '#game/battle/wall/charges';
import { WallBtnCmpt } from '#game/battle/wall/WallBtnCmpt';
import { Core } from '#main/core/Core';

/** Wall skills are used on enemies that have come this far down the field. */
const THREAT_Y = -100;
/** Frames between two looks at the wall skills. */
const REACTION = 30;
const TOUCH_ID = 7;

export interface AutoPlay {
  /** Picks cards, opens chests and collects the wheel. */
  cards?: boolean;
  wallSkills?: boolean;
}

/** Plays the running battle like an attentive beginner. It draws nothing from the game's random generator. */
export class AutoPlayer {
  private frame = 0;
  /** A pick stays on screen for a moment after its card is taken. */
  private answered: CCardSelectView | undefined;

  constructor(private readonly does: AutoPlay = { cards: true, wallSkills: true }) {}

  /** Call once per frame. */
  play(): void {
    if (!Combat.combatSystem || Combat.combatSystem.isGameEnd()) return;
    if (this.does.cards) this.answerScreen();
    const isFighting = Combat.combatSystem.state === CombatState.InBattle;
    if (this.does.wallSkills && isFighting && ++this.frame % REACTION === 0) useWallSkill();
  }

  private answerScreen(): void {
    for (const screen of [...Core.gui.popup.children]) {
      const pick = screen.getComponent(CCardSelectView);
      if (pick?.isStarted && pick !== this.answered) {
        this.answered = pick;
        bestOf(pick.ctrl.cards)?.beSelected();
      }
      const chest = screen.getComponent(CCardBoxView);
      if (chest?.isStarted) chest.ctrl.showAdFinish();
      const wheel = screen.getComponent(CardWheelView);
      if (!wheel?.isStarted) continue;
      wheel.doFinishCardSelect();
      wheel.collect();
    }
  }
}

/** Prefers the recommended card, then a new skill. */
function bestOf(cards: readonly CCardCtrl[]): CCardCtrl | undefined {
  return (
    cards.find(({ model }) => model.isRecommend()) ?? cards.find(({ model }) => model.isSkill()) ?? cards[0]
  );
}

/** Drags the first ready wall skill onto the nearest enemy, with real touches. */
function useWallSkill(): void {
  const target = Combat.enemySystem.getClosestEnemy()?.getPosition();
  if (!target || target.y > THREAT_Y) return;
  const buttons = Combat.wallSkillBtns.getComponentsInChildren(WallBtnCmpt);
  const ready = buttons.find(({ data }) => readyCharges(data) > 0);
  if (ready) dragTo(ready.dragButton, target.x, Math.max(target.y, -450));
}

function dragTo(button: Node, areaX: number, areaY: number): void {
  const from = button.worldPosition;
  const to = Combat.areaCtrl.rootNode.toWorld(areaX, areaY);
  if (from.x < 0) return;
  input.touchStart(TOUCH_ID, from.x, from.y);
  input.touchMove(TOUCH_ID, (from.x + to.x) / 2, (from.y + to.y) / 2);
  input.touchMove(TOUCH_ID, to.x, to.y);
  input.touchEnd(TOUCH_ID, to.x, to.y);
}
