import {
  defensiveWall,
  dragZone,
  heroStand,
  parapet,
  rangeMarkers,
  wallHealth,
} from '#bundles/battle/layout/wall';
import { skinEffect } from '#bundles/battle/skills/skinEffect';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';

const POINTS = 29;

/** A row from left to right just below the top bar, staggered so that a wave doesn't march in a line. */
const birthPoints = (ui: Ui<Component>): Piece =>
  ui.node(
    { name: 'EnemyBirthPoint' },
    ...Array.from({ length: POINTS }, (_, i) =>
      ui.node({
        name: `Point${String(i + 1).padStart(2, '0')}`,
        // No monster walks under the buttons at the edges.
        x: (i - 14) * 26,
        y: 800 + ((i * 3) % 5) * 20,
      }),
    ),
  );

/** The battlefield, back to front. Its origin is 960 above the bottom of the screen, whatever its height. */
export const combatArea = (ui: Ui<Component>): Piece =>
  ui.node(
    { name: 'CombatArea', w: 1080, h: 1920, y: -120, edges: { centerX: 0, bottom: 0 } },
    birthPoints(ui),
    ui.node({ name: 'FootShadow' }),
    ui.node({ name: 'DebuffField' }),
    ui.node({ name: 'Mines' }),
    rangeMarkers(ui),
    ui.node({ name: 'ObjectsInField' }),
    defensiveWall(ui),
    parapet(ui),
    heroStand(ui, 'Player'),
    heroStand(ui, 'PlayerOther'),
    ui.node({ name: 'SkillRoot' }),
    // The heroes have their backs to the player, so spells start beyond them.
    ui.node({ name: 'Heroes' }),
    wallHealth(ui),
    dragZone(ui),
    skinEffect(ui),
  );
