/*
 * Fills one row of a rank list from its entry and opens that player's panel on a tap. The owner
 * sets `type` and `btnType` before the row is shown, because together they decide the unit beside
 * the score. Rank text and medal come from the base class.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { openPlayer, serverOfId } from '#game/social/players/openPlayer';
import { type Looks, showHead } from '#game/social/players/playerViews';
import { MedalRow } from '#game/social/ranks/MedalRow';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';

export enum RankKind {
  General = 0,
  Morv = 2,
  TeamRaid = 3,
}

export interface RankEntry extends Looks {
  account: string;
  name: string;
  /** 0 or less for a player who isn't ranked. */
  rank: number;
  score: number;
}

/** One place of a rank list. */
export class RankItemCmpt extends MedalRow {
  declare _params: RankEntry | undefined;
  type = RankKind.General;
  /** The screen's tab. */
  btnType = 1;
  playerHead: Node;
  playerName: Label;
  /** The score and its unit. */
  lv: Label;
  typeTitle: Label;

  show(): void {
    const entry = this._params;
    if (!entry) return;
    const { id, name, rank, score } = entry;
    showHead(this.playerHead, entry, () => this.onTap());
    // A player without a name is listed by id.
    this.playerName.string = name || String(id);
    this.lv.string = String(score);
    this.typeTitle.string = this.unit;
    this.typeTitle.node.active = !!this.unit;
    this.showPlace(rank);
  }

  onTap(): void {
    const entry = this._params;
    // The entry carries no server, so it is worked out from the id.
    if (entry) openPlayer({ account: entry.account, sid: serverOfId(entry.id) });
  }

  /**
   * An empty unit makes `show` hide the label, so a board without a unit needs no case of its own
   * there.
   */
  private get unit(): string {
    if (this.type === RankKind.TeamRaid) return textByIndex(Caption.points);
    if (this.type === RankKind.Morv || this.btnType > 2) return '';
    // The column's head names it, and "70 Stage" isn't English.
    if (lang.currentLanguage === 'en') return '';
    return lang.format(this.btnType === 1 ? 'level1' : 'ceng1');
  }
}
