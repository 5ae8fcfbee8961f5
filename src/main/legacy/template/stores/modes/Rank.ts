export default class Rank {}
