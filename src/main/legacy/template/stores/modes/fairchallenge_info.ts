export default class fairchallenge_info {}
