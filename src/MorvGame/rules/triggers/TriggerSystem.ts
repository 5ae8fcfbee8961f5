export class TriggerSystem {}
