/*
 * Shows one title beside the one after it, as pages the player can flip through. Opening starts at
 * the player's own title, and each arrow tap moves `level` by one; both end in `show`, which
 * redraws everything from the rows around that level. Where a next row exists, `compare` fills the
 * two columns and the rewards, otherwise `showLast` fills a node of its own. Paging changes only
 * `level`, so the player's real title is untouched.
 */
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { heroPicture } from '#game/hero/fashion/fashionRules';
import { showCrest } from '#game/hero/profile/profileViews';
import { currentTitle, type Title, titleRow } from '#game/hero/profile/titleRules';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByAnyKey, textByIndex, textByKey } from '#main/lang/textByKey';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';
import { TitlePrivilege } from '#main/tables/hero/ExcelMPlayerTitleExcelData';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

const RIGHT = '2';

/** Pages through the titles: each one's bonuses beside the next one's, and the rewards for reaching that. */
export class PlayerTitleInfoCmpt extends UICmpt {
  titleLabel: Label;
  avatar: Sprite;
  crest: Node;
  levellabel: Label;
  levellabelnext: Label;
  descs: Node[];
  rewards: ItemCmpt[];
  /** The privilege. Its parent is hidden if there is none. */
  special: Label;
  btnArrowLeft: Node;
  btnArrowRight: Node;
  /** Shown for the last title, in place of `maxHides`. */
  maxShow: Node;
  maxHides: Node[];
  /** The title shown. */
  level = 1;

  override start(): void {
    this.level = currentTitle();
    RES.loadImgAsyncIcon(heroPicture(), this.avatar);
    this.show();
  }

  /**
   * The direction comes as a string: '2' steps forward and anything else steps back. The result is
   * held between 1 and the table's highest level, so a step back from 1 gives 0 and ends at 1
   * again.
   */
  onTapRight(_event: unknown, direction: string): void {
    const level = this.level + (direction === RIGHT ? 1 : -1);
    this.level = Math.max(1, Math.min(ExcelMPlayerTitle.Inst.maxLevel, level));
    this.show();
  }

  private show(): void {
    // A neighbour without a row comes back undefined, and that alone decides which arrow shows and
    // whether this counts as the last title.
    const [previous, title, next] = [-1, 0, 1].map((step) => titleRow(this.level + step));
    if (!title) return;
    this.btnArrowLeft.active = !!previous;
    this.btnArrowRight.active = !!next;
    this.titleLabel.string = title.titleName;
    showCrest(this.crest, this.level);
    this.maxShow.active = !next;
    for (const node of this.maxHides) node.active = !!next;
    if (next) this.compare(title, next);
    else this.showLast(title);
    const privilege = privilegeOf(title);
    this.special.node.parent!.active = !!privilege;
    // An empty privilege still writes the label, but its parent has just been hidden, so the bare
    // caption isn't seen.
    this.special.string = phrase(textByKey('label_jhtq'), privilege);
  }

  private compare(title: Title, next: Title): void {
    this.levellabel.string = title.titleName;
    this.levellabelnext.string = next.titleName;
    // Each node in `descs` holds both labels, one for this title and one for the next. The index
    // pairs them, so `descs` needs a node for each entry of `bonusesOf`, in the same order.
    for (const [i, bonus] of bonusesOf(title).entries()) write(this.descs[i], 'TitleLabel', bonus);
    for (const [i, bonus] of bonusesOf(next).entries()) write(this.descs[i], 'TitleLabel2', bonus);
    // Only the first reward of each list is shown, in the cell with the same index. An empty list
    // hides its cell, which would otherwise keep the reward of the page before.
    for (const [i, [reward]] of [next.levelReward, next.playerLevelReward, next.powerReward].entries()) {
      this.rewards[i].node.active = !!reward;
      if (reward) this.rewards[i].showReward(reward.id, reward.count);
    }
  }

  private showLast(title: Title): void {
    write(this.maxShow, 'name', title.titleName);
    for (const [i, bonus] of bonusesOf(title).entries()) write(this.maxShow, `desc${i + 1}`, bonus);
  }
}

/**
 * English needs a space between the parts; in other languages they are joined directly.
 */
const phrase = (...parts: string[]): string => parts.join(lang.currentLanguage === 'en' ? ' ' : '');

function write(parent: Node, name: string, text: string): void {
  parent.getChildByName(name)!.getComponent(Label)!.string = text;
}

const bonusesOf = ({ id, studioBonus, patrolBonus }: Title): string[] => [
  `${textByIndex(Caption.workshopOutput)}+${studioBonus}%`,
  `${textByIndex(Caption.patrolOutput)}+${patrolBonus}%`,
  `${textByIndex(Caption.freeDiamondLimit)}+${ExcelMPlayerTitle.Inst.getCornucopiaValue(id)}`,
];

/**
 * An empty result means that the title has no privilege, and `show` hides the row for it. A new
 * privilege type stays hidden until it has a case here.
 */
function privilegeOf({ privilegeType, privilegeValue }: Title): string {
  switch (privilegeType) {
    case TitlePrivilege.GemSlot:
      return phrase(textByAnyKey(`gemstonePosName_${privilegeValue}`), textByKey('label_cw'));
    case TitlePrivilege.OneKeyPatrol:
      return textByKey(privilegeValue ? 'label_yjlq' : 'label_yjsj');
    case TitlePrivilege.PhantomChallenges:
      return textByKey('label_phantom_sd', privilegeValue);
    default:
      return '';
  }
}
