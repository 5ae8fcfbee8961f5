import { lang } from '#main/lang/Language';
import { type ReadyText, ready } from '#main/lang/TextKey';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { cardOf, idOf, MOST_DECK_SKILLS } from '#main/player/skills/morvDeck';
import { skillStrengthenConfig, skillUnlockConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

export enum CardState {
  Free = 0,
  NoRoom = 1,
  Excluded = 2,
  Taken = 3,
  TooManySkills = 4,
  /** It needs a skill that the player's level hasn't unlocked. */
  SkillLocked = 5,
  /** The player's level in its skill is too low. */
  CardLocked = 6,
}

/** Whether a card can be taken. */
export interface CardStatus {
  state: CardState;
  /** Ids in the deck that exclude the card. */
  huchi: string[];
  /** The missing cards that it depends on, which are taken with it. */
  qianzhi: string[];
  /** Ids in the deck that exclude one of those. */
  qianzhihuchi: string[];
  /** The level that a locked card needs. */
  level?: number;
}

export interface Deck {
  readonly cards: readonly string[];
  readonly maxNum: number;
  readonly skills: readonly string[];
  readonly baseArr: readonly string[];
}

/** A prerequisite is looked for among this many copies. */
const COPIES = [1, 2, 3, 4, 5];

/** Skills have no such row. */
export const cardRow = (id: string): ConfigRow<'SkillStrengthen'> | undefined =>
  skillStrengthenConfig.GetConfig(id);

export const isLocked = ({ state }: CardStatus): boolean =>
  state === CardState.SkillLocked || state === CardState.CardLocked;

export const unlockLevelOf = (skillId: string): number =>
  Number(skillUnlockConfig.getConfigBySkillId(skillId)?.level ?? 0);

export const isSkillLocked = (skillId: string): boolean => unlockLevelOf(skillId) > SPlayer.Inst.level.value;

/** Appends the ids that a card depends on, depth first and with repeats. */
export function prerequisitesOf(card: string, list: string[] = []): string[] {
  for (const id of cardRow(idOf(card))?.preSkill ?? []) prerequisitesOf(id, list).push(id);
  return list;
}

/** Splits ids into skills and the copies needed of each strengthening card, in order of appearance. */
export function splitPrerequisites(ids: readonly string[]): {
  skills: string[];
  copies: Map<string, number>;
} {
  const copies = new Map<string, number>();
  for (const id of ids.filter(cardRow)) copies.set(id, (copies.get(id) ?? 0) + 1);
  return { skills: [...new Set(ids.filter((id) => !cardRow(id)))], copies };
}

export function statusOf(card: string, deck: Deck): CardStatus {
  const { cards, skills: held, baseArr } = deck;
  const qianzhi: string[] = [];
  const status = (state: CardState, more?: Partial<CardStatus>): CardStatus => ({
    state,
    huchi: [],
    qianzhi,
    qianzhihuchi: [],
    ...more,
  });
  const ifRoom = () =>
    status(qianzhi.length + cards.length < deck.maxNum ? CardState.Free : CardState.NoRoom);
  const rivalsOf = (id: string) =>
    cardRow(id)?.skillsMutuallyExclusive.filter((rival) => held.includes(rival)) ?? [];

  // First, since a card can always be dropped, even if a later one excludes it.
  if (cards.includes(card)) return status(CardState.Taken);
  const row = cardRow(idOf(card));
  if (!row) return baseArr.length >= MOST_DECK_SKILLS ? status(CardState.TooManySkills) : ifRoom();

  const skillLevel = Morv.skillSystem.getSkillDataById(row.primordialActiveSkill[0])?.level ?? 0;
  if (skillLevel < (row.unlock ?? 0)) return status(CardState.CardLocked, { level: row.unlock });
  const huchi = rivalsOf(idOf(card));
  if (huchi.length > 0) return status(CardState.Excluded, { huchi });

  const { skills, copies } = splitPrerequisites(prerequisitesOf(card));
  const missing = skills.filter((id) => !held.includes(id));
  if (baseArr.length + missing.length > MOST_DECK_SKILLS) return status(CardState.TooManySkills);
  const locked = skills.find(isSkillLocked);
  if (locked) return status(CardState.SkillLocked, { level: unlockLevelOf(locked) });
  qianzhi.push(...missing.map((id) => cardOf(id, 0)));

  for (const [id, needed] of copies) {
    const level = cardRow(id)?.unlock ?? 0;
    if (skillLevel < level) return status(CardState.CardLocked, { level });
    const qianzhihuchi = rivalsOf(id);
    if (qianzhihuchi.length > 0) return status(CardState.Excluded, { qianzhihuchi });
    const lacking = needed - held.filter((each) => each === id).length;
    const spare = COPIES.map((copy) => cardOf(id, copy)).filter((copy) => !cards.includes(copy));
    qianzhi.push(...spare.slice(0, Math.max(0, lacking)));
  }
  return ifRoom();
}

/** Says why a card can't be taken. */
export function refusalText(
  { state, huchi, qianzhi, qianzhihuchi, level = 1 }: CardStatus,
  deck: Deck,
): ReadyText {
  const names = (ids: string[]) => ids.map((id) => `[${cardRow(id)?.skillName}]`).join('');
  switch (state) {
    case CardState.NoRoom:
      return lang.format('fsqianzhi', qianzhi.length + deck.cards.length + 1 - deck.maxNum);
    case CardState.Excluded:
      return huchi.length > 0
        ? lang.format('fshuchi', names(huchi))
        : lang.format('fsqianzhihuchi', names(qianzhihuchi));
    case CardState.SkillLocked:
      return lang.format('playerunlock', level);
    case CardState.CardLocked:
      return ready(lang.format('spellbook2') + lang.format('unlockat', level));
    default:
      return lang.format('fsyiman');
  }
}
