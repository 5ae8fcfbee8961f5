import { arcaneMissiles } from '#bundles/excel/skills/arcaneMissiles';
import { ballLightning } from '#bundles/excel/skills/ballLightning';
import { electricNet } from '#bundles/excel/skills/electricNet';
import { fireBall } from '#bundles/excel/skills/fireBall';
import { focusingLaser } from '#bundles/excel/skills/focusingLaser';
import { frostNova } from '#bundles/excel/skills/frostNova';
import { grenade } from '#bundles/excel/skills/grenade';
import { hurricane } from '#bundles/excel/skills/hurricane';
import { iceCone } from '#bundles/excel/skills/iceCone';
import { lightningChain } from '#bundles/excel/skills/lightningChain';
import { lightningStroke } from '#bundles/excel/skills/lightningStroke';
import { meteor } from '#bundles/excel/skills/meteor';
import { pulsedLaser } from '#bundles/excel/skills/pulsedLaser';
import { rollingWood } from '#bundles/excel/skills/rollingWood';
import type { Skill } from '#bundles/excel/skills/Skill';
import { tornado } from '#bundles/excel/skills/tornado';

/** The fifteen battle skills. */
export const skills: readonly Skill[] = [
  arcaneMissiles,
  fireBall,
  iceCone,
  lightningStroke,
  rollingWood,
  pulsedLaser,
  focusingLaser,
  frostNova,
  lightningChain,
  meteor,
  tornado,
  electricNet,
  grenade,
  hurricane,
  ballLightning,
];
