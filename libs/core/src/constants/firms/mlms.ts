import { DEMO_MLM, DemoMLMs } from './demo-mlms';
import { IntegratedMLMS } from './integrated-mlms';
import { MLM } from './mlm';
import { NonIntegratedMLMs, OTHER_MLM } from './non-integrated-mlms';
import { WhiteLabeledMLMS } from './white-labeled-mlms';

/** Every firm with a record of its own; where two share an id, the first one counts. */
export const MLMS: readonly MLM[] = [...IntegratedMLMS, ...NonIntegratedMLMs, ...WhiteLabeledMLMS, ...DemoMLMs];

const mlmsById = new Map(MLMS.toReversed().map(mlm => [mlm.id, mlm]));

/** The record with exactly this id; nothing for a firm without one. */
export function findMLM(id: string | null | undefined): MLM | undefined {
  return id ? mlmsById.get(id) : undefined;
}

/** The record that holds for a user of this firm; there always is one. */
export function getMLMForUser(partnerMlm: string | null | undefined): MLM {
  return findMLM(partnerMlm) ?? (partnerMlm?.includes('demo_') ? DEMO_MLM : OTHER_MLM);
}
