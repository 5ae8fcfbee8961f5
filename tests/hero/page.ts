import { afterEach, vi } from 'vitest';
import { stage } from '#engine/Stage';
import { Core } from '#main/core/Core';
import { isShown } from '#tests/engine/headless';

afterEach(() => void vi.restoreAllMocks());

/** Records the toasts from now on, and returns the list that collects them. */
export function watchToasts(): string[] {
  const toasts: string[] = [];
  vi.spyOn(Core.gui, 'toast').mockImplementation((text) => void toasts.push(String(text)));
  return toasts;
}

export const isOpen = (name: string): boolean => isShown(stage.root.find(name));
