import { Core } from '#main/core/Core';
import { looseEquals } from '#main/core/util/looseEquals';
import { C2S } from '#main/net/C2S';
import { HttpSetUseSkill, HttpUnUseSkinSkill, HttpUseSkinSkill } from '#main/net/requests/HttpSkinPart';
import type { SkinSkillState } from '#main/player/hero/SkinSkillState';
import { RaidPlan } from '#main/player/progress/RaidPlan';
import type { Keyed, Reply, SkinPart, SkinRecord, SkinSkillSlot } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { ExcelMSkinSkill } from '#main/tables/hero/ExcelMSkinSkill';
import type { MPlayerSkinExcelData } from '#main/tables/hero/MPlayerSkinExcelData';

type SkillId = string | number;
type Slots = Keyed<Keyed<SkinSkillSlot>>;
type SlotsReply = Reply & { useSkill?: Slots };
type Done = (reply: SlotsReply) => void;

/** A slotted skin skill and the skin that provides it. */
export interface PlacedSkill {
  skillId: string;
  skinId: string | undefined;
}

const SLOTS = [1, 2, 3];
const PLANS = [1, 2, 3];
const DEFAULT_COOLDOWN = 100;

/** Storage keys for restoring skin skills when an interrupted battle resumes. */
enum Stored {
  Skills = 'CombatSkinSkill',
  PauseTime = 'CombatSkinSkillPause',
  NowTime = 'CombatSkinSkillNow',
}

/** The player's outfits, the skills placed in battle slots, and their cooldowns while a battle runs. */
export class HSkin {
  readonly skinMap = new Map<string, SkinRecord>();
  useSkillData: Slots | null = null;
  skillData: Keyed<SkinSkillState> = {};
  /** Elapsed battle time and total paused time, in milliseconds. */
  nowTime = 0;
  pauseTime = 0;
  private _planId: number | undefined = 1;

  constructor(part: SkinPart) {
    this.updateData(part);
  }

  updateData(part: SkinPart): void {
    this._planId = part.useSkillPlan;
    if (part.useSkill) this.useSkillData = part.useSkill;
    this.updateSkinListData(part);
  }

  /** During a team raid, this is the plan chosen for raids. */
  get planId(): number {
    const { inTeam, hSkin, hGlobal } = SPlayer.Inst;
    const raidPlan = inTeam && this === hSkin && hGlobal?.TeamRaid?.[RaidPlan.Skin]?.planId;
    return Number(raidPlan || this._planId || 1);
  }

  set planId(planId: number) {
    this._planId = planId;
  }

  /** The filled slots of the current plan. */
  get testUse(): Keyed<PlacedSkill> {
    const placed: Keyed<PlacedSkill> = {};
    for (const [slot, { skillId }] of Object.entries(this.slotsOf(this.planId) ?? {})) {
      if (isEmpty(skillId)) continue;
      placed[slot] = { skillId: String(skillId), skinId: this.getSkinOfSkill(skillId)?.id };
    }
    return placed;
  }

  get skillUse(): PlacedSkill[] {
    return Object.values(this.testUse).sort((a, b) => Number(a.skillId) - Number(b.skillId));
  }

  getSkinMap(): ReadonlyMap<string, SkinRecord> {
    return this.skinMap;
  }

  getSkinData(id: string): SkinRecord | undefined {
    return this.skinMap.get(id);
  }

  /** Returns the skin that sets a skill's level: of those that carry it, the first with the most stars. */
  getSkinOfSkill(skillId: SkillId): MPlayerSkinExcelData | null {
    const table = ExcelMPlayerSkin.Inst;
    const starOf = (skin: MPlayerSkinExcelData | null) => this.getSkinData(skin?.id ?? '')?.star ?? 0;
    let best = table.getDataBySkillId(skillId);
    for (const skin of table.getAllListData()) {
      if (looseEquals(skin.skillId, skillId) && starOf(skin) > starOf(best)) best = skin;
    }
    return best;
  }

  getEquipFashionID(): string | null {
    for (const [id, skin] of this.skinMap) if (skin.isUsed) return id;
    return null;
  }

  /** Replaces the full skin list, removing skins not in it. Does nothing if the list is omitted. */
  updateSkinListData({ skinList }: { skinList?: Keyed<SkinRecord> }): void {
    if (!skinList) return;
    this.skinMap.clear();
    for (const [id, skin] of Object.entries(skinList)) this.skinMap.set(id, skin);
  }

  updateSkinList({ skinInfo }: { skinInfo: SkinRecord }): void {
    this.skinMap.set(skinInfo.skinId, skinInfo);
  }

  /** Always returns the local player's skin, even when called on another player's holder. */
  getMyFashionData(id: string): SkinRecord | undefined {
    return SPlayer.Inst.hSkin.getSkinData(id);
  }

  getDataBySlotId(slot: string | number): SkinSkillSlot | undefined {
    return this.slotsOf(this.planId)?.[slot];
  }

  /** Returns the slot holding the skill or, if no skill is given, the first free slot. */
  getSlotId(skillId: SkillId | null = null): number | null {
    return this.getSlotIdRed(this.planId, skillId);
  }

