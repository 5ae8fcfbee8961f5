import { looseEquals } from '#main/core/util/looseEquals';
import type { Keyed, SkillRecord, WallPart, WallSkillSlot } from '#main/player/records';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';

/** Active skills (with a battle button) use the first slots; passive skills use the others. */
export const BUTTON_SLOTS: readonly string[] = ['1', '4'];
const OTHER_SLOTS = ['2', '3', '5', '6'];
const BUTTON_TYPES = [1, 2];

const ATTACK = 'basic_atk';

/** The player's wall, with its skills and skins. Screens update it after the server confirms a change. */
export class HWall {
  /** The plan that wall skills are placed in. */
  readonly planId = 1;
  level: number | undefined;
  useSkinId: string;
  isUnLock: boolean;
  skillList: Keyed<SkillRecord>;
  skinList: WallPart['skinList'];
  /** By plan and slot. */
  useSkill: Keyed<Keyed<WallSkillSlot>>;
  /** The slots as they were at the login. */
  useSkillMap: Keyed<Keyed<WallSkillSlot>>;
  wallSkillPlanId: number | null;

  constructor(part: WallPart) {
    this.useSkill = part.useSkill;
    this.useSkillMap = part.useSkill ?? {};
    this.level = part.level;
    this.useSkinId = part.useSkinId;
    this.isUnLock = part.isUnLock;
    this.skillList = part.skillList ?? {};
    this.skinList = part.skinList ?? {};
    this.wallSkillPlanId = part.selectSkillPlan ?? null;
  }

  getWallLevel(): number {
    return this.level ?? 0;
  }

  updateWallLevel(level: number): void {
    this.level = level;
  }

  getWallUseSkinId(): string {
    return this.useSkinId;
  }

  updateUseWallSkinId(id: string): void {
    this.useSkinId = id;
  }

  getWallSkillList(): Keyed<SkillRecord> {
    return this.skillList;
  }

  getWallSkinList(): WallPart['skinList'] {
    return this.skinList;
  }

  updateSkinList(list: WallPart['skinList']): void {
    this.skinList = list;
  }

  getWallUseSkillMap(): Keyed<Keyed<WallSkillSlot>> {
    return this.useSkillMap;
  }

  getWallSkillPlanId(): number | null {
    return this.wallSkillPlanId;
  }

  getSkill(id: string): SkillRecord | undefined {
    return this.skillList[id];
  }

  getSkillLen(): number {
    return Object.keys(this.skillList).length;
  }

  getSlot(slot: string | number): WallSkillSlot | undefined {
    return this.useSkill[this.planId][slot];
  }

  getSkillBySlot(slot: string | number): SkillRecord | undefined {
    return this.skillList[this.getSlot(slot)?.skillId ?? ''];
  }

  /**
   * Returns the slot holding the skill or, if no skill is given, the first free, unlocked slot of this type.
   */
  getSlotByType(type: number, skillId: string | null = null): string | null {
    const slots = BUTTON_TYPES.includes(type) ? BUTTON_SLOTS : OTHER_SLOTS;
    const fits = skillId
      ? (slot: string) => looseEquals(this.getSlot(slot)?.skillId, skillId)
      : (slot: string) => !this.getSlot(slot)?.skillId && this.isOpen(slot);
    return slots.find(fits) ?? null;
  }

  /** Returns the attack bonus from owned wall skills. */
  getAtk(): number {
    let sum = 0;
    for (const [id, { level }] of Object.entries(this.skillList)) {
      if (!(level > 0)) continue;
      const row = ExcelWallSkillNew.Inst.getExcelWallSkillDataByKey(id);
      for (const n of [1, 2] as const) {
        const attribute = row?.getAttr(n, level);
        if (attribute?.id === ATTACK) sum += attribute.value;
      }
    }
    return sum;
  }

  /** Test helper: fills slots 1, 2, ... with wall skills, given as id, level, id, level, ... */
  gm(...pairs: (string | number)[]): void {
    for (let i = 0; i + 1 < pairs.length; i += 2) {
      const id = `wallskill${pairs[i]}`;
      this.useSkill[this.planId][i / 2 + 1] = { skillId: id };
      this.skillList[id] = { level: Number(pairs[i + 1]), id };
    }
  }

  private isOpen(slot: string): boolean {
    return this.getWallLevel() >= systemConfigs.Wall_Skill_Unlock[Number(slot) - 1];
  }

  // Nothing calls the members below

  setWallUseSkinId(id: string): void {
    this.useSkinId = id;
  }

  getWallIsUnLock(): boolean {
    return this.isUnLock;
  }

  updateIsUnLock(isUnLock: boolean): void {
    this.isUnLock = isUnLock;
  }

  updateSkillList(list: Keyed<SkillRecord>): void {
    this.skillList = list;
  }

  updateWallSkillPlanId(planId: number): void {
    this.wallSkillPlanId = planId;
  }
}
