/*
 * Draws the standings and reward tiers of one race from what TimeLimitActivityMgr has stored. It
 * does not fetch standings itself, so a subclass must set rankId and have them fetched before it
 * calls a panel. The panels switch nodes on but not off, so hideLists has to run before a change
 * of panel. Those about players go through showOwnPlace and those about servers through
 * showGfTopRank; both paths write the same four labels for the own place and score.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { activityQfRankItem1Cmpt } from '#game/events/races/activityQfRankItem1Cmpt';
import { activityQfRankItemCmpt } from '#game/events/races/activityQfRankItemCmpt';
import { activityRankItemCmpt } from '#game/events/races/activityRankItemCmpt';
import { activityRankRewardItemCmpt } from '#game/events/races/activityRankRewardItemCmpt';
import type { PodiumStep } from '#game/events/races/PodiumStep';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { fillCells } from '#game/shop/RowCell';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import type { RaceRecord } from '#main/net/contracts/calendar';
import { type RacerRecord, RaceScope, RaceType } from '#main/net/contracts/races';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import {
  activityTemplateConfig,
  timeLimitedRankConfig,
  timeLimitedRankRewardConfig,
} from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Caps the outfit requests that showTop3Skin lets one screen make.
 */
const FIGURE_LOOKUPS = 3;

/** The lists and the podium of a race's screen. Each `showPanel` method shows and fills one list. */
export abstract class RaceBoard extends UICmpt {
  /**
   * Without a type the race counts as local, see scope. The data is the record from the moment of
   * opening, and its rankKey is what finds a newer one.
   */
  declare _params: { type?: number; data: RaceRecord };
  topRank: Node;
  steps: PodiumStep[] = [];
  topQfRank: Node;
  list5_c: Node;
  list1: Node;
  list1_c: Node;
  list1_th: Node;
  list2: Node;
  list2_c: Node;
  list3: Node;
  list3_c: Node;
  list3_th: Node;
  list4: Node;
  list4_c: Node;
  list6: Node;
  list6_c: Node;
  myRank1: Label;
  myRank1_value: Label;
  myRank2: Label;
  myRank2_value: Label;
  listhtName1: Label;
  listhtName2: Label;
  listkfhtName1: Label;
  listkfhtName2: Label;
  /** What the servers' pennants count. */
  listkfhtName1_1: Label;
  listkfbtnName1: Label;
  listkfbtnName2: Label;
  activityRankitemPrefab: Prefab;
  activityRankRewarditemPrefab: Prefab;
  activityQfRankitemPrefab: Prefab;
  activityQfRankitem1Prefab: Prefab;

  /**
   * Key into the stored standings. While none are stored under it, playersOf and serversOf give
   * rank 0 and no rows, so the panels draw empty instead of failing.
   */
  rankId = '';
  /** How many figures were looked up. */
  show3 = 0;

  protected get races(): TimeLimitActivityMgr {
    return TimeLimitActivityMgr.Instance;
  }

  /** Every fetch of the events replaces the record that the screen was opened with. */
  protected get race(): RaceRecord {
    return this.races.raceOf(this._params.data.rankKey) ?? this._params.data;
  }

  protected get scope(): number {
    return this._params.type ?? RaceScope.local;
  }

  /**
   * Empty when the activity has no template row or the row has no detailName, which is why the
   * column headings fall back on a general caption.
   */
  private get measure(): string {
    return activityTemplateConfig.GetConfig(this.race.activityId)?.detailName ?? '';
  }

  showPanel1(): void {
    this.list1.active = this.list1_th.active = true;
    this.listhtName1.string = textByIndex(Caption.playerInformation);
    this.listhtName2.string = this.measure || textByIndex(Caption.earningsProgress);
    this.showOwnPlace();
    this.fillPlayers(this.list1_c);
  }

  showPanel2(): void {
    this.list2.active = true;
    this.showOwnPlace();
    // The tier group depends on the panel: here it is looked up by activity id, showPanel4 takes
    // the race's data._id, and showPanel2_2 looks it up by element._id.
    const group = timeLimitedRankConfig.getRankId(this.race.activityId);
    this.fillTiers(this.list2_c, group, this.races.playersOf(this.rankId).rank);
  }

  showPanel3(): void {
    this.list3.active = this.list3_th.active = true;
    this.listkfbtnName1.string = textByIndex(Caption.personalRanking);
    this.listkfbtnName2.string = textByIndex(Caption.serverRanking);
    this.showHeads(textByIndex(Caption.playerInformation));
    this.showOwnPlace();
    this.fillPlayers(this.list3_c);
  }

