import { Environment } from './environment';
import { environment as mobile } from './environment.mobile';

/** The build's own settings: the firm's production values. The local build puts `environment.local.ts` in their place. */
export const environment: Environment = mobile;
