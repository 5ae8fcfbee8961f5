/*
 * Draws one page of the level list and is reused as the list scrolls. The list sets the level on
 * the ctrl and calls `onInit`, which registers the boxes and lets the ctrl push names, images,
 * result and states back into this view. Monsters follow after a short delay and load
 * asynchronously, so each load checks that the page still shows the same row. The passable state
 * is remembered for figures that arrive after it was set.
 */
import { Component } from '#engine/Component';
import { Collider } from '#engine/contact/Collider';
import { Skeleton } from '#engine/motion/Skeleton';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { Sprite } from '#engine/widgets/Sprite';
import { BossView } from '#game/battle_ui/enemies/BossView';
import { BOX_GUIDE } from '#game/city/levels/guideIds';
import { LevelWidgetCtrl } from '#game/city/levels/LevelWidgetCtrl';
import { MainCityCtrl } from '#game/city/MainCityCtrl';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { GameTime } from '#main/core/time/GameTime';
import { HOUR } from '#main/core/time/seconds';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';
import { Morv } from '#main/player/Morv';
import { ExcelMMapArea } from '#main/tables/campaign/ExcelMMapArea';
import type { MLevelExcelData, MLevelMonsterPos } from '#main/tables/campaign/MLevelExcelData';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';

/**
 * Used for a monster whose position the level's row doesn't give. The number of places also limits
 * how many monsters are shown.
 */
const MONSTER_PLACES: readonly MLevelMonsterPos[] = [
  { x: -107, y: -27 },
  { x: 0, y: -115 },
  { x: 100, y: -22 },
];
/** Pages that only flash by never build their monsters. */
const MONSTER_DELAY = 0.1;
/** The width of the monster that the shadow's prefab fits. */
const SHADOW_FITS = 70;
const SILHOUETTE = '#4a4668';

/** One page of the level list: the level's island and monsters, its result and its three boxes. */
export class LevelWidgetView extends Component {
  /** "LevelBkg": the island, which carries the monsters. */
  island: Sprite;
  sky: Sprite;
  monsterList: Node;
  artTitle: Sprite;
  levelNum: Label;
  chapterName: Label;
  result: Label;
  passedMark: Node;
  lock: Node;
  boxBar: ProgressBar;
  boxes: Node[] = [];
  wenhaoGuide: Node;

  readonly ctrl = new LevelWidgetCtrl(this, () => MainCityCtrl.Inst.levelList?.refresh());
  /**
   * The row whose monsters are shown or on their way. It tells a redraw of the same level from a
   * change of level, and marks late loads as outdated.
   */
  private monstersOf: MLevelExcelData | undefined;
  private isPassable = true;
  private isFloating = false;

  onInit(): void {
    // The boxes must be registered before `updateView`, which sets the state of those the ctrl
    // knows. Index 0 becomes box 1, the one for a single star.
    for (const [i, box] of this.boxes.entries()) this.ctrl.addRewardBox(i + 1, box);
    this.ctrl.updateView();
    if (this.ctrl.levelId !== 1) return;
    Morv.mainUICtrl.setGuideNode(this.boxes[0], BOX_GUIDE);
    // Scheduled instead of called, so that the list can finish rendering this page first.
    this.scheduleOnce(this.guideToFirstBox);
  }

  private guideToFirstBox(): void {
    this.ctrl.guideToFirstBox();
  }

  onTapDetails(): void {
    this.ctrl.btnShowLevelDetailClick();
  }

  setLevelNum(level: number): void {
    this.levelNum.string = textByKey('level_number_a', level);
  }

  setChapter(chapter: number): void {
    // An unknown area clears the name, so the reused page doesn't keep the previous chapter.
    this.chapterName.string = ExcelMMapArea.Inst.getDataById(chapter)?.name ?? '';
  }

  setLevelBkg(name: string): void {
    ViewUtil.setSprite(this.island, BundleID.MorvBundle, `Sprite/Levelbg/${name}`);
    ViewUtil.setSprite(this.sky, BundleID.MorvBundle, `Sprite/Levelsky/${name}`);
  }

  /** A level that the player hasn't reached is grey, and its monsters are silhouettes. */
  setPassableState(isPassable: boolean): void {
    this.isPassable = isPassable;
    this.lock.active = !isPassable;
    for (const sprite of [this.island, this.sky, this.artTitle]) sprite.grayscale = !isPassable;
    // Reaches the figures that exist now. Those still loading are dyed by the repeated call in
    // `addMonster`.
    for (const figure of this.monsterList.getComponentsInChildren(Skeleton))
      figure.dye = isPassable ? null : SILHOUETTE;
    // The page may have been floating for a reached level before it was reused for this one.
    if (!isPassable) this.stopFloating();
  }

