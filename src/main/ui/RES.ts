/*
 * Loads images, clips and prefabs through `PoolSystem`, builds item cells from prefabs, and turns
 * hex colours into number arrays. Image calls go through `frame`, which wraps the callback in a
 * promise; the loaders that take a sprite then pass the frame to `showOn`. The cell builders
 * return nothing: `cell` fetches the prefab, and their callback creates the node, adds a component
 * from `features` and ends in `insert`, which copes with a parent that has gone in the meantime.
 */
import { AnimationClip, type Done, type Prefab, type SpriteFrame } from '#engine/assets';
import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { randomInt } from '#engine/random';
import type { Sprite } from '#engine/widgets/Sprite';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { features } from '#main/core/features';
import { showOn } from '#main/core/view/showOn';
import { panelPaths } from '#main/ui/panelPaths';

/** The controller interface of an equipment or gem cell. */
export interface CellCtrl {
  setModel(model: unknown): void;
  setViewType(type: number): void;
  setFun(callback: unknown, target: unknown): void;
}

export type CellView = new () => Component & { ctrl: CellCtrl };

const CELL_SIZE = 154;
const DISPLAY_EQUIP = 3;
const DISPLAY_GEM = 7;
const DEFAULT_ICON = 'item_10001';

/** Loads UI images and cell prefabs, caching each for the session. */
export class RES {
  readonly Prefab = panelPaths;
  readonly Color = { colorNormal: 'ffffff', colorNotEnough: 'ff0000' };

  get normal(): number[] {
    return this.getColor(this.Color.colorNormal);
  }

  /** Returns red, green, blue and optionally alpha, each from 0 to 255. */
  getColor(text: string): number[] {
    // Reads two hex digits at a time: "#ff0000" splits into "ff", "00", "00" and gives [255, 0,
    // 0]. A text with fewer than two digits has no match and gives an empty array.
    return (text.replaceAll('#', '').match(/../g) ?? []).map((pair) => Number.parseInt(pair, 16));
  }

  /** Preloads an icon. */
  f(path: string): void {
    RES.frame('PropIcon', path).catch(console.error);
  }

  static loadImgUiAsync(path: string, sprite?: Sprite | null): Promise<SpriteFrame | undefined> {
    // A failed load resolves to undefined even without a sprite, where `frameFor` would reject.
    return RES.frame('ui', path).then(showOn(sprite), (error) => {
      console.error(error);
      return undefined;
    });
  }

  static loadImgAsyncIcon(path: string, sprite?: Sprite | null): Promise<SpriteFrame | undefined> {
    return RES.frameFor(sprite, 'PropIcon', path);
  }

  static loadImgAsync(path: string, sprite?: Sprite | null): Promise<SpriteFrame | undefined> {
    return RES.frameFor(sprite, 'formalUI', formal(path));
  }

  static loadAnimAsync(path: string): Promise<AnimationClip | undefined> {
    // A failed load and an asset of another type both resolve to undefined, so callers check the
    // result instead of catching an error.
    return new Promise((resolve) =>
      PoolSystem.Inst.getAnimationClip('formalUI', path, (_error, clip) =>
        resolve(clip instanceof AnimationClip ? clip : undefined),
      ),
    );
  }

  static getPrefabAsync(path: string, callback: Done<Node>): void {
    PoolSystem.Inst.getNode('MorvBundle', path, callback);
  }

  static getEquipPrefab(
    model: unknown,
    parent: Node,
    index = -1,
    showType = DISPLAY_EQUIP,
    fun?: unknown,
    target?: unknown,
    scale?: number,
  ): void {
    RES.cell('Common/EquipItem', (prefab) => {
      // Checked only once the prefab has arrived, so a call without a model still requests the
      // prefab but adds no cell.
      if (!model) return;
      const node = prefab.create();
      const { ctrl } = node.addComponent(features.equipCell);
      ctrl.setModel(model);
      ctrl.setViewType(showType);
      if (fun) ctrl.setFun(fun, target);
      if (scale) sizeCell(node, scale);
      insert(parent, node, index);
    });
  }

