export default class guild_war_info {}
