/*
 * Installs a small bundle of hand-built layouts when it is imported, and gives each test a new
 * LayerManager with screens from it. The screens named by letters write to story when they are
 * added and removed, so a test can compare the order of events. Opening a screen takes several
 * turns of the event loop, so tests await settle before they look at the result.
 */
import { assets } from '#engine/assets';
import { Component } from '#engine/Component';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { RichText } from '#engine/widgets/RichText';
import { Core } from '#main/core/Core';
import { LayerManager } from '#main/ui/layers/LayerManager';
import { LayerType } from '#main/ui/layers/LayerType';
import { Notify } from '#main/ui/notices/Notify';
import type { UIConfig } from '#main/ui/UIConfigData';

/** The lifecycle log that the test screens write to. */
export const story: string[] = [];

/**
 * Without a tag the entry is just "added A"; trim removes the blank that the empty tag leaves.
 */
class Witness extends Component {
  onAdded(params: { tag?: string }): void {
    story.push(`added ${this.node.name} ${params.tag ?? ''}`.trim());
  }
  onRemoved(): void {
    story.push(`removed ${this.node.name}`);
  }
}

/**
 * Builds a new node on each create, so a screen that is opened twice does not share its state.
 */
function plain(name: string): { create(): Node } {
  return {
    create: () => {
      const node = new Node(name);
      node.addComponent(Witness);
      return node;
    },
  };
}

/**
 * Returns the node and not its RichText, since lab_content of a notice is given the node.
 */
const text = (name: string, parent: Node): Node => {
  const node = new Node(name);
  parent.addChild(node);
  node.addComponent(RichText);
  return node;
};

const notice = () => {
  const node = new Node('CommonTips');
  node.addComponent(Notify).lab_content = text('label', node);
  return node;
};

const toast = () => {
  const node = new Node('Toast');
  const flying = new Node('Flying');
  node.addChild(flying);
  flying.setSize(600, 80);
  text('Content', flying);
  return node;
};

const rolling = () => {
  const node = new Node('RollingMsg');
  node.setSize(400, 50);
  node.addComponent(RichText);
  return node;
};

const strip = () => {
  const node = new Node('RollingMsgContainer');
  node.setSize(800, 50);
  return node;
};

assets.install({
  MorvBundle: async () => ({
    default: {
      prefabs: {
        ...Object.fromEntries('ABCDEF'.split('').map((name) => [name, plain(name)])),
        Broken: {
          // The layout is found and fails only when it is built. The path "Nowhere", used in
          // openLayers, has no entry here at all, which covers the other way to fail.
          create() {
            throw new Error('this layout is broken');
          },
        },
        'Common/CommonTips': { create: notice },
        'Widget/RollingMsgContainer': { create: strip },
        'Widget/RollingMsg': { create: rolling },
        'Widget/ToastContainer': { create: () => new Node('ToastContainer') },
        'Widget/Toast': { create: toast },
      },
    },
  }),
});

/**
 * The extra settings are spread last, so they win over the three defaults.
 */
const config = (layer: LayerType, prefab: string, more?: Partial<UIConfig>): UIConfig => ({
  layer,
  prefab,
  bundle: 'MorvBundle',
  ...more,
});

/**
 * The numbers serve as the keys of the table given to gui.init. The missing layout appears once as
 * a dialog and once as a pop-up, so both layers can be tested with it.
 */
export enum Id {
  Main = 1,
  PopUpA = 2,
  PopUpB = 3,
  DialogC = 4,
  DialogD = 5,
  BrokenDialog = 6,
  MissingDialog = 7,
  FreePopUp = 8,
  MissingPopUp = 9,
}

/** A fresh set of layers with a handful of screens. */
export function openLayers(): LayerManager {
  const root = new Node('gui');
  root.setSize(1080, 2160);
  stage.root.addChild(root);
  const gui = new LayerManager(root);
  gui.init({
    [Id.Main]: config(LayerType.UI, 'E'),
    [Id.PopUpA]: config(LayerType.PopUp, 'A'),
    [Id.PopUpB]: config(LayerType.PopUp, 'B'),
    [Id.DialogC]: config(LayerType.Dialog, 'C'),
    [Id.DialogD]: config(LayerType.Dialog, 'D'),
    [Id.BrokenDialog]: config(LayerType.Dialog, 'Broken'),
    [Id.MissingDialog]: config(LayerType.Dialog, 'Nowhere'),
    [Id.FreePopUp]: config(LayerType.PopUp, 'F', { hideBlock: true }),
    [Id.MissingPopUp]: config(LayerType.PopUp, 'Nowhere'),
  });
  // Code that reaches the layers through Core must meet the same manager as the test.
  Core.gui = gui;
  // Emptied in place, because the tests hold a reference to this very array.
  story.length = 0;
  return gui;
}

/** Flushes loads, zero-delay timers and their continuations. */
export async function settle(): Promise<void> {
  // One turn finishes the promises that are ready and the timers that are due. Their continuations
  // may start new ones, hence four turns. It needs real timers: with faked ones the promise would
  // not resolve.
  for (let i = 0; i < 4; i++) await new Promise((resolve) => setTimeout(resolve));
}
