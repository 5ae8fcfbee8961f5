import { gemText } from '#main/player/equipment/attributeDisplay';
import { BackpackGemDataModel } from '#main/player/gems/BackpackGemDataModel';
import type { GemstoneData } from '#main/player/gems/GemstoneData';
import { ExcelGemIcon } from '#main/tables/equipment/ExcelGemIcon';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';
import type { GemstonesExcelData } from '#main/tables/equipment/GemstonesExcelData';
import { gemNameConfig } from '#main/tables/initConfig';

/** View model of a stack of gems: effect, texts and icons. */
export class NewGemstoneModel extends BackpackGemDataModel {
  private readonly row: GemstonesExcelData | undefined;
  /** The gem's effect values at its quality. */
  readonly values: readonly number[];

  constructor(gem: GemstoneData) {
    super(gem);
    this.row = ExcelGems.Inst.getGemstonesDataById(String(gem.id));
    const values = this.row?.getQualityValue(gem.quality)?.values() ?? [];
    this.values = Array.from(values, ({ value }) => value);
  }

  get getValues(): readonly number[] {
    return this.values;
  }

  /** Copies in the bag, excluding the one socketed in the current plan. */
  override get count(): number {
    return Math.max(0, this.realCount - (this.isInlay() ? 1 : 0));
  }

  get realCount(): number {
    return this.data.count.value;
  }

  get quality(): number {
    return this.data.quality;
  }

  get equipPos(): number {
    return this.data.equipPos;
  }

  get name(): string {
    return (this.row?.prefixdesc?.cn ?? '') + (gemNameConfig.GetConfig(this.equipPos)?.gemIcon ?? '');
  }

  get desc(): string {
    return gemText(this.id, this.row?.desc?.cn ?? '', this.values);
  }

  get icon(): string {
    return ExcelGemIcon.Inst.getGemstonesIconDataById(this.quality)?.getIconSprite() ?? '';
  }

  /** The cell `type1` to `type8` of the gem's row. */
  getTypes(n: number): unknown {
    return this.row?.[`type_${n}` as 'type_1'] ?? 0;
  }

  /** The family of its effect. */
  get gemAttr(): number {
    return this.row?.type_8 ?? 0;
  }

  get exclusive(): string | undefined {
    return this.row?.exclusive;
  }

  /** True if socketed in another plan but not in the current one. */
  get isUse(): boolean {
    return !this.isInlay() && this.isInlayOther();
  }

  // Nothing calls the members below

  /** Copies shown in the preview of a merge. */
  mergerShowCount = 0;
}
