/*
 * Runs the checks of tryEveryScreen with the location left alone.
 */
import { tryEveryScreen } from '#tests/ui/checks/tryEveryScreen';

tryEveryScreen();
