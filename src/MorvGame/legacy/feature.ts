import { provide } from '#main/core/features';
import { commandSocket } from '#main/legacy/protocol/commandSocket';

provide('commandSocket', commandSocket);
