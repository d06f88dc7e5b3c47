/*
 * Creates the one client of the hosted backend that importers share.
 */
import { environment } from '~/environment';
import type { HostedBackend } from './face';
import { createHttpBackend } from './httpBackend';

export const hostedBackend: HostedBackend = createHttpBackend(environment.hostedBackendUrl);