  getSlotIdRed(planId: number, skillId: SkillId | null = null): number | null {
    const slots = this.slotsOf(planId);
    const fits = (held: SkillId | undefined) => (skillId ? looseEquals(held, skillId) : isEmpty(held));
    return SLOTS.find((slot) => fits(slots?.[slot]?.skillId)) ?? null;
  }

  changePlan(planId: number): void {
    const request = HttpSetUseSkill.f(String(planId), () => {
      this.planId = planId;
      Core.message.dispatchEvent('UpdateSkinSkill');
    });
    C2S.c2h(request);
  }

  /** Places a skill in the first free slot. Returns false if there is none. */
  useSkinSkill(skillId: SkillId, done?: Done): boolean {
    const slot = this.getSlotId();
    if (slot === null) return false;
    C2S.c2h(HttpUseSkinSkill.f(String(this.planId), String(slot), skillId, this.onSlots(done)));
    return true;
  }

  removeSkillSkill(skillId: SkillId, done?: Done): boolean {
    const slot = this.getSlotId(skillId);
    return slot !== null && this.removeSkillSkillBySlotId(slot, done);
  }

  removeSkillSkillBySlotId(slot: string | number, done?: Done): boolean {
    if (isEmpty(this.getDataBySlotId(slot)?.skillId)) return false;
    C2S.c2h(HttpUnUseSkinSkill.f(String(this.planId), String(slot), this.onSlots(done)));
    return true;
  }

  /** Returns true if the skill of an owned skin could fill a free slot of the plan. */
  getItemRed(planId: number): boolean {
    if (this.getSlotIdRed(planId) === null) return false;
    return ExcelMPlayerSkin.Inst.getAllListData().some(({ id, image, skillId }) => {
      if (!image || !skillId) return false;
      const star = this.getMyFashionData(id)?.star ?? 0;
      return star > 0 && this.getSlotIdRed(planId, skillId) === null;
    });
  }

  getSkinSkillRed(): boolean {
    return PLANS.some((planId) => this.getItemRed(planId));
  }

  getRed(): boolean {
    return this.getSkinSkillRed();
  }

  /** Initialises the cooldowns for a battle, or restores those of an interrupted one. */
  initSkill(): void {
    const stored = Core.storage.getJson<Keyed<SkinSkillState> | null>(Stored.Skills, null);
    this.skillData = stored ?? this.freshSkills();
    this.pauseTime = stored ? Core.storage.getNumber(Stored.PauseTime) : 0;
    this.nowTime = stored ? Core.storage.getNumber(Stored.NowTime) : Date.now();
    Core.message.dispatchEvent('UpdateSkinSkill');
  }

  /** Activates a skill. Returns undefined while it is on cooldown. */
  useSkill(skillId: SkillId): SkinSkillState | undefined {
    const skill = this.getSkill(skillId);
    if (!skill || skill.cd * 1000 + skill.useTime >= this.clock) return undefined;
    skill.useTime = this.clock;
    this.save();
    return skill;
  }

  getSkill(skillId: SkillId): SkinSkillState | undefined {
    return this.skillData[skillId];
  }

  /** Returns the skill while its effect is active. */
  inSkill(skillId: SkillId): SkinSkillState | undefined {
    const skill = this.getSkill(skillId);
    const isActive = skill?.useTime && skill.value[1] * 1000 + skill.useTime > this.clock;
    return isActive ? skill : undefined;
  }

  save(): void {
    Core.storage.setSoon(Stored.Skills, this.skillData);
    Core.storage.setSoon(Stored.PauseTime, this.pauseTime);
    Core.storage.setSoon(Stored.NowTime, this.nowTime);
  }

  update(seconds: number): void {
    this.nowTime += seconds * 1000;
  }

  pause(seconds: number): void {
    this.pauseTime += seconds * 1000;
    this.nowTime += seconds * 1000;
  }

  /** The battle clock, which stops while the battle is paused. */
  private get clock(): number {
    return this.nowTime - this.pauseTime;
  }

  private slotsOf(planId: number): Keyed<SkinSkillSlot> | undefined {
    return this.useSkillData?.[planId];
  }

  private onSlots(done?: Done) {
    return ({ jsonData }: { jsonData: SlotsReply }) => {
      if (jsonData.useSkill) this.useSkillData = jsonData.useSkill;
      Core.message.dispatchEvent('UpdateSkinSkill');
      done?.(jsonData);
    };
  }

  private freshSkills(): Keyed<SkinSkillState> {
    const skills: Keyed<SkinSkillState> = {};
    for (const { skillId, skinId } of this.skillUse) {
      const row = ExcelMSkinSkill.Inst.getDataById(skillId);
      const star = this.getSkinData(skinId ?? '')?.star || 1;
      const value = row?.[`value${star}` as 'value1'] ?? [];
      skills[skillId] = { skillId, useTime: 0, value, cd: row?.cd[star - 1] || DEFAULT_COOLDOWN };
    }
    return skills;
  }
}

/** An empty slot holds 0 or "0". */
function isEmpty(skillId: SkillId | undefined): boolean {
  return !skillId || skillId === '0';
}
