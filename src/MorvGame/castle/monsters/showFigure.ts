import { Collider } from '#engine/contact/Collider';
import { Skeleton } from '#engine/motion/Skeleton';
import type { Node } from '#engine/Node';
import { FadeInTurn } from '#game/castle/FadeInTurn';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';

const FEET_Y = -65;
/** Smaller monsters count as this large, so that they leave some of their room empty. */
const SMALLEST_BODY = 110;

/** The monster that each holder is waiting for; a recycled card may ask for another meanwhile. */
const wanted = new WeakMap<Node, MMonsterExcelData>();

export function figureName({ id, image }: MMonsterExcelData): string {
  return id === '301_1' && image === 'm_mituan' ? 'm_mituan_show' : image;
}

/** Shows a running monster in "MonsterSD", which is zoomed around the feet to fit the size of "mask". */
export function showFigure(frame: Node, monster: MMonsterExcelData): void {
  const holder = frame.getChildByName('MonsterSD')!;
  wanted.set(holder, monster);
  holder.destroyAllChildren();
  // A fresh node, because pooled ones belong to the battle.
  PoolSystem.Inst.getPrefab('creature', `prefab/enemies/${figureName(monster)}`, (error, prefab) => {
    if (!prefab) console.error(error);
    if (!prefab || !holder.isValid || wanted.get(holder) !== monster) return;
    const figure = prefab.create();
    for (const collider of figure.getComponents(Collider)) collider.destroy();
    figure.setPosition(0, FEET_Y);
    figure.setScale(monster.showSize);
    zoomToRoom(holder, figure, frame.getChildByName('mask')!);
    holder.destroyAllChildren();
    figure.addComponent(FadeInTurn);
    holder.addChild(figure);
    for (const name of ['spine', 'spine_2']) run(figure.getChildByName(name)?.getComponent(Skeleton));
  });
}

function zoomToRoom(holder: Node, figure: Node, room: Node): void {
  const zoom = Math.min(room.width / figure.width, room.height / Math.max(SMALLEST_BODY, figure.height));
  holder.setScale(zoom);
  holder.y = room.y - room.height / 2 - FEET_Y * zoom;
}

function run(skeleton: Skeleton | null | undefined): void {
  if (!skeleton) return;
  skeleton.color = '#ffffff';
  skeleton.play('run', true);
}
