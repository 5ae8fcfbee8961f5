/*
 * Draws one card of the deck screen and keeps its marks in step with the deck being built.
 * `setCard` looks up the row for a card id and hands it over as the params, from which `start`
 * fills in the texts and pictures. `showState` then runs again on `selectCard`. A tap just passes
 * the id to `SkillSelectMgr`, so the marks change through that event and not in `onTap` itself.
 */
import { gameEvents } from '#engine/EventBus';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { showDescription } from '#game/battle/cards/cardLook';
import { cardText } from '#game/battle/cards/withDrawback';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { CardState, type CardStatus, cardRow, isLocked } from '#game/modes/morv/deck/cardStatus';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { copyOf, idOf } from '#main/player/skills/morvDeck';
import { skillConfig } from '#main/tables/initConfig';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICell } from '#main/ui/UICell';

export enum CardType {
  Base = 1,
  Strengthen = 2,
}

const NUMERALS = ['Ⅰ', 'Ⅱ', 'Ⅲ', 'Ⅳ', 'Ⅴ', 'Ⅵ', 'Ⅶ', 'Ⅷ', 'Ⅸ', 'Ⅹ'];
const SPECIAL_TITLE = '#FFA800';

/** One card of the deck screen. */
export class MorvSelectCardCmpt extends UICell {
  declare _params: Pick<ConfigRow<'SkillStrengthen'>, 'skillName' | 'skillDescription'> &
    Partial<Pick<ConfigRow<'SkillStrengthen'>, 'skillOptionsCount' | 'specialDisplay' | 'icon'>>;
  label: Label;
  desc: RichText;
  icon: Sprite;
  bg: Sprite;
  /** Marks a base card. */
  fg: Node;
  checkmask: Node;
  huchi: Node;

  type = CardType.Base;
  cardId = '';
  data: CardStatus | undefined;

  setCard(card: string): void {
    // A skill has no strengthening row, so a missing row means a base card and the params come
    // from `skillConfig` instead.
    const row = cardRow(idOf(card));
    // `start` reads `cardId` and `type` besides the params, so both are set before `initParams`.
    this.cardId = card;
    this.node.name = card;
    this.type = row ? CardType.Strengthen : CardType.Base;
    this.initParams(row ?? skillConfig.GetConfig(idOf(card)));
  }

  override start(): void {
    const { skillName, skillDescription, skillOptionsCount = 1, specialDisplay = 0, icon } = this._params;
    // Copies count from 1 and the array from 0: copy 2 of a card with three options gets 'Ⅱ'. A
    // card with a single option gets no numeral.
    const numeral = skillOptionsCount > 1 ? NUMERALS[copyOf(this.cardId) - 1] : undefined;
    this.label.string = numeral ? `${skillName} ${numeral}` : skillName;
    if (specialDisplay === 1) this.label.color = SPECIAL_TITLE;
    const card = ExcelMSkillStrengthen.Inst.getDataById(Number(idOf(this.cardId)));
    showDescription(this.desc, card ? cardText(card) : skillDescription);
    showSkillIcon(this.icon, icon ?? idOf(this.cardId));
    ViewUtil.setSprite(this.bg, 'ui', `MorvSelect/bg${specialDisplay}`);
    this.fg.active = this.type === CardType.Base;
    this.showState();
    this.listen(gameEvents, 'selectCard', this.showState);
  }

  onTap(): void {
    SkillSelectMgr.Instance.onAddSkill(this.cardId);
  }

  private showState(): void {
    // Undefined on the call from `start`, so a card that is already taken when its page is built
    // gets its checkmark without the animation.
    const before = this.data;
    this.data = SkillSelectMgr.Instance.getSkillState(this.cardId);
    const isTaken = this.data.state === CardState.Taken;
    if (isLocked(this.data)) this.node.active = false;
    this.checkmask.active = isTaken;
    this.huchi.active = this.data.state === CardState.Excluded;
    if (isTaken && before && before.state !== CardState.Taken) this.stamp();
  }

  /** Also draws the eye to the cards that were taken along with the tapped one. */
  private stamp(): void {
    this.checkmask.setScale(1.15);
    tween(this.checkmask).to(0.15, { scaleX: 1, scaleY: 1 }).start();
  }
}
