export default class TeamWarData {}
