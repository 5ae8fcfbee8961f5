export class DebuffSystem {}
