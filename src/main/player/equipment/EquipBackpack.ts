import { Caption } from '#main/lang/codeTexts/Caption';
import { fillInOrder } from '#main/lang/fillInOrder';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { attributeDisplay, equipDivisor, formatAttribute } from '#main/player/equipment/attributeDisplay';
import { EEquipAttrType, EquipType, PLANS } from '#main/player/equipment/EquipConst';
import type { EquipAttribute, HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import type { HEquipments } from '#main/player/equipment/HEquipments';
import type { GemstoneData } from '#main/player/gems/GemstoneData';
import { BagEntry } from '#main/player/items/BagEntry';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import type { ValueEx, ValueListener } from '#main/player/ValueEx';
import type { EquipAttributeExcelData } from '#main/tables/equipment/EquipAttributeExcelData';
import type { EquipmentExcelData } from '#main/tables/equipment/EquipmentExcelData';
import { ExcelEquipAttribute } from '#main/tables/equipment/ExcelEquipAttribute';
import { ExcelEquipAttributeDesc } from '#main/tables/equipment/ExcelEquipAttributeDesc';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { ExcelEquipSpecialAttribute } from '#main/tables/equipment/ExcelEquipSpecialAttribute';
import { ExcelEquipUpgrade } from '#main/tables/equipment/ExcelEquipUpgrade';
import { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import type { TranslateExcelData } from '#main/tables/store/TranslateExcelData';

/** A piece's displayed values for one attribute, and the equipment slots that provide them. */
export interface ShownAttribute {
  readonly equipPos: Set<number>;
  readonly values: number[];
}

/** Key of the displayed attack; the other keys are attribute types. */
const ATTACK = 0;
const ATTACK_LINE = 1;
const SPECIAL_LINE = 5;
/** Slot p is upgraded with coins and item 40000 + p. */
const FIRST_MATERIAL = 40000;

type Line = { type?: number; row?: { readonly desc?: TranslateExcelData }; values: (string | number)[] };

/** View model of a piece of equipment: stats, texts, costs and icons. */
export class EquipBackpack extends BagEntry<number> {
  protected data: HEquipmentSingleData;
  private isOther = false;
  private row: EquipmentExcelData | undefined;
  attrConfig: EquipAttributeExcelData | undefined;
  /** The attack line, up to three random attributes and the special one. */
  private lines: Line[] = [];
  private texts: (string | undefined)[] = [];
  private shown = new Map<number, ShownAttribute>();
  /** Attack besides the piece's own and its slot's, and effects by index. No piece has any. */
  readonly extraAttacks: readonly number[] = [];
  readonly allEffect: ReadonlyMap<number, number> = new Map();

  /** `isOther` marks a piece that belongs to another player being viewed. */
  initData(piece: HEquipmentSingleData, isOther = false): this {
    this.data = piece;
    this.isOther = isOther;
    this.row = ExcelEquipment.Inst.getEquipmentDataById(piece.id);
    this.attrConfig = this.gradeRow(this.quality);
    this.lines = Array.from({ length: SPECIAL_LINE }, () => ({ values: [] }));
    this.texts = [];
    this.shown = new Map([[ATTACK, { equipPos: new Set([this.equipPos]), values: [this.totalAttack] }]]);
    this.setFilterValue(EquipType.None);
    this.setFilterValue2(EEquipAttrType.None);
    for (const attribute of piece.attributes.values()) this.readAttribute(attribute);
    this.readSpecialAttribute();
    this.writeTexts();
    return this;
  }

  private readAttribute({ attrId, attrType, count = 0 }: EquipAttribute): void {
    const line = this.lines[(Number.parseInt(attrId, 10) || 1) + 1];
    const value = formatAttribute(count, equipDivisor(attrType));
    const shown = this.shown.get(attrType) ?? { equipPos: new Set(), values: [] };
    shown.equipPos.add(this.equipPos);
    shown.values.push(Number(value));
    this.shown.set(attrType, shown);
    if (!line) return;
    line.row = ExcelEquipAttributeDesc.Inst.getEquipAttributeDescDataById(attrType) ?? line.row;
    line.type = attrType;
    line.values.push(value);
  }

  private readSpecialAttribute(): void {
    const special = this.data.specialAttribute;
    if (!special) return;
    const row = ExcelEquipSpecialAttribute.Inst.getEquipAttributeDataById(String(special.id));
    this.lines[SPECIAL_LINE] = {
      row,
      values: [Number(formatAttribute(special.count, attributeDisplay.Equip.default))],
    };
  }

  private writeTexts(): void {
    const attack = textByKey('equip_tips_42');
    this.texts[0] = this.makeDesc(attack, [this.baseAttack]);
    this.texts[ATTACK_LINE] = this.makeDesc(attack, [this.totalAttack]);
    for (let n = ATTACK_LINE + 1; n < SPECIAL_LINE; n++) {
      const { row, values } = this.lines[n];
      if (!values.length) continue;
      this.texts[n] = this.makeDesc(this.attrDescCn(row, textByKey('EquipAttributeDesc_0')), values);
    }
    const special = this.lines[SPECIAL_LINE];
    if (special?.row) {
      this.texts[SPECIAL_LINE] = this.makeDesc(
        this.attrDescCn(special.row, textByIndex(Caption.specialAttribute)),
        special.values,
      );
    }
  }

  /** Rebuilds the attack text after the slot's level changes. */
  updateData(): void {
    const row = ExcelEquipAttributeDesc.Inst.getEquipAttributeDescDataById(ATTACK_LINE);
    const template = this.attrDescCn(row, textByKey('equip_tips_42'));
    this.texts[ATTACK_LINE] = this.makeDesc(template, [this.totalAttack]);
  }

  /** Follows the attack text, and tells the part of it that stays with the slot. */
  get desc1Add(): string {
    return this.addAttack ? textByKey('attackOfSlot', this.addAttack) : '';
  }

  private get owner(): HEquipments {
    return this.isOther ? SPlayer.Inst.hEquipmentsOther : SPlayer.Inst.hEquipments;
  }

  // Piece state

  get id(): number {
    return this.data.id;
  }

  get uid(): string {
    return this.data.uid;
  }

  get planList(): HEquipmentSingleData['planList'] {
    return this.data.planList;
  }

  set planList(places: HEquipmentSingleData['planList']) {
    this.data.planList = places;
  }

  get attribute(): HEquipmentSingleData['attributes'] {
    return this.data.attributes;
  }

  get isLock(): number {
    return this.data.isLock.value;
  }

  set isLock(isLock: number) {
    this.data.isLock.setNewData(isLock);
  }

  /** Whether the special attribute is locked against washing (rerolling). */
  get cleanLock(): number | undefined {
    return this.data.specialAttribute?.isLock;
  }

  get realCount(): number {
    return this.data.count.value;
  }

  /** Copies in the bag, excluding the one equipped in the current plan. */
  get count(): number {
    return Math.max(0, this.realCount - (this.isWear() ? 1 : 0));
  }

  isWear(): boolean {
    return this.isWornIn(this.owner.planId);
  }

  /** True if equipped in one of the other two plans. */
  isInlayInCurrentInlaySchemeOther(): boolean {
    const current = this.owner.planId;
    return PLANS.some((plan) => plan !== current && this.isWornIn(plan));
  }

  get isUse(): boolean {
    return this.isInlayInCurrentInlaySchemeOther();
  }

  private isWornIn(planId: number): boolean {
    const plan = this.owner.equipmentPlan?.get(planId);
    return !!plan && Array.from(plan.values()).some((worn) => worn?.uid === this.uid);
  }

  // Table data

  get quality(): number {
    return this.row?.equipQuality ?? 0;
  }

  get grade(): number {
    return this.row?.grade ?? 0;
  }

  get equipPos(): number {
    return this.row?.equipPos ?? 0;
  }

  get maxLevel(): number {
    return this.row?.maxLevel ?? 0;
  }

  get config(): { quality: number; grade: number } {
    return { quality: this.quality, grade: this.grade };
  }

  get name(): string {
    return (this.row?.name1?.cn ?? '') + (this.row?.name2?.cn ?? '');
  }

  get icon(): string {
    return this.row?.getIconSprite() ?? '';
  }

  get qualityIcon(): string {
    return `equipmentKuang/equipmentBg_${this.quality}`;
  }

  get attrConfigNext(): EquipAttributeExcelData | undefined {
    return this.gradeRow(this.quality + 1);
  }

  private gradeRow(quality: number): EquipAttributeExcelData | undefined {
    return ExcelEquipAttribute.Inst.getEquipAttributeDataById(`${this.grade}_${quality}`);
  }

  // Attack

  /** The level of the slot in which the piece fits. */
  get level(): number {
    return this.slotLevel?.value ?? 0;
  }

  private get slotLevel(): ValueEx<number> | undefined {
    return this.owner.equipments.get(this.equipPos)?.level;
  }

  get baseAttack(): number {
    return this.row?.basicAttack || this.attrConfig?.basicAttack || 0;
  }

  get addAttack(): number {
    return this.getAddAttack(this.level);
  }

  getAddAttack(level: number): number {
    return ExcelEquipUpgrade.Inst.getEquipUpgradeDataById(level)?.attack ?? 0;
  }

  get totalAttack(): number {
    return this.baseAttack + this.addAttack + this.getExtraAttack();
  }

  getExtraAttack(): number {
    return this.extraAttacks.reduce((sum, attack) => sum + attack, 0);
  }

  /** Counts every attribute as attack, regardless of its type. */
  get totalAttackCE(): number {
    return this.baseAttack + this.addAttack + this.getAllAttributeAttack();
  }

  getAllAttributeAttack(): number {
    let sum = 0;
    for (const { count } of this.attribute.values()) sum += count ?? 0;
    return sum;
  }

  // Texts

  /**
   * Returns a description line: 0 base attack, 1 attack with slot bonus, 2 to 4 random attributes, 5 the
   * special one.
   */
  getDesc(n: number): string | undefined {
    return this.texts[n];
  }

  /** The attribute of a random line; the other lines have none. */
  getAttrType(n: number): number | undefined {
    return this.lines[n]?.type;
  }

  get values_2(): readonly (string | number)[] {
    return this.lines[2].values;
  }

  get values_3(): readonly (string | number)[] {
    return this.lines[3].values;
  }

  get values_4(): readonly (string | number)[] {
    return this.lines[4].values;
  }

  getShowAttrs(): ReadonlyMap<number, ShownAttribute> {
    this.shown.get(ATTACK)!.values[0] = this.totalAttack;
    return this.shown;
  }

  /** A negative value in a template with a minus sign is shown as an increase ("--" becomes "+"). */
  makeDesc(template: string, values: readonly unknown[]): string {
    return fillInOrder(template, values).replace('--', '+');
  }

  attrDescCn(row: Line['row'], fallback: string): string {
    return row?.desc?.cn || fallback;
  }

  /** The gems in the sockets of the piece's slot. */
  getInlayScheme(other = false): Map<number, GemstoneData> | null {
    const { gemSystem } = Morv;
    return gemSystem.getPlanGemstoneData(Number(gemSystem.tmpPlanId), this.equipPos, other);
  }

  // Listeners

  addLevelListener(listener: ValueListener<number>, owner: unknown): void {
    this.slotLevel?.addListener(listener, owner);
  }

  removeLevelListener(listener: ValueListener<number>, owner: unknown): void {
    this.slotLevel?.removeListener(listener, owner);
  }

  // Bag filters

  /** Listens to both filters. */
  override addFilterValueListener(listener: ValueListener<number>, owner: unknown): void {
    super.addFilterValueListener(listener, owner);
    this.addFilterValueListener2(listener, owner);
  }

  // Nothing calls the members below

  /** Copies shown in the preview of a merge. */
  mergerShowCount = 0;

  get baseName(): string {
    return this.row?.baseName ?? '';
  }

  /** Has the count's listeners draw it again. */
  updateCount(): void {
    this.data.count.setNewData(this.data.count.value);
  }

  onHeroReplaceEquip(): void {
    this.updateCount();
  }

  onEquipStateChangedEvent(): void {
    this.updateCount();
  }

  isInlayInCurrentInlayScheme(): boolean {
    return this.isWear();
  }

  get addAttackNext(): number {
    return this.getAddAttack(this.level + 1);
  }

  getEffectValueForIndex(index: number): number | undefined {
    return this.allEffect.get(index);
  }

  get totalAttackCEOld(): number {
    return this.baseAttack + this.addAttack;
  }

  get totalAttackCEAdd(): { count: number; quality: number } {
    return { count: this.attribute.size, quality: this.quality };
  }

  getUpgradeConsume(): { item1: ItemNumStruct; item2: ItemNumStruct } {
    const next = ExcelEquipUpgrade.Inst.getEquipUpgradeDataById(this.level + 1);
    return {
      item1: new ItemNumStruct(Item.coins, 1, next?.coinCost ?? 0),
      item2: new ItemNumStruct(String(FIRST_MATERIAL + this.equipPos), 4, next?.itemCost ?? 0),
    };
  }

  get filterEquipTypeValue(): number {
    return this.filterValue;
  }

  get filterAttrTypeValue(): number {
    return this.filterValue2;
  }
}
