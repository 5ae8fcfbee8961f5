import type { Node } from '#engine/Node';
import { HUB, screenOf } from '../Person';
import type { Habit } from './Habit';

const WAYS_OUT = [
  /^(btn)?sure|^BtnOK/i,
  /close/i,
  /^(btn)?(back|return|skip|cancel)/i,
  /mask|black|curtain|bg/i,
];

/** Closes whatever lies over the city. */
export const leaveScreens: Habit = {
  async act(player) {
    const { reachable } = player;
    const top = reachable.at(-1);
    if (!top || screenOf(top).name === HUB) return false;
    const screen = screenOf(top);
    const own = reachable.filter((node) => screenOf(node) === screen);
    const way = WAYS_OUT.map((name) => own.find((node: Node) => name.test(node.name))).find(Boolean) ?? top;
    return player.tap(way);
  },
};
