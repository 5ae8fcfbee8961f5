import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
export function openGemInlay(_gem: NewGemstoneModel, _onAimed: () => void): void {}
