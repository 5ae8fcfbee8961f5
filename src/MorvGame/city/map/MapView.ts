import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { ScrollView } from '#engine/widgets/ScrollView';
import { BossShowView } from '#game/city/map/BossShowView';
import { isNewcomer } from '#game/city/map/isNewcomer';
import { MapChapterView } from '#game/city/map/MapChapterView';
import { MapCtrl } from '#game/city/map/MapCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { MBaseView } from '#main/ui/MBaseView';

const CHAPTERS = 9;
const DEFAULT_BOSS = '201_1';
/** When this guide ends, the map presents the boss. */
const BOSS_GUIDE = '3002';

/** At this scale the whole map fits the screen. */
const OVERVIEW_SCALE = 0.5;
const CENTRE_SECONDS = 0.15;
const ARROW_DELAY = 3;

/** The world map. A newcomer sees all of it after the story, and starts the first battle from it. */
export class MapView extends MBaseView {
  readonly ctrl = new MapCtrl(this);
  private scroll: ScrollView;
  private content: Node;
  private arrow: Node;
  private bossShow: BossShowView;
  private bossId = DEFAULT_BOSS;
  /** The newcomer is being led to the first battle. */
  private _guide = false;
  /** The map is zoomed out, and a newcomer can neither move nor close it. */
  private isOverview = false;

  override onLoad(): void {
    this.scroll = this.getNode('MapContainer')!.getComponent(ScrollView)!;
    this.content = this.getNode('MapContainer/view/content')!;
    this.arrow = this.content.getChildByPath('Background/Arrow')!;
    this.bossShow = this.getNode('BossShow')!.getComponent(BossShowView)!;
    for (let chapterId = 1; chapterId <= CHAPTERS; chapterId++) {
      const onLevelNodeClick = (chapter: number, point: number) =>
        this.onChapterLevelNodeClick(chapter, point);
      this.chapterNode(chapterId).addComponent(MapChapterView).setOptions({ chapterId, onLevelNodeClick });
    }
    BtnUtil.btnTween(this.getNode('BtnClose')!, () => this.closeSelf());
    this.listen(this.arrow, 'touch-end', () => this.onChapterLevelNodeClick(1, 1));
    this.listen(gameEvents, 'onGuideStop', this.onGuideStop);
    this.setOverview(isNewcomer());
    this.node.active = this.isOverview;
  }

  override onEnable(): void {
    if (!this.isOverview) this.centerCurrentChapter();
  }

  private setOverview(isOverview: boolean): void {
    this.isOverview = isOverview;
    this.scroll.enabled = !isOverview;
    this.getNode('BtnClose')!.active = !isOverview;
    this.content.setScale(isOverview ? OVERVIEW_SCALE : 1);
    this.content.setPosition(0, 0);
  }

  centerCurrentChapter(): void {
    const area = ExcelMLevel.Inst.getDataById(Math.max(1, SPlayer.Inst.maxCombatLevel))?.area ?? 1;
    if (area > CHAPTERS) return;
    const { x, y } = this.chapterNode(area);
    const room = this.scroll.getMaxScrollOffset();
    this.scroll.scrollToOffset({ x: room.x / 2 + x, y: room.y / 2 - y }, CENTRE_SECONDS);
  }

  startPerforming(): void {
    this.arrow.active = true;
    this.doTweenArrow();
    this.onChapterLevelNodeClick(1, 1);
  }

  doTweenArrow(): void {
    this._guide = true;
    this.scheduleOnce(this.floatArrow, ARROW_DELAY);
  }

  private floatArrow(): void {
    TweenUtil.flotageTween(this.arrow, 0.2);
  }

  /** Point 1 presents the chapter's second boss, and so on; points beyond the list present the first. */
  onChapterLevelNodeClick(chapterId: number, point: number): void {
    if (this.isOverview && !this.arrow.active) return;
    const bosses = ExcelMLevel.Inst.getDataByAreaId(chapterId).flatMap(({ boss }) => boss);
    this.bossId = bosses[point] ?? bosses[0] ?? DEFAULT_BOSS;
    this.showBossShow();
  }

  /** A newcomer who has dismissed the preview can bring it back, since it is the only way on. */
  showBossShow(): void {
    if (this._guide && this.bossShow.node.active) return;
    this.bossShow.setOptions({
      bossId: this.bossId,
      guide: this._guide,
      onInitiateAChallenge: () => this.onInitiateAChallenge(),
    });
  }

  onGuideStop(guideId: string): void {
    if (guideId === BOSS_GUIDE) this.showBossShow();
  }

  onInitiateAChallenge(): void {
    this.ctrl.performingFinished();
  }

  closeSelf(): void {
    this.node.active = false;
    this._guide = false;
    this.arrow.active = false;
    this.unschedule(this.floatArrow);
    TweenUtil.stopTween(this.arrow);
    this.bossShow.closeSelf();
    this.setOverview(false);
  }

  private chapterNode(chapterId: number): Node {
    return this.content.getChildByPath(`Background/Chapter0${chapterId}`)!;
  }
}
