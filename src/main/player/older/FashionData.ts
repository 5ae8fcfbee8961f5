/*
 * Tracks the star level of each legacy fashion and which fashion is worn, and turns the worn one
 * into battle triggers. Pushes update the two independently: one sets a fashion's star, the other
 * the worn fashion with its skill positions. getTriggerData joins them, taking the worn id, its
 * star from the map and the rest from the tables.
 */
import { Core } from '#main/core/Core';
import { GameItem } from '#main/player/older/GameItem';
import type { SFashion } from '#main/player/older/records/SFashions';
import { SFashionData } from '#main/player/older/records/SRoleExtendData';
import { ExcelAttrIndex } from '#main/tables/older/ExcelAttrIndex';
import { ExcelFashions, type FashionExcelData } from '#main/tables/older/ExcelFashions';
import { ExcelTriggers } from '#main/tables/triggers/ExcelTriggers';
import type { TriggerExcelData } from '#main/tables/triggers/TriggerExcelData';
import { TypeValue } from '#main/tables/triggers/TypeValue';

export interface FashionTrigger {
  triggerData: TriggerExcelData;
  /** Keyed by 1-based position. */
  effectValue: Map<number, TypeValue>;
}

/** Sentinel star value for a fashion that is affordable but not owned. */
const AFFORDABLE = -1;
/**
 * Used both for the skills of a fashion and for the values within one skill.
 */
const POSITIONS = [1, 2, 3] as const;

/** The legacy protocol's outfits; empty in the current game. */
export class FashionData {
  private readonly fashions = new Map<number, SFashion>();
  private readonly worn = new SFashionData();

  constructor() {
    Core.message.on('Protocol_10277', this.onFashion, this);
    Core.message.on('Protocol_10276', this.updateFashionSkillData, this);
  }

  initFashionMap(held: ReadonlyMap<number, SFashion>): void {
    // Held fashions go in first, so that the loop below finds them in the map and does not
    // overwrite their star with AFFORDABLE.
    for (const { fashionId, star } of held.values()) this.updateFashionMap({ fashionId, star });
    for (const { fashionBase } of ExcelFashions.Inst.getFashionList()) {
      const { fashionId, itemType, itemID, value } = fashionBase;
      // GameItem.getPropNumber is a stub that gives 0, so a fashion with a value of 1 or more is
      // skipped here (0 < 1).
      if (this.fashions.has(fashionId) || GameItem.getPropNumber(itemType, itemID) < value) continue;
      this.updateFashionMap({ fashionId, star: AFFORDABLE });
    }
  }

  getFashionMap(): ReadonlyMap<number, SFashion> {
    return this.fashions;
  }

  getFashionByID(id: number): SFashion | undefined {
    return this.fashions.get(id);
  }

  updateFashionMap({ fashionId, star }: SFashion): void {
    this.fashions.set(fashionId, { fashionId, star });
  }

  updateFashionSkillData(_event: string, data: Omit<SFashionData, 'parsingData'>): void {
    const { equipFashionId, skillPos1, skillPos2, skillPos3 } = data;
    // Copies into the existing object, so a reference handed out earlier by
    // getEquipFashionSkillData shows the new values.
    Object.assign(this.worn, { equipFashionId, skillPos1, skillPos2, skillPos3 });
  }

  getEquipFashionSkillData(): Readonly<SFashionData> {
    return this.worn;
  }

  getEquipFashionID(): number {
    return this.worn.equipFashionId;
  }

  /** Returns the battle triggers of the equipped fashion at its star level. */
  getTriggerData(): FashionTrigger[] | undefined {
    const fashion = ExcelFashions.Inst.getFashionById(this.worn.equipFashionId);
    if (!fashion) return undefined;
    const star = this.getFashionByID(this.worn.equipFashionId)?.star ?? 0;
    // A skill without a trigger is left out, so the list may be empty; undefined is returned only
    // when the worn fashion has no table row.
    const triggers = POSITIONS.flatMap((skill) => triggerOf(fashion, star, skill) ?? []);
    console.log(triggers);
    return triggers;
  }

  private onFashion(_event: string, fashion: SFashion): void {
    this.updateFashionMap(fashion);
  }
}

/**
 * The skill number selects the columns: for skill 2 and value 3, the type is attrCalculateType3 of
 * the attribute named by attr2, and the amount is skill2Attr3 in the row of the star. Whatever is
 * missing counts as 0.
 */
function triggerOf(
  { fashionBase, fashionUpgrade }: FashionExcelData,
  star: number,
  skill: (typeof POSITIONS)[number],
): FashionTrigger | undefined {
  const triggerData = ExcelTriggers.Inst.getDataById(fashionBase[`triggerID${skill}`]);
  if (!triggerData) return undefined;
  const attribute = ExcelAttrIndex.Inst.getAttrDataByID(fashionBase[`attr${skill}`]);
  const effectValue = new Map(
    POSITIONS.map((n) => [
      n,
      new TypeValue(
        attribute?.[`attrCalculateType${n}`] ?? 0,
        fashionUpgrade[star]?.[`skill${skill}Attr${n}`] ?? 0,
      ),
    ]),
  );
  return { triggerData, effectValue };
}
