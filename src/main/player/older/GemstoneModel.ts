/*
 * Joins a bag record of a gem with its table row, attribute and trigger, and builds the
 * description text once, at creation. Building the text also fills effectValue, from which
 * HeroModel takes the attack bonus. The available count depends on the hero's current scheme, so
 * the model listens to both the inlay state and the scheme.
 */
import { PLANS } from '#main/player/equipment/EquipConst';
import { Morv } from '#main/player/Morv';
import { BackpackDataModel } from '#main/player/older/BackpackDataModel';
import type { SBackpackData } from '#main/player/older/records/SBackpackData';
import { type AttrIndexExcelData, ExcelAttrIndex } from '#main/tables/older/ExcelAttrIndex';
import { ExcelGemstones, type GemstoneExcelData } from '#main/tables/older/ExcelGemstones';
import { ExcelTriggers } from '#main/tables/triggers/ExcelTriggers';
import type { TriggerExcelData } from '#main/tables/triggers/TriggerExcelData';
import { TypeValue } from '#main/tables/triggers/TypeValue';

/** Value formatters by calculation type. */
const WRITERS: Readonly<Record<number, (value: number) => string>> = {
  1: (value) => `${sign(value)}${value}`,
  // Stored in tenths: 125 is written as +12.50.
  2: (value) => `${sign(value)}${(value / 10).toFixed(2)}`,
  // Stored in thousandths: 2500 is written as +2.5.
  3: (value) => `${sign(value)}${(value / 1000).toFixed(1)}`,
  4: (value) => `${sign(value)}${value.toFixed(2)}`,
  5: String,
};

const sign = (value: number): string => (value > 0 ? '+' : '-');

/** A gem in the legacy bag. */
export class GemstoneModel extends BackpackDataModel {
  canClick = true;
  readonly desc: string;
  readonly triggerData: TriggerExcelData | undefined;
  /** Values by placeholder position in the text. */
  readonly effectValue = new Map<number, TypeValue>();
  private readonly row: GemstoneExcelData | undefined;
  private readonly attribute: AttrIndexExcelData | undefined;

  constructor(data: SBackpackData) {
    super(data);
    this.row = ExcelGemstones.Inst.getGemstoneDataByID(data.id);
    // The order matters: attrIndex reads the row, and describe needs both the row and the
    // attribute.
    this.attribute = ExcelAttrIndex.Inst.getAttrDataByID(this.attrIndex);
    this.triggerData = ExcelTriggers.Inst.getDataById(this.row?.triggerId ?? 0);
    this.desc = this.describe();
    data.state.addListener(this.onInlayChanged, this);
    // Without a hero at this moment, the gem is not told of later scheme changes.
    Morv.hero?.addInlaySchemeListener(this.onInlayChanged, this);
  }

  private describe(): string {
    let place = 0;
    // The first %s takes attr1 and attrCalculateType1, the second attr2 and attrCalculateType2,
    // and so on. Only values with a placeholder reach effectValue, so removing one from the text
    // also removes its value from the attack bonus. A type without a writer leaves an empty
    // string.
    return (this.attribute?.desc ?? '').replace(/%s/g, () => {
      place++;
      const value = this.row?.[`attr${place}` as 'attr1'] ?? 0;
      const type = this.attribute?.[`attrCalculateType${place}` as 'attrCalculateType1'] ?? 0;
      this.effectValue.set(place, new TypeValue(type, value));
      return WRITERS[type]?.(value) ?? '';
    });
  }

  get rawCount(): number {
    return this.data.count.value;
  }

  /** Copies in the bag, excluding the one inlaid in the current scheme. */
  override get count(): number {
    const scheme = Morv.hero?.inlayScheme ?? 0;
    // Schemes count from 1 and bits from 0: scheme 2 tests 1 << 1, so with state 0b110 and 3
    // copies the count is 2. Scheme 0 means there is no hero, and nothing is subtracted.
    const isInlaid = scheme > 0 && (this.data.state.value & (1 << (scheme - 1))) !== 0;
    return Math.max(0, this.rawCount - (isInlaid ? 1 : 0));
  }

  get name(): string {
    return this.row?.name ?? '';
  }

  get icon(): string {
    return this.row?.icon ?? '';
  }

  get quality(): number {
    return this.row?.quality ?? 0;
  }

  get equipPos(): number {
    return this.row?.equipPos ?? 0;
  }

  get gemSign(): number {
    return this.row?.gemSign ?? 0;
  }

  get attrIndex(): number {
    return this.row?.attrIndex ?? 1;
  }

  /** The schemes of the hero in which the gem is inlaid: "1,3". */
  getInlayScheme(): string {
    return PLANS.filter((scheme) => this.isInlaidIn(scheme, (gem) => gem === this.id)).join(',');
  }

  /** Returns true if any gem is inlaid in the slot this gem fits. */
  isMosaicGemstone(): boolean {
    return PLANS.some((scheme) => this.isInlaidIn(scheme, (gem) => gem > 0));
  }

  /**
   * Looks at the equipment in the gem's own slot, not at the state bits that count and isInlay
   * use. A missing equipment system, part or scheme counts as not inlaid.
   */
  private isInlaidIn(scheme: number, matches: (gem: number) => boolean): boolean {
    const equipment = Morv.equipSystem?.getEquipByPart(this.equipPos);
    return equipment?.getInlayScheme(scheme)?.some(matches) ?? false;
  }

  updateLockStateByServer(): void {
    this.data.isLock.setNewData(this.data.isLock.value);
  }

  /** `count` depends on the inlay too. */
  private onInlayChanged(): void {
    // The number itself is unchanged, since an inlay alters only what count derives from it.
    this.data.count.setNewData(this.rawCount);
  }

  doDestroy(): void {
    this.data.state.removeListener(this.onInlayChanged, this);
    Morv.hero?.removeInlaySchemeListener(this.onInlayChanged, this);
  }
}
