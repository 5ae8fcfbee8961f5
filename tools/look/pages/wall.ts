import { defensiveWall, wallHealth } from '#bundles/battle/layout/wall';
import { bare, type Layout } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import battle from '#bundles/MorvBundle/index';
import { Component } from '#engine/Component';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { WallBar } from '#game/battle/wall/WallBar';

/** Shows the wall under it at a damage stage. */
class Damaged extends Component {
  stage = 0;

  override start(): void {
    for (let i = 0; i < 5; i++) this.node.find(`Wall0${i + 1}`)!.active = i === this.stage;
    const hp = [1000, 650, 400, 150, 15][this.stage];
    this.node.getComponentInChildren(WallBar)!.show(hp, 1000, this.stage === 1 ? 200 : 0);
  }
}

/** Stops the prefab under it at a moment. */
class Still extends Component {
  seconds = 0.35;
  working = false;

  override start(): void {
    if (this.working) this.node.find('Active')!.active = true;
    for (const animation of this.node.getComponentsInChildren(FrameAnimation)) {
      animation.advance(this.seconds);
      animation.pause();
    }
  }
}

/** The traps, their blasts, and the wall at each damage stage, every time in another skin. */
export default bare((ui) => {
  const still = (path: string, x: number, y: number, fields = {}) =>
    ui.node(
      { x, y, with: [part(Still, fields)] },
      ui.use(battle.prefabs![`prefab/combat/${path}`] as Layout),
    );
  return ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg01' },
    ...['Explosive', 'ExplosiveBoom', 'Mine', 'ExplosiveGoblin', 'ExplosiveIce'].map((name, i) =>
      still(`Bullet/${name}`, i * 212 - 424, 950),
    ),
    ...['Barrel', 'Charge', 'Mine', 'Goblin', 'Ice'].map((name, i) =>
      still(`effect/${name}Blast`, i * 212 - 424, 740, { seconds: 0.16 }),
    ),
    ...['Ice', 'Flag', 'Door'].map((name, i) =>
      still(`Bullet/Explosive${name}`, i * 330 - 360, 380, { working: true }),
    ),
    ...[0, 1, 2, 3, 4].map((stage) =>
      ui.node(
        { y: 690 - 210 * stage, with: [part(Damaged, { stage })] },
        defensiveWall(ui, `wallskin${stage}`),
        // Small enough to lie between the braziers, since the next wall hides its usual place.
        ui.node({ y: -50, scale: 0.65 }, wallHealth(ui)),
      ),
    ),
  );
});
