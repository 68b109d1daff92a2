import { ProgramMilestoneStatus } from '../../constants/programs/program-enums';
import { formatDay } from '../../utils/dates';
import { periodOf } from '../../utils/month-period';
import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';
import { ProgramRecordID } from './program';

export class ProgramMilestone extends MarloBaseClass {
  id!: ProgramRecordID;
  program_id!: ProgramRecordID;
  /** Begins with "month" or "year" where it belongs to the monthly or the yearly option. */
  name!: string;
  /** What it counts, such as "ec_legs". */
  progress_type!: string;
  total_progress_to_complete?: number | null;

  constructor(values?: Values<ProgramMilestone>) {
    super(values);
  }
}

/** How far the user has come on a milestone, in one month or in the whole run. */
export class ProgramMilestoneProgress extends MarloBaseClass {
  id!: ProgramRecordID;
  user_program_entry_id!: ProgramRecordID;
  milestone?: ProgramMilestone;
  /** Rising Star has the last two besides. */
  status?: `${ProgramMilestoneStatus}` | 'not_eligible' | 'missed';
  period?: number | null;
  total_progress_completed?: number | null;
  milestone_achieved_date?: string | null;
  reward_selection_id?: ProgramRecordID | null;
  /** Where the reward's parcel can be followed. */
  tracking_url?: string | null;

  constructor(values?: Values<ProgramMilestoneProgress>) {
    super(values);
    this.milestone &&= new ProgramMilestone(this.milestone);
  }

  getAchievedPeriod(): number | null {
    return this.milestone_achieved_date ? periodOf(this.milestone_achieved_date) : null;
  }

  getAchievedPeriodWithMonthName(): string | null {
    return this.milestone_achieved_date ? formatDay(this.milestone_achieved_date, 'MMMM YYYY') : null;
  }
}
