/*
 * Taps one node on the topmost screen per call, judged by the last reachable node, and stops at
 * the hub.
 */
import type { Node } from '#engine/Node';
import { Toggle } from '#engine/widgets/Toggle';
import { HUB, screenOf } from '../Person';
import type { Habit } from './Habit';

const WAYS_OUT = [
  /^(btn)?sure|^BtnOK/i,
  /close/i,
  /^(btn)?(back|return|skip|cancel)/i,
  /mask|black|curtain|bg/i,
];

/** Spares the player the same question for the rest of the day. */
const SILENCE = 'TipOfTheDay';

/** Closes whatever lies over the city. */
export const leaveScreens: Habit = {
  async act(player) {
    const { reachable } = player;
    const top = reachable.at(-1);
    if (!top || screenOf(top).name === HUB) return false;
    const screen = screenOf(top);
    const own = reachable.filter((node) => screenOf(node) === screen);
    const silence = own.find((node) => node.name === SILENCE);
    if (silence && !silence.getComponent(Toggle)?.isChecked) return player.tap(silence);
    // The order of the patterns decides, not that of the nodes: with btnClose and btnSure both in
    // reach, btnSure is tapped. If no name fits, the topmost node is.
    const way = WAYS_OUT.map((name) => own.find((node: Node) => name.test(node.name))).find(Boolean) ?? top;
    return player.tap(way);
  },
};
