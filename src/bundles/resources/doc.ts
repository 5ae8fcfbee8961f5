import { clientConfig } from '#bundles/resources/clientConfig';

/** The text asset "00Doc", a note for developers. */
export const doc = `The client reads its settings from the JSON asset "config" of this bundle before anything else.
Its "config" holds the servers, keys and platform, its "language" the languages that the player can choose.
The first language is the default. A sample:

${JSON.stringify(clientConfig, null, 2)}
`;
