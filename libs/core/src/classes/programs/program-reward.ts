import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';
import { DerivedIdRecord } from './derived-id-record';
import { ProgramRecordID } from './program';

/** A reward that a milestone offers. */
export class ProgramReward extends MarloBaseClass {
  id!: ProgramRecordID;
  milestone_id!: ProgramRecordID;
  /** Its key in a configuration's `rewards`, and the ending of its text key. */
  name!: string;
  image_url?: string | null;
  /** What a user gets who has not chosen. */
  is_default?: boolean;
  /** Set by the client: the programme that it asked for. */
  program_id!: ProgramRecordID;

  constructor(values?: Values<ProgramReward>) {
    super(values);
  }
}

/** The back end's answer to the choice of a reward. */
export class ProgramRewardSelection extends DerivedIdRecord {
  user_milestone_id!: ProgramRecordID;
  reward_selection_id?: ProgramRecordID;

  constructor(values?: Values<ProgramRewardSelection>) {
    super(values);
  }

  get id(): string {
    return String(this.user_milestone_id);
  }
}
