import type { Command } from '#server/commands/command';
import { globalCommands } from '#server/commands/global';
import { mailCommands } from '#server/commands/mail';
import { pveCommands } from '#server/commands/pve';

/** Every command that the server answers, by name. */
export const commands: ReadonlyMap<string, Command> = new Map(
  [globalCommands, mailCommands, pveCommands].flatMap((family) => Object.entries<Command>(family)),
);
