export default class team_info {}
