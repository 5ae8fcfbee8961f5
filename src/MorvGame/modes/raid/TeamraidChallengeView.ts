/*
 * Fills the raid's panel and guides a player who stands exactly at the unlock level to the entry
 * button. Loading registers the tap and the events that rewrite the labels, while enabling
 * refreshes rewards and labels and may undo the guide's scrolling. Taps go to the controller,
 * which asks this panel for the gate.
 */
import { gameEvents } from '#engine/EventBus';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { GuideId } from '#game/guide/GuideId';
import { ChallengePanel } from '#game/modes/challenge/ChallengePanel';
import { TeamraidChallengeCtrl } from '#game/modes/raid/TeamraidChallengeCtrl';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { textByKey } from '#main/lang/textByKey';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { systemConfigs, teamRaidLevelsConfigs } from '#main/tables/initConfig';

/** The team raid's panel on the challenge page. */
export class TeamraidChallengeView extends ChallengePanel {
  readonly ctrl = new TeamraidChallengeCtrl(this);
  /** The page's list of panels. */
  list: ScrollView;
  protected readonly feature = RedPointName.TeamRaid;
  protected readonly ruleId = 'TeamRaid1';
  private isScrolledForGuide = false;

  override onLoad(): void {
    super.onLoad();
    this.onTap('BtnEntry', () => this.ctrl.btnEntryClick());
    // This event and the next rewrite only the labels; the rewards wait for the next onEnable.
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.buildSelf);
    this.listen(gameEvents, 'newDay', this.buildSelf);
    // Equality, not a minimum: with an unlock level of 10, a player at 11 gets no introduction.
    if (highestPassedLevel() === systemConfigs.TeamRaid_unlock) this.scheduleOnce(this.introduce);
  }

  override onEnable(): void {
    this.showLockNote();
    this.showReward();
    this.buildSelf();
    this.scrollBack();
  }

  showReward(): void {
    this.showRewards(teamRaidLevelsConfigs.getItemShow(highestPassedLevel()));
  }

  buildSelf(): void {
    this.write('CardTips/TipsLabel', textByKey('teamraid_tips_1'));
    this.write('CopyLevel/Level', ItemManager.Instance.GetItemCountString(Item.raidTickets));
  }

  /** The panel is the last of a list that is longer than the screen. */
  private introduce(): void {
    // Nothing in this class assigns the list, so it must be set before this scheduled call.
    this.list.scrollToBottom();
    this.isScrolledForGuide = true;
    Morv.mainUICtrl.setGuideNode(this.child('BtnEntry'), GuideId.enterRaid);
    Morv.mainUICtrl.openGuideNode(GuideId.enterRaid, true);
  }

  /** The guide leaves the abyss out of view, and that is the next mode to open. */
  private scrollBack(): void {
    // With an unlock level of 10, enabling at 10 keeps the flag and the position; the first
    // enabling at 11 scrolls up once.
    if (!this.isScrolledForGuide || highestPassedLevel() === systemConfigs.TeamRaid_unlock) return;
    this.isScrolledForGuide = false;
    this.list.scrollToTop();
  }
}
