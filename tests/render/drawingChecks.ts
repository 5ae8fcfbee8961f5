/*
 * Draws small scenes on the open display and returns what can be measured there: colours at
 * points, and the draw calls and uploads of a frame. The GL context is wrapped once and the checks
 * share its counters and the stage, so they have to run one after another. Each check gets a
 * temporary scene, and time advances only by explicit steps of the stage. Nothing is asserted
 * here; the caller compares the returned values.
 */
import { AnimationClip } from '#engine/assets';
import { Collage } from '#engine/motion/Collage';
import type { Figure } from '#engine/motion/Figure';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { Skeleton } from '#engine/motion/Skeleton';
import { Trail } from '#engine/motion/Trail';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { warmPictures } from '#engine/warmPictures';
import { HoleMask } from '#engine/widgets/HoleMask';
import { Label } from '#engine/widgets/Label';
import { Mask } from '#engine/widgets/Mask';
import { Sprite } from '#engine/widgets/Sprite';
import { countGlCalls } from '#tools/bench/drawing/glCalls';
import { box, colorAt, display } from './probe';

const dots: ParticleSpec = {
  life: [5, 5],
  speed: [0, 0],
  angle: [0, 0],
  size: [120, 120],
  colors: ['#ff0000'],
};

/** A red square of 200 points with a thick line, which slides 400 points to the right. */
function squareFigure(name: string): Figure & { asked: number } {
  const layers = [{ path: 'M0 0H200V200H0Z', fill: ['#ff0000'], outline: 24 }];
  return {
    name,
    asked: 0,
    clips: { slide: { duration: 1 } },
    parts() {
      // Counts the calls, which lets showsFigures tell whether the parts are built again for a
      // second skeleton.
      this.asked++;
      return [{ name: 'body', pivot: [100, 100], picture: { width: 200, height: 200, bleed: 25, layers } }];
    },
    place: (_clip, phase) => [{ matrix: [1, 0, 0, 1, 400 * phase, 0], alpha: 1 }],
  };
}

function child(parent: Node, x = 0, y = 0): Node {
  const node = new Node();
  node.setPosition(x, y);
  parent.addChild(node);
  return node;
}

/** Runs a check under a temporary node. */
const inScene =
  <Args extends unknown[], Result>(check: (scene: Node, ...args: Args) => Result) =>
  async (...args: Args): Promise<Awaited<Result>> => {
    const scene = child(stage.root);
    try {
      // The await matters: without it, finally would destroy the scene while an asynchronous check
      // such as warms is still using it.
      return await check(scene, ...args);
    } finally {
      scene.destroy();
    }
  };

