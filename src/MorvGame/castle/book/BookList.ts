/*
 * Sorts the skills into shelf order on each enable and lets a virtual list draw them, with a
 * `BookNode` on each row. Rendering notes which index a skill has, and a change to one skill uses
 * that to redraw a single book. The buttons for the atlas tasks and the skill packs get their
 * badges here too, again when their panels report that they are done.
 */
import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { VirtualList } from '#engine/widgets/VirtualList';
import { BookNode } from '#game/castle/book/BookNode';
import { kindOf, seriesOf } from '#game/castle/book/skillKinds';
import { isUnseen, markSeen } from '#game/city/common/seenFlags';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { dressBadge } from '#game/redpoint/dressBadge';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { isFreePack, isSkillOpen, openPacks } from '#game/shop/side/skillPacks';
import { Core } from '#main/core/Core';
import { Morv } from '#main/player/Morv';
import { skillIsUnlocked } from '#main/player/skills/skillGrowth';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import type { MSkillUnlockExcelData } from '#main/tables/skills/MSkillUnlockExcelData';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** The shelf of the magic book, and the entries to the atlas tasks and the skill packs. */
export class BookList extends Component {
  list: VirtualList;
  redMj: Node;
  skillZlBtn: Node;
  redPacks: Node;

  /** In shelf order. */
  infos: MSkillUnlockExcelData[] = [];
  /** The list index of each book that has been shown, by skill id. */
  private readonly bookListMap = new Map<number, number>();

  /**
   * `infos` has to be filled before `count` is set, because the rows are drawn from it by index.
   * `toSorted` sorts a copy, so the table keeps its own order. Books don't move while the shelf
   * stays enabled, even if a skill is unlocked.
   */
  override onEnable(): void {
    this.listen(gameEvents, 'UpdateSingleSkill', this.onSkillChanged);
    this.infos = ExcelMSkillUnlock.Inst.getAllData().toSorted(byShelfOrder);
    this.list.count = this.infos.length;
    this.showAtlasBadge();
    this.showZL();
  }

  onListRender(node: Node, index: number): void {
    const info = this.infos[index];
    // Rows are recycled, so the component is added only the first time.
    const book = node.getComponent(BookNode) ?? node.addComponent(BookNode);
    book.init(info, Morv.skillSystem.getSkillDataById(info.unlockSkills), (tapped, isUnlocked) =>
      Core.message.dispatchEvent('OnTapMagicBook', [tapped, isUnlocked]),
    );
    this.bookListMap.set(info.unlockSkills, index);
  }

  openNewMj(): void {
    // Marked before the badge is redrawn, so the mark for something new goes at once. A reward to
    // claim still keeps the badge on.
    markSeen(RedPointName.SkillSecret);
    this.showAtlasBadge();
    openPanel(UIe.Prefab.mjNew, null, { onDone: this.showAtlasBadge, owner: this });
  }

  openSkillZl(): void {
    openPanel(UIe.Prefab.skillZlUI, null, { onDone: this.showZL, owner: this });
  }

  showZL(): void {
    // The panel may report back after the shelf has been destroyed.
    if (!this.isValid) return;
    // While the feature is closed the list is empty, which hides both the button and its badge.
    const packs = isSkillOpen(systemConfigs.Skill_Package_Open) ? openPacks() : [];
    this.skillZlBtn.active = packs.length > 0;
    this.redPacks.active = packs.some(isFreePack);
  }

  private showAtlasBadge(): void {
    if (!this.isValid) return;
    const hasReward = SkillSelectMgr.Instance.hasAtlasReward();
    // A claimable reward outranks novelty: the badge is dressed as new only if there is nothing to
    // claim.
    const isNew = !hasReward && isUnseen(RedPointName.SkillSecret);
    this.redMj.active = hasReward || isNew;
    dressBadge(this.redMj, isNew);
  }

  private onSkillChanged(skillId: number): void {
    // A skill without an index has not been drawn yet, and rendering will read its current state
    // anyway.
    const index = this.bookListMap.get(skillId);
    if (index !== undefined) this.list.itemAt(index)?.getComponent(BookNode)?.updateSkillInfo();
    this.showZL();
  }
}

/** Skills of the lineup come first, and locked ones last. */
function groupOf({ unlockSkills, level }: MSkillUnlockExcelData): number {
  // Asked before the lock, so a skill in the lineup counts as group 0 whatever its level.
  if (LineupMgr.Instance.getUseBySkillId(unlockSkills)) return 0;
  return skillIsUnlocked(level) ? 1 : 2;
}

/**
 * A later key counts only if the earlier ones are equal. Groups 0 and 2 give -2 and settle it,
 * while two skills of group 1 go on to kind and then series. Complete ties keep the table's order,
 * as the sort is stable.
 */
function byShelfOrder(a: MSkillUnlockExcelData, b: MSkillUnlockExcelData): number {
  return (
    groupOf(a) - groupOf(b) ||
    kindOf(a.unlockSkills) - kindOf(b.unlockSkills) ||
    seriesOf(a.unlockSkills) - seriesOf(b.unlockSkills)
  );
}
