/*
 * Gathers the drawing features of the engine on one screen, each with fixed settings so that a
 * change in rendering shows at once. From top to bottom come bitmap text, grey and partly filled
 * sprites, a tiled strip, a vector shape beside two particle sources, and a masked hole. The
 * vector shape is drawn by a callback whose calls depend on their order; the rest is plain data.
 */
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { Particles } from '#engine/motion/Particles';
import { HoleMask } from '#engine/widgets/HoleMask';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';

/** Sprite modes, vector drawing, particles and masks. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/bg02' },
    ui.text('1280', { x: -300, y: 800, bitmap: true, fontSize: 70, color: '#ffffff' }),
    ui.text('暴击 5.4K', { x: 100, y: 800, bitmap: true, fontSize: 84, color: '#ffd54a' }),
    ui.sprite('PropIcon/skillIcon/105', { x: -400, y: 600, w: 160, h: 160, grayscale: true }),
    ...[0.25, 0.6, 0.9].map((fillRange, i) =>
      ui.sprite('kit/frame/3', {
        x: i * 200 - 180,
        y: 600,
        w: 160,
        h: 160,
        type: 'filled',
        fillType: 'radial',
        fillStart: 0.25,
        fillRange,
      }),
    ),
    ui.sprite('kit/star', { x: 0, y: 420, w: 700, h: 96, type: 'tiled' }),
    ui.widget(VectorDrawing, { x: -300, y: 200 }, [], [], (drawing) => {
      drawing.circle(0, 0, 100);
      drawing.strokeColor = '#ffffff';
      // Applies to the stroke call after it, so it has to be set first.
      drawing.lineWidth = 8;
      // Draws the ring before the path gains the wedge, which therefore stays without an outline.
      drawing.stroke();
      // Makes the centre the tip of the wedge, to which close returns.
      drawing.moveTo(0, 0);
      drawing.arc(0, 0, 90, 0, 90);
      drawing.close();
      // Opacity 80 in hexadecimal is 128 of 255, so the wedge is about half see-through.
      drawing.fillColor = '#ff000080';
      drawing.fill();
    }),
    ui.widget(Particles, {
      x: 100,
      y: 200,
      spec: {
        rate: 50,
        life: [0.4, 0.9],
        speed: [140, 320],
        angle: [60, 120],
        size: [56, 10],
        colors: ['#ff9a2e', '#b31a08'],
        glow: true,
        spread: 30,
      },
    }),
    ui.widget(Particles, {
      x: 380,
      y: 200,
      spec: {
        rate: 30,
        life: [0.5, 1],
        speed: [100, 300],
        angle: [0, 360],
        size: [30, 16],
        colors: ['#ffffff', '#5fc4f2'],
        shape: 'shard',
        gravity: 300,
      },
    }),
    ui.node(
      { y: -500, w: 1080, h: 600 },
      ui.node({ w: 300, h: 200, with: [part(HoleMask, { radius: 30, color: '#1b173066' })] }),
    ),
  ),
);
