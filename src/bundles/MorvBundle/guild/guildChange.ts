/*
 * Offers a guild's flag and charter fields for editing, built from the same pieces as the creation
 * form. Tapping outside doesn't close it, which keeps a stray touch from discarding what was
 * typed.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { charterFields, flagChooser } from '#bundles/screens/guild/pieces';
import { GuildChangeCmpt } from '#game/social/guild/offices/GuildChangeCmpt';

export default panel(GuildChangeCmpt, (ui) =>
  popup(ui, {
    title: 'guildgl',
    close: 'doClose',
    closeOutside: false,
    body: [flagChooser(ui), ...charterFields(ui)],
    footer: ui.button('qdxg', { tap: 'onTap', w: 400 }),
  }),
);
