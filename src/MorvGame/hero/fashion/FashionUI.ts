/*
 * Draws the dress tab: the chosen outfit with its stars, skill and buttons above, and the row of
 * cards with the total bonus below. It decides nothing about the choice itself but passes taps to
 * the controller, which calls back with the data to draw. The cards are created once on start and
 * afterwards only refreshed. Messages about stars and skills, and the start of a new day, lead to
 * the same full redraw. The controller has to be set before the node is enabled.
 */
import { cloneNode } from '#engine/cloneNode';
import { gameEvents } from '#engine/EventBus';
import { Particles } from '#engine/motion/Particles';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { attributeText } from '#game/hero/circle/circleViews';
import { FashionCard } from '#game/hero/fashion/FashionCard';
import type { FashionCtrl } from '#game/hero/fashion/FashionCtrl';
import {
  canAdvance,
  copiesOf,
  type Fashion,
  hasCopies,
  isPlaced,
  STARS,
  skillOf,
  starOf,
  valueAt,
} from '#game/hero/fashion/fashionRules';
import {
  bonusText,
  copiesText,
  figureTint,
  showCopyIcon,
  showFigure,
  showSkillIcon,
  skillText,
  skillTitle,
} from '#game/hero/fashion/fashionViews';
import { openStarUp } from '#game/hero/fashion/openStarPopups';
import { celebrate } from '#game/hero/growthViews';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { punch } from '#main/core/view/punch';
import { lang } from '#main/lang/Language';
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { DEFAULT_SKIN } from '#main/player/hero/skinConst';
import type { SkinRecord } from '#main/player/records';
import { BaseView } from '#main/ui/BaseView';

const SCROLL_SECONDS = 0.5;
const ENOUGH = '#07FF2A';

/** The dress tab: the chosen outfit on the stage, and the wardrobe below it. */
export class FashionUI extends BaseView {
  ctrl: FashionCtrl;
  /**
   * Cards by outfit id, in table order. Outfits without an image are missing here.
   */
  readonly cardMap = new Map<string, FashionCard>();
  private chosenCard: FashionCard | undefined;

  override onEnable(): void {
    // All three events go through the controller, which reads the chosen outfit and its record
    // afresh.
    const refresh = () => this.ctrl._initData();
    this.listen(Core.message, 'upgrade_skin_star', refresh);
    this.listen(Core.message, 'UpdateSkinSkill', refresh);
    this.listen(gameEvents, 'newDay', refresh);
    this.ctrl.ViewOnEnable();
  }

  override start(): void {
    const { ctrl } = this;
    this.setBtnCallBack(this, this.top('BtnArrowLeft'), () => ctrl.clickLeft());
    this.setBtnCallBack(this, this.top('BtnArrowRight'), () => ctrl.clickRight());
    this.bindButton('BtnUnLock', 'fashion_tips_1', () => ctrl.activeFashion());
    this.bindButton('unLockNode/BtnDress', 'fashion_tips_2', () => ctrl.equipFashion());
    this.bindButton('unLockNode/BtnStarUp', 'fashion_tips_3', () => ctrl.upgradeFashion());
    BtnUtil.btnTween(this.top('LockSkill/useNode'), () => ctrl.useSkill());
    BtnUtil.btnTween(this.top('LockSkill/SkillIcon'), () => ctrl.describeSkill());
    // This comes last because it creates the cards and marks the chosen one.
    ctrl.viewOnStart();
  }

  /** Adds an outfit's card to the wardrobe. */
  initFashionList(index: number, fashion: Fashion): void {
    // The node in the scene is only a template; each outfit gets its own copy.
    const card = new FashionCard(cloneNode(this.getNode('DressCard')!), fashion, index);
    card.node.active = true;
    card.node.on('click', () => this.ctrl.clickFashion(card));
    this.strip.content!.addChild(card.node);
    this.cardMap.set(fashion.id, card);
  }

  /**
   * The record decides between the two button groups: without one the activation button is shown,
   * with one the buttons for wearing and raising. wornId is null when nothing is worn.
   */
  updateFashionData(fashion: Fashion, record: SkinRecord | undefined, wornId: string | null): void {
    const { id } = fashion;
    // An outfit that isn't owned counts as star 0, so none of its stars light up.
    const star = record?.star ?? 0;
    this.setLabelStr(this.top('DressTitle/DressName'), fashion.name);
    this.setLabelStr(this.top('About/desc'), fashion.desc);
    // An outfit has either a skill or a description on show: this is the opposite of the condition
    // for the skill, star and bonus nodes below.
    this.top('About').active = !fashion.skillId;
    const figure = this.top('Shadow/Player').getComponent(Sprite)!;
    figure.color = figureTint(fashion, !!record);
    // Without an image the figure is hidden, so that the previous outfit's picture doesn't remain
    // on the stage.
    figure.node.active = !!fashion.image;
    if (fashion.image) showFigure(figure, fashion.image);
    for (const n of STARS) this.top(`Stars/Stars_${n}`).active = n <= star;
    this.top('BtnUnLock').active = !record;
    this.top('unLockNode').active = !!record;
    if (record) this.showOwnerButtons(id, id === wornId);
    else this.showActivation(fashion);
    for (const name of ['LockSkill', 'Stars', 'Data']) this.top(name).active = !!fashion.skillId;
    this.showSkill(fashion, record);
    // At star 0 the bonus of star 1 is shown, as a preview of what the outfit would give. The
    // default outfit leaves the label as it is.
    if (id !== DEFAULT_SKIN) this.setLabelStr(this.top('Data/atk'), bonusText(fashion, star || 1));
  }

