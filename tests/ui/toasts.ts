import { vi } from 'vitest';
import { Core } from '#main/core/Core';

/** Returns a list that fills with the toasts shown from now on. */
export function watchToasts(): string[] {
  const toasts: string[] = [];
  vi.spyOn(Core.gui, 'toast').mockImplementation((text) => void toasts.push(String(text)));
  return toasts;
}
