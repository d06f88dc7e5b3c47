import type { SagaGenerator } from 'typed-redux-saga';
import device from './device/workflow';
import etherPayments from './etherPayments/workflow';
import type { Services, Workflow } from './shared/services';
import { start } from './shared/supervisor';
import ui from './ui/workflow';
import user from './user/workflow';
import vault from './vault/workflow';

/** Every background workflow, in the order in which they start. */
const workflows: readonly Workflow[] = [etherPayments, ui, device, user, vault];

/** Starts them all, and lasts as long as they run. */
export default function* root(services: Services): SagaGenerator<void> {
  yield* start(workflows, services);
}