  showArrows(hasPrevious: boolean, hasNext: boolean): void {
    this.top('BtnArrowLeft').active = hasPrevious;
    this.top('BtnArrowRight').active = hasNext;
  }

  updateCardState(): void {
    for (const card of this.cardMap.values()) card.refresh();
  }

  hidePreCardChooseState(): void {
    if (this.chosenCard) this.chosenCard.isChosen = false;
  }

  /** An outfit without an image has no card, so none is marked. */
  updateChooseCardState(skinId = ''): void {
    // The old mark is removed before the new card is looked up, so no more than one card is
    // marked, even if the new outfit has none.
    this.hidePreCardChooseState();
    this.chosenCard = this.cardMap.get(skinId);
    if (this.chosenCard) this.chosenCard.isChosen = true;
  }

  /** Centres the card of a table row, or the next card if the row has none. */
  scrollToCard(index: number, seconds = SCROLL_SECONDS): void {
    const { strip } = this;
    // The map keeps the order in which cards were added, so the first match is the nearest card at
    // or after the row. With cards for rows 0, 2 and 3, index 1 finds row 2. After the last card
    // nothing is found and the strip stays where it is.
    const card = [...this.cardMap.values()].find(({ cellIndex }) => cellIndex >= index);
    strip.content!.settle();
    // Half the strip's width is taken off so that the card lands in the middle: a card at x 900 in
    // a strip 600 wide gives an offset of 600.
    if (card) strip.scrollToOffset({ x: card.node.x - strip.node.width / 2 }, seconds);
  }

  activeFashionSuccess(): void {
    // The reply may arrive after the tab was destroyed, so the card's node is checked first.
    if (this.chosenCard?.node.isValid) punch(this.chosenCard.node, 1.25);
  }

  equipFashionResult(): void {
    if (this.isValid) celebrate(this.top('sparks').getComponent(Particles)!, this.top('Shadow'));
  }

  /** Shows the bonus of all outfits together. */
  updateAttr(fashions: readonly Fashion[]): void {
    // The first row of the table is left out, and so are outfits without an image or without a
    // star.
    const counted = fashions.slice(1).filter(({ id, image }) => image && starOf(id) > 0);
    // A star without a value adds 0. Two outfits with 10 and 20 give a sum of 30.
    const sum = counted.reduce((total, fashion) => total + (valueAt(fashion, starOf(fashion.id)) ?? 0), 0);
    // A sum other than 0 means that at least one outfit was counted, so the last one exists. Its
    // first attribute supplies the wording for the whole sum, which therefore reads as one kind of
    // bonus.
    const text = sum
      ? lang.format('totalBonus:', attributeText(counted.at(-1)!.attribute1, 'desc', sum))
      : lang.format('skinNoAttrTips');
    this.setLabelStr(this.getNode('bottomBg/bg/title'), text);
  }

  openUpgradeFashion(fashion: Fashion): void {
    openStarUp(fashion);
  }

  private get strip(): ScrollView {
    return this.getNode('bottomBg/bg/scroll')!.getComponent(ScrollView)!;
  }

  private top(path: string): Node {
    return this.getNode(`topBg/${path}`)!;
  }

  private bindButton(path: string, caption: CodeTextKey, onTap: () => void): void {
    this.setLabelStr(this.top(`${path}/Label`), textByKey(caption));
    BtnUtil.btnClick(this.top(path), onTap);
  }

  /**
   * The worn badge and the button for wearing exclude each other. The default outfit has no button
   * for raising its star.
   */
  private showOwnerButtons(skinId: string, isWorn: boolean): void {
    this.top('unLockNode/worn').active = isWorn;
    this.top('unLockNode/BtnDress').active = !isWorn;
    this.top('unLockNode/BtnStarUp').active = skinId !== DEFAULT_SKIN;
    this.top('unLockNode/BtnStarUp/redPoint').active = canAdvance(skinId);
  }

  private showActivation(fashion: Fashion): void {
    const button = this.top('BtnUnLock');
    const isAffordable = hasCopies(fashion.id);
    // The button reacts only when there are enough copies, and turns gray otherwise. The
    // controller checks the copies again on a tap.
    button.getComponent(Button)!.interactable = isAffordable;
    Utils.setGray(button, !isAffordable);
    this.top('BtnUnLock/redPoint').active = isAffordable;
    this.setRichTextStr(this.top('BtnUnLock/iconBg/richTxt'), copiesText(copiesOf(fashion.id), ENOUGH));
    showCopyIcon(this.top('BtnUnLock/iconBg/icon'), fashion);
  }

  private showSkill(fashion: Fashion, record: SkinRecord | undefined): void {
    const skill = skillOf(fashion);
    // Without a skill the old texts stay, which isn't seen because updateFashionData has hidden
    // the node.
    if (!skill) return;
    const placed = isPlaced(skill.id);
    showSkillIcon(this.top('LockSkill/SkillIcon'), skill.icon);
    // The title with a star needs a record; an outfit that isn't owned shows the bare name.
    this.setLabelStr(this.top('LockSkill/SkillName'), record ? skillTitle(skill, record.star) : skill.name);
    this.setLabelStr(this.top('LockSkill/SkillDesc'), skillText(skill, record?.star || 1));
    this.setLabelStr(this.top('LockSkill/LockLabel'), record ? '' : textByKey('fashion_tips_4'));
    this.top('LockSkill/useNode').active = !!record;
    // The two backgrounds stand for placed and not placed, so exactly one is active.
    this.top('LockSkill/useNode/bg').active = placed;
    this.top('LockSkill/useNode/bg1').active = !placed;
    this.setLabelStr(
      this.top('LockSkill/useNode/equipTips'),
      textByKey(placed ? 'fashion_tips_16' : 'fashion_tips_15'),
    );
  }
}
