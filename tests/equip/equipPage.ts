// A player on the equipment page, in the whole game on a fake clock.

import { onTestFinished, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import type { EquipmentRecord } from '#main/player/records';
import type { World } from '#server/Call';
import { setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { drawEquipment, holdEquipment } from '#server/player/pieces';
import { enterCity, type FightOptions } from '#tests/battle/fight';
import { textOf } from '#tests/engine/headless';
import { cellsIn } from '#tests/equip/gemPage';
import { TappingPlayer } from '#tests/ui/TappingPlayer';

export interface Setup extends Pick<FightOptions, 'level' | 'build'> {
  items?: Record<string, number>;
}

export class EquipPage extends TappingPlayer {
  /** Logs in a player who has passed the levels before `level`, and taps the city's equipment tab. */
  static async open({ level = 30, items = {}, build }: Setup = {}): Promise<EquipPage> {
    // A few upgrades would bring up a pack over the page.
    const push = vi.spyOn(SmartGiftPushMgr.Instance, 'tryPushByType').mockReturnValue();
    onTestFinished(() => push.mockRestore());
    const game = await enterCity({
      level,
      build(player, world) {
        for (const id of Object.keys(player.character.items))
          if (/^(10002|4000\d|EqptShard)$/.test(id)) setCount(player, id, 0);
        for (const [id, count] of Object.entries(items)) setCount(player, id, count);
        build?.(player, world);
      },
    });
    const page = new EquipPage(game);
    await page.tap('ToggleEquip');
    return page;
  }

  get attack(): number {
    return Number(textOf('PlayerFigure/Attack/lab'));
  }

  /** The pieces of the cells in view, in reading order. */
  get pieces(): EquipBackpack[] {
    return this.cells.map(({ ctrl }) => ctrl.model!);
  }

  cellOf(uid: string): Node {
    return this.cells.find(({ ctrl }) => ctrl.model?.uid === uid)!.node;
  }

  private get cells(): EquipItemView2[] {
    return cellsIn('equipScroll', EquipItemView2);
  }
}

export interface PieceKind {
  slot: number;
  quality: number;
  grade?: number;
}

/** Gives the player a piece. With `plans`, it is worn in those. */
export function givePiece(
  player: PlayerState,
  world: World,
  { slot, quality, grade = 1 }: PieceKind,
  plans: number[] = [],
): EquipmentRecord {
  const row = world.tables
    .rows('Equipment')
    .find(
      (each) =>
        Number(each.type) === slot && Number(each.quality) === quality && Number(each.grade) === grade,
    )!;
  const piece = holdEquipment(player, drawEquipment(world, String(row._id)));
  for (const planId of plans) {
    for (const other of Object.values(player.equipments)) delete other.planList[`${planId}_${slot}`];
    piece.planList[`${planId}_${slot}`] = { type: slot, planId };
  }
  return piece;
}
