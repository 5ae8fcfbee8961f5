/*
 * Builds the lines that describe the possible attributes of a piece or a gem and hands them to the
 * view. The setters only store what they get; the work waits for viewOnStart, so the view, the
 * model and the type must be set by then. A missing subject gives an empty list.
 */
import { attributeRanges, gemsLike } from '#game/city/tips/attributeTexts';
import type { EquipAndGemHelperUI } from '#game/equip/merge/EquipAndGemHelperUI';
import { fillInOrder } from '#main/lang/fillInOrder';
import { gemText } from '#main/player/equipment/attributeDisplay';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { ExcelEquipAttributeDesc } from '#main/tables/equipment/ExcelEquipAttributeDesc';

const EQUIPMENT = 0;

/** Lists the attributes that washing a piece or a gem can give. */
export class EquipAndGemHelperCtrl {
  private view: EquipAndGemHelperUI;
  private showType = EQUIPMENT;
  private piece: EquipBackpack | undefined;
  private gem: NewGemstoneModel | undefined;

  setView(view: EquipAndGemHelperUI): void {
    // Links both directions, so the caller needs no setCtrl of its own.
    this.view = view;
    view.setCtrl(this);
  }

  setModel(piece: EquipBackpack | undefined, gem: NewGemstoneModel | undefined): void {
    this.piece = piece;
    this.gem = gem;
  }

  /** 0 lists the piece's attributes, anything else the gem's. */
  setShowType(type: number): void {
    this.showType = type;
  }

  viewOnStart(): void {
    const { piece, gem } = this;
    // Only the chosen subject is read, so the other one may be undefined.
    const terms = this.showType === EQUIPMENT ? piece && pieceTerms(piece) : gem && gemTerms(gem);
    this.view.showTerms(terms ?? []);
  }

  close(): void {
    this.view.close();
  }
}

function pieceTerms(piece: EquipBackpack): string[] {
  return [...attributeRanges(piece)].flatMap(([id, range = []]) => {
    const template = ExcelEquipAttributeDesc.Inst.getEquipAttributeDescDataById(id)?.desc?.cn;
    // flatMap drops the empty array, so an attribute without a description adds no line.
    if (!template) return [];
    // A text with a single placeholder shows both ends of the range there.
    const hasOnePlace = template.match(/[a-z]+}/gi)?.length === 1;
    // For a range of 3 and 7, a text with one placeholder receives the single value 3~7, while a
    // text with two receives 3 and 7 separately.
    return fillInOrder(template, hasOnePlace ? [range.join('~')] : range);
  });
}

function gemTerms(gem: NewGemstoneModel): string[] {
  return Array.from(gemsLike(gem).values(), (row) => {
    // If the row has no values for this quality the array is empty, but the row still gets its
    // text.
    const values = Array.from(row.getQualityValue(gem.quality)?.values() ?? [], ({ value }) => value);
    return gemText(row.id, row.desc?.cn ?? '', values);
  });
}
