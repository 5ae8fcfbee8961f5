export default class Heros {}
