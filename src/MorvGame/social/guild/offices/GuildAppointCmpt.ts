/*
 * Offers the actions that an officer can take on one member: expelling, handing over the
 * presidency and appointing to an office. Each button only describes its action and passes it to
 * propose, which holds the checks, the confirmation and the closing in one place. The member comes
 * in as the parameter, while offices and seat counts are read from GuildMgr.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { showHead } from '#game/social/guild/guildViews';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { Authority, type GuildMember } from '#main/net/contracts/guild';
import { guildSystemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Describes one button's action for propose. The optional fields are limits, and leaving one out
 * means that this limit doesn't apply.
 */
interface Action {
  text: TextKey;
  /** The same with the member's name in it. */
  deed: TextKey;
  /** The lowest office that may do it. */
  by: Authority;
  /** The total contribution that the member needs. */
  contribution?: number;
  /** Whether all holders of the new office are appointed already. */
  isFilled?: boolean;
  send(memberId: string, done: () => void): void;
}

const guilds = (): GuildMgr => GuildMgr.Instance;

/**
 * Builds the send step for an office. appointing(Authority.vice) gives a function that takes the
 * member's id and a callback and calls sendWR with that office in between.
 */
const appointing =
  (authority: Authority): Action['send'] =>
  (id, done) =>
    guilds().sendWR(id, authority, done);

/** What an officer can do with a member. */
export class GuildAppointCmpt extends UICmpt {
  declare _params: GuildMember;
  playerHead: Node;
  playerNameLabel: Label;
  gxTodayLabel: Label;
  gxAllLabel: Label;
  fhBtnLabel: Label;
  jyBtnLabel: Label;

  override start(): void {
    const member = this._params;
    const { Guild_VicePresident_Num, Guild_Elite_Num } = guildSystemConfigs;
    showHead(this.playerHead, member);
    this.playerNameLabel.string = member.name;
    this.gxTodayLabel.string = lang.format('jrgx', member.todayGCoin);
    this.gxAllLabel.string = lang.format('ljgx', member.contribute);
    // Shows the seats taken and the seats there are, such as 1/2, for vice presidents here and for
    // elites below.
    this.fhBtnLabel.string = lang.format(
      'rmfh',
      `${guilds().getJobNum(Authority.vice)}/${Guild_VicePresident_Num}`,
    );
    this.jyBtnLabel.string = lang.format('rmjy', `${guilds().getJobNum(Authority.elite)}/${Guild_Elite_Num}`);
  }

  onTapTc(): void {
    this.propose({
      text: 'tcgh',
      deed: 'guildExpel',
      by: Authority.vice,
      send: (id, done) => guilds().sendTC(id, done),
    });
  }

  /**
   * Only the president can hand over, and the new president must have contributed enough. No seat
   * count is needed, as the office changes hands.
   */
  onTapZr(): void {
    this.propose({
      text: 'zrhz',
      deed: 'guildHandOver',
      by: Authority.president,
      contribution: guildSystemConfigs.Guild_President1_Transfer,
      send: (id, done) => guilds().sendZR(id, done),
    });
  }

  onTapFh(): void {
    this.propose({
      text: 'rmfh2',
      deed: 'guildMakeVice',
      by: Authority.president,
      contribution: guildSystemConfigs.Guild_President2_Transfer,
      isFilled: guilds().getJobNum(Authority.vice) >= guildSystemConfigs.Guild_VicePresident_Num,
      send: appointing(Authority.vice),
    });
  }

  onTapJy(): void {
    this.propose({
      text: 'rmjy2',
      deed: 'guildMakeElite',
      by: Authority.vice,
      isFilled: guilds().getJobNum(Authority.elite) >= guildSystemConfigs.Guild_Elite_Num,
      send: appointing(Authority.elite),
    });
  }

  /**
   * Ordinary membership has no fixed number of seats and needs no contribution, so neither limit
   * is given.
   */
  onTapCy(): void {
    this.propose({
      text: 'rmcy',
      deed: 'guildMakeMember',
      by: Authority.vice,
      send: appointing(Authority.member),
    });
  }

  /** Shows the first obstacle, or asks for confirmation. */
  private propose({ text, deed, by, contribution = 0, isFilled, send }: Action): void {
    const member = this._params;
    const own = guilds().getJobSelf();
    // Smaller values are higher offices. The player must hold at least the office named in by and
    // must also stand strictly above the member. A vice president can therefore expel an elite but
    // not another vice president, and nobody can act on themselves.
    if (own > by || own >= member.authority) {
      TipsMgr.show('qxbz');
      return;
    }
    // Without a requirement the default of 0 applies. The comparison is strict, so a member with
    // exactly the needed contribution passes.
    if (member.contribute < contribution) {
      TipsMgr.show(lang.format('gxbz', contribution));
      return;
    }
    if (isFilled) {
      TipsMgr.show('rmym');
      return;
    }
    const question = lang.format('sf', lang.format(deed, member.name));
    // Nothing is sent until the player confirms, and the panel closes only when the request
    // reports success.
    TipsMgr.show4(lang.format(text), question, undefined, () => send(member.id, () => this.doClose()));
  }
}
