export default class stage_info {}
