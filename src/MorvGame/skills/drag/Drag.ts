/*
 * Carries a wall skill from the start of a pull to its placement or cast. `open` claims the skill
 * system's single drag slot and requests the aim node, `aimAt` moves it, `release` acts at its
 * position, and `close` frees node and slot. The node may arrive late or not at all, so the
 * methods cope without it. `release` doesn't close the drag; the caller does that afterwards.
 */
import { Combat } from '#game/battle/Combat';
import { readyCharges, valuesOf, type WallSkillRecord } from '#game/battle/wall/charges';
import { takeNode } from '#game/skills/battleNodes';
import { type Aim, aimOf } from '#game/skills/drag/aims';
import { DragNodeCmpt } from '#game/skills/drag/DragNodeCmpt';
import { DragType, WALL_LINE } from '#game/skills/drag/DragType';
import { type CastDragType, dragCasts } from '#game/skills/drag/dragCasts';
import { LineGoblin, LineLayer } from '#game/skills/traps/LineGoblin';
import { LogicFormula } from '#main/player/formulas/LogicFormula';

const UNLIMITED = 9999;
/**
 * Marks an aim that hasn't been moved yet. Its height of 0 lies above the wall line, so `release`
 * has to check for this x as well.
 */
const PARKED_X = -1000;

/** One drag of a wall skill, from its start until it is released or interrupted. It lives in `skillSystem.drag`. */
export class Drag {
  readonly aim: Aim | undefined;
  /** Missing while its prefab loads, and for skills that can't be aimed. */
  dragNode: DragNodeCmpt | undefined;

  private readonly releaseDistance: number;

  constructor(
    private readonly type: DragType,
    private readonly record: WallSkillRecord,
  ) {
    this.aim = aimOf(type);
    // A release value of 0 also means unlimited.
    this.releaseDistance = record.releasevalue || UNLIMITED;
  }

  get isOpen(): boolean {
    return Combat.skillSystem?.drag === this;
  }

  open(): void {
    // Set before `takeNode`, which may answer inside the call, when `isOpen` must already be true.
    Combat.skillSystem.drag = this;
    Combat.areaCtrl.showDrag(true, this.releaseDistance);
    const { aim } = this;
    if (!aim) return;
    takeNode('prefab/combat/Bullet/DragNode', (node) => {
      if (node && this.isOpen) this.showAim(node.getComponent(DragNodeCmpt)!, aim);
      else node?.destroy();
    });
  }

  /** Moves the aim as close to a world point as the skill allows. */
  aimAt(worldX: number, worldY: number): void {
    const layer = this.dragNode?.node.parent;
    if (!layer) return;
    const { x, y } = layer.toLocal(worldX, worldY);
    // A fixed height wins over the finger. Otherwise a release distance of 600 caps the aim at
    // -500 + 600 = 100.
    this.dragNode!.moveTo(x, this.aim?.height ?? Math.min(y, WALL_LINE + this.releaseDistance));
  }

  /** Places or casts the skill if the aim is on the field and a charge is ready. */
  release(): void {
    const { dragNode, record } = this;
    if (!dragNode?.isAboveWall || dragNode.node.x === PARKED_X || readyCharges(record) < 1) return;
    const point = { x: dragNode.node.x, y: dragNode.node.y };
    const attack = LogicFormula.calculateTotalAttack();
    if (this.aim?.trap) {
      Combat.skillSystem[this.aim.trap](point, attack);
      return;
    }
    const cast = dragCasts[this.type as CastDragType];
    if (!cast) return;
    // Spent only once a cast is found. Traps have returned above, so this line doesn't charge for
    // them.
    record.initialquantity--;
    cast({ point, attack, values: valuesOf(record), reach: dragNode.reach });
  }

  close(): void {
    const aimNode = this.dragNode?.node;
    // The lines hang on the aim's parent, not on the aim, so destroying the aim alone would leave
    // them behind.
    for (const line of aimNode?.parent?.getComponentsInChildren(LineGoblin) ?? []) line.node.destroy();
    aimNode?.destroy();
    this.dragNode = undefined;
    // A second call, or one while another drag holds the slot, must not clear that slot.
    if (!this.isOpen) return;
    Combat.skillSystem.drag = undefined;
    Combat.areaCtrl.showDrag(false);
  }

  private showAim(dragNode: DragNodeCmpt, aim: Aim): void {
    this.dragNode = dragNode;
    dragNode.node.setPosition(PARKED_X, 0);
    dragNode.show(aim, valuesOf(this.record));
    Combat.areaCtrl.addDrag(dragNode);
    if (this.type === DragType.GoblinBomb) {
      for (const bomb of Combat.skillSystem.goblins)
        if (bomb.isLit) Combat.skillSystem.PutLineGoblin(dragNode, bomb, LineLayer.Drag);
    }
    if (!aim.trap) return;
    // Attack 0 and the callback ask for a preview instead of a placed trap. It can arrive after
    // the aim is gone, and is then destroyed.
    Combat.skillSystem[aim.trap]({ x: 0, y: 0 }, 0, (preview) => {
      if (dragNode.isValid) dragNode.createSkillNode(preview.node);
      else preview.doDestroy();
    });
  }
}
