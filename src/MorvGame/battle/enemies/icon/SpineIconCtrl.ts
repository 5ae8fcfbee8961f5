import type { Node } from '#engine/Node';
import { SpineIconView } from '#game/battle/enemies/icon/SpineIconView';
import { Dialog } from '#game/city/dialogs/Dialog';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { MonsterType } from '#main/tables/monsters/MonsterType';

const ICON = 'Common/SpineIcon';
const FRAME_QUALITY: Readonly<Record<number, number>> = { [MonsterType.Elite]: 5, [MonsterType.Chest]: 6 };
const PLAIN_FRAME_QUALITY = 4;

/** Shows a running monster in a frame, on screens outside the battlefield. */
export class SpineIconCtrl {
  private _view: SpineIconView | undefined;
  private _parent: Node | undefined;
  private _bundle = '';
  private _prefab = '';
  private _monsterId = '';
  private _canBeClick = false;

  setNodeParent(node: Node): void {
    this._parent = node;
  }

  /** Where the monster's prefab is. */
  setSpineData(bundle: string, path: string): void {
    this._bundle = bundle;
    this._prefab = path;
  }

  /** `monsterId` is a key of the monster list. A tap on a clickable icon opens the monster's card. */
  setBeClickedInfo(monsterId: string, canBeClick: boolean): void {
    this._monsterId = monsterId;
    this._canBeClick = canBeClick;
  }

  doShowSelf(): void {
    PoolSystem.Inst.getNode(BundleID.MorvBundle, ICON, (error, node) => {
      if (!node) console.error(error);
      else if (!this._parent?.isValid) node.destroy();
      else {
        this._view = node.addComponent(SpineIconView);
        this._view.setCtrl(this);
        this._parent.addChild(node);
        this.showFrame(node);
      }
    });
  }

  viewStart(): void {
    const { _bundle: bundle, _prefab: path } = this;
    // A fresh node, because pooled ones belong to the battle and may still be on its field.
    PoolSystem.Inst.getPrefab(bundle, path, (error, prefab) => {
      if (!prefab) console.error(error);
      else if (this._view?.isValid) this._view.setSpineNode(prefab.create());
    });
  }

  selfBeClicked(): void {
    if (this._canBeClick) Dialog.openEnemyInfoDialog({ content: this._monsterId });
  }

  /** The empty frame stays under its parent, whose owner clears it. */
  doDestroy(): void {
    this._view?.doDestroy();
    this._view = undefined;
    this._parent = undefined;
    this.setSpineData('', '');
    this.setBeClickedInfo('', false);
  }

  private showFrame(node: Node): void {
    const monster = ExcelMMonster.Inst.getDataById(this._monsterId);
    if (!monster) return;
    const quality = FRAME_QUALITY[monster.type] ?? PLAIN_FRAME_QUALITY;
    ViewUtil.setSprite(node, BundleID.PropIcon, `equipmentKuang/equipmentBg_${quality}`);
  }
}
