import { CardState, isSkillLocked } from '#game/modes/morv/deck/cardStatus';
import { MorvMgr, MorvWrite } from '#game/modes/morv/MorvMgr';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { Core } from '#main/core/Core';
import { cardOf } from '#main/player/skills/morvDeck';
import { skillConfig, skillStrengthenConfig } from '#main/tables/initConfig';

const BEGINNER_SKILLS = 3;

/** Fills the working deck like a beginner: the first three skills, then their cards from the top. */
export function fillDeck(): void {
  const decks = SkillSelectMgr.Instance;
  const skills = skillConfig
    .GetArrConfig()
    .map(({ _id }) => String(_id))
    .filter((id) => !isSkillLocked(id))
    .slice(0, BEGINNER_SKILLS);
  const hands = skills.map((id) =>
    skillStrengthenConfig
      .GetConfigsBySkillId(id)
      .flatMap(({ _id, skillOptionsCount: length }) => Array.from({ length }, (_, i) => cardOf(_id, i + 1))),
  );
  const inTurn = hands
    .flatMap((hand) => hand.map((card, turn) => ({ card, turn })))
    .sort((a, b) => a.turn - b.turn);
  decks.clear();
  for (const card of [...skills.map((id) => cardOf(id, 0)), ...inTurn.map((each) => each.card)])
    if (decks.getSkillState(card).state === CardState.Free) decks.onAddSkill(card);
}

/** Saves the working deck, or a beginner's if it is empty, and starts a Morv battle with it. */
export function enterMorv(): void {
  const morv = MorvMgr.Instance;
  if (SkillSelectMgr.Instance.cards.length === 0) fillDeck();
  const begin = () => Core.message.dispatchEvent('PrepareToMorvBattle');
  morv.morvWrite(MorvWrite.Deck, () => morv.morvWrite(MorvWrite.Start, begin));
}
