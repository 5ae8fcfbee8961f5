/*
 * Maps a player's skin to a figure prefab and shows that figure as a child of the component's
 * node. Loading starts in onLoad and ends in a callback, so the skeleton is missing until then: an
 * attack asked for earlier is dropped, while the time scale is kept and applied when the figure
 * arrives. setCtrl must come before onLoad, which reads the controller.
 */
import { Component } from '#engine/Component';
import type { Point } from '#engine/Matrix';
import { Skeleton } from '#engine/motion/Skeleton';
import type { Node } from '#engine/Node';
import type { CPlayerCtrl } from '#game/battle/hero/CPlayerCtrl';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';

const ROLE_OF_IMAGE: Readonly<Record<string, string>> = {
  sk_default: 'role01',
  sk_baihu: 'role03',
  sk_bingnv: 'role04',
  sk_fenghuang: 'role05',
  sk_fuchouzhihun: 'role06',
  sk_hounv: 'role07',
  sk_jiansheng: 'role08',
  sk_lanmao: 'role09',
  sk_zhousi: 'role10',
  sk_huoqiu: 'role11',
  sk_jufeng: 'role12',
  sk_jiguang: 'role13',
  sk_tangk: 'role14',
};

/** Returns the path, in the bundle "creature", of the figure that a side's hero wears. */
export function rolePrefabPath(other = false): string {
  const skinId = (other ? SPlayer.Inst.hSkinOther : SPlayer.Inst.hSkin)?.getEquipFashionID();
  const image = ExcelMPlayerSkin.Inst.getAllData().get(skinId ?? '')?.image;
  // An image without an entry falls back to role01, while sk_baihu gives prefab/role/role03.
  return `prefab/role/${ROLE_OF_IMAGE[image ?? ''] ?? ROLE_OF_IMAGE.sk_default}`;
}

/** Shows a hero in the chosen outfit. */
export class CPlayerView extends Component {
  private ctrl: CPlayerCtrl;
  private skeleton: Skeleton | undefined;
  private timeScale = 1;

  setCtrl(ctrl: CPlayerCtrl): void {
    this.ctrl = ctrl;
  }

  setPosition({ x, y }: Readonly<Point>): void {
    this.node.setPosition(x, y);
  }

  override onLoad(): void {
    this.ctrl.viewOnLoaded();
    PoolSystem.Inst.getPrefab('creature', rolePrefabPath(this.ctrl.other), (error, prefab) => {
      // The node may be destroyed while the prefab is still loading, so the figure is created only
      // if the component is still valid.
      if (!prefab) console.error(error);
      else if (this.isValid) this.wear(prefab.create());
    });
  }

  doAttack(): void {
    this.skeleton?.play('attack');
  }

  stopAnimation(): void {
    this.setTimeScale(0);
  }

  startAnimation(): void {
    this.setTimeScale(1);
  }

  doDestroy(): void {
    // Once this is cleared, a late doAttack or time scale change does nothing.
    this.skeleton = undefined;
    this.node?.destroy();
  }

  private wear(role: Node): void {
    this.node.addChild(role);
    const skeleton = role.getChildByName('spine')!.getComponent(Skeleton)!;
    // If stopAnimation ran during loading, the scale here is 0 and the figure appears frozen until
    // startAnimation.
    skeleton.timeScale = this.timeScale;
    skeleton.on('complete', (clip) => {
      if (clip === 'attack') skeleton.play('idle', true);
    });
    this.skeleton = skeleton;
  }

  private setTimeScale(timeScale: number): void {
    this.timeScale = timeScale;
    if (this.skeleton) this.skeleton.timeScale = timeScale;
  }
}
