/*
 * Tests the sources whose names don't start with "gem".
 */
import { testSources } from '#tests/battle/triggers/everySource';
import { scenes } from '#tests/battle/triggers/scenes';

testSources(scenes, (name) => !name.startsWith('gem'));
