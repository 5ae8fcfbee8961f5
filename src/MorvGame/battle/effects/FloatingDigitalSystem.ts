export class FloatingDigitalSystem {}