  showPanel4(): void {
    this.list4.active = true;
    this.listkfbtnName1.string = textByIndex(Caption.personalRankingRewards);
    this.listkfbtnName2.string = textByIndex(Caption.serverRankingRewards);
    this.showHeads(textByIndex(Caption.playerInformation));
    this.showOwnPlace();
    this.fillTiers(this.list4_c, this.race.data._id, this.races.playersOf(this.rankId).rank);
  }

  /**
   * Uses the same heading node as showPanel3. The headings are written by showGfTopRank, which
   * puts the server caption where showPanel3 has the player one.
   */
  showPanel2_1(): void {
    this.list6.active = this.list3_th.active = true;
    const { ranks } = this.races.serversOf(this.rankId);
    fillCells(this.list6_c, ranks, [this.activityQfRankitemPrefab, activityQfRankItemCmpt]);
    this.showGfTopRank();
  }

  showPanel2_2(): void {
    this.list4.active = true;
    const group = timeLimitedRankConfig.getServerRankId(this.race.element._id);
    this.fillTiers(this.list4_c, group, this.races.serversOf(this.rankId).rank);
    this.showGfTopRank();
  }

  /** The servers' pennants, and the own server's place. */
  showGfTopRank(): void {
    const { rank, score, ranks } = this.races.serversOf(this.rankId);
    this.topQfRank.active = true;
    this.showHeads(textByIndex(Caption.server));
    this.showOwnLines([textByIndex(Caption.serverRanking), rank], [`${this.measure}${lang.colon}`, score]);
    fillCells(this.list5_c, ranks, [this.activityQfRankitem1Prefab, activityQfRankItem1Cmpt]);
  }

  /**
   * The count is tested first because fetchOutfit sends the request as a side effect. It returns
   * false for a racer already dressed, so redrawing the same podium costs nothing. Example: three
   * racers use up the count of 3; if a fourth then takes a step, no request goes out and the
   * figure keeps the default skin that PodiumStep.show gave it.
   */
  showTop3Skin(step: PodiumStep, racer: RacerRecord): void {
    if (this.show3 < FIGURE_LOOKUPS && step.fetchOutfit(racer)) this.show3++;
  }

  /**
   * Both headings, the podium and the pennants go off along with the lists, since the next panel
   * switches on just the ones it needs.
   */
  protected hideLists(): void {
    const lists = [this.list1, this.list2, this.list3, this.list4, this.list6];
    for (const node of [...lists, this.list1_th, this.list3_th, this.topRank, this.topQfRank])
      node.active = false;
  }

  /** The podium, and the player's own place. */
  private showOwnPlace(): void {
    const { rank, score, ranks } = this.races.playersOf(this.rankId);
    this.topRank.active = true;
    // A step takes its racer by position in the array, not by the rank field, so ranks must arrive
    // best first. With two racers the third step gets undefined and shows its vacant look.
    for (const [i, step] of this.steps.entries()) {
      step.show(ranks[i], this.measure, this.scope !== RaceScope.local);
      if (ranks[i]) this.showTop3Skin(step, ranks[i]);
    }
    // A stage race shows the player's own highest passed level from local progress, not the score
    // in the standings.
    const countsLevels = this.race.activityType === RaceType.stage;
    this.showOwnLines(
      [textByIndex(Caption.myRanking), rank],
      countsLevels
        ? [textByIndex(Caption.currentStage), highestPassedLevel()]
        : [`${this.measure}${lang.colon}`, score],
    );
  }

  private showOwnLines([rankCaption, rank]: [string, number], [scoreCaption, score]: [string, number]): void {
    this.myRank1.string = rankCaption;
    // Rank 0 stands for being outside the standings, also when none are stored, and is shown as
    // words.
    this.myRank1_value.string = rank > 0 ? String(rank) : textByIndex(Caption.notRanked);
    this.myRank2.string = scoreCaption;
    this.myRank2_value.string = String(score);
  }

  private showHeads(subject: string): void {
    this.listkfhtName1.string = subject;
    this.listkfhtName2.string = this.measure || textByIndex(Caption.earningsProgress);
    this.listkfhtName1_1.string = this.measure;
  }

  private fillPlayers(list: Node): void {
    const { ranks } = this.races.playersOf(this.rankId);
    fillCells(list, ranks, [this.activityRankitemPrefab, activityRankItemCmpt], (row) => {
      // Rows start out as local, and a local row leaves out the racer's server, so the scope has
      // to be handed over.
      row.rankType = this.scope;
    });
  }

  /**
   * The own rank goes to every row, so that a row can compare it with its tier. A null or empty
   * group gives a list without tiers.
   */
  private fillTiers(list: Node, group: string | null, ownRank: number): void {
    const tiers = group ? timeLimitedRankRewardConfig.GetGroupTypeArrConfig(group) : [];
    fillCells(list, tiers, [this.activityRankRewarditemPrefab, activityRankRewardItemCmpt], (row) => {
      row.ownRank = ownRank;
    });
  }
}
