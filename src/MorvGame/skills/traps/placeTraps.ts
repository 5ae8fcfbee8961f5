import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { reserve, type WallSkillRecord } from '#game/battle/wall/charges';
import { takeNode } from '#game/skills/battleNodes';
import type { ISpecialSkill } from '#game/skills/ISpecialSkill';
import { ExplosiveGoblinView } from '#game/skills/traps/ExplosiveGoblinView';
import { LineLayer } from '#game/skills/traps/LineGoblin';
import { MineView } from '#game/skills/traps/MineView';
import { TrapLayer } from '#game/skills/traps/TrapCtrl';
import type { TrapKind, TrapView } from '#game/skills/traps/TrapView';
import { MathUtils } from '#main/core/util/MathUtils';

const MINES = { count: 6, left: -495, gap: 195, firstRow: -400, rowGap: 150, rows: 7 };
/** Monsters appear beyond this row. */
const LAST_ROW = MINES.firstRow + (MINES.rows - 1) * MINES.rowGap;
/** A trap this close to a mine's place takes it. */
const MINE_ROOM = 75;

/** Takes a trap from the pool. It does nothing until its node is on the field. `use` gets none if it fails to load. */
function makeTrap<View extends TrapView>(kind: TrapKind<View>, use: (view: View | undefined) => void): void {
  takeNode(kind.prefab, (node) => {
    const view = node?.addComponent(kind);
    view?.setPrefabKey(kind.prefab);
    view?.setRecord(recordOf(kind));
    use(view);
  });
}

/** Receives an inert trap that only shows what will be placed. */
export type TrapPreview = (view: TrapView) => void;

/**
 * Puts a trap on the field, or hands it to `preview` instead. A placed trap spends its charge when it arms;
 * until then the charge is reserved.
 */
export function placeTrap(
  kind: TrapKind,
  { x, y }: Readonly<Point>,
  attack: number,
  preview?: TrapPreview,
): void {
  if (preview) {
    makeTrap(kind, (view) => {
      if (!view) return;
      view.isDrag = true;
      preview(view);
    });
    return;
  }
  const record = recordOf(kind);
  reserve(record, 1);
  makeTrap(kind, (view) => {
    if (!view) {
      reserve(record, -1);
      return;
    }
    view.node.setPosition(x, y);
    view.ctrl.setAttack(attack);
    if (view instanceof ExplosiveGoblinView) joinGoblins(view);
    Combat.areaCtrl.addSpecialSkill(view.ctrl);
  });
}

/**
 * Lays a row of mines beyond the farthest trap on the ground. Where that would leave the field, they fill the gaps
 * nearest to the wall instead.
 */
export function layMines(attack: number, onField: readonly ISpecialSkill[]): void {
  const traps = onField.flatMap(({ type, node }) => (type === TrapLayer.Ground && node ? [node] : []));
  const row = traps.length ? Math.max(...traps.map(({ y }) => y)) + MINES.rowGap : MINES.firstRow;
  for (const place of row <= LAST_ROW ? rowAt(row) : gapsBetween(traps)) placeTrap(MineView, place, attack);
}

const rowAt = (y: number): Point[] =>
  Array.from({ length: MINES.count }, (_, i) => ({ x: MINES.left + i * MINES.gap, y }));

function gapsBetween(traps: readonly Point[]): Point[] {
  const rows = Array.from({ length: MINES.rows }, (_, i) => rowAt(MINES.firstRow + i * MINES.rowGap));
  const isFree = (place: Point) => traps.every((trap) => MathUtils.distancePoint(place, trap) > MINE_ROOM);
  return rows.flat().filter(isFree).slice(0, MINES.count);
}

function recordOf({ skillId }: TrapKind): WallSkillRecord | undefined {
  return skillId ? Combat.combatWall.skills[skillId] : undefined;
}

function joinGoblins(bomb: ExplosiveGoblinView): void {
  const { skillSystem } = Combat;
  const others = skillSystem.goblins.filter(({ isLit }) => isLit);
  for (const other of others) skillSystem.PutLineGoblin(bomb, other, LineLayer.Ground);
  skillSystem.goblins = [...others, bomb];
}
