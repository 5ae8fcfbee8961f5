/*
 * Merges the command families into one map from a command's name to the command. The map is built
 * once, while the module loads, so a name that two families share fails the import and neither
 * command silently replaces the other.
 */
import { absentCommands } from '#server/commands/absent';
import { abyssCommands } from '#server/commands/abyss';
import { chatCommands } from '#server/commands/chat';
import type { Command, CommandFamily } from '#server/commands/command';
import { developerCommands } from '#server/commands/developer';
import { equipmentCommands } from '#server/commands/equipment';
import { friendCommands } from '#server/commands/friend';
import { gemCommands } from '#server/commands/gem';
import { globalCommands } from '#server/commands/global';
import { mailCommands } from '#server/commands/mail';
import { phantomCommands } from '#server/commands/phantom';
import { pveCommands } from '#server/commands/pve';
import { rankCommands } from '#server/commands/rank';
import { skillCommands } from '#server/commands/skill';
import { skinCommands } from '#server/commands/skin';
import { wallCommands } from '#server/commands/wall';

/**
 * Must stay above `commands`: `listed` runs while that constant is initialised and already reads
 * this array.
 */
const families: readonly CommandFamily[] = [
  globalCommands,
  mailCommands,
  pveCommands,
  abyssCommands,
  phantomCommands,
  equipmentCommands,
  gemCommands,
  skillCommands,
  skinCommands,
  wallCommands,
  friendCommands,
  rankCommands,
  absentCommands,
  chatCommands,
  developerCommands,
];

/** Every command that the server answers, by name. */
export const commands: ReadonlyMap<string, Command> = listed();

function listed(): Map<string, Command> {
  const all = new Map<string, Command>();
  // Each family is an object keyed by command name, so its entries are the pairs the map needs.
  for (const [name, command] of families.flatMap(Object.entries<Command>)) {
    // Without this check the later family would win, because `Map.set` overwrites.
    if (all.has(name)) throw new Error(`Two families answer the command "${name}"`);
    all.set(name, command);
  }
  return all;
}
