/*
 * Measures the slowest frame while a full bag is opened and scrolled. `fillBag` stuffs the
 * player's bag, `touch` turns a tap or a flick into a list of small actions, and `slowestFrame`
 * runs each of them with one frame. All four measurements share one game and run in a fixed order,
 * since each starts from the screen that the one before it left.
 */
import { input } from '#engine/input';
import type { Node } from '#engine/Node';
import { randomInt } from '#engine/random';
import { stage } from '#engine/Stage';
import { VirtualList } from '#engine/widgets/VirtualList';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import type { World } from '#server/Call';
import { addGem, gemRows } from '#server/player/gems';
import type { PlayerState } from '#server/player/PlayerState';
import { drawEquipment } from '#server/player/pieces';
import { enterCity, type Fight } from '#tests/battle/fight';

const PIECES = 2000;
const GEMS = 1000;
const FLICKS = 6;
const FLICK_LENGTH = 400;

function fillBag(player: PlayerState, world: World): void {
  const rows = world.tables.rows('Equipment');
  const dice = { ...world, chance: (count: number) => randomInt(0, count) };
  for (let i = 0; i < PIECES; i++) {
    // The index wraps round the table: with 300 rows, piece 300 is drawn from the first row again.
    // Key and `uid` have to be the same.
    player.equipments[`b${i}`] = { ...drawEquipment(dice, String(rows[i % rows.length]._id)), uid: `b${i}` };
  }
  const gems = [1, 2, 3, 4, 5, 6, 7, 8].flatMap((quality) =>
    EQUIP_SLOTS.flatMap((slot) =>
      gemRows(world.tables, slot, quality).map(({ _id }) => `${_id}_${slot}_${quality}`),
    ),
  );
  for (const id of gems.slice(0, GEMS)) addGem(player, id, 1);
}

/** Runs each action with the frame after it. Returns the milliseconds of the slowest. */
async function slowestFrame(game: Fight, actions: readonly (() => void)[]): Promise<number> {
  let slowest = 0;
  for (const action of actions) {
    const [cpu, wall] = [process.cpuUsage(), process.hrtime.bigint()];
    action();
    game.frames();
    // Gives promise callbacks that the frame set off the chance to run before the clocks are read,
    // so that they count towards it.
    await new Promise(setImmediate);
    const { user, system } = process.cpuUsage(cpu);
    // CPU time includes V8's helper threads, and wall time other processes. The lesser is closer to the script's.
    slowest = Math.max(
      slowest,
      Math.min((user + system) / 1e3, Number(process.hrtime.bigint() - wall) / 1e6),
    );
  }
  return slowest;
}

const idle = (frames: number) => Array.from({ length: frames }, () => () => {});

function touch({ worldPosition: { x, y } }: Node, lift: number): (() => void)[] {
  // A lift of 400 makes ten moves of 40, the last of which ends where the finger lifts. A lift of
  // 0 makes none, which leaves a tap.
  const moves = Array.from({ length: lift / 40 }, (_, i) => () => input.touchMove(1, x, y + 40 * (i + 1)));
  return [() => input.touchStart(1, x, y), ...moves, () => input.touchEnd(1, x, y + lift), ...idle(45)];
}

/** Opens and scrolls a full bag by touch, for the first time in this process. */
export async function measureBag() {
  const game = await enterCity({ player: 'advanced', build: fillBag });
  game.run(6);
  const node = (name: string) => stage.root.find(name)!;
  async function scroll(name: string): Promise<number> {
    const list = node(name).getComponent(VirtualList)!;
    const flicks = Array.from({ length: FLICKS }, () => touch(list.node, FLICK_LENGTH));
    const ms = await slowestFrame(game, flicks.flat());
    // A list that stood still would give a flattering time, so anything short of 6 × 400 = 2400 is
    // an error.
    if (list.getScrollOffset().y < FLICKS * FLICK_LENGTH) throw new Error(`The flicks didn't scroll ${name}`);
    return ms;
  }
  // The properties are evaluated from top to bottom, and each `await` ends before the next begins.
  const ms = {
    'opening the page': await slowestFrame(game, touch(node('ToggleEquip'), 0)),
    'scrolling the pieces': await scroll('equipScroll'),
    'opening the gems': await slowestFrame(game, touch(node('gemstoneBtn'), 0)),
    'scrolling the gems': await scroll('gemstoneScroll'),
  };
  const lists = ['equipScroll', 'gemstoneScroll'].map((name) => node(name).getComponent(VirtualList)!);
  return {
    ms,
    listed: lists.map(({ count }) => count),
    cells: Math.max(...lists.map(({ content }) => content!.children.length)),
  };
}
