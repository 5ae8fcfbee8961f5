import type { ExcelWallSkillNewData, WallSkillCombatData } from '#main/tables/wall/ExcelWallSkillNewData';

/** A wall skill's charges. Its button, its placed traps and the walk-in casts all share this one object. */
export interface WallSkillRecord extends Omit<WallSkillCombatData, 'cfg'> {
  /** Missing if the table doesn't know the skill. */
  cfg: ExcelWallSkillNewData | undefined;
  /** Traps that are placed but will only spend their charge once they are armed. */
  arming?: number;
}

/** A wall skill's numbers at its level, indexed from 1. */
export type WallSkillValues = readonly (number | undefined)[];

export function valuesOf(record: WallSkillRecord | undefined): WallSkillValues {
  return record?.cfg?.getValues(record.level) ?? [];
}

/** Returns the charges that the player can still use. */
export function readyCharges({ initialquantity, arming = 0 }: WallSkillRecord): number {
  return initialquantity - arming;
}

export function reserve(record: WallSkillRecord | undefined, charges: number): void {
  if (record) record.arming = (record.arming ?? 0) + charges;
}

/** Traps on the field count towards the cap. */
export function isRefilling({ initialquantity, stayquantity, maxquantity }: WallSkillRecord): boolean {
  return initialquantity + stayquantity < maxquantity;
}

export function refill(record: WallSkillRecord, dt: number): void {
  if (!isRefilling(record)) {
    record.cd = record.cooldown;
    return;
  }
  record.cd -= dt;
  if (record.cd > 0) return;
  record.cd = record.cooldown;
  record.initialquantity++;
}
