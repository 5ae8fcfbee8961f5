export function openMerge(_tab: number): void {}
