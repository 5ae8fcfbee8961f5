export default class match_pvp_info {}
