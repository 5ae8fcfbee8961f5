/*
 * Gives the hero and the wall their bonuses from triggers, and answers which skills, card picks
 * and refreshes the triggers grant. Only startBonuses changes anything directly, through the hero
 * and the battle model; the other hooks return a value for the caller to use.
 */
import { Combat } from '#game/battle/Combat';
import type { CPlayerModel } from '#game/battle/hero/CPlayerModel';
import { always, Hook, one, value1, wins } from '#game/rules/triggers/Hook';
import { REPLACING_GEMS, span } from '#game/rules/triggers/TriggerConfig';

/**
 * The second value of a glyph decides its hook: 0 makes it an initial skill, 1 a replacement, and
 * with any other value both hooks get 0.
 */
export const GLYPHS = span(15001, 15015);
export const LEARNING_GEMS = [1038, ...span(1040, 1047), 1113];

/**
 * Series numbers come from the trigger's id: 14003 means series 3, and 1224 means series 4 with
 * the extra flag. Renumbering these triggers would move their bonuses to other series.
 */
export const startBonuses = new Hook<void, CPlayerModel>(
  always([1002, 1229], (t, hero) => hero.addCriticalStrikeRatio(t.getValue())),
  always([1004, 1244], (t, hero) => hero.addCriticalStrikeValue(t.getValue())),
  always(1215, (t) => Combat.model.addShieldMax(t.value())),
  always([1052, 1269], (t) => Combat.model.addDefensiveWallMaxHP(t.value())),
  always(span(1301, 1315), (t, hero) => hero.addSkillAttackAdd(t.id, t.value())),
  always(span(14001, 14006), (t, hero) => hero.addSkillAttackAddSeries(t.id - 14000, t.value())),
  always(span(1221, 1226), (t, hero) => hero.addSkillAttackAddSeries(t.id - 1220, t.value(), true)),
);

export const initialSkills = new Hook<number>(
  always(LEARNING_GEMS, (t) => t.getInitialSkill()),
  always(GLYPHS, (t) => (t.value(2) === 0 ? t.getInitialSkillLineup() : 0)),
);

export const replaceSkills = new Hook<number>(
  always(REPLACING_GEMS, (t) => t.getReplaceSkill()),
  always(GLYPHS, (t) => (t.value(2) === 1 ? t.getInitialSkillLineup() : 0)),
);

/**
 * 1232 and 10208 pass different scales to wins, so their values cannot be compared or swapped
 * directly.
 */
export const cardPicks = new Hook<number>(
  always([1036, 1233], one),
  always(1232, (t) => Number(wins(t, 1000))),
  always(10208, (t) => Number(wins(t, 100))),
);

export const limitsNewSkills = new Hook<boolean>(
  always([1037, 1272], () => true),
  always(10203, (t) => wins(t, 1000)),
);

export const freeRefreshes = new Hook<number>(always(10209, value1));
