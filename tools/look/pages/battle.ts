/*
 * Composes a still battle scene from literal positions, with monsters, damage numbers, the wall,
 * the hero and two columns of icons. Later children lie over earlier ones, so the order of the
 * list is also the order of depth: the monsters come before the numbers, and the wall before the
 * hero. A monster's tuple may leave out its scale, which then becomes 1. The five spell icons show
 * the radial shade at 0, 0.2, 0.4, 0.6 and 0.8, from index divided by five.
 */
import { defensiveWall, wallHealth } from '#bundles/battle/layout/wall';
import creatures from '#bundles/creature/index';
import { spells } from '#bundles/icons/spells';
import { itemCell } from '#bundles/kit/itemCell';
import { bare, type Layout } from '#bundles/kit/Layout';
import { ready } from '#main/lang/TextKey';

/**
 * Finds the prefab by its full key, such as prefab/enemies/m_imp. The cast hides a missing entry
 * from the compiler, so each name in the list below must exist in the creature bundle.
 */
const monsterLayout = (name: string) => creatures.prefabs![`prefab/enemies/${name}`] as Layout;

/** A mock-up of a battle. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg01' },
    ...(
      [
        ['m_minotaur', 0, 640, 1.9],
        ['m_goblin', -340, 700],
        ['m_spider-alt', 340, 680],
        ['m_skeleton', -290, 480],
        ['m_werewolf', -20, 380],
        ['m_shambling-zombie', 260, 470],
        ['m_rock-golem', 20, 130],
        ['m_bat', -240, 110],
        ['m_goblin', 280, 90],
        ['m_imp', -90, -70],
        ['m_slime', 150, -120],
      ] as const
    ).map(([name, x, y, scale = 1]) =>
      ui.node({ x, y, scale }, ui.sprite('kit/shadow', { w: 110, h: 34 }), ui.use(monsterLayout(name))),
    ),
    ui.text('1280', { x: 90, y: 590, bitmap: true, fontSize: 60, color: '#ffffff' }),
    ui.text('暴击 5.4K', { x: -20, y: 290, bitmap: true, fontSize: 76, color: '#ffd54a' }),
    ui.node({ y: -120 }, defensiveWall(ui, 'wallskin0'), wallHealth(ui)),
    ui.sprite('kit/shadow', { y: -785, w: 190, h: 44 }),
    ui.use(creatures.prefabs!['prefab/role/role01'] as Layout, { y: -785 }),
    ...Object.keys(spells)
      .slice(0, 5)
      .map((id, i) =>
        ui.node(
          { x: 480, y: 140 - i * 116, w: 104, h: 104, picture: `PropIcon/skillIcon/${id}` },
          ui.sprite('kit/shade', {
            ...{ w: 88, h: 88, color: '#1b1730a0' },
            ...{ type: 'filled', fillType: 'radial', fillStart: 0.25, fillRange: i / 5 },
          }),
          ui.text(`Lv.${i + 2}`, { y: -42, look: 'light', fontSize: 26 }),
        ),
      ),
    ...['1302', '1501', '3401'].map((id, i) =>
      itemCell(ui, {
        ...{ x: -470, y: -180 - i * 126, w: 112, quality: 4 },
        icon: { picture: `PropIcon/wallSkillIcon/${id}` },
        count: { text: 'x2' },
      }),
    ),
    ui.button(ready('x1.5'), { x: 440, y: 990, w: 160, h: 104 }),
  ),
);
