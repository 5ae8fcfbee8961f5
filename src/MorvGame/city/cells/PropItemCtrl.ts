/*
 * Holds the data of an item cell and tells its view what to draw. setData may come before or after
 * the view's start: before it, the model waits for viewOnStart, and after it the cell is redrawn
 * at once. Setting the data of a wall skill card can also send a request to the server, whose
 * answer may start the flip animation.
 */
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { PropItemView } from '#game/city/cells/PropItemView';
import { WALL_SKILL_CARD } from '#game/city/items/itemTypes';
import { showItemInfo } from '#game/city/items/openItemInfo';
import { owned } from '#game/city/items/purse';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMItem } from '#main/tables/items/ExcelMItem';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';

export class PropItemCtrlModel {
  id = '';
  /** 0 shows no number. */
  num = 0;
  /** Marks the item as already received. */
  showGouMask? = false;
  /** False suppresses the glow of a rare item. */
  showRareEffect? = true;
  /** Shown under the icon. */
  richText? = '';
}

export interface IPropCtrl {
  getNode(): Node;
  setView(view: PropItemView): void;
  setData(model: PropItemCtrlModel): void;
  getData(): PropItemCtrlModel;
  setNum(count: number): void;
  setShowGouMask(show: boolean): void;
  viewOnStart(): void;
  effectByDouble(delay: number): void;
}

/** An item in the frame of its quality. */
export class PropItemCtrl implements IPropCtrl {
  private model = new PropItemCtrlModel();

  constructor(private view: PropItemView) {}

  getNode(): Node {
    return this.view.node;
  }

  getData(): PropItemCtrlModel {
    return this.model;
  }

  /** A cell that is already on screen is redrawn. */
  setData(model: PropItemCtrlModel): void {
    this.model = model;
    showItemInfo(this.view.node, model.id);
    this.exchangeWallSkillCard(model.id);
    if (this.view.isStarted) this.viewOnStart();
  }

  viewOnStart(): void {
    const { view } = this;
    // Omitted fields get their defaults here, so a model that does not mention showRareEffect
    // still lets a rare item glow.
    const { id, num, showGouMask = false, showRareEffect = true, richText = '' } = this.model;
    view.setNum(num);
    view.showGouMask(showGouMask);
    view.setRichText(richText);
    const row = ExcelMItem.Inst.getDataById(id);
    // Without a row the number, mark and text are already updated, while frame, icon and effects
    // stay as they were.
    if (!row) return;
    view.setKuang(row.getKuangSprite());
    view.setIcon(row.getIconSprite());
    view.setPtx(row.quality);
    view.showRareBgEffect(showRareEffect && row.rare);
    view.showRareKuangEffect(showRareEffect && row.rare);
    view.showPiece(row.isFragments === 1);
  }

  setNum(count: number): void {
    this.model.num = count;
    this.view.setNum(count);
  }

  effectByDouble(delay: number): void {
    // The doubled number appears at once and just the pulse waits for the delay. It is stored in
    // the model too, so a count of 5 becomes 10, and a second call makes it 20.
    this.setNum(this.model.num * 2);
    tween(this.view.node)
      .delay(delay)
      .to(0.3, { scaleX: 1.3, scaleY: 1.3 })
      .to(0.2, { scaleX: 1, scaleY: 1 })
      .start();
  }

  /** Showing a wall skill's card that the player holds turns it into fragments. */
  private exchangeWallSkillCard(id: string): void {
    // Runs on every setData, so filling a cell again with a card that is still owned sends another
    // request.
    if (ExcelMItem.Inst.getDataById(id)?.type !== WALL_SKILL_CARD) return;
    const skillId = ExcelWallSkillNew.Inst.getWallSkillIdByItemId(id);
    // Nothing is sent for a card that maps to no skill or that the player does not hold.
    if (!skillId || owned(id) < 1) return;
    HttpFunction.reqChangePiece(id, () => {
      // The answer may come after the cell is destroyed, hence the isValid check. The flip also
      // requires that the player has the skill at a level above 0.
      if (this.view.isValid && SPlayer.Inst.hWall.getSkill(skillId)?.level) this.view.playFlip();
    });
  }

  // Nothing calls the members below

  setView(view: PropItemView): void {
    this.view = view;
  }

  setShowGouMask(show: boolean): void {
    this.model.showGouMask = show;
    this.view.showGouMask(show);
  }
}
