/*
 * Holds the player's line-ups as lists of hero ids and fills them from data passed in at the
 * start. `init` sets the land team, while `initOtherTeam` spreads the remaining line-ups over
 * their setters and hands the PVP one to another store. The home team either comes from that data
 * or, if a storage flag asks for it, is picked from the player's heroes and sent off before it is
 * stored.
 */
import { storage } from '#engine/system';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import init2 from '#main/legacy/template/hub/init2';
import { emptyTeam } from '#main/legacy/template/stores/emptyTeam';
import { withAccessors } from '#main/legacy/template/stores/methods';
import { GlobalData } from '#main/legacy/template/values/GlobalData';
import { sendMessage } from '#main/net/sendMessage';

type Team = readonly number[];
type OtherTeams = readonly [atk?: Team, def?: Team, sup?: Team, pvp?: Team, home?: Team, lead?: Team];

/** While it holds "10", the home team is chosen anew. */
const CHOOSES_HOME_TEAM = 'homeVisitCheck';

/** What the choice reads. The heroes of this game have no quality or fight power. */
interface Hero {
  readonly m_iHeroCardID: number;
  getQuality(): number;
  getStar(): number;
  getFight(whole: boolean): number;
}

/** Hero ids by place. */
class Fields {
  land_team = [10, 0, 0, 0, 0];
  atk_team = emptyTeam();
  def_team = emptyTeam();
  sup_team = emptyTeam();
  /** Only has a first place. */
  readonly lead_team = emptyTeam();
  home_team = emptyTeam();
}

/** The older template's teams. */
export default class team_info extends withAccessors(Fields, (store) => store, {
  land_team: 'getLand setLand',
  atk_team: 'getAtkTeam',
  def_team: 'getDefTeam',
  sup_team: 'getSupTeam',
  lead_team: 'getLeadTeam',
  home_team: 'getHomeTeam',
}) {
  /**
   * Both places receive the same array, not copies, so a change made in place to one also affects
   * the other.
   */
  init(team: number[] = []): void {
    this.land_team = team;
    GlobalData.myTeam = team;
  }

  initOtherTeam([atk, def, sup, pvp, home, lead]: OtherTeams): void {
    this.setAtkTeam(atk);
    this.setDefTeam(def);
    this.setSupTeam(sup);
    init2.getInstance().PVP.setAttackTeam(pvp);
    this.initHomeTeam(home);
    // Without a lead team the present leader stays, whereas the setters for attack, defence and
    // support fall back to an empty list.
    if (lead) this.setLeadTeam(lead);
  }

  isInLandTeam(hero: number): boolean {
    return this.land_team.includes(hero);
  }

  getCurTeamSet(): Set<number> {
    // Leaves out empty places, which hold 0: [10, 0, 0, 0, 0] becomes a set with only 10.
    return new Set(this.land_team.filter((hero) => hero > 0));
  }

  setAtkTeam(team: Team = []): void {
    // The copy keeps later changes to the caller's list out of this store.
    this.atk_team = [...team];
  }

  setDefTeam(team: Team = []): void {
    this.def_team = [...team];
  }

  setSupTeam(team: Team = []): void {
    this.sup_team = [...team];
  }

  setLeadTeam([hero]: Team): void {
    this.lead_team[0] = hero;
  }

  setHomeTeam(team: Team): void {
    this.home_team = [...team];
  }

  initHomeTeam(team: Team = []): void {
    if (storage.getItem(CHOOSES_HOME_TEAM) === '10') this.chooseHomeTeam();
    else this.setHomeTeam(team.some(Boolean) ? team : emptyTeam());
  }

  /** The five best heroes, with the best one last. */
  private chooseHomeTeam(): void {
    const heroes = init2.getInstance().Heros.getAllRealHeroList() as unknown as readonly Hero[];
    // `toSorted` leaves the hero list itself in its order. Stars count only between heroes of
    // equal quality, and fight power only if the stars are equal too.
    const best = heroes.toSorted(
      (a, b) =>
        b.getQuality() - a.getQuality() || b.getStar() - a.getStar() || b.getFight(true) - a.getFight(true),
    );
    // With only three heroes A, B and C, from best to worst, the last two places keep their empty
    // value; after the reversal these come first, followed by C, B and A.
    const team = emptyTeam().map((none, i) => best[i]?.m_iHeroCardID ?? none);
    team.reverse();
    // The new team is stored only in the callback, so until then `getHomeTeam` returns the former
    // one.
    sendMessage(team, protocol_id.SET_HOME_TEAM_MEMBER, () => this.setHomeTeam(team));
  }
}
