import { features } from '#main/core/features';
import { JsonUtil } from '#main/core/util/JsonUtil';
import { skillIds } from '#main/player/skills/skillIds';
import type { SkillLeaning } from '#main/player/skills/skillLeaning';
import { skillStrengthenConfig } from '#main/tables/initConfig';

/** Tables write ids as texts, battles keep them as numbers. */
export type CardId = string | number;

const idsIn = JsonUtil.convertToArray<CardId>;

/** Fills a list of recommended cards, each of which stands there once. */
export class CardAdvice {
  private readonly taken: readonly number[];
  private readonly skills: readonly number[];

  constructor(
    private readonly list: number[],
    private readonly leaning: SkillLeaning,
  ) {
    const battle = features.battle?.cards();
    this.taken = battle?.taken ?? [];
    this.skills = battle?.skills ?? [];
  }

  /** A card that can't be taken any more, or that is recommended already, stands for its series. */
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

  /** The cards whose skill the player can have; without any, those of the most favoured skill. */
  recommendSeries(series: number | undefined): void {
    const cards = skillStrengthenConfig.GetConfigsBySeries(series).filter((card) => {
      const [skill] = idsIn(card.primordialActiveSkill);
      return !skill || this.skills.includes(Number(skill));
    });
    for (const { _id } of cards) this.add(_id);
    if (cards.length === 0 && this.list.length === 0) this.recommendFavoured(1);
  }

  /** The skills that the build favours most, each with its cards. The lowest id wins a tie. */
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

/** Appends every card that must be taken before this one, deepest first. One needed twice stands twice. */
export function neededCards(id: CardId, list: CardId[] = []): CardId[] {
  for (const needed of idsIn(skillStrengthenConfig.GetConfig(id)?.preSkill)) {
    neededCards(needed, list);
    list.push(needed);
  }
  return list;
}
