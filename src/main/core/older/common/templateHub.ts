import { features } from '#main/core/features';

interface OldItems {
  setGemstoneIsLock(uid: number, isLocked: boolean): void;
  getGemstoneIsLock(uid: number): boolean;
  getGemstoneIsUse(uid: number): boolean;
  updateItem(item: unknown): void;
}

interface OldHero {
  getGemstoneScheme(): number;
  /** Returns the gem id in each socket of a scheme, by slot; 0 for none. */
  getEquipmentSlotMap(scheme: number): ReadonlyMap<number, readonly number[]> | undefined;
  setEquipmentLevelChangeInfo(): void;
  updateEquipmentLevelChangeInfo(): void;
  getEquipmentLevelChangeInfo(): unknown;
  getEquipmentLevel(slot: number): number | undefined;
}

interface OldActivity {
  readonly m_iActiveID: number;
  readonly m_strActiveBitmap: string;
  readonly m_strCompleteBitmap: string;
}

interface OldPlayer {
  /** Returns the levels by skill id. */
  getSkillDataVec(): Record<number, number>;
  getVecActivityIds(): { readonly sevenday_list?: readonly number[] };
  findActivityInfo(id: number): OldActivity | undefined;
  calHasRed(activity: OldActivity): boolean;
}

declare module '#main/core/features' {
  interface Features {
    /** The older template's data, once the legacy layer has loaded. */
    templateHub: { readonly base?: OldPlayer; readonly items?: OldItems; readonly hero?: OldHero | null };
  }
}

/** Returns the activity of a day of the seven-day event. */
export function getSevendayItem(day: number): OldActivity | undefined {
  const { base } = features.templateHub;
  const id = base?.getVecActivityIds().sevenday_list?.[day - 1];
  return id === undefined ? undefined : base?.findActivityInfo(id);
}

/** Returns whether a reward of that day can be taken. */
export function getSevendayBtnState(day: number): boolean {
  const activity = getSevendayItem(day);
  return !!activity && !!features.templateHub.base?.calHasRed(activity);
}
