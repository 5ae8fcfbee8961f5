import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardBoxView } from '#game/battle/cards/chest/CCardBoxView';
import { CCardSelectView } from '#game/battle/cards/select/CCardSelectView';
import { PhantomCardSelectView } from '#game/battle/cards/series/PhantomCardSelectView';
import { isFirstBattle } from '#game/battle/cards/tutorial';
import { CardWheelView } from '#game/battle/cards/wheel/CardWheelView';
import { readyCharges } from '#game/battle/wall/charges';
import { WallBtnCmpt } from '#game/battle/wall/WallBtnCmpt';
import { Drag } from '#game/skills/drag/Drag';
import { DragButtonCmpt } from '#game/skills/drag/DragButtonCmpt';
import { Core } from '#main/core/Core';

/** Wall skills are used on enemies that have come this far down the field. */
const THREAT_Y = -100;
/** Frames between two looks at the wall skills. */
const REACTION = 30;
const LOWEST_DROP = -440;

export interface AutoPlay {
  /** Picks cards, opens chests, collects the wheel and confirms the affixes of the abyss. */
  cards?: boolean;
  wallSkills?: boolean;
  /** Closes chests unopened, like a player who watches no ads. */
  skipsChests?: boolean;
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
    if (Combat.model.isAbyss) openAbyssLayer();
    for (const screen of [...Core.gui.popup.children]) {
      bestOf(screen.getComponent(PhantomCardSelectView)?.ctrl.cards ?? [])?.beSelected();
      const pick = screen.getComponent(CCardSelectView);
      if (pick?.isStarted && pick !== this.answered) {
        this.answered = pick;
        bestOf(pick.ctrl.cards)?.beSelected();
      }
      const chest = screen.getComponent(CCardBoxView);
      if (chest?.isStarted && this.does.skipsChests) chest.ctrl.hide();
      else if (chest?.isStarted) chest.ctrl.showAdFinish();
      const wheel = screen.getComponent(CardWheelView);
      if (!wheel?.isStarted) continue;
      wheel.doFinishCardSelect();
      wheel.collect();
    }
  }
}

/** Plays one turn of the pick, or closes the affixes that come before it. */
function openAbyssLayer(): void {
  const { abyssCardSelectCtrl: pick, affixCardShowCtrl: affixes } = Combat;
  affixes.hideUI(false);
  if (pick.offered.length === 0) return;
  for (let left = pick.needed; left > 0; left--) {
    const faces = pick.offered.filter(({ isSelected }) => !isSelected);
    const best = bestOf(faces.flatMap(({ ctrl }) => ctrl ?? []));
    const face = faces.find(({ ctrl }) => ctrl === best);
    if (face) pick.selected(face);
  }
  pick.btnOKClick();
}

/** Follows the tutorial. After it, prefers a new skill, then the recommended card. */
function bestOf(cards: readonly CCardCtrl[]): CCardCtrl | undefined {
  if (isFirstBattle()) return cards[1] ?? cards[0];
  return (
    cards.find(({ model }) => model.isSkill()) ?? cards.find(({ model }) => model.isRecommend()) ?? cards[0]
  );
}

/** Drops the first ready wall skill on the nearest enemy, once the buttons have slid in. */
function useWallSkill(): void {
  const target = Combat.enemySystem.getClosestEnemy()?.getPosition();
  if (!target || target.y > THREAT_Y) return;
  const buttons = Combat.wallSkillBtns.getComponentsInChildren(WallBtnCmpt);
  const ready = buttons.find(({ data, node }) => readyCharges(data) > 0 && node.worldPosition.x > 0);
  if (!ready) return;
  const { x, y } = Combat.areaCtrl.rootNode.toWorld(target.x, Math.max(target.y, LOWEST_DROP));
  const drag = new Drag(ready.dragButton.getComponent(DragButtonCmpt)!.type, ready.data);
  drag.open();
  drag.aimAt(x, y);
  drag.release();
  drag.close();
}
