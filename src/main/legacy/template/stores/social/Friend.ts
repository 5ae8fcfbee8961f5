export default class Friend {}
