import type { SpriteFrame } from '#engine/assets';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { openPlayer, serverOfId } from '#game/social/players/openPlayer';
import { type Looks, showHead } from '#game/social/players/playerViews';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { UICell } from '#main/ui/UICell';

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

const GLEAM_SECONDS = 4;

/** One place of a rank list. */
export class RankItemCmpt extends UICell {
  declare _params: RankEntry | undefined;
  type = RankKind.General;
  /** The screen's tab. */
  btnType = 1;
  num: Label;
  numIcon: Sprite;
  numIcon1: SpriteFrame;
  numIcon2: SpriteFrame;
  numIcon3: SpriteFrame;
  /** The band behind the head and name, in the colour of the medal. */
  headBg: Sprite;
  headBg1: SpriteFrame;
  headBg2: SpriteFrame;
  headBg3: SpriteFrame;
  playerHead: Node;
  playerName: Label;
  /** The score and its unit. */
  lv: Label;
  typeTitle: Label;
  animationSG: FrameAnimation;

  override start(): void {
    this.show();
  }

  show(): void {
    const entry = this._params;
    if (!entry) return;
    const { account, id, name, rank, score } = entry;
    showHead(this.playerHead, entry, () => openPlayer({ account, sid: serverOfId(id) }));
    this.num.string = rank > 0 ? String(rank) : lang.format('notRank');
    this.playerName.string = name || String(id);
    this.lv.string = String(score);
    this.typeTitle.string = this.unit;
    this.typeTitle.node.active = !!this.unit;
    this.showMedal(rank);
  }

  private get unit(): string {
    if (this.type === RankKind.TeamRaid) return textByIndex(253);
    return this.type === RankKind.Morv ? '' : lang.format(this.btnType === 1 ? 'level1' : 'ceng1');
  }

  private showMedal(rank: number): void {
    const medal = [this.numIcon1, this.numIcon2, this.numIcon3][rank - 1];
    this.numIcon.node.active = !!medal;
    this.headBg.node.active = !!medal;
    this.unschedule(this.gleam);
    if (!medal) return;
    this.numIcon.frame = medal;
    this.headBg.frame = [this.headBg1, this.headBg2, this.headBg3][rank - 1];
    this.gleam();
    this.schedule(this.gleam, GLEAM_SECONDS);
  }

  private gleam(): void {
    this.animationSG.play(`rankSG${this._params?.rank}`);
  }
}
