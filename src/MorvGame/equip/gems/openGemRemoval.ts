export function openGemRemoval(_slot: number, _uid: string, _socket: number, _mode?: number): void {}
