/*
 * Shows one board at a time, chosen by the kind of screen and the tab. Each change of tab clears
 * the list and requests the board, and the reply then fills it. All listed rows are created at
 * once, but those past the first 13 stay inactive until scrolling to the bottom reveals ten more.
 * The player's own row is a separate, lasting node filled by the same method as the others.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import type { ScrollView } from '#engine/widgets/ScrollView';
import type { Toggle } from '#engine/widgets/Toggle';
import { GameMgr, type RankReply } from '#game/social/GameMgr';
import { robotIdentity } from '#game/social/players/playerViews';
import { type RankEntry, RankItemCmpt, RankKind } from '#game/social/ranks/RankItemCmpt';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

export interface RankOpening {
  type?: RankKind;
  /** The tab to show first. */
  btnType?: number;
  /** For the Morv challenge: this season's board and the last one's, each as "<type>-<tier>" or empty. */
  activity?: readonly string[];
}

const CACHE_SECONDS = 30;
const FIRST_ROWS = 13;
const MORE_ROWS = 10;
const SCROLLED_TO_BOTTOM = 1;
const TIER_NAMES: Readonly<Record<string, TextKey>> = { 1: 'ks1', 2: 'ks2', 3: 'ks3' };

/** The best players of a board, with the player's own place beneath. */
export class RankMainCmpt extends UICmpt {
  declare _params: RankOpening | null;
  title: Label;
  /** The heading of the score column. */
  typeStr: Label;
  btnList: Node;
  btn1: Toggle;
  btn2: Toggle;
  /** The general screen's further tabs and their second row. The layout hides them: no boards are listed. */
  btn3: Toggle;
  btn4: Toggle;
  btnList1: Node;
  btn3_1: Toggle;
  scroll: ScrollView;
  list: Node;
  rankItem: Prefab;
  emptyNode: Node;
  playerRankItem: Node;

  type = RankKind.General;
  btnType = 1;
  /** The boards of each kind of screen, by tab. */
  typeList: Record<RankKind, readonly string[]> = {
    [RankKind.General]: ['server', 'abysm'],
    [RankKind.Morv]: [],
    [RankKind.TeamRaid]: ['TeamRaid'],
  };

  override start(): void {
    const { type = RankKind.General, btnType = 1, activity = [] } = this._params ?? {};
    this.type = type;
    this.btnType = btnType;
    this.btnList.active = type !== RankKind.TeamRaid;
    this.btn2.node.active = hasPassed(systemConfigs.Abyss_Open_Levels);
    // This has to come before `show`, which looks up the board in the `typeList` that it fills.
    if (type === RankKind.Morv) this.showSeasons(activity);
    this.show();
  }

  onTap(_toggle: Toggle, tab: string): void {
    // A tap on the current tab would otherwise clear the list and ask for it again.
    if (Number(tab) === this.btnType) return;
    this.btnType = Number(tab);
    this.show();
  }

  /** Handles the list's scroll events. */
  s(_view: ScrollView, event: number): void {
    if (event !== SCROLLED_TO_BOTTOM) return;
    // The inactive rows are the ones still to be revealed, so no counter is kept. Of 40 rows, 13
    // show at first, then 23, 33 and 40.
    const hidden = this.list.children.filter(({ active }) => !active);
    for (const row of hidden.slice(0, MORE_ROWS)) row.active = true;
  }

  private showSeasons(boards: readonly string[]): void {
    // The tier is the part after the dash: "2-3" gives "3" and so `ks3`. An absent, empty or
    // unknown board falls back to tier 1.
    const tier = TIER_NAMES[boards[0]?.split('-')[1]] ?? TIER_NAMES[1];
    this.typeList[RankKind.Morv] = boards;
    this.title.string = lang.format('morv_title') + lang.format('bang', lang.format(tier));
    // This replaces the level condition from `start`, since the second tab is last season's board
    // here and needs only that board to exist.
    this.btn2.node.active = !!boards[1];
    for (const label of this.btn1.node.getComponentsInChildren(Label)) label.string = lang.format('benjie');
    for (const label of this.btn2.node.getComponentsInChildren(Label)) label.string = lang.format('shangjie');
  }

  private show(): void {
    const tab = this.btnType;
    // Tabs count from 1 and boards from 0, so tab 2 of the general screen is 'abysm'. A tab
    // without a board shows the empty notice and sends no request.
    const board = this.typeList[this.type][tab - 1];
    [this.btn1, this.btn2, this.btn3, this.btn4][tab - 1].setSilently(true);
    if (tab === 3 || this.type === RankKind.Morv) this.btn3_1.setSilently(true);
    this.btnList1.active = this.type === RankKind.General && tab > 2;
    this.typeStr.string = this.heading;
    // The own row stays hidden until a reply brings its rank and score.
    this.playerRankItem.active = false;
    this.emptyNode.active = !board;
    this.list.destroyAllChildren();
    // A reply can arrive after the panel is gone or another tab was chosen. `tab` keeps its value
    // from the request, so comparing it with the current tab drops an answer for a different
    // board.
    const onReply = (reply: RankReply) => this.isValid && tab === this.btnType && this.showRanks(reply);
    if (board) GameMgr.Instance.sendGetRank(board, onReply, CACHE_SECONDS);
  }

  private get heading(): string {
    if (this.type === RankKind.TeamRaid || this.btnType > 2) return '';
    if (this.type === RankKind.Morv) return lang.format('DAMAGE');
    return lang.format(this.btnType === 1 ? 'Stagek' : 'ceng1s');
  }

  private showRanks({ ranks, rank, score }: RankReply): void {
    // Leaving a tab and returning before its answer brings that answer twice.
    this.list.destroyAllChildren();
    // The limit applies to the list alone. The own row below still shows a rank beyond it.
    const listed = ranks.filter((entry) => entry.rank <= systemConfigs.Rank_count);
    for (const [index, entry] of listed.entries()) {
      const row = this.rankItem.create();
      // Only an explicit false marks a robot; an absent flag counts as a player. The spread comes
      // last so that the id and name made from the rank replace those of the entry.
      this.fill(row, entry.isPlayer === false ? { ...entry, ...robotIdentity(entry.rank) } : entry);
      row.active = index < FIRST_ROWS;
      this.list.addChild(row);
    }
    this.scroll.scrollToTop();
    this.emptyNode.active = !listed.length;

    const { id, account, name, avatarId } = SPlayer.Inst;
    // A missing rank becomes -1, which the row shows as unranked, and a missing score becomes 0.
    const own = {
      id,
      account,
      name: name.value,
      avatar: avatarId.value,
      rank: rank || -1,
      score: score ?? 0,
    };
    this.playerRankItem.active = true;
    this.fill(this.playerRankItem, own).show();
  }

  /**
   * A row left at its defaults would show the unit of the general screen's first tab, so kind and
   * tab are handed over each time.
   */
  private fill(node: Node, entry: RankEntry): RankItemCmpt {
    const row = node.getComponent(RankItemCmpt)!;
    row.type = this.type;
    row.btnType = this.btnType;
    row.initParams(entry);
    return row;
  }
}
