/*
 * Measures the screen against the design size and looks up layers directly under the canvas node.
 * The lookups cope with a missing canvas or layer, so they can be called before any screen exists.
 * The reconnect overlay combines both parts: it asks whether the battle is visible and then places
 * itself by the battle's size.
 */
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { Label } from '#engine/widgets/Label';
import { GlobalData } from '#main/core/config/GlobalData';

const BATTLE_WIDTH = 1280;
const BATTLE_HEIGHT = 720;

/** Returns the root node of all screens. */
export function canvas(): Node | null {
  return stage.root.find('Canvas');
}

export function getPlatformScale(): number {
  const { width, height } = screen;
  // The smaller ratio wins so that the whole design area fits: ratios of 1.5 and 1.2 give 1.2.
  return Math.min(width / GlobalData.BG_WIDTH, height / GlobalData.BG_HEIGHT);
}

export function getFightUIWidth(): number {
  // A screen exactly BG_WIDTH wide gives 1280, and other widths scale in proportion.
  return screen.width / (GlobalData.BG_WIDTH / BATTLE_WIDTH);
}

export function getFightUISize(): { width: number; height: number } {
  return { width: getFightUIWidth(), height: BATTLE_HEIGHT };
}

export function isLayerExist(name: string): boolean {
  return !!canvas()?.getChildByName(name);
}

/** Returns whether the battle is visible, or null if there is no battle. */
export function fightNodeActive(): boolean | null {
  return canvas()?.getChildByName(GlobalData.fightNodeName)?.active ?? null;
}

/** Shows or hides the overlay displayed while the legacy socket reconnects. */
export function updateReconnectLayer(show: boolean, text = ''): void {
  console.log('打开重连界面=======', show);
  const layer = canvas()?.getChildByName('ConectLayer');
  if (!layer) return;
  const label = layer.getChildByPath('bg/lab')?.getComponent(Label);
  if (label) label.string = text;
  layer.active = show;
  layer.moveToTop();
  // A hidden battle and an absent one are treated alike here, as false and null both become false.
  const inBattle = !!fightNodeActive();
  layer.setScale(inBattle ? 1 / 1.5 : 1);
  const { width, height } = getFightUISize();
  for (const name of ['bg', 'mask']) {
    const child = layer.getChildByName(name);
    // With a battle size of 1280 by 720 this is (-440, -340). Outside battle the position is
    // reset, because the same layer is reused.
    if (inBattle) child?.setPosition(200 - width / 2, 20 - height / 2);
    else child?.setPosition(0, 0);
  }
}
