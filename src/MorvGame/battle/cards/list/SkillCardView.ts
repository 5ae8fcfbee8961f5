/*
 * Turns a card or skill id into a painted face for browsing. `setOptions` only stores a copy and
 * marks it dirty; the next `update` looks up the row and builds the whole face. `setActivated` is
 * the lighter path, which switches between known and unknown content without rebuilding frame, tag
 * or tap handler. Skills have no strengthen row of their own here, so `cardRow` makes one for them
 * and the rest treats both alike.
 */
import { Component } from '#engine/Component';
import { widgetOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { paintCard, showDescription, showPlate, TIERS, WORTH_LOOKS } from '#game/battle/cards/cardLook';
import { isSkillCard } from '#game/battle/cards/cardRules';
import { skillCardOf } from '#game/battle/cards/skillCard';
import { cardText } from '#game/battle/cards/withDrawback';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { features } from '#main/core/features';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { lang } from '#main/lang/Language';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import type { MSkillStrengthenExcelData as CardRow } from '#main/tables/skills/MSkillStrengthenExcelData';

export interface SkillCardOptions {
  /** A card's id, or a skill's. */
  cardId: number;
  /** 1 shows the card; anything else shows an unknown card. */
  activated: number;
  /** A tap opens the card's tree. */
  canClick?: boolean;
  /** Marks the card as a prerequisite. */
  front?: boolean;
  mutualExclusion?: boolean;
  /**
   * Shows both the lock background and `lockText`, which is left blank if omitted.
   */
  isLock?: boolean;
  lockText?: string;
  isShowTag?: boolean;
}

/**
 * Paths are relative to `Container`, as `child` resolves them.
 */
const HIDDEN_AT_FIRST = [
  'FrameS',
  'Title/unknown',
  'SkillIcon/unknown',
  'Lock',
  'New',
  'Front',
  'MutualExclusion',
];

/** The face of a card on the screens for browsing cards. It fills in on the update after `setOptions`. */
export class SkillCardView extends Component {
  private options: SkillCardOptions | undefined;
  private card: CardRow | undefined;
  private isDirty = false;

  setOptions(options: SkillCardOptions): void {
    // Copied because `setActivated` writes to it, which would otherwise change the caller's
    // object.
    this.options = { ...options };
    this.isDirty = true;
  }

  override onLoad(): void {
    for (const path of HIDDEN_AT_FIRST) this.child(path).active = false;
  }

  override update(): void {
    if (!this.isDirty || !this.options) return;
    // Cleared before the lookup, so an unknown id is logged once and not on each update.
    this.isDirty = false;
    this.card = cardRow(this.options.cardId);
    if (this.card) this.buildSelf(this.card, this.options);
    else console.error(`There is no card ${this.options.cardId}`);
  }

  setActivated(activated: number): void {
    if (!this.options || this.options.activated === activated) return;
    this.options.activated = activated;
    // Before the first build there is no card yet; the stored value is then picked up by
    // `buildSelf`.
    if (this.card) this.showContent(this.card, activated === 1);
  }

  showTag(skillType: number): void {
    // A type without a tier, such as 0, hides the tag.
    const tier = TIERS[skillType];
    this.child('tag').active = !!tier;
    if (!tier) return;
    const label = widgetOf(this.child('tag/tagName'), Label);
    label.string = lang.format(WORTH_LOOKS[tier].tag);
    label.color = WORTH_LOOKS[tier].color;
    showPlate(this.child('tag'), tier);
  }

  doDestroy(): void {
    if (this.node) BtnUtil.clearEvent(this.node);
    this.destroy();
  }

  private buildSelf(card: CardRow, options: SkillCardOptions): void {
    // Harmony (3) and ultimate (4) cards get the ornate frame, and so does any row with a
    // `specialDisplay`. `paintCard` sets the pictures of both frames, and the lines after it
    // choose which one is visible.
    const isSpecial = card.specialDisplay !== 0 || card.skillType === 3 || card.skillType === 4;
    paintCard(this.node.getChildByName('Container')!, card);
    this.child('Frame').active = !isSpecial;
    this.child('FrameS').active = isSpecial;
    this.child('Lockbg').active = !!options.isLock;
    this.child('LockText').active = !!options.isLock;
    widgetOf(this.child('LockText'), Label).string = options.lockText ?? '';
    // Type 0 has no tier, so it switches the tag off when none is wanted.
    this.showTag(options.isShowTag ? card.skillType : 0);
    this.showContent(card, options.activated === 1);
    this.child('Front').active = !!options.front;
    this.child('MutualExclusion').active = !!options.mutualExclusion;
    // Options can be set repeatedly on one face. Clearing first prevents stacked handlers, and
    // removes the old one when the card is no longer clickable.
    BtnUtil.clearEvent(this.node);
    if (options.canClick) BtnUtil.btnTween(this.node, () => features.specialSkills.openTree(card.id));
  }

  private showContent(card: CardRow, isKnown: boolean): void {
    for (const path of ['Title/Label', 'SkillIcon/Icon']) this.child(path).active = isKnown;
    for (const path of ['Title/unknown', 'SkillIcon/unknown']) this.child(path).active = !isKnown;
    // An unknown card gets an empty text, so the description of an earlier card can't show
    // through.
    showDescription(widgetOf(this.child('Desc/Label'), RichText), isKnown ? cardText(card) : '');
    // Title and icon are hidden by now and keep their old content until the card becomes known.
    if (!isKnown) return;
    widgetOf(this.child('Title/Label'), Label).string = card.skillName;
    showSkillIcon(this.child('SkillIcon/Icon/Sprite'), card.icon);
  }

  private child(path: string): Node {
    return this.node.getChildByPath(`Container/${path}`)!;
  }
}

function cardRow(id: number): CardRow | undefined {
  // The id decides which table is read, so a skill's id is never looked up among the strengthen
  // cards.
  if (!isSkillCard(id)) return ExcelMSkillStrengthen.Inst.getDataById(id) ?? undefined;
  const skill = ExcelMSkills.Inst.getSkillById(id);
  if (!skill) return undefined;
  const { skillDescription } = skill;
  // The skill's own description replaces the one in the made row, and type 1 gives it the basic
  // tag where tags are shown.
  return Object.assign(skillCardOf(skill), {
    skillDescription,
    skillType: 1,
    effectiveSkills: [id],
    isNew: false,
  });
}
