import type { MonsterFigure } from '#bundles/creature/MonsterFigure';
import { bare, type Layout } from '#bundles/kit/Layout';
import { part, type Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import { BoxCollider } from '#engine/contact/BoxCollider';
import { CircleCollider } from '#engine/contact/CircleCollider';
import { Skeleton } from '#engine/motion/Skeleton';
import { HPBar } from '#game/battle/enemies/views/HPBar';
import { CollisionGroup } from '#main/core/CollisionGroup';

/** The treasure chest runs away when its time is up, so it carries a timer. */
const CHEST = 'm_mimic-chest';

/** The prefab of a monster. Its feet are on the origin, where the battle puts the shadow. */
export function enemyPrefab(figure: MonsterFigure): Layout {
  const { name, width, height } = figure;
  const hitBox = part(BoxCollider, { group: CollisionGroup.Enemy, width, height, offsetY: height / 2 });
  const sole = part(CircleCollider, { group: CollisionGroup.EnemySole, radius: width / 2 }, false);
  return bare((ui) =>
    ui.node(
      { name, w: width, h: height, anchor: [0.5, 0], with: [hitBox, sole] },
      ui.node({ name: 'spine', with: [part(Skeleton, { figure })] }),
      ui.node({ name: 'WeaknessPoint', y: height / 2 }),
      ui.node({ name: 'HeadEffect', y: height }),
      healthBar(ui, height + 16),
      ...(name === CHEST ? [countdown(ui, height + 46)] : []),
    ),
  );
}

/** Hidden until the battle activates it, so monsters in menus have none. */
const healthBar = (ui: Ui<Component>, y: number) =>
  ui.node(
    { name: 'HPBar', w: 84, h: 14, y, active: false, with: [part(HPBar)] },
    ui.bar(
      { name: 'BloodBar', w: 84, h: 14, picture: 'kit/life/track' },
      ui.sprite('kit/shade', { name: 'Trail', w: 76, h: 7, type: 'filled', color: '#fff3d9' }),
      ui.sprite('kit/life/red', { name: 'Bar', w: 78, h: 8, type: 'filled' }),
    ),
  );

const countdown = (ui: Ui<Component>, y: number) =>
  ui.bar(
    { name: 'Countdown', w: 110, h: 26, y, tone: 'gold', active: false },
    ui.text('', { name: 'Num', y: 4, bitmap: true, fontSize: 40, color: '#ffffff' }),
  );
