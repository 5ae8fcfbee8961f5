export class Heros {}
