export default class pvp_info {}
