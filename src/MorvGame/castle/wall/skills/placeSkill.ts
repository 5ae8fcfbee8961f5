/*
 * Sends the placing or removal of a wall skill and applies the reply. While either request is
 * pending, a further call does nothing and its `onDone` never runs.
 */
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { isAwaiting } from '#main/net/spendGuard';
import type { WallPart } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

/** Until the reply, a second skill would be sent to the same free slot. */
const areSlotsChanging = () => isAwaiting('wall_skillUse', 'wall_skillRemoval');

/**
 * Builds the reply handler. The slots are replaced as a whole before the event and `onDone`, so
 * that both find the new state.
 */
const applying =
  (onDone: () => void) =>
  ({ useSkill }: Pick<WallPart, 'useSkill'>) => {
    SPlayer.Inst.hWall.useSkill = useSkill;
    Dispatcher.dispatch(EventNames.UPDATE_WALL);
    onDone();
  };

export function placeSkill(skillId: string, slot: string, onDone: () => void): void {
  if (!areSlotsChanging()) HttpFunction.reqUseWallSkill(skillId, slot, applying(onDone));
}

export function clearSlot(slot: string, onDone: () => void): void {
  if (!areSlotsChanging()) HttpFunction.reqRemoveWallSkill(slot, applying(onDone));
}
