/*
 * Draws one row of the atlas panel: the goal, the progress towards the current stage, the rewards
 * and the claim button. `show` reads the player's progress anew each time and hands the results to
 * the private steps, so a recycled row needs only new parameters and another `show`. A claim goes
 * to the server, and the row itself changes when the panel's callback redraws the list.
 */
import type { Prefab } from '#engine/assets';
import { widgetOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { SpecialSkillsTreeView } from '#game/castle/book/tree/SpecialSkillsTreeView';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { lang } from '#main/lang/Language';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { RichTextClick } from '#main/ui/RichTextClick';
import { UICmpt } from '#main/ui/UICmpt';

export type AtlasTask = ConfigRow<'SkillSyntheticAtlas'>;

/**
 * `name` is a language key, not the text shown.
 */
const HARMONY = { name: 'gmSkill', color: '#ffd27a' } as const;
const ULTIMATE = { name: 'zjSkill', color: '#ffb0a8' } as const;
const REWARD_SCALE = 0.62;

/** One atlas task, at the stage that the player has reached. */
export class MjTaskItemCmpt extends UICmpt {
  /**
   * `declare` only narrows the type. It creates no field that could overwrite the one from the
   * base class.
   */
  declare _params: AtlasTask;
  icon: Sprite;
  label: RichText;
  progress: ProgressBar;
  progressLabel: Label;
  btn: Button;
  btnLabel: Label;
  /** Shown once every stage is claimed. */
  finish: Node;
  itemPrefab: Prefab;
  itemList: Node;
  red: Node;

  override onLoad(): void {
    const link = this.label.node.addComponent(RichTextClick);
    // Reads `_params` at the tap, not now, because the row may show a different task by then.
    link.setCallBack(() => SpecialSkillsTreeView.open(Number(this._params.skillStrengthenID)));
  }

  show(): void {
    const atlas = SkillSelectMgr.Instance;
    const { _id, value } = this._params;
    const stage = atlas.getSyntheticAtlasPickNum(_id);
    const count = atlas.getSyntheticAtlasCount(_id);
    // With thresholds 5, 20 and 50 and one reward claimed, the stage is 1 and the goal 20, so a
    // count of 12 shows as 0.6 and "12/20". After the third claim the stage is 3, past the end:
    // the index stays at 2, the goal at 50, and the finish mark replaces the button.
    const threshold = value[Math.min(stage, value.length - 1)];
    this.finish.active = stage >= value.length;
    this.btn.node.active = !this.finish.active;
    this.progress.progress = count / threshold;
    this.progressLabel.string = `${count}/${threshold}`;
    this.showGoal(threshold);
    this.showRewards();
    this.showButton(atlas.getSyntheticAtlasIsWc(_id, value));
  }

  /** The panel's callback redraws the rows, since this one may show another task by then. */
  onTap(): void {
    // Taken at the tap, so the reply calls the callback that belonged to the row at that moment.
    const { fun, target } = this;
    SkillSelectMgr.Instance.task_pickSyntheticAtlasReward(this._params._id, () => {
      TipsMgr.show('drawsuccess');
      fun?.call(target);
    });
  }

  private showGoal(threshold: number): void {
    const { type, skillStrengthenID } = this._params;
    const card = ExcelMSkillStrengthen.Inst.getDataById(Number(skillStrengthenID));
    // Any type other than 1 is worded and coloured as an ultimate card.
    const { name, color } = type === 1 ? HARMONY : ULTIMATE;
    const values = { val: threshold, typenname: lang.format(name), skillname: card?.skillName ?? '', color };
    this.label.string = lang.format('mjlabel', values).trimStart();
    if (card) showSkillIcon(this.icon, card.icon);
  }

  private showRewards(): void {
    // Drops rewards with a negative count; a count of 0 is still shown.
    const rewards = this._params.rewards.filter(({ count }) => count >= 0);
    const { itemList } = this;
    // Cells are reused. With four cells and two rewards the last two are destroyed; with one cell
    // and three rewards the loop below adds two. `slice` makes a copy, so destroying cells can't
    // upset this loop.
    for (const surplus of itemList.children.slice(rewards.length)) surplus.destroy();
    for (const [i, { id, count }] of rewards.entries()) {
      // A new cell is appended at the end, which is index `i`, because the loop fills the places
      // in order.
      if (!itemList.children[i]) itemList.addChild(this.itemPrefab.create());
      const cell = itemList.children[i];
      cell.setScale(REWARD_SCALE);
      cell.getComponent(ItemCmpt)!.showReward(id, count);
    }
  }

  /**
   * Sets the look and the tap together, so a grey button can't be pressed. Both are set in either
   * case, as the row may have shown a ready task before.
   */
  private showButton(isReady: boolean): void {
    const face = widgetOf(this.btn.node, Sprite);
    face.grayscale = !isReady;
    face.color = isReady ? '#ffffff' : '#d8d8d8';
    this.btn.interactable = isReady;
    this.btnLabel.string = lang.format(isReady ? 'Claim' : 'Unfinished');
    this.red.active = isReady;
  }
}
