import { gameEvents } from '#engine/EventBus';
import { SyntheticAtlas } from '#game/castle/book/atlas/SyntheticAtlas';
import {
  CardState,
  type CardStatus,
  cardRow,
  prerequisitesOf,
  refusalText,
  splitPrerequisites,
  statusOf,
} from '#game/modes/morv/deck/cardStatus';
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import { Core } from '#main/core/Core';
import { DEFAULT_DECK_SIZE, holdsAll, idOf, isBaseCard } from '#main/player/skills/morvDeck';
import { systemConfigs } from '#main/tables/initConfig';

/** The deck of the Morv challenge, saved and in the making. It also keeps the progress in the atlas tasks. */
export class SkillSelectMgr extends SyntheticAtlas {
  private static instance: SkillSelectMgr | undefined;

  /** The saved deck, which the battle uses. */
  skillsServer: readonly string[] = [];
  /** The working deck, in the order in which its cards were taken. */
  cards: string[] = [];
  /** Set by the deck screen, so that a fresh player record doesn't discard its work. */
  isEditing = false;

  static get Instance(): SkillSelectMgr {
    SkillSelectMgr.instance ??= new SkillSelectMgr();
    return SkillSelectMgr.instance;
  }

  Init(): void {
    if (!this.isEditing) this.cards = [...this.skillsServer];
  }

  /** The deck size of the player's tier. */
  get maxNum(): number {
    const tier = MorvMgr.Instance.record?.rankType ?? 1;
    return systemConfigs.LimitRanking_Select_Num?.[tier] || DEFAULT_DECK_SIZE;
  }

  /** The id of each card of the working deck. */
  get skills(): string[] {
    return this.cards.map(idOf);
  }

  getSkillState(card: string): CardStatus {
    return statusOf(card, this);
  }

  /** A tap on a card: takes it with all that it depends on, drops it, or says why not. */
  onAddSkill(card: string): void {
    const status = this.getSkillState(card);
    if (status.state === CardState.Free) this.cards.push(...status.qianzhi, card);
    else if (status.state === CardState.Taken) this.drop(card);
    else Core.gui.toast(refusalText(status, this));
    gameEvents.emit('selectCard', 1);
  }

  /** Drops the card, and every card that depends on it. */
  onRemoveSkill(card: string): void {
    this.drop(card);
    gameEvents.emit('selectCard', 1);
  }

  clear(): void {
    this.cards = [];
    gameEvents.emit('selectCard', 1);
  }

  /** Sorts the working deck for the battle: skills first, and no card before those that it depends on. */
  getQueue(): string[] {
    const queue = new Set(this.cards.filter(isBaseCard));
    const enqueue = (card: string) => {
      const needed = cardRow(idOf(card))?.preSkill ?? [];
      for (const other of this.cards)
        if (other !== card && !queue.has(other) && needed.includes(idOf(other))) enqueue(other);
      queue.add(card);
    };
    this.cards.forEach(enqueue);
    this.cards = [...queue];
    return this.cards;
  }

  private drop(card: string): void {
    this.cards = this.cards.filter((each) => each !== card);
    const { skills } = this;
    const orphan = this.cards.find((each) => !holdsAll(skills, cardRow(idOf(each))?.preSkill ?? []));
    if (orphan) this.drop(orphan);
  }

  // Nothing calls the members below

  readonly getQianzhi = prerequisitesOf;
  readonly getQianzhiFormat = splitPrerequisites;

  get baseArr(): string[] {
    return this.cards.filter(isBaseCard).map(idOf);
  }

  get baseNum(): number {
    return this.baseArr.length;
  }
}
