import { Component } from '#engine/Component';
import type { Touch } from '#engine/Touch';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { passEarlyTouches } from '#main/ui/passTouches';
import { FWKMsgRouterNodeDelegate } from '#main/ui/router/FWKMsgRouterNode';

// biome-ignore lint/suspicious/noExplicitAny: every panel has parameters and a callback of its own kind
type Any = any;

/** Base of the panels that `UIMgrCmpt` opens by their key. */
export class UICmpt extends Component {
  /** 1 for a panel on the UI layer. */
  popType = 0;
  /** The key with which the panel was opened. */
  url: string | undefined;
  /** The callback and its `this` value. */
  fun: ((...args: Any[]) => void) | undefined;
  target: unknown;
  _params: Any;
  /** True if the panel opened by itself. */
  isUnasked = false;
  /** True during the close animation, when the panel ignores taps. */
  isClosing = false;
  private readonly router = new FWKMsgRouterNodeDelegate(this);

  /** An array of exactly three elements is destructured as data, callback and callback owner. */
  initParams(params?: Any): void {
    if (Array.isArray(params) && params.length === 3) [this._params, this.fun, this.target] = params;
    else this._params = params;
  }

  protected override engineEnable(): void {
    this.router.connectToMsgRouter();
    this.listen(Core.message, 'CLOSEPREFAB', this.doClose);
    if (this.popType === 1) this.listen(Core.message, 'PrepareToTeamraidBattle', this.doClose);
    if (!this.isUnasked) return;
    this.listen(Core.message, 'PrepareToBattle', this.doClose);
    passEarlyTouches(this.node);
  }

  protected override engineDisable(): void {
    this.router.disConnectFromMsgRouter();
  }

  doClose(): void {
    const { node } = this;
    if (!node || this.isClosing) return;
    if (node.parent?.name !== Core.gui.popup.name) {
      node.destroy();
      return;
    }
    this.ignoreTaps();
    TweenUtil.commonLayerClose(node, () => node.destroy());
  }

  /** Marks the start of a close animation. */
  protected ignoreTaps(): void {
    this.isClosing = true;
    for (const type of ['touch-start', 'touch-end'] as const) this.node.on(type, stopTouch, this, true);
  }

  // Nothing calls the members below

  doCloseByUrl(url: string): void {
    if (url === this.url) this.doClose();
  }
}

function stopTouch(touch: Touch): void {
  touch.stop();
}
