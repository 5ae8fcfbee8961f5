import { Combat } from '#game/battle/Combat';
import type { Trigger } from '#game/rules/triggers/Trigger';
import { GemId2TriggerId, span } from '#game/rules/triggers/TriggerConfig';
import { TriggerSide } from '#game/rules/triggers/TriggerSystem';

/** The triggers of equipment, which stay as they are. */
const EQUIPMENT = new Set(
  [...span(5001, 5022), ...span(14001, 14006)].map((key) => GemId2TriggerId.get(String(key))),
);

/** Of several keys for one trigger, the lowest number counts. An object lists its numbers first, in order. */
const keyOf = new Map(
  Object.entries(Object.fromEntries(GemId2TriggerId))
    .reverse()
    .map(([key, triggerId]) => [triggerId, key]),
);

/** Returns the id of the gem, rune or wall skill that activates the trigger. */
export const sourceOf = (trigger: Trigger): string | undefined => keyOf.get(trigger.id);

const all = () => Combat.triggerSystem.getTriggers(TriggerSide.Own);

function setAll(triggers: readonly Trigger[]): void {
  Combat.triggerSystem.setTriggers(triggers, Combat.triggerSystem.getTriggers(TriggerSide.Partner));
}

/** Returns the player's active triggers, without those of equipment. */
export const gemTriggers = (): Trigger[] => all().filter(({ id }) => !EQUIPMENT.has(id));

export function clearGemTriggers(): void {
  setAll(all().filter(({ id }) => EQUIPMENT.has(id)));
}

export function addTrigger(trigger: Trigger | undefined): void {
  if (trigger) setAll([...all(), trigger]);
}

export function removeTrigger(trigger: Trigger): void {
  setAll(all().filter((each) => each !== trigger));
}

export function replaceTrigger(trigger: Trigger, by: Trigger): void {
  setAll(all().map((each) => (each === trigger ? by : each)));
}
