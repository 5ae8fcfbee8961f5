import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { screen } from '#engine/screen';
import type { Touch } from '#engine/Touch';
import { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { framePath } from '#game/city/cells/cellParts';
import { HeroMgr } from '#game/hero/heroes/HeroMgr';
import { TIPS_SIZE } from '#game/hero/heroes/HeroTipsInfoCmpt';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { looseEquals } from '#main/core/util/looseEquals';
import { starsOf } from '#main/player/hero/heroLadder';
import type { HeroRecord } from '#main/player/records';
import { heroConfig, itemConfigs } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';

/** A hero, a universal hero item, or a placeholder with at most a type. */
export interface HeroHeadData extends Partial<Omit<HeroRecord, 'type'>> {
  type?: number | string;
  item?: true;
  itemId?: string;
  /** A tap opens the shop's information on the hero in place of the tips. */
  gotoInfo?: boolean;
}

/** Where the tips go if the touch is too close to the left edge. */
const LEFT_TIPS_X = -160;

/** The cell that shows a hero wherever one appears. */
export class HeroHeadCmpt extends UICell {
  declare _params: HeroHeadData;
  bg: Sprite;
  /** Has a sprite and a button. */
  icon: Node;
  typeIcon: Sprite;
  level: Label;
  select: Sprite;
  red: Node;
  /** Holds the stars. */
  qz_xx_list: Node;
  /** Dims the cell. */
  sethaNode: Node;
  fg: Sprite;
  /** The selection highlight. */
  effect2: Node;
  yFight?: Node;
  sTag?: Node;

  type: HeroHeadData['type'];
  /** Taps toggle `isSelect`. */
  isSelectType = false;
  isSelect = false;
  /** Taps only call back. */
  selectArena = false;
  /** Whether the cell is dimmed. */
  setha = false;
  /** A placeholder shows the S tag if all three of these are set. */
  is_bt = true;
  is_bt_id = '';
  isS = 0;
  /** The quality whose stars a placeholder shows. */
  hec_qz = '1';
  uid = '';
  itemId = '';
  infoSize = TIPS_SIZE;

  private starRequests = 0;

  override start(): void {
    this.show();
  }

  show(): void {
    const data = this._params ?? {};
    const isFilled = !!data.item || !!(data.type && data.id);
    this.type = data.type;
    this.icon.getComponent(Button)!.interactable = isFilled;
    this.level.node.active = isFilled && !data.item;
    this.typeIcon.node.active = !!data.type && !data.item;
    if (data.type) RES.loadImgUiAsync(`Hero/type${data.type}`, this.typeIcon);
    const quality = isFilled ? data.quality : this.hec_qz;
    RES.loadImgAsyncIcon(framePath(HeroMgr.Instance.getBgQualityV(quality)), this.bg);
    this.showXX(starsOf(quality), !isFilled);
    if (data.item) {
      this.showItem(data);
      return;
    }
    this.fg.node.active = true;
    if (isFilled) this.showHero(data);
    else this.showTags(this.is_bt && !!this.is_bt_id && !!this.isS, false);
    if (this.isSelectType) this.red.active = HeroMgr.Instance.getKTP(data);
  }

  /** Replaces the stars. */
  showXX(count: number, isDisabled = false): void {
    const request = ++this.starRequests;
    this.qz_xx_list.destroyAllChildren();
    if (count <= 0) return;
    PoolSystem.Inst.getPrefab('MorvBundle', UIe.Prefab.heroListItemXX, (error, prefab) => {
      if (!prefab) return console.error(error);
      if (!this.isValid || request !== this.starRequests) return;
      for (let i = 0; i < count; i++) {
        const star = prefab.create();
        star.getComponent(Button)!.interactable = !isDisabled;
        this.qz_xx_list.addChild(star);
      }
    });
  }

  onTap(touch?: Touch): void {
    if (this.setha) return;
    if (this.isSelectType && !this.selectArena) {
      this.isSelect = !this.isSelect;
      this.effect2.active = this.isSelect;
      this.fun?.call(this.target, this.isSelect);
      return;
    }
    if (!this.selectArena && this._params?.type && this._params.id) this.openInfo(touch);
    this.fun?.call(this.target);
  }

  /** Opens the tips above the touch, within the screen. */
  onItemInfo(touch?: Touch): void {
    if (!touch) return;
    const { width, height } = this.infoSize;
    const reachX = (screen.width - width) / 2;
    const x = Math.min(touch.x - screen.width / 2, reachX);
    const y = Math.min(touch.y - screen.height / 2 + height, (screen.height - height) / 2);
    const { id, quality } = this._params;
    // Most cells are in popups, which would cover tips on the UI layer.
    openPanel(
      UIe.Prefab.heroTipsInfo,
      [id, 0, { x: x < -reachX ? LEFT_TIPS_X : x, y }, quality],
      LayerType.PopUp2,
    );
  }

  private openInfo(touch: Touch | undefined): void {
    if (!this._params.gotoInfo) {
      this.onItemInfo(touch);
      return;
    }
    gameEvents.emit('heroCJHide');
    openPanel(UIe.Prefab.heroInfoShop, this._params, { onDone: () => gameEvents.emit('heroCJshow') });
  }

  private showItem({ itemId = '' }: HeroHeadData): void {
    this.itemId = itemId;
    this.showTags(false, false);
    RES.loadImgAsyncIcon(`item/${itemConfigs.GetConfig(itemId)?.icon}`, this.icon.getComponent(Sprite));
  }

  private showHero({ id = '', uid = '', type = '', level = 1 }: HeroHeadData): void {
    const heroes = HeroMgr.Instance;
    this.uid = uid;
    this.level.string = `Lv.${level}`;
    this.showTags(!!heroConfig.GetConfig(id)?.heroSpecial, heroes.isFight(type, uid));
    RES.loadImgUiAsync(`Hero/${heroes.getHead(id)}`, this.icon.getComponent(Sprite));
  }

  private showTags(isSpecial: boolean, isFielded: boolean): void {
    if (this.sTag) this.sTag.active = isSpecial;
    if (this.yFight) this.yFight.active = isFielded;
  }

  // Nothing calls the members below

  /** Dims the cell unless it can be a material of this quality for the hero's breakthrough. */
  selectHA(hero: HeroHeadData | null | undefined, needsCopies = false, quality = ''): void {
    const data = this._params;
    const fits =
      looseEquals(data.type, hero?.type) &&
      looseEquals(data.quality, quality) &&
      (!needsCopies || looseEquals(data.id, hero?.id));
    this.setha = !!hero && !fits && !(hero.uid && hero.uid === data.uid);
    this.sethaNode.active = this.setha;
  }
}
