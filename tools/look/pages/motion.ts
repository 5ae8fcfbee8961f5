import creatures from '#bundles/creature/index';
import { bare, type Layout } from '#bundles/kit/Layout';
import { part, type Ui } from '#bundles/kit/Ui';
import { Component } from '#engine/Component';
import { Skeleton } from '#engine/motion/Skeleton';

/** Holds a figure still in the middle of a motion. */
class Held extends Component {
  clip = '';
  /** Share of the motion. */
  at = 0;
  hit = false;

  override start(): void {
    const figure = this.node.getChildByName('spine')!.getComponent(Skeleton)!;
    figure.play(this.clip);
    figure.advance(this.at * figure.clips[this.clip].duration);
    figure.paused = true;
    if (this.hit) figure.flash(1000);
  }
}

/** One motion as a strip of pictures. */
const strip = (ui: Ui<Component>, figure: string, clip: string, hit = false) =>
  ui.row(
    { gapX: 40 },
    ...[0, 0.15, 0.3, 0.45, 0.6, 0.75, 0.95].map((at) =>
      ui.use(creatures.prefabs![figure] as Layout, {
        with: [part(Held, { clip, at, hit: hit && at > 0.4 && at < 0.7 })],
      }),
    ),
  );

/** Motions as strips of stills. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg01' },
    ui.column(
      { gapY: 90 },
      strip(ui, 'prefab/enemies/m_skeleton', 'run'),
      strip(ui, 'prefab/enemies/m_bat', 'run'),
      strip(ui, 'prefab/enemies/m_goblin', 'attack'),
      strip(ui, 'prefab/enemies/m_goblin', 'run', true),
      strip(ui, 'prefab/enemies/m_skeleton', 'dead'),
      strip(ui, 'prefab/role/role01', 'attack'),
    ),
  ),
);
