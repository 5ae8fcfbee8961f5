import { Container } from 'pixi.js';
import { Change, drawing } from '#engine/drawing';
import type { Node } from '#engine/Node';
import { NodeView } from '#engine/render/NodeView';
import { MaskView } from '#engine/render/ShapeView';
import { textures } from '#engine/render/Textures';
import { stage } from '#engine/Stage';

/** Keeps the picture of the stage in step with its nodes, and looks only at those that changed. */
export class Scene {
  /** To be rendered; its origin is the lower left corner of the world. */
  readonly world = new Container();

  constructor() {
    drawing.enabled = true;
    drawing.destroyed = (node: Node) => (node.view as NodeView | undefined)?.release();
    this.world.addChild(NodeView.of(stage.root));
  }

  update(): void {
    const { changed } = drawing;
    // The list may grow while it is worked through.
    for (let i = 0; i < changed.length; i++) {
      const node = changed[i];
      const { changes } = node;
      node.changes = 0;
      if (!changes || !node.isValid) continue;
      const view = node.view as NodeView | undefined;
      if (view) view.update(changes);
      else if (changes & Change.Visibility && node.parent?.view) node.parent.changed(Change.Tree);
    }
    changed.length = 0;
    for (const mask of MaskView.shown) mask.cull();
  }

  /** Draws all pictures again, as sharp as the screen needs them now. */
  changeDensity(density: number): void {
    if (density === textures.density) return;
    textures.changeDensity(density);
    redrawAll(stage.root);
  }
}

function redrawAll(node: Node): void {
  node.changed(Change.Content);
  for (const child of node.children) redrawAll(child);
}
