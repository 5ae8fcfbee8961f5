import type { Score } from '#engine/audio/Score';
import { Node } from '#engine/Node';
import { synthesise } from '#engine/render/synthesise';
import { textures } from '#engine/render/Textures';
import { giveBackText, takeText } from '#engine/render/texts';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { Button } from '#engine/widgets/Button';
import { EditBox } from '#engine/widgets/EditBox';
import { Label } from '#engine/widgets/Label';
import { Mask } from '#engine/widgets/Mask';
import { Sprite } from '#engine/widgets/Sprite';
import { WebView } from '#engine/widgets/WebView';
import { drawingChecks } from './drawingChecks';
import { box, colorAt, display } from './probe';

/** The audio contexts that the page opened. */
const contexts: AudioContext[] = [];
globalThis.AudioContext = class extends AudioContext {
  constructor() {
    super();
    contexts.push(this);
  }
};

await display.open(document.body);

/** The checks that the Node tests run in the page. */
const checks = {
  ...drawingChecks(),

  /** Moves, hides, fades, reorders, removes and re-adds a node and its child. */
  followsTheTree() {
    const red = box(stage.root, '#ff0000', 300, 1800, 200);
    const blue = box(red, '#0000ff', 50, 0, 60);
    const seen = [colorAt(230, 1800), colorAt(350, 1800)];
    blue.x = -50;
    seen.push(colorAt(350, 1800), colorAt(250, 1800));
    blue.active = false;
    seen.push(colorAt(250, 1800));
    blue.active = true;
    red.opacity = 0;
    seen.push(colorAt(250, 1800));
    red.opacity = 255;
    const green = box(stage.root, '#00ff00', 300, 1800, 200);
    seen.push(colorAt(250, 1800));
    green.siblingIndex = red.siblingIndex;
    seen.push(colorAt(250, 1800));
    red.removeFromParent();
    seen.push(colorAt(250, 1800));
    stage.root.addChild(red);
    seen.push(colorAt(250, 1800));
    red.destroy();
    green.destroy();
    seen.push(colorAt(250, 1800));
    return seen;
  },

  /** The iframe's position while its node is visible, and how many iframes remain once it is hidden. */
  laysPagesOver() {
    const node = new Node('page');
    node.setPosition(540, 1080);
    node.setSize(400, 800);
    node.addComponent(WebView).url = 'about:blank';
    stage.root.addChild(node);
    stage.step(0);
    const { x, y, width, height } = document.querySelector('iframe')!.getBoundingClientRect();
    node.active = false;
    stage.step(0);
    return { place: [x, y, width, height], left: document.querySelectorAll('iframe').length };
  },

  /**
   * A sprite's tint doesn't affect its children, a mask clips them, a filled sprite shows its fraction, and a
   * disabled one draws nothing.
   */
  paintsSprites() {
    const white = box(stage.root, '#ffffff', 300, 1800, 200);
    white.getComponent(Sprite)!.color = '#ff0000';
    const child = box(white, '#ffffff', 80, 0, 100);
    const seen = [colorAt(220, 1800), colorAt(360, 1800), colorAt(420, 1800)];
    white.addComponent(Mask);
    seen.push(colorAt(360, 1800), colorAt(420, 1800));
    child.destroy();
    const sprite = white.getComponent(Sprite)!;
    sprite.type = 'filled';
    sprite.fillRange = 0.5;
    seen.push(colorAt(250, 1800), colorAt(350, 1800));
    sprite.fillType = 'radial';
    seen.push(colorAt(300, 1850), colorAt(300, 1750));
    sprite.enabled = false;
    seen.push(colorAt(300, 1850));
    white.destroy();
    return seen;
  },

  /**
   * The colours at the right and the lower edge of an enlarged picture, at each density of the textures. 0.79
   * has no exact inverse: 4 / 0.79 * 0.79 isn't 4.
   */
  fillsNodes() {
    const red = box(stage.root, '#ff0000', 540, 1080, 5);
    red.setSize(1000, 1000);
    const { density } = textures;
    const seen = [0.5, 0.75, 0.79, 1, 1.5].map((step) => {
      textures.changeDensity(step);
      red.getComponent(Sprite)!.redraw();
      return [colorAt(1030, 1080), colorAt(540, 590)];
    });
    textures.changeDensity(density);
    red.destroy();
    return seen;
  },

  /** The last line of a text that is taller than the maximum texture size. */
  showsLongTexts() {
    const node = new Node('text');
    node.setAnchor(0.5, 0);
    node.setPosition(540, 1000);
    const text = node.addComponent(Label);
    text.fontSize = 100;
    text.string = `${'\n'.repeat(200)}█████`;
    stage.root.addChild(node);
    const seen = [colorAt(540, 1060), colorAt(540, 1200)];
    text.string = '█████';
    seen.push(colorAt(540, 1060), colorAt(540, 1200));
    node.destroy();
    return seen;
  },

  /** The pixel widths that remain of the first and the last of many texts, after all of them have gone. */
  forgetsTexts() {
    const run = { x: 0, y: 10, size: 20, font: '20px sans-serif', color: '#ffffff' } as const;
    const taken = Array.from({ length: 200 }, (_, i) => takeText([{ ...run, text: `${i}` }], 40, 20, 1));
    const canvases = taken.map(({ texture }): HTMLCanvasElement => texture.source.resource);
    for (const { key } of taken) giveBackText(key);
    return [canvases[0].width, canvases[199].width];
  },

  /** A device may drop the WebGL context and restore it empty. */
  async outlivesLostGraphics() {
    const red = box(stage.root, '#ff0000', 300, 1800, 200);
    const before = colorAt(300, 1800);
    const { canvas } = display;
    const happens = (type: string) =>
      new Promise((done) => canvas.addEventListener(type, done, { once: true }));
    const graphics = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    const lost = happens('webglcontextlost');
    graphics.loseContext();
    await lost;
    stage.step(0);
    await new Promise((done) => setTimeout(done));
    const restored = happens('webglcontextrestored');
    graphics.restoreContext();
    await restored;
    const after = colorAt(300, 1800);
    red.destroy();
    return [before, after];
  },

  /** The audio state while the page is hidden and after it is visible again. */
  async fallsSilentUnseen() {
    const [context] = contexts;
    const states: string[] = [];
    for (const shown of [false, true]) {
      const changes = new Promise((done) => context.addEventListener('statechange', done, { once: true }));
      screen.setShown(shown);
      await changes;
      states.push(context.state);
    }
    return states;
  },

  /** Volume and duration of an effect and of a bar of music. */
  async playsSounds() {
    const context = new OfflineAudioContext(1, 1, 44100);
    const lute = [0.5, 0, 440, 0.01, 0.1, 0.2];
    const score: Score = { step: 0.25, parts: [{ instrument: lute, notes: 'C4 . E4 G4' }] };
    const sounds = [lute, score].map(async (sound) => {
      const buffer = await synthesise(sound, context as unknown as AudioContext);
      const loudest = buffer.getChannelData(0).reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
      return { seconds: buffer.duration, isHeard: loudest > 0.02 && loudest <= 1 };
    });
    return Promise.all(sounds);
  },

  showButton() {
    const node = box(stage.root, '#ff0000', 540, 1760, 300);
    node.addComponent(Button);
    return node;
  },

  /** Adds a button and an edit box to the page and counts their events. */
  showControls() {
    const button = box(stage.root, '#ff0000', 540, 1080, 300);
    button.addComponent(Button);
    const field = box(stage.root, '#ffffff', 540, 400, 300);
    const edit = field.addComponent(EditBox);
    edit.maxLength = 4;
    const label = new Node('label').addComponent(Label);
    label.string = '123';
    stage.root.addChild(label.node);
    let taps = 0;
    button.on('click', () => taps++);
    stage.step(0);
    return { taps: () => taps, text: () => edit.string };
  },
};

export type Checks = typeof checks;

Object.assign(globalThis, { checks });
