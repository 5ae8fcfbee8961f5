/** The heroes that the player has collected. */
export class HeroMgr {}