  /** `value` is the wall's remaining health in percent for a passed level, else the seconds it held. */
  setDurationAdherence(passed: boolean, value: number): void {
    const text = passed ? victoryText(value) : defeatText(value);
    this.result.string = text;
    this.passedMark.active = passed;
    // An empty text hides the label's parent too, so no empty frame stays behind.
    this.result.node.parent!.active = !!text;
  }

  setStarProgress(fraction: number): void {
    this.boxBar.progress = fraction;
  }

  startTweenEffect(): void {
    // Refreshes call this repeatedly for the same page. The flag keeps a second tween from being
    // laid over the first.
    if (!this.isFloating) TweenUtil.flotageTween(this.island.node);
    this.isFloating = true;
  }

  private stopFloating(): void {
    TweenUtil.stopTween(this.island.node);
    // The tween can stop anywhere in its movement, so the island is put back to its resting
    // height.
    this.island.node.y = 0;
    this.isFloating = false;
  }

  showLevelMonster(row: MLevelExcelData): void {
    // A refresh of the same level keeps its figures instead of loading them again.
    if (row === this.monstersOf) return;
    this.monstersOf = row;
    this.monsterList.destroyAllChildren();
    // Drops a build still pending for the former level, so the delay starts anew and quick
    // scrolling loads nothing.
    this.unschedule(this.addMonsters);
    this.scheduleOnce(this.addMonsters, MONSTER_DELAY);
  }

  private addMonsters(): void {
    const { monsters, monstersPos } = this.monstersOf!;
    // Monsters beyond the third are left out. Sorting by falling y requests the higher ones first,
    // so the lower ones tend to be added later and stand in front. With the default places the
    // order is third, first, second.
    const cast = monsters
      .slice(0, MONSTER_PLACES.length)
      .map((key, i) => ({
        monster: ExcelMMonster.Inst.getDataById(key),
        ...(monstersPos[i] ?? MONSTER_PLACES[i]),
      }))
      .sort((a, b) => b.y - a.y);
    for (const { monster, x, y } of cast) if (monster) this.addMonster(monster, x, y);
  }

  /** Makes fresh nodes, since the pooled ones belong to the battle. */
  private addMonster({ image, size }: MMonsterExcelData, x: number, y: number): void {
    // Remembered to recognise a late load: if the page has moved on to another row, the figure
    // isn't created.
    const row = this.monstersOf;
    PoolSystem.Inst.getPrefab(BundleID.Creature, `prefab/enemies/${image}`, (error, prefab) => {
      if (!prefab) console.error('[showLevelMonster]>>', error);
      if (!prefab || !this.isValid || row !== this.monstersOf) return;
      const figure = prefab.create();
      // The figure is for display on the page and needs no part in collisions.
      figure.removeComponent(Collider);
      figure.setPosition(x, y);
      figure.addComponent(BossView);
      this.monsterList.addChild(figure);
      // A figure 140 wide with size 1 gets a shadow scaled to 2, and one 70 wide keeps the
      // prefab's width.
      addShadow(figure, (figure.width * size) / SHADOW_FITS);
      // `updateView` set the state before this figure existed, so it is applied again to dye the
      // newcomer if the level is locked.
      this.setPassableState(this.isPassable);
    });
  }
}

/**
 * From 100 percent on it is a perfect pass without a number, while 80 is shown as a pass with 80.
 */
const victoryText = (health: number) =>
  health >= 100 ? textByKey('level_perfect_passed') : textByKey('level_passed', health);

/**
 * With 0 seconds, as for a level without a record, the text is empty and the result is hidden.
 */
const defeatText = (seconds: number) =>
  seconds > 0 ? textByKey('level_duration', GameTime.SecToMinuteSec(seconds % HOUR)) : '';

function addShadow(figure: Node, scale: number): void {
  PoolSystem.Inst.getPrefab(BundleID.MorvBundle, 'prefab/combat/FootShadow', (error, prefab) => {
    if (!prefab) console.error('[showLevelMonster]>>', error);
    // The figure can be destroyed while the shadow loads, for instance when the page turns to
    // another level.
    if (!prefab || !figure.isValid) return;
    const shadow = prefab.create();
    shadow.scaleX = scale;
    // As the first child, the shadow lies behind the figure's other children.
    figure.insertChild(shadow, 0);
  });
}
