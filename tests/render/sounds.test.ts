import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import sound from '#bundles/sound/index';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { ExcelMSound } from '#main/tables/settings/ExcelMSound';

it('every sound that the game names can be heard', () => {
  ExcelMSound.Inst.parsingJsonData(Object.values(staticData().MusicSound));
  const silent = Object.keys(EmSoundConfig).filter((id) => {
    const file = ExcelMSound.Inst.getSoundById(id)?.filename ?? '';
    return !sound.sounds![file]?.duration;
  });
  expect(silent).toEqual([]);
});