/** Checks of the batch, of effects and of figures. Call it once the display is open. */
export function drawingChecks() {
  const calls = countGlCalls(display.renderer.gl);
  function callsOfFrame(seconds = 0) {
    calls.draws = calls.uploads = 0;
    stage.step(seconds);
    // A copy, because the next call resets the shared counters.
    return { ...calls };
  }
  const isDrawn = (seconds = 0.1) => callsOfFrame(seconds).draws > 0;

  return {
    nestsMasks: inScene((scene) => {
      const outer = box(scene, '#ff0000', 500, 1000, 400);
      outer.addComponent(Mask);
      const inner = child(outer, 200, 0);
      inner.setSize(200, 200);
      inner.addComponent(Mask).shape = 'ellipse';
      box(inner, '#0000ff', 0, 0, 1000);
      box(scene, '#00ff00', 500, 300, 400);
      // The outer mask ends at x = 700, and the ellipse has a radius of 100 around (700, 1000). So
      // 660 lies in both; (612, 1088) is 124 from the centre, outside the ellipse though inside
      // its square; 740 is beyond the outer mask. The last point belongs to a box that has no mask
      // above it.
      const masked = [colorAt(660, 1000), colorAt(612, 1088), colorAt(740, 1000), colorAt(500, 300)];
      const hole = child(scene, 500, 300);
      hole.setSize(200, 200);
      Object.assign(hole.addComponent(HoleMask), { color: '#000000', radius: 80 });
      // (592, 392) is inside the 200-point square, but 102 from the centre of its rounded corner
      // at (520, 320), so beyond the radius of 80.
      return { masked, hole: [colorAt(500, 300), colorAt(592, 392), colorAt(660, 300)] };
    }),

    skipsStillFrames: inScene((scene) => {
      const [shown, hidden, empty] = [
        box(scene, '#ff0000', 0, 0, 9),
        box(scene, '#ff0000', 0, 0, 9),
        child(scene),
      ];
      hidden.active = false;
      // Draws the new boxes first; otherwise the still frame below would include them.
      stage.step(0);
      const afterMoving = (node: Node) => {
        node.x += 10;
        return isDrawn();
      };
      const moves = {
        still: isDrawn(),
        movedEmptyNode: afterMoving(empty),
        movedHiddenNode: afterMoving(hidden),
        moved: afterMoving(shown),
      };
      empty.addComponent(Particles).spec = { ...dots, burst: 3, life: [0.3, 0.3] };
      stage.step(0);
      const burstInFlight = isDrawn();
      // With the 0.1 seconds of isDrawn this exceeds the life of 0.3, so the frame measured next
      // comes after the one in which the burst vanishes.
      stage.step(0.3);
      return { ...moves, burstInFlight, burstOver: isDrawn() };
    }),

    glows: inScene((scene) => {
      const ground = box(scene, '#ff0000', 500, 1000, 800);
      box(ground, '#00ff00', -200, 0, 100).getComponent(Sprite)!.glow = true;
      child(ground).addComponent(Particles).spec = { ...dots, burst: 1, colors: ['#0000ff'], glow: true };
      box(ground, '#00ff00', 200, 0, 100);
      const { draws } = callsOfFrame();
      return { sprite: colorAt(300, 1000), particle: colorAt(500, 1000), covered: colorAt(700, 1000), draws };
    }),

    drawsCollages: inScene((scene) => {
      const pictures = new Node();
      const group = child(pictures, 100);
      group.angle = 90;
      const moving = box(group, '#ff0000', 0, 0, 100);
      const keys = [
        [0, 0],
        [1, 400],
      ] as const;
      moving.addComponent(FrameAnimation).defaultClip = Object.assign(new AnimationClip('', 'rise'), {
        duration: 1,
        motion: [{ field: 'x', keys }],
      });
      const copies = [200, 600].map((x) => child(scene, x, 1000).addComponent(Collage));
      for (const copy of copies) copy.pictures = pictures;
      stage.step(0.5);
      copies[1].node.active = false;
      copies[1].node.active = true;
      // The group's angle turns movement along x into movement along y. The first copy has gone
      // 200 of its 400 points from (300, 1000); the second, switched off and on, starts again at y
      // = 1000.
      const halfway = [colorAt(300, 1200), colorAt(700, 1000)];
      stage.step(0.5);
      const oneEnded = [colorAt(300, 1400), colorAt(700, 1200)];
      // The second copy ends within the 0.6 seconds, so the last frame has nothing left to move.
      return { halfway, oneEnded, isDrawn: [isDrawn(0.6), isDrawn()] };
    }),

    outgrowsTheBatch: inScene((scene) => {
      box(scene, '#ff0000', 200, 1000, 100);
      // All 40 boxes share one spot and the last is green, so the colour there tells whether the
      // last one was drawn, and on top.
      for (let i = 0; i < 40; i++) box(scene, i < 39 ? '#ffffff' : '#00ff00', 400, 1000, 100);
      child(scene, 600, 1000).addComponent(Particles).spec = { ...dots, burst: 20_000, size: [1, 1] };
      box(scene, '#0000ff', 600, 1000, 100);
      return [200, 400, 600].map((x) => colorAt(x, 1000));
    }),

    /** The node moves 600 points in one frame. Then it is pooled and reused elsewhere, within one frame. */
    leavesTrails: inScene((scene, effect: 'particles' | 'following particles' | 'trail') => {
      const shot = child(scene, 200, 1000);
      if (effect === 'trail') shot.addComponent(Trail).spec = { seconds: 5, width: 120, colors: ['#ff0000'] };
      else shot.addComponent(Particles).spec = { ...dots, rate: 300, follow: effect !== 'particles' };
      stage.step(0.1);
      // In a frame of 0.1 seconds a rate of 300 emits 30 particles. Spread over 600 points that is
      // one every 20 points, each 120 wide, so an evenly filled way has no gaps.
      shot.x = 800;
      stage.step(0.1);
      const way = [colorAt(300, 1000), colorAt(600, 1000)];
      shot.removeFromParent();
      scene.addChild(shot);
      shot.y = 200;
      stage.step(0.1);
      // (800, 600) is halfway between the old place and the new one at y = 200. Red there would
      // mean that the reuse was drawn as a move.
      return { way, reused: [colorAt(600, 1000), colorAt(800, 600)] };
    }),

    /** Shown four times as large, so that the rim is some pixels wide. */
    showsFigures: inScene((scene) => {
      box(scene, '#0000ff', 540, 1000, 1080);
      const figure = squareFigure('square');
      const skeleton = child(scene, 100, 1000).addComponent(Skeleton);
      skeleton.node.setScale(4);
      Object.assign(skeleton, { figure, rim: '#00ff00' });
      // At scale 4 the square ends at 100 + 4 × 100 = 500, so the line and the rim are looked for
      // beyond it.
      const look = () => ({ body: colorAt(100, 1000), line: colorAt(550, 1000), rim: colorAt(600, 1000) });
      const start = look();
      const asked = figure.asked;
      skeleton.play('slide');
      stage.step(0.5);
      // The slide's 200 points at phase 0.5 are scaled by 4 too, which takes the centre from 100
      // to 900.
      const halfway = [colorAt(100, 1000), colorAt(900, 1000)];
      skeleton.show('slide', 0);
      skeleton.flash(0.1);
      const flashing = look();
      skeleton.dye = '#00ffff';
      // Lets the flash of 0.1 seconds run out, so that the dye is seen without it.
      stage.step(0.1);
      const dyed = look();
      child(scene).addComponent(Skeleton).figure = figure;
      stage.step(0);
      return { start, halfway, flashing, dyed, partsAskedAgain: figure.asked - asked };
    }),

    warms: inScene(async (scene) => {
      const things = new Node();
      for (let i = 0; i < 40; i++) box(things, i < 39 ? '#ffffff' : '#00ff00', 200, 300, 100);
      const skeleton = child(things, 500, 1000).addComponent(Skeleton);
      skeleton.figure = squareFigure('warm square');
      const label = child(things, 500, 1500).addComponent(Label);
      label.bitmap = true;
      child(things).addComponent(Particles).spec = { ...dots, burst: 1, shape: 'star' };
      const text = child(things, 500, 1700).addComponent(Label);
      text.string = 'A troll';
      const progress: number[] = [];
      const pictures = await warmPictures([things, text, '暴击'], (share) => progress.push(share));
      scene.addChild(things);
      label.string = '暴击1234567890';
      skeleton.flash();
      // callsOfFrame comes first, because it must measure the first frame with these nodes, the
      // new label text and the flash. Uploads in that frame point to pictures that were not ready.
      const warm = { ...callsOfFrame(), color: colorAt(200, 300) };
      pictures.release();
      return { warm, released: { ...callsOfFrame(), color: colorAt(200, 300) }, progress };
    }),
  };
}
