/*
 * Draws one chapter's island as locked or open and reports taps on it. Each build derives the
 * number of lit points from the highest passed level, and that number also decides whether the
 * chapter is open. Taps read the stored result, so they follow the state last drawn.
 */
import { Sprite } from '#engine/widgets/Sprite';
import { Toggle } from '#engine/widgets/Toggle';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { ExcelMMapArea } from '#main/tables/campaign/ExcelMMapArea';
import { MBaseView } from '#main/ui/MBaseView';

export interface ChapterOptions {
  chapterId: number;
  /** Points are numbered from 1. */
  onLevelNodeClick(chapterId: number, point: number): void;
}

/** The tint of a locked chapter. */
const HAZE = '#dcd4ff';

/** A chapter's island on the world map, with points that fill as its levels are passed. */
export class MapChapterView extends MBaseView {
  private options: ChapterOptions;
  private isOpen = false;

  setOptions(options: ChapterOptions): void {
    this.options = options;
    this.buildSelf();
  }

  override onLoad(): void {
    // A tap on the island itself counts as a tap on point 1.
    this.listen(this.getNode('Bkg')!, 'touch-end', () => this.onTap(1));
    for (const [i, { node }] of this.points.entries())
      this.listen(node, 'touch-end', () => this.onTap(i + 1));
  }

  override onEnable(): void {
    // Before setOptions there is nothing to build from. Later activations rebuild, so progress
    // made in the meantime shows.
    if (this.options) this.buildSelf();
  }

  buildSelf(): void {
    const { chapterId } = this.options;
    const { points } = this;
    const area = ExcelMMapArea.Inst.getDataById(chapterId);
    const levels = ExcelMLevel.Inst.getDataByAreaId(chapterId).map(({ id }) => id);
    const lit = litPoints(chapterId, levels, highestPassedLevel(), points.length);
    this.isOpen = lit > 0;
    if (area) this.setLabelStr(this.getNode('Title/Label'), area.name);
    const island = this.getNode('Bkg')!.getComponent(Sprite)!;
    island.grayscale = !this.isOpen;
    island.color = this.isOpen ? '#ffffff' : HAZE;
    this.setNodeActive(this.getNode('Title'), this.isOpen);
    this.setNodeActive(this.getNode('Lock'), !this.isOpen);
    for (const [i, point] of points.entries()) {
      point.node.active = this.isOpen;
      point.setSilently(i < lit);
    }
  }

  /** A locked chapter keeps its bosses secret. */
  private onTap(point: number): void {
    if (this.isOpen) this.options.onLevelNodeClick(this.options.chapterId, point);
  }

  private get points(): Toggle[] {
    return this.node.children.flatMap((child) =>
      child.name.startsWith('LevelPoint') ? [child.getComponent(Toggle)!] : [],
    );
  }
}

/** Returns how many of a chapter's points are on: none while it is locked, else at least one. */
export function litPoints(
  chapterId: number,
  levels: readonly number[],
  passed: number,
  points: number,
): number {
  // With no levels, first is Infinity and last is 0. That keeps a chapter locked, except chapter
  // 1, where the division gives NaN.
  const [first, last] = [Math.min(...levels), Math.max(0, ...levels)];
  if (first >= passed && chapterId !== 1) return 0;
  // For levels 11 to 20 with 5 points, 15 passed levels give floor(5 * 5 / 10) = 2. With 25 passed
  // the result is 7, which is cut to 5 below.
  const earned = Math.floor(((passed - first + 1) * points) / (last - first + 1));
  // The fallback to 0 catches NaN, and the minimum of 1 keeps an open chapter distinct from a
  // locked one.
  return Math.min(points, Math.max(1, earned || 0));
}
