/*
 * Shows the battle's figures in edit boxes and its skills in a short or a detailed list, of which
 * one is visible. Edited figures go to `GM` as overrides. The lists of skills and cards open as a
 * child panel, and a card picked there comes back as the `SelectOneCard` message, on which the
 * visible list is built anew.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { EditBox } from '#engine/widgets/EditBox';
import { Combat } from '#game/battle/Combat';
import { BattleTool } from '#game/gm/BattleTool';
import { numberIn } from '#game/gm/numberIn';
import { type CardList, GmCardListCmpt } from '#game/gm/skills/GmCardListCmpt';
import { GmSkillItemCmpt } from '#game/gm/skills/GmSkillItemCmpt';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { skillConfig, skillStrengthenConfig } from '#main/tables/initConfig';

declare module '#main/ui/router/FWKMsg' {
  interface RouterMessages {
    /** The skills changed. */
    UpdateGM: object;
  }
}

type Override = 'E1' | 'E2' | 'E3' | 'E4';

const COOLDOWN_TRIGGER = 1003;

/** The overrides as they are, or what they would override. */
const current: Record<Override, () => number> = {
  E1: () => LogicFormula.calculateTotalAttack(),
  E2: () => Combat.player.model.criticalStrikeRatio,
  // An override of 0 counts, since only a missing one falls through to the first trigger's value.
  // Without such a trigger the figure is 0.
  E3: () => GM.E3 ?? Combat.triggerSystem.getTrigger(COOLDOWN_TRIGGER)[0]?.value() ?? 0,
  E4: () => Combat.player.model.criticalStrikeValue,
};

/** Shows and changes the hero's and the skills' figures, and takes any skill or card. */
export class GmSkillCmpt extends BattleTool {
  /** Named after their overrides. */
  overrides: EditBox[] = [];
  /** The skills in short. */
  list: Node;
  rowPrefab: Prefab;
  /** The skills with all their figures, and the scroll view around them. */
  details: Node;
  detailView: Node;
  itemPrefab: Prefab;
  cardListPrefab: Prefab;

  override start(): void {
    // The node of each box has to be named E1 to E4, as the name is the key both here and in
    // `setData`.
    for (const box of this.overrides) box.string = String(current[box.node.name as Override]());
    this.listen(Core.message, 'SelectOneCard', this.showSkills);
    this.showSkills();
  }

  setData(_touch: Touch, name: string): void {
    // An empty or unreadable box sets the override to 0 and doesn't remove it.
    GM[name as Override] = numberIn(this.overrides.find(({ node }) => node.name === name)!);
  }

  onTapDetails(): void {
    // The short list takes over the state of the detailed view, which then gets the opposite, so
    // one of them is visible. This has to come before `showSkills`, which fills the list by that
    // state.
    this.list.active = this.detailView.active;
    this.detailView.active = !this.list.active;
    this.showSkills();
  }

  onTapAllSkills(): void {
    const cards = skillConfig.GetArrConfig().map(({ _id, skillName }) => ({ id: _id, text: skillName }));
    this.openList({ cards, canPick: true });
  }

  /** Lists every skill of the battle, followed by its cards. */
  onTapTaken(): void {
    const cards = Combat.skillSystem
      .getAllSkills()
      .flatMap(({ model }) => [
        { id: model.id, text: model.skillUnlockData.skillDescription },
        ...model.cards.map(({ id, cardInfo }) => ({ id, text: cardInfo?.skillDescription })),
      ]);
    // These are already in the battle, so a tap doesn't take them again.
    this.openList({ cards, canPick: false });
  }

  private showSkills(): void {
    const [list, prefab] = this.detailView.active
      ? [this.details, this.itemPrefab]
      : [this.list, this.rowPrefab];
    // The rows are made anew each time, so the old ones have to go or the skills would appear
    // twice.
    list.destroyAllChildren();
    for (const { model } of Combat.skillSystem.getAllSkills()) {
      const row = prefab.create();
      row.getComponent(GmSkillItemCmpt)!.initParams([model, this.showCards, this]);
      list.addChild(row);
    }
  }

  private showCards(skillId: number): void {
    const rows = skillStrengthenConfig.GetConfigsBySkillId(String(skillId));
    const cards = rows.map(({ _id, skillDescription }) => ({ id: _id, text: skillDescription }));
    // A skill without cards opens no list.
    if (cards.length > 0) this.openList({ cards, canPick: true });
  }

  private openList(cards: CardList): void {
    const list = this.cardListPrefab.create();
    // The list reads its cards in `start`, so it gets them before it joins the tree.
    list.getComponent(GmCardListCmpt)!.initParams(cards);
    this.node.addChild(list);
  }

  // Nothing calls the members below

  onMsg_UpdateGM(): void {
    this.showSkills();
  }
}
