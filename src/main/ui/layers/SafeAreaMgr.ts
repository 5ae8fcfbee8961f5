/*
 * Turns the device's safe area into margins on the screens that ask for them. `init` hooks
 * `refresh` to the screen's resize and show events. A refresh takes insets from the page URL or
 * else from the device, stores them in the static fields, stretches the bound nodes again and then
 * calls the listener. A node bound between refreshes gets the stored values at once. Outside the
 * WeChat build nothing is bound or refreshed, so the insets stay 0.
 */
import type { Node } from '#engine/Node';
import { type Insets, screen } from '#engine/screen';
import { buildFlags, system } from '#engine/system';
import { Edges } from '#engine/widgets/Edges';
import { Core } from '#main/core/Core';
import { GameQueryConfig } from '#main/core/config/GameQueryConfig';
import { wechat } from '#main/sdk/wechat/runtime';

/**
 * Keeps selected screens clear of notches and the mini-game runtime's menu button. No-op on other platforms.
 */
export class SafeAreaMgr {
  static top = 0;
  static bottom = 0;
  static left = 0;
  static right = 0;
  /**
   * Keeps repeated `init` calls from adding the screen listeners twice.
   */
  private static initialised = false;
  private static onChanged: (() => void) | undefined;
  private static readonly bound = new Set<Node>();

  static isEnabled(): boolean {
    return buildFlags.WECHAT;
  }

  static init(onChanged?: () => void): void {
    SafeAreaMgr.onChanged = SafeAreaMgr.isEnabled() ? onChanged : undefined;
    if (!SafeAreaMgr.isEnabled()) {
      SafeAreaMgr.bound.clear();
      return;
    }
    if (!SafeAreaMgr.initialised) {
      SafeAreaMgr.initialised = true;
      // `refresh` is passed without a target, which works because it names the class instead of
      // using `this`.
      screen.events.on('window-resize', SafeAreaMgr.refresh);
      screen.events.on('show', SafeAreaMgr.refresh);
    }
    SafeAreaMgr.refresh();
  }

  static refresh(): void {
    if (!SafeAreaMgr.isEnabled()) return;
    // Overwrites the four static fields by name, before the nodes and the listener read them.
    Object.assign(SafeAreaMgr, debugInsets() ?? deviceInsets());
    SafeAreaMgr.syncBoundNodes();
    SafeAreaMgr.onChanged?.();
  }

  static bindNode(node: Node): void {
    if (!SafeAreaMgr.isEnabled() || !node.isValid) return;
    SafeAreaMgr.bound.add(node);
    SafeAreaMgr.apply(node);
  }

  static unbindNode(node: Node): void {
    if (SafeAreaMgr.bound.delete(node) && node.isValid) node.getComponent(Edges)?.stretch();
  }

  /**
   * Also drops nodes that were destroyed without being unbound. A Set allows deleting the current
   * entry while it is iterated.
   */
  static syncBoundNodes(): void {
    for (const node of SafeAreaMgr.bound) {
      if (node.isValid) SafeAreaMgr.apply(node);
      else SafeAreaMgr.bound.delete(node);
    }
  }

  private static apply(node: Node): void {
    const { left, top, right, bottom } = SafeAreaMgr;
    (node.getComponent(Edges) ?? node.addComponent(Edges)).stretch(left, top, right, bottom);
  }
}

/** Reads unscaled insets from the page URL, for testing screens. */
function debugInsets(): Insets | null {
  if (!system.isBrowser) return null;
  const { safeAreaTop, safeAreaBottom, safeAreaLeft, safeAreaRight } =
    Core.config.query ?? new GameQueryConfig();
  const set = [safeAreaTop, safeAreaBottom, safeAreaLeft, safeAreaRight];
  // One inset in the URL is enough to override the device: a top of 50 alone gives 50, 0, 0, 0.
  if (set.every((inset) => inset === undefined)) return null;
  const [top, bottom, left, right] = set.map((inset) => inset ?? 0);
  console.log('[SafeAreaMgr] URL debug inset:', top, bottom, left, right);
  return { top, bottom, left, right };
}

function deviceInsets(): Insets {
  const { width, height, windowWidth, windowHeight, safeInsets } = screen;
  if (!(width && height && windowWidth && windowHeight)) return { top: 0, bottom: 0, left: 0, right: 0 };
  const runtime = wechat();
  const info = runtime.getWindowInfo?.() ?? runtime.getSystemInfoSync?.() ?? {};
  const across = info.windowWidth || windowWidth;
  const down = info.windowHeight || windowHeight;
  let raw = safeInsets;
  if (info.safeArea) {
    const { safeArea } = info;
    const menu = runtime.getMenuButtonBoundingClientRect?.().bottom ?? 0;
    // The safe area's bottom and right are coordinates, not margins: on a screen 800 high, a
    // bottom of 766 leaves an inset of 34.
    raw = {
      top: Math.max(safeArea.top, menu),
      bottom: (info.screenHeight || down) - safeArea.bottom,
      left: safeArea.left,
      right: (info.screenWidth || across) - safeArea.right,
    };
  }
  // Converts from window units to the UI's own: a top of 44 in a window 667 high becomes 88 when
  // the UI is 1334 high. Negative results become 0.
  return {
    top: Math.max(0, (raw.top * height) / down),
    bottom: Math.max(0, (raw.bottom * height) / down),
    left: Math.max(0, (raw.left * width) / across),
    right: Math.max(0, (raw.right * width) / across),
  };
}
