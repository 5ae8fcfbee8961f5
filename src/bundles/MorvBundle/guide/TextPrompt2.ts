/*
 * Places the guide's shared speech panel low on the screen.
 */
import { bare } from '#bundles/kit/Layout';
import { speech } from '#bundles/screens/guide/speech';

export default bare((ui) => speech(ui, { name: 'panel', y: -550 }));
