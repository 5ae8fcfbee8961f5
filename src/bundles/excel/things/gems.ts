import { arcaneGems } from '#bundles/excel/things/gems/arcane';
import { electricGems } from '#bundles/excel/things/gems/electric';
import { fireGems } from '#bundles/excel/things/gems/fire';
import { type Gem, special } from '#bundles/excel/things/gems/Gem';
import { grandGems } from '#bundles/excel/things/gems/grand';
import { iceGems } from '#bundles/excel/things/gems/ice';
import { heroGems } from '#bundles/excel/things/gems/ofHero';
import { seriesGems, seriesSpecialties } from '#bundles/excel/things/gems/ofSeries';
import { skillGems } from '#bundles/excel/things/gems/ofSkills';
import { wallGems } from '#bundles/excel/things/gems/ofWall';
import { physicalGems } from '#bundles/excel/things/gems/physical';
import { windGems } from '#bundles/excel/things/gems/wind';

/** The gems that boxes and offers hold come first. */
export const gems: readonly Gem[] = [
  ...seriesGems,
  ...skillGems,
  ...heroGems,
  ...wallGems,
  ...special([
    ...seriesSpecialties,
    ...arcaneGems,
    ...fireGems,
    ...iceGems,
    ...electricGems,
    ...windGems,
    ...physicalGems,
    ...grandGems,
  ]),
];