  /** Creates the cell even without a model. Its controller is appended to `controllers`. */
  static getGemPrefab(
    model: unknown,
    parent: Node,
    index = -1,
    viewType = DISPLAY_GEM,
    fun?: unknown,
    target?: unknown,
    scale?: number,
    controllers?: CellCtrl[],
  ): void {
    RES.cell('Common/GemstoneItem', (prefab) => {
      const node = prefab.create();
      const { ctrl } = node.addComponent(features.gemCell);
      // Runs in the load callback, so the array may still lack this controller when `getGemPrefab`
      // returns.
      controllers?.push(ctrl);
      if (model) ctrl.setModel(model);
      ctrl.setViewType(viewType);
      if (fun) ctrl.setFun(fun, target);
      node.setPosition(0, 0);
      // A scale of 1 becomes 0.88 here, while `getEquipPrefab` applies it as given. Without a
      // scale, the prefab keeps its own size.
      if (scale) sizeCell(node, scale === 1 ? 0.88 : scale);
      insert(parent, node, index);
    });
  }

  private static cell(path: string, use: (prefab: Prefab) => void): void {
    PoolSystem.Inst.getPrefab('MorvBundle', path, (error, prefab) =>
      prefab ? use(prefab) : console.error(error),
    );
  }

  private static frame(bundle: string, path: string): Promise<SpriteFrame> {
    return new Promise((resolve, reject) =>
      PoolSystem.Inst.getSpriteFrame(bundle, path, (error, frame) =>
        frame ? resolve(frame) : reject(error),
      ),
    );
  }

  /** If loading fails, a given sprite is left unchanged; without a sprite, the promise rejects. */
  private static frameFor(sprite: Sprite | null | undefined, bundle: string, path: string) {
    return RES.frame(bundle, path).then(showOn(sprite), (error) => {
      console.error(error);
      if (!sprite) throw error;
      return undefined;
    });
  }

  // Nothing calls the members below

  get notEnough(): number[] {
    return this.getColor(this.Color.colorNotEnough);
  }

  get randomColor(): number[] {
    // The padding keeps six digits: 255 is "ff", becomes "0000ff" and gives [0, 0, 255]. Unpadded,
    // it would give just one component.
    return this.getColor(randomInt(0, 0x1000000).toString(16).padStart(6, '0'));
  }

  /** Calls back only if the image loads. */
  static getSpriteFrameAsync(path: string, callback: Done<SpriteFrame>): void {
    RES.frame('formalUI', formal(path)).then((frame) => callback(null, frame), console.error);
  }

  static loadItemAsync(itemId: string | number): Promise<SpriteFrame> {
    return RES.frame('formalUI', `item/item_${itemId}`);
  }

  static loadItemIconAsync(name: string | number, byId = false): Promise<SpriteFrame> {
    // An empty name or 0 gets the default icon, whatever `byId` says.
    if (!name) return RES.frame('PropIcon', `item/${DEFAULT_ICON}`);
    return RES.frame('PropIcon', byId ? `item/item_${name}` : `item/${name}`);
  }

  static getItemPrefab(parent: Node, index = -1): void {
    RES.cell('Common/PropItem', (prefab) => {
      const node = prefab.create();
      node.addComponent(features.itemCell);
      insert(parent, node, index);
    });
  }
}

function formal(path: string): string {
  // The bundle is passed separately, so its name must not stay in the path: "formalUI/item/item_5"
  // becomes "item/item_5". Paths without the prefix are unchanged.
  return path.replace('formalUI/', '');
}

function sizeCell(node: Node, scale: number): void {
  node.setSize(CELL_SIZE, CELL_SIZE);
  node.setScale(scale);
}

function insert(parent: Node, node: Node, index: number): void {
  // The parent may have been destroyed while the prefab loaded; the new node is then destroyed
  // too, or it would remain without an owner. An index of 0 or more sets the place among the
  // children; the default -1 appends.
  if (!parent.isValid) node.destroy();
  else if (index >= 0) parent.insertChild(node, index);
  else parent.addChild(node);
}

/** The panel keys and the colours of counts. */
export const UIe = new RES();
