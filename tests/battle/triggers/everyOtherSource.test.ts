import { testSources } from '#tests/battle/triggers/everySource';

testSources((name) => !name.startsWith('gem'));
