import { gameEvents } from '#engine/EventBus';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import {
  DEFAULT_ITEM_ICON,
  FIRST_FINE_QUALITY,
  framePath,
  itemIconPath,
  NOT_ENOUGH,
  showIcon,
  showMiniIcons,
} from '#game/city/cells/cellParts';
import { hasItemInfo, openItemInfo } from '#game/city/items/openItemInfo';
import { owned } from '#game/city/items/purse';
import { Utils } from '#main/core/util/Utils';
import { ItemManager } from '#main/player/items/ItemManager';
import { itemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';

type Id = string | number;

export type ItemParams =
  | Id
  | readonly [id: Id, needed: Id]
  | readonly [id: Id, callback: (() => void) | null | undefined, owner: unknown];

/** Values of `type` that hide the owned count. */
const WITHOUT_COUNT = [1, 6, 7];
const RUNE_ICON = 'item_FW10';
const RUNE_ICON_SCALE = 0.8;

/** The universal item cell. Set its fields, then call `initParams`; call `start` again to reuse it. */
export class ItemCmpt extends UICell {
  /** The quality frame. */
  bg?: Sprite;
  itemName?: Label;
  num?: Label;
  num2?: Label;
  icon?: Sprite;
  /** Marks and highlights that callers switch. */
  select?: Node;
  cqselect?: Node;
  effect?: Node;
  effect2?: Node;
  /** The caption under the cell. */
  tyoenode?: Label;
  fg?: Node;
  /** The badge of the equipment slot. */
  bg2?: Sprite;
  iconEquip?: Sprite;
  extraNode?: Node;
  lab_extra?: Label;
  /** The effects of qualities 4 to 8. */
  p_effect1?: Node;
  p_effect2?: Node;
  p_effect3?: Node;
  p_effect4?: Node;
  p_effect5?: Node;
  piece?: Node;
  miniIconsNode?: Node;
  red?: Node;
  rareBgEffect?: Node;
  rareKuangEffect?: Node;
  item_dd?: FrameAnimation;

  /** A fixed count, such as a reward's. With 0 the cell shows the owned count. */
  getNum = 0;
  needNum = 0;
  /** 1, 6 and 7 hide the owned count. */
  type = 0;
  /** Shows the caption `tyoenode`. */
  ischapter = false;
  /** Keeps the frame that the caller put into `bg`. */
  donotSetBg = false;
  /** The slot on the badge; 0 takes the item's own. */
  EquipType = 0;
  /** Allows the quality effects. */
  isShowP_e = true;
  /** A tap calls the callback instead of opening a popup. */
  selectEvent = false;
  /** Text of a tag on the cell's upper edge. */
  extra: string | undefined;
  /** Whether the item is a box. */
  showInfo = true;

  private id = '';
  private canUse = false;
  private tapHandler: (() => void) | undefined;

  get itemId(): string {
    return this.id;
  }

  /** An id without a row stands for a skill that has not been chosen yet. */
  get config(): Partial<ConfigRow<'Item'>> {
    const { id } = this;
    return (
      itemConfigs.GetConfig(id) ?? {
        isSkillResearch: 1,
        isFragments: 0,
        icon: id,
        quality: Number(id.at(-1)),
      }
    );
  }

  /** Shows a fixed amount of an item. */
  showReward(id: Id, count: number): void {
    this.getNum = count;
    this.needNum = 0;
    this.initParams(id);
    this.start();
  }

  /** Shows an item without a count. */
  showAlone(id: Id): void {
    this.type = WITHOUT_COUNT[0];
    this.showReward(id, 0);
  }

  /** `canUse` lets a box be opened from its popup. */
  override initParams(params?: ItemParams | null, canUse = false): void {
    this.readParams(params);
    this.showInfo = ItemManager.Instance.GetItemShowItemBoxUse(this.id);
    this.canUse = canUse && this.showInfo;
    if (this.selectEvent && this.fun) this.bindTap(this.onSelect);
    else if (this.showInfo) this.bindTap(this.onTap);
    else this.bindTap(hasItemInfo(this.id) ? this.onItemInfo : undefined);
  }

  /** Sets the callback that follows `onTap`. */
  init(callback: () => void, target: unknown, mode = 0): void {
    if (mode !== 0) return;
    this.fun = callback;
    this.target = target;
  }

  override start(): void {
    this.showStatic();
    this.show();
    setActive(this.red, this.canUse);
  }

  /** Draws everything but the counts. */
  showStatic(): void {
    const effects = [this.p_effect1, this.p_effect2, this.p_effect3, this.p_effect4, this.p_effect5];
    const row = this.config;
    const quality = (this.id && row.quality) || 0;
    const sparkling = this.isShowP_e ? quality - FIRST_FINE_QUALITY : -1;
    for (const [i, effect] of effects.entries()) setActive(effect, i === sparkling);
    if (!this.id) return;
    const icon = itemIconPath(row);
    showIcon(this.icon, icon, DEFAULT_ITEM_ICON);
    this.icon?.node.setScale(icon.includes(RUNE_ICON) ? RUNE_ICON_SCALE : 1);
    if (quality && !this.donotSetBg) showIcon(this.bg, framePath(quality));
    setActive(this.fg, quality > 0);
    setActive(this.piece, row.isFragments === 1);
    this.showPosition(this.EquipType || row.position || 0);
    setActive(this.tyoenode?.node, this.ischapter);
    showMiniIcons(this.miniIconsNode, row.iconAuxiliary);
  }

  /** Draws the counts and the tag. */
  show(): void {
    setActive(this.extraNode, !!this.extra);
    if (this.lab_extra) this.lab_extra.string = this.extra ?? '';
    const showsOwned = !this.getNum && !WITHOUT_COUNT.includes(this.type);
    const count = this.getNum || owned(this.id);
    if (this.num) {
      this.num.node.active = !!this.id && (showsOwned || !!this.getNum);
      this.num.string = Utils.propertyNumberToString(count);
      this.num.color = showsOwned && count < this.needNum ? NOT_ENOUGH : '#ffffff';
    }
    if (this.num2) {
      this.num2.node.active = showsOwned && this.needNum !== 0;
      this.num2.string = `/${Utils.propertyNumberToString(this.needNum)}`;
    }
  }

  showRareBgEffect(show = true): void {
    setActive(this.rareBgEffect, show);
    setActive(this.rareKuangEffect, show);
  }

  /** Writes an item's short name into the caption. */
  getname1(itemId: Id): void {
    const row = itemConfigs.GetConfig(itemId);
    if (this.tyoenode) this.tyoenode.string = row?.name1 || row?.name || '';
  }

  onTap(): void {
    if (!this.id) return;
    if (this.config.isSkillResearch) {
      TipsMgr.show('srt3');
      return;
    }
    if (this.showInfo) {
      openPanel(UIe.Prefab.ItemBoxDetail, [this.id, this.canUse]);
    }
    this.fun?.call(this.target);
  }

  /** Tells what the item is. For cells whose tap has nothing else to do just now. */
  describe(): void {
    if (this.showInfo) openPanel(UIe.Prefab.ItemBoxDetail, [this.id, this.canUse]);
    else if (hasItemInfo(this.id)) this.onItemInfo();
  }

  private readParams(params: ItemParams | null | undefined): void {
    if (typeof params === 'string' || typeof params === 'number') this.id = String(params);
    else if (params?.length === 2) [this.id, this.needNum] = [String(params[0]), Number(params[1])];
    else if (params?.length === 3) {
      [this.id, this.fun, this.target] = [String(params[0]), params[1] ?? undefined, params[2]];
    }
  }

  /** Without a handler the layout's button takes the taps. */
  private bindTap(handler: (() => void) | undefined): void {
    if (this.tapHandler) this.node.off('touch-end', this.tapHandler, this);
    this.tapHandler = handler;
    if (handler) this.node.on('touch-end', handler, this);
    const button = this.getComponent(Button);
    if (button) button.enabled = !handler;
  }

  private onSelect(): void {
    this.fun?.call(this.target);
  }

  private onItemInfo(): void {
    const { y } = this.node.worldPosition;
    openItemInfo(this.node, this.id, undefined, (height) => y / 2 - height / 2);
    gameEvents.emit('onCommonItemInfoShow', this.node);
  }

  private showPosition(slot: number): void {
    setActive(this.bg2?.node, slot !== 0);
    if (slot) showIcon(this.iconEquip, `equipmentPos/equip_pos_${slot}`);
  }

  // Nothing calls the members below

  /** Shows the owned amount of an item against the needed one. */
  showCost(id: Id, needed: number): void {
    this.getNum = this.type = 0;
    this.initParams([id, needed]);
    this.start();
  }
}

function setActive(node: Node | undefined, active: boolean): void {
  if (node) node.active = active;
}
