/** The scenes and the tray of the merge and dismantling dialogs. */
import type { Art } from '#bundles/kit/art';
import type { Common } from '#bundles/kit/options';
import { withChildren } from '#bundles/kit/slots';
import { turningRays } from '#bundles/kit/turningRays';
import { part, type Ui } from '#bundles/kit/Ui';
import { moving } from '#bundles/scenes/Life';
import { nextArrow } from '#bundles/screens/equip/pieces';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import type { VirtualList } from '#engine/widgets/VirtualList';

const bubbles: ParticleSpec = {
  rate: 7,
  life: [0.7, 1.2],
  speed: [50, 100],
  angle: [70, 110],
  spread: 60,
  size: [26, 6],
  colors: ['#ffffff', '#ee7bff', '#9655ee'],
  shape: 'star',
  glow: true,
  follow: true,
};

/** Where the five ingredients float. */
const HEAP = [
  [-350, 38],
  [-262, 52],
  [-372, -46],
  [-290, -34],
  [-208, -26],
];

const bobbing = (phase: number) => [moving((time) => ({ y: 6 * Math.sin(time * 2.2 + phase) }))];

/** A list of cells on a dark lining, five to a row. Code supplies the cells. */
export function tray<C>(ui: Ui<C>, options: Common<C, VirtualList>, ...notes: Piece[]): Piece {
  const list = ui.list({
    picture: 'MorvBundle/Equip/lining',
    columns: 5,
    gapX: 16,
    gapY: 16,
    margin: 20,
    ...options,
  });
  return withChildren(list, ...notes);
}

/** Five things go into a cauldron and a better one comes out. "gems" and "pieces" are its two sets of things. */
export function recipe<C>(ui: Ui<C>): Piece {
  const things = (name: string, from: Art, to: Art) =>
    ui.node(
      { name },
      ...HEAP.map(([x, y], i) =>
        ui.node({ x, y }, ui.sprite(from, { w: 84, h: 84, with: bobbing(i * 1.3) })),
      ),
      ui.node({ x: 310 }, ui.sprite(to, { w: 140, h: 140, with: bobbing(0) })),
    );
  return ui.node(
    { name: 'recipe', picture: 'MorvBundle/Equip/slate', w: 880, h: 270 },
    ui.sprite('kit/glow', { y: 24, w: 360, h: 220, color: '#b25fff' }),
    ui.sprite('MorvBundle/Gems/cauldron', { y: -20, w: 276, h: 196 }),
    ui.node({ y: 50, with: [part(Particles, { spec: bubbles })] }),
    turningRays(ui, 260, { x: 310 }),
    nextArrow(ui, { x: 184 }),
    things('gems', 'PropIcon/gem/Icon_gem3', 'PropIcon/gem/Icon_gem4'),
    things('pieces', 'PropIcon/equipment/equip_1_1', 'PropIcon/equipment/equip_1_4'),
  );
}

/** A hammer that taps an old piece on an anvil. */
export function breakingAnvil<C>(ui: Ui<C>, x: number): Piece {
  // It rises slowly and falls at once.
  const swing = (time: number) => ({
    angle: 42 - 70 * Math.min(((time % 1.6) / 1.4) ** 0.7, (1.6 - (time % 1.6)) / 0.2),
  });
  return ui.node(
    { name: 'smithy', x },
    ui.sprite('kit/glow', { w: 330, h: 220, color: '#ff9a2e', opacity: 130 }),
    ui.sprite('MorvBundle/Equip/anvil', { y: -46, w: 220, h: 116 }),
    ui.sprite('PropIcon/equipment/equip_1_1', { y: 44, w: 88, h: 88 }),
    ui.node(
      { x: -124, y: 52 },
      ui.node(
        { with: [moving(swing)] },
        ui.sprite('MorvBundle/Equip/hammer', { x: 42, y: 42, w: 110, h: 110 }),
      ),
    ),
  );
}
