import { MLM } from './mlm';
import { OTHER_MLM } from './other-mlms';

export const DEMO_KELVADO: MLM = { ...OTHER_MLM, id: 'demo_kelvado', name: 'Kelvado', signupAllowed: false };

export const DemoMLMs: readonly MLM[] = [DEMO_KELVADO];
