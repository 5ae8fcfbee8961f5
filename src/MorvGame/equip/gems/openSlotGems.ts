export function openSlotGems(_slot: number): void {}
