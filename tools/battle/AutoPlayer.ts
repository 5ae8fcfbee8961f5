import { input } from '#engine/input';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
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
import { LIFT } from '#game/skills/drag/DragType';
import { Core } from '#main/core/Core';
import { reach, tapOn } from './fingers';

/** Wall skills are used on enemies that have come this far down the field. */
const THREAT_Y = -100;
/** Seconds between two looks at the wall skills. */
const REACTION = 0.5;
const LOWEST_DROP = -440;
/** Far enough to be no tap. */
const FIRST_PULL = 30;
/** Seconds until a dragged aim has risen above the finger. */
const LIFT_TIME = 1 / 6;

export interface AutoPlay {
  /** Picks cards, opens chests, collects the wheel and confirms the affixes of the abyss. */
  cards?: boolean;
  /** Picks the middle card, whatever it says. */
  blindly?: boolean;
  wallSkills?: boolean;
  /** Closes chests unopened, even free ones. */
  skipsChests?: boolean;
  /** Exchanges the cards while this holds and the game offers to. */
  refreshes?: () => boolean;
}

/** Plays the running battle by taps, like an attentive beginner. Draws nothing from the game's random generator. */
export class AutoPlayer {
  /** Seconds until the player acts again. */
  private wait = 0;
  /** Where the finger holds a wall skill. */
  private held: Point | undefined;
  /** A chest whose video brought nothing is closed. */
  private tried: CCardBoxView | undefined;

  constructor(private readonly does: AutoPlay = { cards: true, wallSkills: true }) {}

  /** Call once per frame, with its length in seconds. */
  play(frameTime = 1 / 60): void {
    if (!Combat.combatSystem || Combat.combatSystem.isGameEnd()) return;
    this.wait -= frameTime;
    if (this.wait > frameTime / 2) return;
    this.wait = REACTION;
    if (this.held) this.dropWallSkill(this.held);
    else if (this.does.cards && this.answerScreen()) return;
    else if (this.does.wallSkills && Combat.combatSystem.state === CombatState.InBattle) this.pullWallSkill();
  }

  /** Returns false if no screen waits for an answer. A screen may lie under another one. */
  private answerScreen(): boolean {
    const targets = Combat.model.isAbyss ? [abyssTarget()] : Core.gui.popup.children.map(this.targetOn, this);
    return targets.some((target) => target && tapOn(target));
  }

  private targetOn(screen: Node): Node | undefined {
    const pick = screen.getComponent(CCardSelectView) ?? screen.getComponent(PhantomCardSelectView);
    if (pick?.isStarted) return this.refreshOf(screen) ?? this.choice(pick.ctrl.cards)?.view?.getNode();
    const chest = screen.getComponent(CCardBoxView);
    if (chest?.isStarted) return this.chestTarget(chest);
    if (!screen.getComponent(CardWheelView)?.isStarted) return undefined;
    const skip = screen.getChildByName('BtnSure')!;
    return skip.active ? skip : screen.getChildByName('MaskBg')!;
  }

  private refreshOf(screen: Node): Node | undefined {
    const button = screen.getChildByName('BtnRefresh');
    return button?.isLive && this.does.refreshes?.() ? button : undefined;
  }

  private choice(cards: readonly CCardCtrl[]): CCardCtrl | undefined {
    return this.does.blindly ? (cards[1] ?? cards[0]) : bestOf(cards);
  }

  private chestTarget(chest: CCardBoxView): Node {
    const isRefused = this.does.skipsChests || this.tried === chest;
    this.tried = chest;
    if (this.does.skipsChests) chest.showOtherWays(true);
    // A free chest offers no way past its cards.
    const skip = chest.node.getChildByName('skip')!;
    return isRefused && skip.active ? skip : chest.node.getChildByPath('Layout/BtnRefresh')!;
  }

  /** Pulls the first ready wall skill towards the nearest enemy, once the buttons have slid in. */
  private pullWallSkill(): void {
    const target = Combat.enemySystem.getClosestEnemy()?.getPosition();
    if (!target || target.y > THREAT_Y) return;
    const buttons = Combat.wallSkillBtns.getComponentsInChildren(WallBtnCmpt);
    const ready = buttons.find(({ data, node }) => readyCharges(data) > 0 && node.worldPosition.x > 0);
    const from = ready && reach(ready.dragButton);
    if (!from) return;
    input.touchStart(1, from.x, from.y);
    input.touchMove(1, from.x, from.y + FIRST_PULL);
    const aimFrom = ready.dragButton.worldPosition;
    const drop = Math.max(target.y, LOWEST_DROP);
    const finger = Combat.skillSystem.drag?.aim?.atFinger ? drop : drop - LIFT;
    const goal = Combat.areaCtrl.rootNode.toWorld(target.x, finger);
    this.held = { x: from.x + goal.x - aimFrom.x, y: from.y + goal.y - aimFrom.y };
    this.wait = LIFT_TIME;
    input.touchMove(1, this.held.x, this.held.y);
  }

  private dropWallSkill({ x, y }: Point): void {
    this.held = undefined;
    input.touchEnd(1, x, y);
  }
}

/** Confirms the affixes, or plays the turn of the pick that follows them. */
function abyssTarget(): Node | undefined {
  const { abyssCardSelectCtrl: pick, affixCardShowCtrl: affixes } = Combat;
  const content = affixes.getContent();
  if (content.isLive) return content.parent!.getChildByName('BtnOK')!;
  const { offered } = pick;
  if (!offered[0]?.node.isLive) return undefined;
  const faces = offered.filter(({ isSelected }) => !isSelected);
  if (offered.length - faces.length === pick.needed)
    return offered[0].node.parent!.parent!.getChildByName('BtnOK')!;
  const best = bestOf(faces.flatMap(({ ctrl }) => ctrl ?? []));
  return faces.find(({ ctrl }) => ctrl === best)?.node;
}

/** Follows the tutorial. After it, prefers a new skill, then the recommended card. */
function bestOf(cards: readonly CCardCtrl[]): CCardCtrl | undefined {
  if (isFirstBattle()) return cards[1] ?? cards[0];
  return (
    cards.find(({ model }) => model.isSkill()) ?? cards.find(({ model }) => model.isRecommend()) ?? cards[0]
  );
}
