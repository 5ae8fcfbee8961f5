import { monsters, roles } from '#bundles/creature/figures';
import creatures from '#bundles/creature/index';
import { bare, type Layout } from '#bundles/kit/Layout';

const monsterLayout = (name: string) => creatures.prefabs![`prefab/enemies/${name}`] as Layout;

/** Every monster and hero. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg01' },
    ui.grid(
      { w: 1060, gapX: 30, gapY: 50 },
      ...Object.keys(monsters).map((name) => ui.use(monsterLayout(name))),
      ...Object.keys(roles).map((name) => ui.sprite(`creature/${name}`, { w: 150, h: 150 })),
    ),
  ),
);
