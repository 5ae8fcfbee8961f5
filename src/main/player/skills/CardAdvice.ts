import { features } from '#main/core/features';
import { JsonUtil } from '#main/core/util/JsonUtil';
import { skillIds } from '#main/player/skills/skillIds';
import type { SkillLeaning } from '#main/player/skills/skillLeaning';
import { skillStrengthenConfig } from '#main/tables/initConfig';

/** Ids are strings in tables and numbers in battles. */
export type CardId = string | number;

const idsIn = JsonUtil.convertToArray<CardId>;

/** Builds a list of recommended cards without duplicates. */
export class CardAdvice {
  private readonly taken: readonly number[];
  private readonly skills: readonly number[];

  constructor(
    private readonly list: number[],
    private readonly leaning: SkillLeaning,
  ) {
    const battle = features.battle.cards();
    this.taken = battle?.taken ?? [];
    this.skills = battle?.skills ?? [];
  }

  /**
   * Recommends each card with its prerequisites. A card that is excluded or already listed is replaced by its
   * series.
   */
  recommendCards(cards: readonly CardId[]): void {
    for (const id of cards) {
      const card = skillStrengthenConfig.GetConfig(id);
      if (!card) continue;
      if (idsIn(card.skillsMutuallyExclusive).some((other) => this.isTaken(other))) {
        this.recommendSeries(card.series);
        continue;
      }
      for (const needed of neededCards(id)) if (!this.isTaken(needed)) this.add(needed);
      if (this.list.includes(Number(id))) this.recommendSeries(card.series);
      else this.add(id);
    }
  }

  /**
   * Recommends the series' cards whose skill is available. If nothing is recommended yet, falls back to the
   * most favoured skill.
   */
  recommendSeries(series: number | undefined): void {
    const cards = skillStrengthenConfig.GetConfigsBySeries(series).filter((card) => {
      const [skill] = idsIn(card.primordialActiveSkill);
      return !skill || this.skills.includes(Number(skill));
    });
    for (const { _id } of cards) this.add(_id);
    if (cards.length === 0 && this.list.length === 0) this.recommendFavoured(1);
  }

  /** Recommends the skills the build favours most, with their cards. The lowest id wins a tie. */
  recommendFavoured(count: number): void {
    const favoured = skillIds
      .filter((family) => this.leaning[family] > 0)
      .sort((a, b) => this.leaning[b] - this.leaning[a])
      .slice(0, count);
    for (const family of favoured) {
      this.add(family);
      for (const { _id } of skillStrengthenConfig.GetConfigsBySkillId(String(family))) this.add(_id);
    }
  }

  private add(id: CardId): void {
    if (!this.list.includes(Number(id))) this.list.push(Number(id));
  }

  private isTaken(id: CardId): boolean {
    return this.taken.includes(Number(id));
  }
}

/** Appends all prerequisites of a card, deepest first. A card required twice is listed twice. */
export function neededCards(id: CardId, list: CardId[] = []): CardId[] {
  for (const needed of idsIn(skillStrengthenConfig.GetConfig(id)?.preSkill)) {
    neededCards(needed, list);
    list.push(needed);
  }
  return list;
}
